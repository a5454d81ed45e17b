import type { ComponentProps } from 'react';
import { NumberField } from '../kit/controls/NumberField';
import { InputField, type InputFieldProps } from './InputField';

export interface AmountFieldProps
  extends Omit<InputFieldProps, 'children'>,
    Omit<ComponentProps<typeof NumberField>, 'id' | 'label' | 'error'> {
  /** What is read aloud, where the label says little by itself. */
  name?: string;
}

/** A number under its name. It is never reported beyond its bounds. */
export const AmountField = ({ label, hint, error, id, name, ...number }: AmountFieldProps) => (
  <InputField id={id} label={label} hint={hint} error={error}>
    <NumberField {...number} label={name} />
  </InputField>
);
