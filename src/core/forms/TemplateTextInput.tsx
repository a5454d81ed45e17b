import { useRef } from 'react';
import { translate } from '../model/text/translate';
import { fieldAria } from './fieldAria';
import './TemplateTextInput.css';

/** A place in a text that the host fills with something of the event. */
export interface PlaceholderChip {
  token: string;
  /** What it stands for. */
  hint: string;
}

interface TemplateTextInputProps {
  id: string;
  value: string;
  onChange: (text: string) => void;
  placeholders: readonly PlaceholderChip[];
  /** Shown while the field is empty. */
  example?: string;
  multiline?: boolean;
  /** For addresses. */
  ltr?: boolean;
  error?: string;
  /** A hint stands below the field. */
  hasHint?: boolean;
}

/** A text with places in it, each of which a click puts where the text is being written. */
export function TemplateTextInput({
  id,
  value,
  onChange,
  placeholders,
  example,
  multiline = false,
  ltr = false,
  error,
  hasHint = false,
}: TemplateTextInputProps) {
  const field = useRef<HTMLInputElement & HTMLTextAreaElement>(null);

  /** Before its first visit a field may say that its caret stands at the beginning. */
  const visited = useRef(false);

  const insert = (token: string) => {
    const selection = visited.current ? field.current : null;
    const start = selection?.selectionStart ?? value.length;
    const end = selection?.selectionEnd ?? start;
    onChange(value.slice(0, start) + token + value.slice(end));
    // The field has the new text only once it is drawn.
    requestAnimationFrame(() => {
      field.current?.focus();
      field.current?.setSelectionRange(start + token.length, start + token.length);
    });
  };

  const shared = {
    ref: field,
    id,
    className: 'input',
    value,
    placeholder: example,
    // While it is empty, the example runs like the page.
    dir: ltr ? 'ltr' : value ? 'auto' : undefined,
    spellCheck: !ltr,
    onFocus: () => {
      visited.current = true;
    },
    ...fieldAria(id, error, hasHint),
  };
  return (
    <div className="template-text">
      {multiline ? (
        <textarea {...shared} rows={2} maxLength={300} onChange={event => onChange(event.target.value)} />
      ) : (
        <input {...shared} maxLength={ltr ? 500 : 300} onChange={event => onChange(event.target.value)} />
      )}
      <div className="template-places" role="group" aria-label={translate('הוספת פרטים מהאירוע לטקסט')}>
        {placeholders.map(({ token, hint }) => (
          <button
            key={token}
            type="button"
            className="chip"
            aria-label={translate('הוסף {0}', hint)}
            data-tip={hint}
            // The field keeps its focus, and so the place where the token goes.
            onMouseDown={event => event.preventDefault()}
            onClick={() => insert(token)}
          >
            <bdi>{token}</bdi>
            <small>{hint}</small>
          </button>
        ))}
      </div>
    </div>
  );
}
