import { type ReactNode, useId } from 'react';
import './Field.css';
import { useSearchHit } from './search';

interface FieldProps {
  label: ReactNode;
  hint?: ReactNode;
  /** Stands in place of the hint and is read aloud when it appears. */
  error?: ReactNode;
  /** The id of the one input inside; without it the label names the whole group. */
  htmlFor?: string;
  children?: ReactNode;
}

export function Field({ label, hint, error, htmlFor, children }: FieldProps) {
  const id = useId();
  const hit = useSearchHit(...(typeof label === 'string' ? [label, hint] : []));
  if (hit.hidden) return null;
  const note = error ? `${id}-error` : hint ? `${id}-hint` : undefined;
  const group = htmlFor ? {} : { role: 'group', 'aria-labelledby': id, 'aria-describedby': note };
  return (
    <div className="field" {...group} data-search-hit={hit.active ? '' : undefined}>
      {htmlFor ? (
        <label className="field-label" htmlFor={htmlFor}>
          {label}
        </label>
      ) : (
        <span className="field-label" id={id}>
          {label}
        </span>
      )}
      {children}
      {error ? (
        <p className="field-error" id={note} role="alert">
          {error}
        </p>
      ) : (
        hint && (
          <p className="field-hint" id={note}>
            {hint}
          </p>
        )
      )}
    </div>
  );
}
