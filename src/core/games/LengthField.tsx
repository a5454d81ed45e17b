/*
 * Puts chips for usual lengths beside a number field for any other. Both show the same `value` and
 * report to the same `onChange`, so a typed 120 also presses the two-minute chip.
 */
import type { ReactNode } from 'react';
import { Field } from '../kit/controls/Field';
import { NumberField } from '../kit/controls/NumberField';
import { translate } from '../model/text/translate';
import { DurationChips } from './DurationChips';

/**
 * In seconds, from one to ten minutes.
 */
const lengthChoices = [60, 120, 180, 300, 600];

interface LengthFieldProps {
  label: string;
  hint?: ReactNode;
  /** In seconds. */
  value: number;
  onChange: (seconds: number) => void;
  /**
   * The bounds reach only the number field; the chips are offered whatever they are.
   */
  min?: number;
  max?: number;
}

/** How long a challenge runs: a usual length or any other. */
export function LengthField({ label, hint, value, onChange, ...range }: LengthFieldProps) {
  // Typed numbers are rounded to whole seconds, so 90.4 is reported as 90.
  return (
    <Field label={label} hint={hint}>
      <div className="row">
        <DurationChips value={value} options={lengthChoices} onChange={onChange} label={label} />
        <NumberField
          value={value}
          {...range}
          unit={translate('שניות')}
          label={label}
          onChange={seconds => onChange(Math.round(seconds))}
        />
      </div>
    </Field>
  );
}
