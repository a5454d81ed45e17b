import type { ReactNode } from 'react';
import { Field } from '@/core/kit/controls/Field';
import { NumberField } from '@/core/kit/controls/NumberField';
import './SizeField.css';

interface SizeFieldProps {
  label: string;
  /** What is read aloud at the number, where the label doesn't say the unit. */
  numberLabel?: string;
  unit?: string;
  value: number;
  min: number;
  max: number;
  step?: number;
  hint?: ReactNode;
  onChange: (value: number) => void;
}

/** A size that is found by eye with the slider, or written as a number. */
export function SizeField({ label, numberLabel = label, unit, hint, ...size }: SizeFieldProps) {
  const { onChange, ...range } = size;
  return (
    <Field label={label} hint={hint}>
      <div className="size-field">
        <input
          type="range"
          aria-label={label}
          {...range}
          onChange={event => onChange(Number(event.target.value))}
        />
        <NumberField {...size} label={numberLabel} unit={unit} />
      </div>
    </Field>
  );
}
