import { useRef } from 'react';
import { cutText } from '../model/text/textDirection';

interface TokenInsertionOptions {
  value: string;
  onChange: (text: string) => void;
  /** What goes beyond is cut; without it a token is always put in whole. */
  longest?: number;
}

/** For buttons that put something into a text field, in place of what is selected there. */
export function useTokenInsertion({ value, onChange, longest = Infinity }: TokenInsertionOptions) {
  const field = useRef<HTMLInputElement & HTMLTextAreaElement>(null);

  /** Before its first visit a field may say that its caret stands at the beginning. */
  const visited = useRef(false);

  return {
    /** For the text field. */
    field: {
      ref: field,
      onFocus: () => {
        visited.current = true;
      },
    },
    /** For the buttons: the field keeps its focus, and so the place where the token goes. */
    keepFocus: { onMouseDown: (event: { preventDefault: () => void }) => event.preventDefault() },
    insert(token: string) {
      const selection = visited.current ? field.current : null;
      const start = selection?.selectionStart ?? value.length;
      const end = selection?.selectionEnd ?? start;
      const whole = value.slice(0, start) + token + value.slice(end);
      const text = cutText(whole, longest);
      const caret = text === whole ? start + token.length : text.length;
      onChange(text);
      // The field has the new text only once it is drawn.
      requestAnimationFrame(() => {
        field.current?.focus();
        field.current?.setSelectionRange(caret, caret);
      });
    },
  };
}
