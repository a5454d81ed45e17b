/*
 * Draws the inside of an alert card: face and gift picture, caption and sentence, and the coins of
 * a gift. The theme's id decides which extras appear, such as scan lines, a code or a time bar.
 * Being memoized, it is drawn again only when card or settings is another object. Within a card
 * that stays mounted, the keys on folds and until restart just the coins and the time bar.
 */
import { memo } from 'react';
import { formatCompact } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { CoinIcon } from '@/overlay/art/CoinIcon';
import { Face } from '@/overlay/art/Face';
import { Picture } from '@/overlay/art/Picture';
import { FilledText } from '@/overlay/text/FilledText';
import { TextLine } from '@/overlay/text/TextLine';
import { useFittedText } from '@/overlay/text/useFittedText';
import { AlertTimeBar } from './AlertTimeBar';
import { type AlertCard, isBigGift, splitTemplate } from './rules';
import { alertKindSettings, alertLayout } from './settings';
import { alertCaption, alertCyberCodes, alertTheme } from './themes';

interface AlertCardBodyProps {
  /**
   * A change has to arrive as a new object; a card altered in place would keep its old look.
   */
  card: AlertCard;
  settings: WidgetSettings;
}

/** What a card tells: who, what, and for a gift how much. It stays as it is while others come and go. */
export const AlertCardBody = memo(function AlertCardBody({ card, settings }: AlertCardBodyProps) {
  // Coins are shown only for a gift worth more than 0. A card with a shownAt of 0 is a sample and
  // gets no sweep, however big its gift.
  const { kind, user, gift, image, count, coins, folds } = card;
  const theme = alertTheme(settings).id;
  // Without avatars the face goes, and with it the hologram's tint; the gift's picture stays.
  const { avatars } = alertLayout(settings);
  const { template } = alertKindSettings(settings, kind);
  // The values are keyed by the tokens a sentence may hold, the same four that AlertKindSection
  // offers as buttons. A token added there needs its value here.
  const parts = splitTemplate(template, { name: user.name, gift, count, coins });
  // In a comic the word stands in the burst behind the card.
  const caption = theme === 'comic' ? '' : alertCaption(card, theme);
  // The ref sits on the block around caption, sender line and sentence, so they are fitted
  // together and not the sentence alone.
  const words = useFittedText<HTMLDivElement>();
  return (
    <div className="al-body" data-glow-part="card" data-panel="own">
      {theme === 'hologram' && <i className="al-scan" />}
      {theme === 'cyber' && (
        <span className="al-code">
          <bdi dir="ltr">EVT/{alertCyberCodes[kind]}</bdi>
        </span>
      )}
      <div className="al-pictures">
        {avatars && <Face user={user} className="al-face" />}
        {avatars && theme === 'hologram' && <i className="al-tint" />}
        <Picture src={image} className="al-gift" />
      </div>
      <div ref={words} className="al-words">
        {caption && (
          <span className="al-caption">
            <TextLine text={caption} keep={20} />
          </span>
        )}
        {theme === 'glass' && <span className="al-sender">{translate('TAVRO · עכשיו')}</span>}
        <FilledText parts={parts} className="al-line" />
      </div>
      {kind === 'gift' && coins > 0 && (
        // Made anew at every repeat, so that it swells again.
        <span key={`coins ${folds}`} className="al-coins" dir="ltr">
          <CoinIcon />
          {formatCompact(coins)}
        </span>
      )}
      {(theme === 'cyber' || theme === 'glass') && <AlertTimeBar key={`until ${card.until}`} card={card} />}
      {isBigGift(card) && card.shownAt > 0 && <i className="al-sweep" />}
    </div>
  );
});
