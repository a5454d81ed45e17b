/*
 * Puts a labelled field around a number input. One generated id goes to both, as the field's
 * `htmlFor` and the input's `id`; the other number props pass through untouched.
 */
import { type ReactNode, useId } from 'react';
import { Field } from '../kit/Field';
import { NumberField } from '../kit/NumberField';

interface PlainNumberFieldProps {
  label: ReactNode;
  value: number;
  min?: number;
  max?: number;
  step?: number;
  hint?: ReactNode;
  onChange: (value: number) => void;
}

export function PlainNumberField({ label, hint, ...number }: PlainNumberFieldProps) {
  const id = useId();
  return (
    <Field label={label} hint={hint} htmlFor={id}>
      <NumberField {...number} id={id} />
    </Field>
  );
}
