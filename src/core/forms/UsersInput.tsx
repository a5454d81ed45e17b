import { type KeyboardEvent, type MouseEvent, useId, useRef, useState } from 'react';
import { hostImageUrl } from '../host/api';
import { useFieldNote } from '../kit/controls/fieldNote';
import { Avatar } from '../kit/drawings/Avatar';
import { Icon } from '../kit/drawings/Icon';
import { commas } from '../model/text/splitWordList';
import { translate } from '../model/text/translate';
import { normalizeUsername, parseUserList } from '../model/viewers/username';
import './popup.css';
import './UsersInput.css';
import { isPageLeft } from '../kit/windows/isPageLeft';
import { usePopup } from './usePopup';
import { useViewerSearch } from './useViewerSearch';

const mostShown = 8;
const between = new RegExp(`[\\s${commas}]+`);

interface UsersInputProps {
  /** Of the text field; a labelled field around it has one ready. */
  id?: string;
  /** User names in lower case, without "@", separated by commas. */
  value: string;
  /**
   * Where each change is saved at once, it can promise whether it was: names that weren't go back into the text field.
   */
  onChange: (value: string) => unknown;
  /** User names to offer besides the viewers whom the host knows. */
  suggestions?: readonly string[];
}

interface Suggestion {
  id: string;
  name: string;
  avatar: string;
}

/** Names of viewers, as chips before a text field that finds viewers while one types. */
export function UsersInput({ id, value, onChange, suggestions = [] }: UsersInputProps) {
  const ownId = useId();
  const note = useFieldNote(id);
  const fieldId = note.id ?? ownId;
  const listId = `${fieldId}-options`;
  const box = useRef<HTMLDivElement>(null);
  const field = useRef<HTMLInputElement>(null);
  const list = useRef<HTMLDivElement>(null);
  const [typed, setTyped] = useState('');
  const [open, setOpen] = useState(false);
  const [pointed, setPointed] = useState(0);

  const chosen = [...new Set(parseUserList(value))];
  const query = typed.trim().replace(/^@/, '');
  const offered = offer(useViewerSearch(query), suggestions, chosen, query);
  const listOpen = open && offered.length > 0;
  // The list may have become shorter since.
  const highlighted = Math.min(pointed, offered.length - 1);
  usePopup(listOpen, box, list);

  const add = (texts: string[]) => {
    const names = texts.map(cleanName).filter(Boolean);
    const saved = names.length > 0 && onChange([...new Set([...chosen, ...names])].join());
    if (saved instanceof Promise) void saved.then(ok => ok || setTyped(now => now || names.join(' ')));
    setTyped('');
    setPointed(0);
  };

  const remove = (name: string) => {
    onChange(chosen.filter(other => other !== name).join());
    field.current?.focus();
  };

  const type = (text: string, composing: boolean) => {
    // Whoever writes Chinese or Hindi puts blanks between the keys of one word.
    if (!composing && between.test(text)) return add(text.split(between));
    setTyped(text);
    setPointed(0);
    setOpen(true);
  };

  const onKeyDown = (event: KeyboardEvent) => {
    if (event.nativeEvent.isComposing) return;
    const step = { ArrowDown: 1, ArrowUp: -1 }[event.key];
    if (step && listOpen) {
      event.preventDefault();
      setPointed((highlighted + step + offered.length) % offered.length);
    } else if (event.key === 'Enter' && typed.trim()) {
      event.preventDefault();
      add(listOpen ? [offered[highlighted]!.id] : typed.split(between));
    } else if (event.key === 'Escape' && listOpen) {
      // The window around the field stays open.
      event.preventDefault();
      event.stopPropagation();
      setOpen(false);
    } else if (event.key === 'Backspace' && !event.repeat && !typed && chosen.length) {
      // Held down to empty the field, the key stops at the names.
      remove(chosen.at(-1)!);
    }
  };

  /** Whatever is pressed in the box, the field keeps its focus, and with it what is typed. */
  const holdFocus = (event: MouseEvent) => {
    if (event.target === field.current) return;
    event.preventDefault();
    field.current?.focus();
  };

  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: a larger target for the pointer alone
    <div ref={box} className="users-box" data-invalid={note['aria-invalid']} onMouseDown={holdFocus}>
      {chosen.length > 0 && (
        <ul className="users-chosen" aria-label={translate('הצופים שנבחרו')}>
          {chosen.map(name => (
            <li key={name}>
              <span className="ltr cut">@{name}</span>
              <button type="button" aria-label={translate('הסר את @{0}', name)} onClick={() => remove(name)}>
                <Icon name="x" size={14} />
              </button>
            </li>
          ))}
        </ul>
      )}
      <input
        ref={field}
        id={fieldId}
        // While it is empty, the placeholder runs like the page.
        dir={typed ? 'ltr' : undefined}
        autoComplete="off"
        autoCapitalize="none"
        spellCheck={false}
        placeholder={chosen.length ? translate('עוד צופה…') : translate('הקלד שם או @username')}
        role="combobox"
        aria-autocomplete="list"
        aria-expanded={listOpen}
        aria-controls={listId}
        aria-activedescendant={listOpen ? `${listId}-${highlighted}` : undefined}
        aria-invalid={note['aria-invalid']}
        aria-describedby={note['aria-describedby']}
        data-keeps-escape={listOpen || undefined}
        value={typed}
        onChange={event => type(event.target.value, (event.nativeEvent as InputEvent).isComposing)}
        onKeyDown={onKeyDown}
        onFocus={() => setOpen(true)}
        onBlur={event => {
          setOpen(false);
          // Another window came in front: the word is still being written.
          if (typed.trim() && !isPageLeft(event)) add(typed.split(between));
        }}
      />
      {listOpen && (
        <div
          ref={list}
          id={listId}
          popover="manual"
          className="form-popup users-options"
          role="listbox"
          aria-label={translate('צופים מתאימים')}
        >
          {offered.map((viewer, place) => (
            // biome-ignore lint/a11y/useKeyWithClickEvents: the field has the keyboard
            <div
              key={viewer.id}
              id={`${listId}-${place}`}
              role="option"
              tabIndex={-1}
              aria-selected={place === highlighted}
              onPointerMove={() => setPointed(place)}
              onClick={() => add([viewer.id])}
            >
              <Avatar
                size={28}
                name={viewer.name || viewer.id}
                src={viewer.avatar && hostImageUrl(viewer.avatar)}
              />
              {viewer.name && (
                <b className="cut" dir="auto">
                  {viewer.name}
                </b>
              )}
              <small className="ltr cut">@{viewer.id}</small>
            </div>
          ))}
        </div>
      )}
    </div>
  );
}

/** What TikTok allows in a user name; a pasted emoji or quotation mark would make one that nobody has. */
const cleanName = (text: string): string => normalizeUsername(text).replace(/[^\p{L}\p{Nd}._]/gu, '');

/** The host's viewers first, then the caller's; nobody twice. */
function offer(
  viewers: readonly Suggestion[],
  suggestions: readonly string[],
  chosen: readonly string[],
  query: string,
): Suggestion[] {
  if (!query) return [];
  const taken = new Set(chosen);
  const others = suggestions
    .map(normalizeUsername)
    .filter(id => id.includes(query.toLowerCase()))
    .map(id => ({ id, name: '', avatar: '' }));
  return [...viewers, ...others].filter(({ id }) => !taken.has(id) && taken.add(id)).slice(0, mostShown);
}
