import {
  type FocusEvent,
  type KeyboardEvent,
  useId,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react';
import { giftKey } from '@/core/model/gifts/giftKey';
import { useSeenOnce } from '../browser/useSeenOnce';
import { FieldMessage } from '../kit/controls/FieldMessage';
import { useFieldNote } from '../kit/controls/fieldNote';
import { Icon } from '../kit/drawings/Icon';
import type { CatalogueGift } from '../model/gifts/giftAnims';
import { translate } from '../model/text/translate';
import { fieldAria } from './fieldAria';
import './GiftPicker.css';
import { GiftTile } from './GiftTile';
import { moveRovingFocus } from './moveRovingFocus';
import { writingDirection } from './writingDirection';

interface GiftPickerProps {
  /** Of the text field; a labelled field around it has one ready. */
  id?: string;
  /** The chosen gift's name; empty for none. */
  value: string;
  /** Gets the gift itself too, when it is one of the list. */
  onChange: (name: string, gift?: CatalogueGift) => void;
  gifts: readonly CatalogueGift[];
  /** Puts a line with this text above the gifts, which stands for all of them: the empty name. */
  all?: string;
  error?: string;
  hint?: string;
}

const fewGifts = 50;

/**
 * Finds a gift by its name or in the list of all, cheapest first. A part of a name only searches; a name that nothing
 * in the list is like can be written too.
 */
export function GiftPicker({ id, value, onChange, gifts, all, error, hint }: GiftPickerProps) {
  const ownId = useId();
  const fieldId = useFieldNote(id).id ?? ownId;
  const picker = useRef<HTMLDivElement>(null);
  const grid = useRef<HTMLDivElement>(null);
  /** What is being typed, as long as the value `over` is chosen; `before` is the choice that typing began with. */
  const [search, setSearch] = useState({ text: value, over: value, before: value });
  const { text, before } = search.over === value ? search : { text: value, before: value };
  const query = giftKey(text);

  const sorted = useMemo(() => [...gifts].sort(byValueThenName), [gifts]);
  const match = useMemo(() => named(gifts, value), [gifts, value]);
  const searching = query !== '' && !named(gifts, text);
  const shown = useMemo(
    () => (searching ? sorted.filter(gift => giftKey(gift.name).includes(query)) : sorted),
    [sorted, searching, query],
  );
  const allLine = searching ? undefined : all;
  const allChosen = allLine !== undefined && value === '';
  const stop = allChosen ? undefined : match && shown.includes(match) ? match : shown[0];

  const choose = (name: string, gift = named(gifts, name), typed = name, back = name) => {
    setSearch({ text: typed, over: name, before: back });
    if (name !== value || gift !== match) onChange(name, gift);
  };

  const type = (typed: string) => {
    const gift = named(gifts, typed);
    const part = giftKey(typed);
    const searches = !gift && part !== '' && gifts.some(({ name }) => giftKey(name).includes(part));
    // Before the list is there, nobody knows what is a part of a name.
    if (gifts.length === 0) setSearch({ text: typed, over: value, before });
    // A slip of the hand may have made a name of its own on the way.
    else if (searches) choose(before, undefined, typed);
    else if (gift || !part) choose(gift?.name ?? '', gift, typed);
    else choose(typed.trim(), undefined, typed, before);
  };

  const leave = (event: FocusEvent) => {
    const { currentTarget, relatedTarget } = event;
    // The last one when the streamer only looks into another window.
    if (currentTarget.contains(relatedTarget) || currentTarget.contains(document.activeElement)) return;
    if (gifts.length === 0) choose(text.trim());
    // The search gives way to what is chosen. With nothing chosen it stays: there is nothing to show in its place.
    else if (value || all) setSearch({ text: value, over: value, before: value });
  };

  // Hundreds of options wait until the streamer comes near: they would be most of the games page, where pickers stand far
  // below or folded away. Typing draws them again only when others are shown.
  const isNear = useSeenOnce(picker);
  const isDrawn = isNear || shown.length <= fewGifts;
  const options = useMemo(
    () =>
      isDrawn &&
      shown.map(gift => (
        <button
          key={`${gift.id ?? ''} ${gift.name}`}
          type="button"
          role="option"
          aria-selected={gift === match}
          tabIndex={gift === stop ? 0 : -1}
        >
          <GiftTile gift={gift} />
        </button>
      )),
    [isDrawn, shown, match, stop],
  );

  useLayoutEffect(() => {
    const box = grid.current;
    const option = isDrawn && match && box?.querySelector<HTMLElement>('[aria-selected="true"]');
    if (!box || !option) return;
    const { offsetTop: top, offsetHeight: height } = option;
    if (top < box.scrollTop || top + height > box.scrollTop + box.clientHeight)
      box.scrollTop = top - (box.clientHeight - height) / 2;
  }, [isDrawn, match]);

  const onKeyDown = (event: KeyboardEvent) => {
    if (event.key === 'Escape' && text !== value) {
      event.stopPropagation();
      setSearch({ text: value, over: value, before: value });
    }
    if (event.key !== 'ArrowDown' || !grid.current) return;
    event.preventDefault();
    grid.current.querySelector<HTMLElement>('[tabindex="0"]')?.focus();
  };

  // While the list is on its way, nothing can be said of a name.
  const unlisted = searching && shown.length === 0 && gifts.length > 0;
  const placeholder = translate('חפש מתנה או כתוב את השם, למשל Rose');
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: hears only that the focus leaves what is inside
    <div ref={picker} className="gifts" onBlur={leave}>
      <div className="input-wrap">
        <Icon name="search" size={16} />
        <input
          id={fieldId}
          className="input"
          dir={writingDirection(text, placeholder)}
          autoComplete="off"
          spellCheck={false}
          placeholder={placeholder}
          value={text}
          onChange={event => type(event.target.value)}
          // Escape gives up the search first. Only then does the key close what the picker stands in.
          data-keeps-escape={text === value ? undefined : ''}
          onKeyDown={onKeyDown}
          {...fieldAria(fieldId, error, unlisted || Boolean(hint))}
        />
      </div>
      {(shown.length > 0 || allLine !== undefined) && (
        <div
          ref={grid}
          className="gifts-grid"
          data-waits={isDrawn ? undefined : ''}
          role="listbox"
          aria-label={translate('מתנות')}
          onKeyDown={event => moveRovingFocus(event, '[role="option"]')}
          onClick={event => {
            const option = (event.target as Element).closest('[role="option"]');
            if (!option) return;
            const place = Array.from(event.currentTarget.children).indexOf(option);
            const gift = shown[allLine === undefined ? place : place - 1];
            choose(gift?.name ?? '', gift);
          }}
        >
          {allLine !== undefined && (
            <button
              type="button"
              role="option"
              className="gifts-line"
              aria-selected={allChosen}
              tabIndex={allChosen ? 0 : -1}
            >
              <Icon name="gift" size={18} />
              {allLine}
            </button>
          )}
          {options}
        </div>
      )}
      <FieldMessage
        id={fieldId}
        error={error}
        hint={
          unlisted
            ? translate('המתנה לא ברשימה. היא תופעל רק אם השם כתוב בדיוק כמו ב-TikTok (באנגלית).')
            : hint
        }
      />
    </div>
  );
}

const named = (gifts: readonly CatalogueGift[], name: string): CatalogueGift | undefined =>
  gifts.find(gift => giftKey(gift.name) === giftKey(name));

const byValueThenName = (one: CatalogueGift, other: CatalogueGift): number =>
  one.coins - other.coins || one.name.localeCompare(other.name);
