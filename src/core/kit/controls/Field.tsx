import { type ReactNode, useId, useMemo } from 'react';
import './Field.css';
import { useSearchHit } from '../search/search';
import { FieldMessage } from './FieldMessage';
import { FieldNoteContext, messageId } from './fieldNote';

export interface FieldProps {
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
  const wrong = Boolean(error);
  const note = wrong || hint ? messageId(htmlFor ?? id) : undefined;
  const told = useMemo(() => (htmlFor ? { control: htmlFor, wrong, note } : null), [htmlFor, wrong, note]);
  if (hit.hidden) return null;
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
      <FieldNoteContext value={told}>{children}</FieldNoteContext>
      <FieldMessage id={htmlFor ?? id} error={error} hint={hint} />
    </div>
  );
}
