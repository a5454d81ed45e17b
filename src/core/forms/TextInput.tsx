import { type ComponentProps, type Ref, useId } from 'react';
import { useFieldNote } from '../kit/controls/fieldNote';
import type { TextDirection } from '../model/text/textDirection';
import { writingDirection } from './writingDirection';

type PlainInput = ComponentProps<'input'>;

export interface TextInputProps
  extends Pick<
    PlainInput,
    | 'id'
    | 'type'
    | 'inputMode'
    | 'className'
    | 'autoFocus'
    | 'disabled'
    | 'spellCheck'
    | 'onFocus'
    | 'onBlur'
    | 'onKeyDown'
  > {
  value: string;
  onChange: (text: string) => void;
  placeholder?: string;
  /** In characters, as `length` counts them. */
  maxLength?: number;
  /** For names, addresses and codes, which run one way whatever stands in them; otherwise the text decides. */
  dir?: 'ltr' | 'rtl';
  /** More than one makes it a text of several lines. */
  rows?: number;
  /** What is read aloud; not needed inside a labelled field. */
  label?: string;
  /** Marks the input as wrong. Inside a field, the field's own error does. */
  error?: string;
  /** Texts to offer while one types. */
  suggestions?: readonly string[];
  ref?: Ref<HTMLInputElement & HTMLTextAreaElement>;
}

/** A text of the streamer's, in any language: it runs the way that it is written. */
export function TextInput({
  id,
  value,
  onChange,
  placeholder,
  dir,
  rows = 1,
  label,
  error,
  suggestions = [],
  className,
  ...input
}: TextInputProps) {
  const listId = useId();
  const shared = {
    autoComplete: 'off',
    spellCheck: dir !== 'ltr',
    ...input,
    ...useFieldNote(id, error),
    className: className ? `input ${className}` : 'input',
    value,
    placeholder,
    'aria-label': label,
    dir: dir ?? writingDirection(value.replace(tags, ''), placeholder),
    onChange: (event: { target: { value: string } }) => onChange(event.target.value),
  };
  if (rows > 1) {
    return (
      <textarea
        {...(shared as ComponentProps<'textarea'>)}
        rows={rows}
        dir={dir ?? linesDirection(value, placeholder)}
      />
    );
  }
  if (suggestions.length === 0) return <input {...shared} />;
  return (
    <>
      <input {...shared} list={listId} />
      <datalist id={listId}>
        {suggestions.map(text => (
          <option key={text} value={text} />
        ))}
      </datalist>
    </>
  );
}

/** As in "[b]{name}[/b] תודה", where neither the tag nor the value's name decides. */
const tags = /\[\/?(?:b|color(?:=#\w*)?)\]/gi;

/** Of several lines each one may run its own way. */
function linesDirection(text: string, placeholder?: string): TextDirection | 'auto' {
  const lines = text
    .replace(tags, '')
    .split('\n')
    .filter(line => /\p{L}/u.test(line));
  const [first = writingDirection('', placeholder), ...others] = new Set(
    lines.map(line => writingDirection(line)),
  );
  return others.length ? 'auto' : first;
}
