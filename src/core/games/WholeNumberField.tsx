import type { ReactNode } from 'react';
import { InputField } from '../forms/InputField';
import { NumberField } from '../kit/NumberField';

interface WholeNumberFieldProps {
  label: ReactNode;
  hint?: ReactNode;
  /** What is read aloud, where the label says little by itself. */
  name?: string;
  value: number;
  min: number;
  max: number;
  unit?: string;
  onChange: (value: number) => void;
}

/** A whole number of a game's rules, under its name. */
export function WholeNumberField({ label, hint, name, onChange, ...number }: WholeNumberFieldProps) {
  return (
    <InputField label={label} hint={hint}>
      <NumberField {...number} label={name} onChange={value => onChange(Math.round(value))} />
    </InputField>
  );
}
