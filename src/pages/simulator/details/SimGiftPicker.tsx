/*
 * Picks the gift of the made-up event, its price and how many are sent. There are several ways to
 * the same choice: shortcuts for gifts that automations name, a searchable grid of tiles, a button
 * that takes the search text as a name when nothing matches, and plain fields. All of them report
 * a new gift through onGift, and the parent holds it together with the search and the count. Names
 * are compared through lowered in the search and the shortcuts, so case and outer spaces don't
 * matter there.
 */
import { AmountField } from '@/core/forms/AmountField';
import { GiftTile } from '@/core/forms/GiftTile';
import { moveRovingFocus } from '@/core/forms/moveRovingFocus';
import { TextField } from '@/core/forms/TextField';
import { Field } from '@/core/kit/controls/Field';
import { SearchInput } from '@/core/kit/controls/SearchInput';
import { Icon } from '@/core/kit/drawings/Icon';
import type { AutomationRule } from '@/core/model/automations/automations';
import type { CatalogueGift } from '@/core/model/gifts/giftAnims';
import { translate } from '@/core/model/text/translate';
import { coinsText } from '../coinsText';
import type { ChosenGift } from '../simEvent';
import { PresetNumber } from './PresetNumber';
import './SimGiftPicker.css';

/**
 * Caps how many tiles are drawn. With 60 matches, 48 appear, and a line below the grid gives both
 * numbers and suggests searching.
 */
const GIFT_TILE_LIMIT = 48;
const mostShortcuts = 12;
/**
 * Keep these within 1 and the max of 99 passed to PresetNumber: a preset button hands on its
 * number as it is.
 */
const COUNT_PRESETS = [1, 5, 10];

interface SimGiftPickerProps {
  /** Cheapest first. */
  catalogue: readonly CatalogueGift[];
  /** The catalogue is TikTok's full list. */
  fromTikTok: boolean;
  search: string;
  onSearch: (search: string) => void;
  gift: ChosenGift;
  onGift: (gift: ChosenGift) => void;
  /**
   * Multiplied by the gift's coins for the total in the hint: 10 gifts of 5 coins make 50.
   */
  count: number;
  onCount: (count: number) => void;
  automations: readonly AutomationRule[];
}

export function SimGiftPicker({
  catalogue,
  fromTikTok,
  search,
  onSearch,
  gift,
  onGift,
  count,
  onCount,
  automations,
}: SimGiftPickerProps) {
  // Blank text becomes an empty string, which every name includes, so without a search the grid
  // starts with the cheapest gifts.
  const query = lowered(search);
  const matches = catalogue.filter(({ name }) => lowered(name).includes(query));
  // Cut after filtering, so that a search also reaches gifts beyond the first 48.
  const shown = matches.slice(0, GIFT_TILE_LIMIT);
  // The first ones in the order of the automations; the rest can still be found through the
  // search.
  const shortcuts = namedGifts(automations).slice(0, mostShortcuts);
  // Takes just these three fields, so that what else a catalogue entry carries, such as its id,
  // doesn't end up in the draft.
  const choose = ({ name, coins, image }: ChosenGift) => onGift({ name, coins, image });
  /** A gift that no list tells the price of costs what the one before did. */
  const chooseByName = (name: string) =>
    choose(catalogue.find(each => lowered(each.name) === lowered(name)) ?? { ...gift, name, image: '' });
  // The one tile that the Tab key stops at; from there, moveRovingFocus handles the keys. It is
  // the chosen gift if that is drawn, or else the first tile, as otherwise no tile could be
  // reached with Tab. Tiles are compared with it by identity, so two gifts of the same name still
  // give a single stop. With no tiles it is undefined, and the button that replaces them has its
  // normal place in the tab order.
  const stop = shown.find(({ name }) => name === gift.name) ?? shown[0];

  return (
    <>
      {shortcuts.length > 0 && (
        <div className="sim-shortcuts">
          <span className="muted small">{translate('מתנות שיש להן אוטומציה:')}</span>
          {shortcuts.map(name => (
            <button
              key={name}
              type="button"
              className="chip"
              aria-pressed={lowered(name) === lowered(gift.name)}
              onClick={() => chooseByName(name)}
            >
              <Icon name="zap" size={14} />
              <span className="cut ltr">{name}</span>
            </button>
          ))}
        </div>
      )}
      <div className="row">
        <SearchInput
          placeholder={translate('חפש מתנה לפי שם, למשל Rose')}
          value={search}
          onChange={onSearch}
        />
      </div>
      <div
        className="gifts-grid"
        role="group"
        aria-label={translate('בחירת מתנה')}
        onKeyDown={event => moveRovingFocus(event, 'button')}
      >
        {shown.map(each => (
          <button
            key={`${each.id ?? ''} ${each.name}`}
            type="button"
            aria-pressed={each.name === gift.name}
            tabIndex={each === stop ? 0 : -1}
            onClick={() => choose(each)}
          >
            <GiftTile gift={each} />
          </button>
        ))}
        {shown.length === 0 && (
          <button
            type="button"
            className="gifts-line"
            onClick={() => choose({ ...gift, name: search.trim(), image: '' })}
          >
            <Icon name="plus" size={18} />
            <span>
              {translate('שלח')} <span className="ltr">{search.trim()}</span>
            </span>
          </button>
        )}
      </div>
      {matches.length > shown.length && (
        <p className="dim small">
          {translate('מוצגות {0} מתוך {1}. חפש כדי למצוא מתנה מסוימת.', shown.length, matches.length)}
        </p>
      )}
      {!fromTikTok && (
        <p className="dim small">
          {translate(
            'זו רשימה בסיסית. הרשימה המלאה, עם תמונות ומחירים לפי האזור שלך, נטענת מ-TikTok בחיבור הראשון לשידור.',
          )}
        </p>
      )}
      <div className="sim-gift-fields">
        <TextField
          label={translate('המתנה')}
          dir="ltr"
          value={gift.name}
          onChange={name => onGift({ ...gift, name })}
        />
        <AmountField
          label={translate('מטבעות ליחידה')}
          min={1}
          max={100_000}
          value={gift.coins}
          onChange={coins => onGift({ ...gift, coins: Math.round(coins) })}
        />
        <Field label={translate('כמות (קומבו)')} hint={translate('סה״כ {0}', coinsText(gift.coins * count))}>
          <PresetNumber
            label={translate('כמות')}
            max={99}
            presets={COUNT_PRESETS}
            show={preset => `×${preset}`}
            value={count}
            onChange={onCount}
          />
        </Field>
      </div>
    </>
  );
}

const lowered = (text: string): string => text.trim().toLowerCase();

/**
 * The gifts that enabled automations wait for by name, trimmed and without repeats: "Rose" and "
 * Rose " give one entry. The result has to be free of duplicates, as the shortcuts use the names
 * as React keys.
 */
const namedGifts = (automations: readonly AutomationRule[]): string[] => [
  ...new Set(
    automations
      .filter(({ enabled, trigger, value }) => enabled && trigger === 'gift_named' && value.trim())
      .map(({ value }) => value.trim()),
  ),
];
