/*
 * Lists gifts in a dialog with a search box and hands the clicked one to onPick. It saves nothing
 * itself: the page closes it on a pick and opens the animation picker for that gift.
 */
import { useMemo, useState } from 'react';
import { GiftThumb } from '@/core/forms/GiftThumb';
import { SearchInput } from '@/core/kit/controls/SearchInput';
import { Icon } from '@/core/kit/drawings/Icon';
import { Dialog } from '@/core/kit/windows/Dialog';
import type { GiftAnimRow } from '@/core/model/gifts/giftAnims';
import { giftNameHe } from '@/core/model/gifts/giftNames';
import { formatHe } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { GiftAnimStatusChip } from './GiftAnimStatusChip';
import { giftAnimKey, giftChoices } from './rules';

interface GiftChooserProps {
  gifts: readonly GiftAnimRow[];
  /**
   * Gets the whole row, since the page goes on to use its id, name, source and md5.
   */
  onPick: (gift: GiftAnimRow) => void;
  onClose: () => void;
}

/** The first half of an assignment: which gift gets an animation. */
export function GiftChooser({ gifts, onPick, onClose }: GiftChooserProps) {
  const [search, setSearch] = useState('');
  // Gifts without an animation come first, dearer ones first within a status, and the list stops
  // at 120. The search filters before that cut, so a gift beyond it is reached by typing part of
  // its name. An empty search matches every gift.
  const choices = useMemo(() => giftChoices(gifts, search), [gifts, search]);
  return (
    <Dialog title={translate('שיוך ידני: לאיזו מתנה?')} onClose={onClose}>
      <div className="stack">
        <p className="muted">
          {translate(
            'בחר מתנה ואז את האנימציה שלה מתוך האנימציות ש-TikTok LIVE Studio שמר במחשב. שיוך ידני תמיד גובר על הזיהוי האוטומטי.',
          )}
        </p>
        <SearchInput value={search} onChange={setSearch} placeholder={translate('חיפוש מתנה')} />
        <ul className="ga-choices">
          {choices.map(gift => (
            <li key={giftAnimKey(gift)}>
              <button type="button" className="ga-choice" onClick={() => onPick(gift)}>
                <GiftThumb image={gift.image} size={32} />
                <bdi className="cut grow">{giftNameHe(gift.name)}</bdi>
                <span className="ga-coins tabular">
                  <Icon name="coin" size={14} />
                  {formatHe(gift.coins)}
                </span>
                <GiftAnimStatusChip status={gift.status} />
              </button>
            </li>
          ))}
        </ul>
      </div>
    </Dialog>
  );
}
