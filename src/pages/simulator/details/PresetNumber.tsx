import { NumberField } from '@/core/kit/controls/NumberField';

interface PresetNumberProps {
  value: number;
  max: number;
  presets: readonly number[];
  /** How a preset is written on its button. */
  show: (preset: number) => string;
  /** Read aloud where the field around it doesn't say it. */
  label?: string;
  onChange: (value: number) => void;
}

/** A whole number from 1, with buttons for the usual ones. */
export const PresetNumber = ({ value, max, presets, show, label, onChange }: PresetNumberProps) => (
  <div className="sim-number">
    <NumberField
      label={label}
      min={1}
      max={max}
      value={value}
      onChange={typed => onChange(Math.round(typed))}
    />
    {presets.map(preset => (
      <button
        key={preset}
        type="button"
        className="chip"
        aria-pressed={value === preset}
        onClick={() => onChange(preset)}
      >
        <span className="ltr">{show(preset)}</span>
      </button>
    ))}
  </div>
);
