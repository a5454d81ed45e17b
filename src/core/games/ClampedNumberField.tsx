import type { ReactNode } from 'react';
import { InputField } from '../forms/InputField';
import { NumberField } from '../kit/NumberField';

export interface ClampedNumberFieldProps {
  label: ReactNode;
  hint?: ReactNode;
  /** What is read aloud, where the label says little by itself. */
  name?: string;
  value: number;
  min: number;
  max: number;
  step?: number;
  unit?: string;
  onChange: (value: number) => void;
}

/** A number of a game's rules, under its name. It is never reported beyond its bounds. */
export const ClampedNumberField = ({ label, hint, name, ...number }: ClampedNumberFieldProps) => (
  <InputField label={label} hint={hint}>
    <NumberField {...number} label={name} />
  </InputField>
);
