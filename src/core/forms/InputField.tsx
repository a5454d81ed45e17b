import { type ReactNode, useId } from 'react';
import { Field, type FieldProps } from '../kit/controls/Field';

export interface InputFieldProps extends Omit<FieldProps, 'htmlFor' | 'children'> {
  /** The one control: one of the kit finds its field by itself, a plain element takes the id. */
  children: ReactNode | ((id: string) => ReactNode);
  /** The control's own, where something else leads to it. */
  id?: string;
}

/** A field around a single input: a click on the label goes to it, and it is marked when the field has an error. */
export function InputField({ children, id: given, ...field }: InputFieldProps) {
  const made = useId();
  const id = given ?? made;
  return (
    <Field {...field} htmlFor={id}>
      {typeof children === 'function' ? children(id) : children}
    </Field>
  );
}
