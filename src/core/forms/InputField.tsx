import { type ReactNode, useId } from 'react';
import { Field } from '../kit/Field';

interface InputFieldProps {
  label: string;
  hint?: ReactNode;
  /** The one input, which takes the id. */
  children: (id: string) => ReactNode;
}

/** A field around a single input: a click on the label goes to it. */
export function InputField({ label, hint, children }: InputFieldProps) {
  const id = useId();
  return (
    <Field label={label} hint={hint} htmlFor={id}>
      {children(id)}
    </Field>
  );
}
