/*
 * Renders a searchable listbox of gifts and reports the picked one through onPick. The search text
 * narrows the catalogue to the matching rows, and an extra row may stand before them: every gift
 * when nothing is typed, or the typed name when the catalogue has no such gift. Rows have no click
 * handlers of their own; the list turns the position of the clicked row back into a gift. That
 * ties the order of the rendered rows to the order of the filtered array. The choice itself lives
 * with the parent and comes back as props.
 */
import { type KeyboardEvent, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { GiftThumb } from '@/core/forms/GiftThumb';
import { moveRovingFocus } from '@/core/forms/moveRovingFocus';
import { SearchInput } from '@/core/kit/controls/SearchInput';
import { Icon } from '@/core/kit/drawings/Icon';
import { isSameGift } from '@/core/model/challenges/challengeRules';
import { formatInteger, type GiftChallengeConfig } from '@/core/model/challenges/giftChallenges';
import type { CatalogueGift } from '@/core/model/gifts/giftAnims';
import { giftKey } from '@/core/model/gifts/giftKey';
import { translate } from '@/core/model/text/translate';

interface ChallengeGiftChooserProps
  extends Pick<GiftChallengeConfig, 'gift' | 'giftId' | 'image' | 'countBy'> {
  gifts: readonly CatalogueGift[];
  /** Gets none for every gift. */
  onPick: (gift: CatalogueGift | null) => void;
}

/** Says which gift counts, and finds another one: every gift, one of the list, or one that it doesn't know yet. */
export function ChallengeGiftChooser({
  gifts,
  gift,
  giftId,
  image,
  countBy,
  onPick,
}: ChallengeGiftChooserProps) {
  const [query, setQuery] = useState('');
  const list = useRef<HTMLDivElement>(null);
  // Spaces alone count as no search, so the row for every gift stays.
  const typed = query.trim();

  const found = useMemo(
    () => gifts.filter(({ name }) => name.toLowerCase().includes(giftKey(query))),
    [gifts, query],
  );
  // Compares whole names by key, unlike the filter above, which takes parts of names. Typing "ros"
  // finds Rose but doesn't list it, so "ros" is still offered as a name of its own.
  const isListed = found.some(({ name }) => giftKey(name) === giftKey(query));
  // An empty gift means that every gift counts, so no single row may be marked then. An id of 0
  // stands for a gift without one.
  const isChosen = (each: CatalogueGift) => gift !== '' && isSameGift(each.name, each.id ?? 0, gift, giftId);
  const chosen = found.find(isChosen);

  // Hundreds of lines: only another search draws them again.
  const lines = useMemo(
    () =>
      found.map(each => (
        <button
          key={`${each.id ?? ''} ${each.name}`}
          type="button"
          role="option"
          aria-selected={each === chosen}
          tabIndex={each === chosen ? 0 : -1}
        >
          <GiftThumb image={each.image} size={28} />
          <bdi className="cut">{each.name}</bdi>
          <span className="gce-coins">
            <Icon name="coin" size={12} />
            {formatInteger(each.coins)}
          </span>
        </button>
      )),
    [found, chosen],
  );

  // The chosen gift may be far down the list.
  useLayoutEffect(() => {
    // Runs once, before the first paint, so the list doesn't visibly jump and later picks or
    // searches don't scroll it. An offsetTop of 900 in a list 300 high gives a scrollTop of 750,
    // which leaves room to see the rows before the chosen one.
    const option = list.current?.querySelector<HTMLElement>('[aria-selected="true"]');
    if (option && list.current) list.current.scrollTop = option.offsetTop - list.current.clientHeight / 2;
  }, []);

  const enterList = (event: KeyboardEvent) => {
    if (event.key !== 'ArrowDown') return;
    // Keeps the key from also moving the text cursor or scrolling while focus goes to the first
    // option.
    event.preventDefault();
    list.current?.querySelector<HTMLElement>('[role="option"]')?.focus();
  };
  // A typed name becomes a gift without id, coins or picture, so a gift that isn't in the
  // catalogue can still be counted by name. Null stands for every gift.
  const first = typed ? { name: typed, id: 0, coins: 0, image: '' } : null;
  const hasFirst = !typed || !isListed;
  // With text typed, the extra row is marked only if no row of the catalogue is and the stored
  // gift has the typed name.
  const firstChosen = first ? !chosen && giftKey(gift) === giftKey(typed) : gift === '';

  return (
    <div className="stack gce-gifts">
      <div className="gce-chosen">
        {image || countBy !== 'coins' ? (
          <GiftThumb image={image} size={40} />
        ) : (
          <Icon name="coin" size={32} />
        )}
        <span>
          <bdi className="cut">{gift || translate('כל המתנות')}</bdi>
          <small>{gift ? translate('רק המתנה הזאת נספרת') : translate('כל מתנה שנשלחת נספרת')}</small>
        </span>
      </div>
      <SearchInput
        value={query}
        onChange={setQuery}
        onKeyDown={enterList}
        placeholder={translate('חפש מתנה, למשל Rose')}
        label={translate('חפש מתנה')}
      />
      <div
        ref={list}
        className="gce-list"
        role="listbox"
        aria-label={translate('מתנות')}
        onKeyDown={event => moveRovingFocus(event, '[role="option"]')}
        onClick={event => {
          // A click may land on the picture or the coins inside a row, so this climbs to the row.
          // Clicks between rows find none and are ignored.
          const option = (event.target as Element).closest('[role="option"]');
          if (!option) return;
          // The extra row, when shown, shifts the others by one. With it, child 0 gives -1 and
          // picks first, and child 1 gives found[0]; without it, child 0 is found[0]. Anything
          // else rendered inside the list would break this count.
          const place = Array.from(event.currentTarget.children).indexOf(option) - Number(hasFirst);
          onPick(place < 0 ? first : found[place]!);
        }}
      >
        {hasFirst && (
          <button type="button" role="option" aria-selected={firstChosen} tabIndex={chosen ? -1 : 0}>
            <Icon name={typed ? 'edit' : 'gift'} size={18} />
            <bdi className="cut">{typed || translate('כל המתנות')}</bdi>
          </button>
        )}
        {lines}
      </div>
    </div>
  );
}
