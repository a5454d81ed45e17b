import type { ReactNode } from 'react';
import { Field } from '../kit/Field';
import { FieldMessage } from './FieldMessage';

interface AutoFieldProps {
  /** Of the control inside, which takes `fieldAria` with the same id. */
  id: string;
  label: ReactNode;
  hint?: ReactNode;
  error?: string;
  children: ReactNode;
}

/** A field whose control points to its message line. */
export function AutoField({ id, label, hint, error, children }: AutoFieldProps) {
  return (
    <Field label={label} htmlFor={id}>
      {children}
      <FieldMessage id={id} error={error} hint={hint} />
    </Field>
  );
}
