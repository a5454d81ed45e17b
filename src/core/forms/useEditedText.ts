import { useEffect, useState } from 'react';
import { keepUnsaved, readUnsaved } from '../saving/unsaved';

export interface EditedText {
  text: string;
  setText: (text: string) => void;
  /** As it would be stored. */
  value: string;
  changed: boolean;
}

interface EditedTextOptions {
  /** Under this name it outlives the form until it is saved. */
  keepAs: string;
  tidy: (text: string) => string;
  /** A password or key, which a reload doesn't bring back. */
  secret?: boolean;
}

/** The text of a field that is saved later: it follows what is stored, but never over what isn't saved yet. */
export function useEditedText(
  stored: string,
  { keepAs, tidy, secret = false }: EditedTextOptions,
): EditedText {
  const [edit, setEdit] = useState(() => {
    const kept = readUnsaved(keepAs);
    return { text: typeof kept === 'string' ? kept : stored, stored };
  });
  let { text } = edit;
  if (edit.stored !== stored) {
    const value = tidy(text);
    if (value === edit.stored || value === stored) text = stored;
    setEdit({ text, stored });
  }
  const value = tidy(text);
  const changed = value !== stored;
  useEffect(() => {
    const unsaved = changed ? text : undefined;
    keepUnsaved(keepAs, unsaved, secret ? null : unsaved);
  }, [keepAs, text, changed, secret]);
  return { text, setText: next => setEdit({ text: next, stored }), value, changed };
}
