/*
 * Renders one chat line for a large gift: the sender's face and name, a sentence with gift and
 * count, the gift's picture and its coins. It is memoised, so it renders again only when the alert
 * object or `faces` changes.
 */
import { memo } from 'react';
import { type CountedGift, giftNameOf } from '@/core/model/gifts/giftMerge';
import { giftNameHe } from '@/core/model/gifts/giftNames';
import { formatNumber } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { CoinIcon } from '@/overlay/art/CoinIcon';
import { Face } from '@/overlay/art/Face';
import { Picture } from '@/overlay/art/Picture';
import { FilledText } from '@/overlay/text/FilledText';
import { NameLine } from '@/overlay/text/NameLine';
import { fillTokens } from '@/overlay/text/textParts';

interface BigGiftLineProps {
  alert: CountedGift;
  faces: boolean;
}

/** A great gift, in gold between the messages of its moment. */
export const BigGiftLine = memo(function BigGiftLine({ alert, faces }: BigGiftLineProps) {
  const { user, count, image, coins } = alert;
  // `translate` puts the tokens themselves into the sentence, and `fillTokens` replaces them
  // afterwards. A translation can thus place gift and count in its own order.
  const sentence = fillTokens(translate('שלח/ה {0} ×{1}', '{gift}', '{count}'), {
    gift: giftNameHe(giftNameOf(alert)),
    count: String(count),
  });
  // A sender without a name gets no name line, and the coins stay left to right within Hebrew
  // text.
  return (
    <div className="ch-line ch-gold" data-glow-part="card" data-own-color="">
      {faces && <Face user={user} className="ch-face" />}
      <div className="ch-words">
        {user.name && <NameLine name={user.name} className="ch-name" />}
        <FilledText parts={sentence} className="ch-text" />
      </div>
      <Picture src={image} className="ch-gift" />
      <span className="ch-coins" dir="ltr">
        <CoinIcon />
        {formatNumber(coins)}
      </span>
    </div>
  );
});
