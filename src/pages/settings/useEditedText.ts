import { useState } from 'react';

export interface EditedText {
  text: string;
  setText: (text: string) => void;
  /** As it would be stored. */
  value: string;
  changed: boolean;
}

/** The text of a field that is saved later: it follows what is stored, but never over what isn't saved yet. */
export function useEditedText(stored: string, tidy: (text: string) => string): EditedText {
  const [edit, setEdit] = useState({ text: stored, stored });
  let { text } = edit;
  if (edit.stored !== stored) {
    const value = tidy(text);
    if (value === edit.stored || value === stored) text = stored;
    setEdit({ text, stored });
  }
  const value = tidy(text);
  return { text, setText: next => setEdit({ text: next, stored }), value, changed: value !== stored };
}
