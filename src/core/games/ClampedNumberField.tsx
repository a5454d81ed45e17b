import type { ReactNode } from 'react';
import { Field } from '../kit/Field';
import { NumberField } from '../kit/NumberField';

interface ClampedNumberFieldProps {
  id: string;
  label: ReactNode;
  hint?: ReactNode;
  value: number;
  min: number;
  max: number;
  step?: number;
  unit?: string;
  onChange: (value: number) => void;
}

/** A number of a game's rules, under its name. */
export function ClampedNumberField({ id, label, hint, ...number }: ClampedNumberFieldProps) {
  const { min, max, onChange } = number;
  return (
    <Field label={label} hint={hint} htmlFor={id}>
      <NumberField {...number} id={id} onChange={value => onChange(Math.min(max, Math.max(min, value)))} />
    </Field>
  );
}
