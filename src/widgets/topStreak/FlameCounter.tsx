/*
 * Draws a streak as a burning flame with the count in it, and the gift, the sender and a mark for
 * the best streak at its foot. The tier picks the flame's palette, its size and the label, and
 * `hits` remounts the gust and the count so that each new hit can replay their animations. When
 * the streak is done the flame stays but is no longer live. Progress to the next tier isn't shown,
 * so `value` and `tierBy` aren't read here.
 */
import type { CSSProperties } from 'react';
import { formatNumber } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { Flame, flamePalette } from '@/overlay/art';
import { NameLine } from '@/overlay/text/NameLine';
import type { CounterProps } from './counterProps';
import { GiftPicture } from './GiftPicture';
import { streakColors, streakTierLabels } from './tiers';

/** The flame's colours from C to SSS. */
const palettes = [1, 4, 3, 5, 0, 2];

/** A flame that grows with the streak. */
export function FlameCounter({ streak, tier, hits, showUser }: CounterProps) {
  const { name, image, count, done, best } = streak;
  const text = formatNumber(count);
  // The flame's size grows in even steps: 0.7 at tier 0 and 0.7 + 0.07 × 5 = 1.05 at tier 5, the
  // last one that `palettes` has a colour for.
  const style = {
    '--light': streakColors(tier).light,
    '--grown': 0.7 + 0.07 * tier,
    '--letters': text.length,
  } as CSSProperties;
  return (
    <div className="fl" style={style}>
      <div className="fl-fire">
        <div className="fl-grown">
          <div key={hits} className="fl-gust" data-hit={hits > 0 ? '' : undefined}>
            <Flame palette={flamePalette(palettes[tier]!)} size={92} live={!done} />
          </div>
        </div>
        <b
          key={`count ${hits}`}
          className="fl-count stk-punch"
          data-hit={hits > 0 ? '' : undefined}
          dir="ltr"
        >
          {text}
        </b>
        <span key={`tier ${tier}`} className="fl-tier">
          {streakTierLabels[tier]}
        </span>
      </div>
      <div className="fl-foot">
        <GiftPicture src={image} />
        {showUser && <NameLine name={name} />}
        {best && <span className="fl-best">{translate('שיא')}</span>}
      </div>
    </div>
  );
}
