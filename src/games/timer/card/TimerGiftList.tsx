/*
 * Shows a rule's gifts as chips and lets the streamer add or remove names. The rule stores plain
 * names; the catalogue only supplies the picture, the price and the suggestions. The list belongs
 * to the parent: each change sends a complete new array through `onChange`, and only the typed
 * text is kept here.
 */
import { useState } from 'react';
import { GiftThumb } from '@/core/forms/GiftThumb';
import { TextInput } from '@/core/forms/TextInput';
import { giftByName } from '@/core/games/giftByName';
import { Button } from '@/core/kit/controls/Button';
import { IconButton } from '@/core/kit/controls/IconButton';
import type { TimerRule } from '@/core/model/data/appData';
import type { CatalogueGift } from '@/core/model/gifts/giftAnims';
import { formatNumber } from '@/core/model/text/numbers';
import { isolateText } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';

interface TimerGiftListProps {
  rule: Pick<TimerRule, 'gifts'>;
  gifts: readonly CatalogueGift[];
  onChange: (gifts: string[]) => void;
}

/**
 * At 30 gifts a further name is appended and cut off again by `slice`, so the list keeps its
 * content.
 */
const mostGifts = 30;

/** The gifts that a rule counts. One that the catalogue doesn't know may be added by its name. */
export function TimerGiftList({ rule, gifts, onChange }: TimerGiftListProps) {
  const [typed, setTyped] = useState('');

  const add = () => {
    // A catalogue match brings the catalogue's own spelling; other text is taken as typed, without
    // the spaces around it.
    const name = giftByName(gifts, typed)?.name ?? typed.trim();
    // Letter case is ignored, so "rose" isn't added beside "Rose". Names serve as React keys and
    // removal filters by name, so an exact duplicate would clash and vanish together with its
    // twin.
    const isThere = rule.gifts.some(gift => gift.toLowerCase() === name.toLowerCase());
    // The check for an empty name is for Enter in a blank field, which the disabled button doesn't
    // cover.
    if (name && !isThere) onChange([...rule.gifts, name].slice(0, mostGifts));
    setTyped('');
  };
  return (
    <div className="row">
      {rule.gifts.map(name => {
        // Undefined for a name outside the catalogue; its chip then has no picture or price but
        // can still be removed.
        const gift = giftByName(gifts, name);
        return (
          <span key={name} className="timer-gift">
            {gift && <GiftThumb image={gift.image ?? ''} size={22} />}
            <bdi className="cut">{name}</bdi>
            {gift && <span className="dim tabular">{formatNumber(gift.coins)}</span>}
            <IconButton
              size="sm"
              icon="x"
              label={translate('הסר את {0}', name)}
              onClick={() => onChange(rule.gifts.filter(each => each !== name))}
            />
          </span>
        );
      })}
      <span className="timer-gift-add">
        <TextInput
          dir="ltr"
          value={typed}
          onChange={setTyped}
          maxLength={60}
          placeholder={isolateText(translate('שם מתנה, למשל Rose'))}
          label={translate('הוסף מתנה')}
          suggestions={gifts.map(({ name }) => name)}
          onKeyDown={event => {
            if (event.key === 'Enter') add();
          }}
        />
        <Button disabled={!typed.trim()} onClick={add}>
          {translate('הוסף')}
        </Button>
      </span>
    </div>
  );
}
