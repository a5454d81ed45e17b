/*
 * Offers usual lengths as chips and any other in a number field, without a visible label around
 * them. `label` is handed to both parts instead.
 */
import { NumberField } from '../kit/NumberField';
import { translate } from '../model/text/translate';
import { DurationChips } from './DurationChips';

const lengthChoices = [60, 120, 180, 300, 600];
/**
 * Ten hours in seconds, as the upper bound of the number field.
 */
const longest = 36_000;

interface LengthPickerProps {
  /** In seconds. */
  value: number;
  onChange: (seconds: number) => void;
  label: string;
  /**
   * Bounds the number field only; 5 seconds when left out.
   */
  min?: number;
}

/** How long a challenge runs: a usual length or any other. */
export function LengthPicker({ value, onChange, label, min = 5 }: LengthPickerProps) {
  return (
    <div className="row">
      <DurationChips value={value} options={lengthChoices} onChange={onChange} label={label} />
      <NumberField
        value={value}
        min={min}
        max={longest}
        unit={translate('שניות')}
        label={label}
        onChange={seconds => onChange(Math.round(seconds))}
      />
    </div>
  );
}
