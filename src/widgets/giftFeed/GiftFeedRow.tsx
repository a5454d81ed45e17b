/*
 * Draws one row of the gift feed from a combo: who sent it, which gift, how many and for how many
 * coins. The look picks the decoration and where the colour comes from, while `big` marks the row
 * for the styles and, together with `plays`, lays the gift's animation over it.
 */
import { type CSSProperties, memo } from 'react';
import type { GiftCombo } from '@/core/model/gifts/giftMerge';
import { giftNameHe } from '@/core/model/gifts/giftNames';
import { formatNumber } from '@/core/model/text/numbers';
import { isolateText } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import { CoinIcon } from '@/overlay/art/CoinIcon';
import { colorVars } from '@/overlay/art/colorVars';
import { Face } from '@/overlay/art/Face';
import { Picture } from '@/overlay/art/Picture';
import { GiftAnimOverlay } from '@/overlay/giftAnims';
import { useImageHue } from '@/overlay/gifts';
import { NameLine } from '@/overlay/text/NameLine';
import { TextLine } from '@/overlay/text/TextLine';

interface GiftFeedRowProps {
  combo: GiftCombo;
  /**
   * The id of a theme in `giftFeedThemes`; the row compares it with those ids as plain text.
   */
  look: string;
  /** Whether a big gift's own animation plays over the row. */
  plays: boolean;
}

/**
 * The colour of the row wherever `useImageHue` has none to give.
 */
const usualColor = '#ff2fa8';

export const GiftFeedRow = memo(function GiftFeedRow({ combo, look, plays }: GiftFeedRowProps) {
  // `id` is the key of the count below: a new id mounts that element afresh, so a CSS animation on
  // it starts again.
  const { id, user, gift, image, count, coins, big } = combo;
  // The hook runs in every look, since React needs the same hooks on each render; outside 'neon'
  // it just gets no picture.
  const color = useImageHue(look === 'neon' ? image : undefined) ?? usualColor;
  return (
    <div
      className="gf-row"
      data-big={big ? '' : undefined}
      data-panel={look === 'minimal' ? '' : 'own'}
      data-glow-part="card"
      style={colorVars(color) as CSSProperties}
    >
      {look === 'ticket' && <i className="gf-stub" />}
      {look === 'holo' && big && <i className="gf-shine" />}
      <Face user={user} className="gf-face" />
      <div className="gf-words">
        <b className="gf-name">
          <NameLine name={user.name} />
        </b>
        <TextLine
          text={translate('שלח/ה {0}', isolateText(giftNameHe(gift)))}
          keep={12}
          className="gf-gift"
        />
      </div>
      <Picture
        src={image}
        className="gf-picture"
        standIn={
          <span className="gf-picture gf-none" aria-hidden="true">
            🎁
          </span>
        }
      />
      <div className="gf-worth" dir="ltr">
        <b key={id} className="gf-count">
          <TextLine whole text={`×${formatNumber(count)}`} />
        </b>
        <span className="gf-coins">
          <CoinIcon />
          <TextLine whole text={formatNumber(coins)} />
        </span>
      </div>
      {big && plays && <GiftAnimOverlay gift={gift} play={id} className="gf-anim" />}
    </div>
  );
});
