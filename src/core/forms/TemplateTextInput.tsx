import { translate } from '../model/text/translate';
import './TemplateTextInput.css';
import { TextInput } from './TextInput';
import { useTokenInsertion } from './useTokenInsertion';

/** A place in a text that the host fills with something of the event. */
interface PlaceholderChip {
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
  const { field, keepFocus, insert } = useTokenInsertion({ value, onChange });

  return (
    <div className="template-text">
      <TextInput
        {...field}
        id={id}
        value={value}
        onChange={onChange}
        placeholder={example}
        dir={ltr ? 'ltr' : undefined}
        rows={multiline ? 2 : 1}
        maxLength={maxLength}
        error={error}
      />
      <div className="template-places" role="group" aria-label={translate('הוספת פרטים מהאירוע לטקסט')}>
        {placeholders.map(({ token, hint }) => (
          <button
            key={token}
            type="button"
            className="chip"
            aria-label={translate('הוסף {0}', hint)}
            data-tip={hint}
            {...keepFocus}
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
