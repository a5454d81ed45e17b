import type { ReactNode } from 'react';
import '../kit/Field.css';
import { messageId } from './fieldAria';

interface FieldMessageProps {
  /** Of the control that it speaks of. */
  id: string;
  error?: string;
  hint?: ReactNode;
}

/** One line below a field: what is wrong, else what helps, else nothing. */
export function FieldMessage({ id, error, hint }: FieldMessageProps) {
  if (!error && !hint) return null;
  return (
    <p id={messageId(id)} className={error ? 'field-error' : 'field-hint'} role={error ? 'alert' : undefined}>
      {error || hint}
    </p>
  );
}
