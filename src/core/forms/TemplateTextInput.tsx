import { useRef } from 'react';
import { translate } from '../model/text/translate';
import './TemplateTextInput.css';
import { TextInput } from './TextInput';

/** A place in a text that the host fills with something of the event. */
export interface PlaceholderChip {
  token: string;
  /** What it stands for. */
  hint: string;
}

interface TemplateTextInputProps {
  /** Of the text field; a labelled field around it has one ready. */
  id?: string;
  value: string;
  onChange: (text: string) => void;
  placeholders: readonly PlaceholderChip[];
  /** Shown while the field is empty. */
  example?: string;
  multiline?: boolean;
  /** For addresses. */
  ltr?: boolean;
  /** The most characters that can be typed; a place is always put in whole. */
  maxLength?: number;
  error?: string;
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
  maxLength = ltr && !multiline ? 500 : 300,
  error,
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

  return (
    <div className="template-text">
      <TextInput
        ref={field}
        id={id}
        value={value}
        onChange={onChange}
        placeholder={example}
        dir={ltr ? 'ltr' : undefined}
        rows={multiline ? 2 : 1}
        maxLength={maxLength}
        error={error}
        onFocus={() => {
          visited.current = true;
        }}
      />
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
