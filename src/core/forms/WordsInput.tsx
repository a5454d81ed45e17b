/*
 * Edits a list of words that the caller owns, while the text being typed stays in local state.
 * Enter, a list sign in the text, a blur within the page and the hook for leaving all hand that
 * text to `add`, which reports the whole new list and empties the field. Backspace in an empty
 * field and the button of a chip report a shorter list.
 */
import { type KeyboardEvent, useRef, useState } from 'react';
import { useBeforeLeaving } from '../browser/useBeforeLeaving';
import { useFieldNote } from '../kit/controls/fieldNote';
import { Icon } from '../kit/drawings/Icon';
import { isPageLeft } from '../kit/windows/isPageLeft';
import { listSign, splitWordList } from '../model/text/splitWordList';
import { translate } from '../model/text/translate';
import './UsersInput.css';

interface WordsInputProps {
  words: readonly string[];
  onChange: (words: string[]) => void;
}

/** A list of blocked words, as chips before a text field that takes new ones. */
export function WordsInput({ words, onChange }: WordsInputProps) {
  const [typed, setTyped] = useState('');
  const input = useRef<HTMLInputElement>(null);

  const add = (text: string) => {
    // Case doesn't count in the comparison, but the spelling is kept: with "Spam" in the list, the
    // words "spam", "Eggs" and "eggs" add only "Eggs".
    const known = new Set(words.map(word => word.toLowerCase()));
    const fresh = splitWordList(text).filter(word => {
      const isNew = !known.has(word.toLowerCase());
      // The set grows during the filtering, so a word repeated within the same text is caught too.
      known.add(word.toLowerCase());
      return isNew;
    });
    // Text with nothing new in it reports no change, yet the field is emptied all the same.
    if (fresh.length) onChange([...words, ...fresh]);
    setTyped('');
  };
  // Takes in a word that neither Enter nor a blur has turned into a chip yet.
  useBeforeLeaving(() => {
    if (typed.trim()) add(typed);
  });
  const onKeyDown = (event: KeyboardEvent) => {
    // While an input method composes a word, Enter and Backspace belong to it and mustn't touch
    // the list.
    if (event.nativeEvent.isComposing) return;
    if (event.key === 'Enter' && typed.trim()) {
      event.preventDefault();
      add(typed);
    } else if (event.key === 'Backspace' && !event.repeat && !typed && words.length) {
      // Held down to empty the field, the key stops at the words.
      onChange(words.slice(0, -1));
    }
  };

  return (
    <div className="users-box">
      {words.length > 0 && (
        <ul className="users-chosen">
          {words.map(word => (
            <li key={word}>
              <bdi className="cut">{word}</bdi>
              <button
                type="button"
                aria-label={translate('הסר את המילה {0}', word)}
                onClick={() => {
                  onChange(words.filter(other => other !== word));
                  // The pressed button vanishes with its chip, and the focus would be lost with
                  // it.
                  input.current?.focus();
                }}
              >
                <Icon name="x" size={14} />
              </button>
            </li>
          ))}
        </ul>
      )}
      <input
        ref={input}
        {...useFieldNote()}
        dir={typed ? 'auto' : undefined}
        aria-label={translate('הוסף מילה חסומה')}
        placeholder={words.length ? translate('עוד מילה…') : translate('כתוב מילה ולחץ Enter')}
        value={typed}
        onChange={event =>
          listSign.test(event.target.value) ? add(event.target.value) : setTyped(event.target.value)
        }
        onKeyDown={onKeyDown}
        // A look at another window leaves the word half typed.
        onBlur={event => !isPageLeft(event) && typed.trim() && add(typed)}
      />
    </div>
  );
}
