import type { ReactNode } from 'react';
import './Field.css';
import { keepPrefixes } from '../keepPrefixes';
import { messageId } from './fieldNote';

interface FieldMessageProps {
  /** Of the control that it speaks of. */
  id: string;
  error?: ReactNode;
  hint?: ReactNode;
}

/** One line below a field: what is wrong, else what helps, else nothing. */
export function FieldMessage({ id, error, hint }: FieldMessageProps) {
  if (!error && !hint) return null;
  return (
    <p id={messageId(id)} className={error ? 'field-error' : 'field-hint'} role={error ? 'alert' : undefined}>
      {keepPrefixes(error || hint)}
    </p>
  );
}
