import { type KeyboardEvent, useLayoutEffect, useMemo, useRef } from 'react';
import { formatHe } from '../kit/formatHe';
import { Icon } from '../kit/Icon';
import type { CatalogueGift } from '../model/gifts/giftAnims';
import { translate } from '../model/text/translate';
import { FieldMessage } from './FieldMessage';
import { fieldAria } from './fieldAria';
import './GiftPicker.css';
import { GiftThumb } from './GiftThumb';
import { moveRovingFocus } from './moveRovingFocus';

interface GiftPickerProps {
  id: string;
  /** The name of a gift, or what is typed so far. */
  value: string;
  onChange: (name: string) => void;
  gifts: readonly CatalogueGift[];
  error?: string;
}

/** Finds a gift by its name or in the list of all, cheapest first. A name that isn't listed can be written too. */
export function GiftPicker({ id, value, onChange, gifts, error }: GiftPickerProps) {
  const grid = useRef<HTMLDivElement>(null);
  const query = value.trim().toLowerCase();
  const match = gifts.find(gift => gift.name.toLowerCase() === query);
  const sorted = useMemo(() => [...gifts].sort(byValueThenName), [gifts]);
  const shown = useMemo(
    () => (query && !match ? sorted.filter(gift => gift.name.toLowerCase().includes(query)) : sorted),
    [sorted, query, match],
  );
  const stop = match ?? shown[0];

  // Hundreds of options: typing draws them again only when others are shown.
  const options = useMemo(
    () =>
      shown.map(gift => (
        <button
          key={`${gift.id ?? ''} ${gift.name}`}
          type="button"
          role="option"
          aria-selected={gift === match}
          tabIndex={gift === stop ? 0 : -1}
        >
          <GiftThumb image={gift.image} size={40} />
          <span className="gifts-name" dir="auto">
            {gift.name}
          </span>
          <span className="gifts-coins" role="img" aria-label={translate('{0} מטבעות', formatHe(gift.coins))}>
            <Icon name="coin" size={12} />
            {formatHe(gift.coins)}
          </span>
        </button>
      )),
    [shown, match, stop],
  );

  useLayoutEffect(() => {
    const box = grid.current;
    const option = match && box?.querySelector<HTMLElement>('[aria-selected="true"]');
    if (!box || !option) return;
    const { offsetTop: top, offsetHeight: height } = option;
    if (top < box.scrollTop || top + height > box.scrollTop + box.clientHeight)
      box.scrollTop = top - (box.clientHeight - height) / 2;
  }, [match]);

  const enterGrid = (event: KeyboardEvent) => {
    if (event.key !== 'ArrowDown' || !grid.current) return;
    event.preventDefault();
    grid.current.querySelector<HTMLElement>('[tabindex="0"]')?.focus();
  };

  // While the list is on its way, nothing can be said of a name.
  const unlisted = query !== '' && !match && gifts.length > 0;
  return (
    <div className="gifts">
      <div className="input-wrap">
        <Icon name="search" size={16} />
        <input
          id={id}
          className="input"
          dir={value ? 'auto' : undefined}
          autoComplete="off"
          spellCheck={false}
          placeholder={translate('חפש מתנה או כתוב את השם, למשל Rose')}
          value={value}
          onChange={event => onChange(event.target.value)}
          onKeyDown={enterGrid}
          {...fieldAria(id, error, unlisted)}
        />
      </div>
      {shown.length > 0 && (
        <div
          ref={grid}
          className="gifts-grid"
          role="listbox"
          aria-label={translate('מתנות')}
          onKeyDown={event => moveRovingFocus(event, '[role="option"]')}
          onClick={event => {
            const option = (event.target as Element).closest('[role="option"]');
            const gift = shown[Array.from(event.currentTarget.children).indexOf(option!)];
            if (gift) onChange(gift.name);
          }}
        >
          {options}
        </div>
      )}
      <FieldMessage
        id={id}
        error={error}
        hint={
          unlisted && translate('המתנה לא ברשימה. היא תופעל רק אם השם כתוב בדיוק כמו ב-TikTok (באנגלית).')
        }
      />
    </div>
  );
}

const byValueThenName = (one: CatalogueGift, other: CatalogueGift): number =>
  one.coins - other.coins || one.name.localeCompare(other.name);
