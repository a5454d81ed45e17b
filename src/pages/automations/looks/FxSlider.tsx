import { SliderField } from '@/core/forms/SliderField';

interface FxSliderProps {
  label: string;
  value: number;
  min: number;
  max: number;
  unit?: string;
  /** A double click brings this value back. */
  normal?: number;
  onChange: (value: number) => void;
}

/** A number of a look, in percent unless it says otherwise. */
export function FxSlider({ value, unit = '%', normal, onChange, ...field }: FxSliderProps) {
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: a short cut for the mouse; the keys reach every value
    <div
      onDoubleClick={({ target }) => {
        if (normal !== undefined && target instanceof HTMLInputElement) onChange(normal);
      }}
    >
      <SliderField {...field} value={value} show={`${value}${unit}`} onChange={onChange} />
    </div>
  );
}
