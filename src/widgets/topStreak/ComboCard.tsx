/*
 * Draws a streak as a fighting-game card: the tier's badge, the gift with its count, the sender,
 * and a bar that fills towards the next tier. The current tier's colours are handed to the CSS as
 * variables, while the background is a stack of layers, one for each tier reached. Keys decide
 * what is animated anew: `tier` remounts the badge, and `hits` the count and the rays. `nextText`
 * writes the goal into the bar, and `CoinText` replaces the coin emoji in it with a drawn icon.
 */
import type { CSSProperties } from 'react';
import { formatCompact, formatNumber } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { Face } from '@/overlay/art/Face';
import { NameLine } from '@/overlay/text/NameLine';
import { CoinText } from './CoinText';
import type { CounterProps } from './counterProps';
import { GiftPicture } from './GiftPicture';
import { nextStreakTier, streakColors, streakProgress, streakTierLabels, type TierBy } from './tiers';

/**
 * Belongs with the 36 degree step below, as 10 × 36 closes the circle: the rays stand at 14, 50
 * and so on up to 338 degrees. Changing one without the other leaves a gap or an overlap.
 */
const rays = 10;

/** Ranked like the combo of a fighting game; each tier colours the card anew. */
export function ComboCard({ streak, value, tier, tierBy, hits, showUser }: CounterProps) {
  const { name, avatar, image, count, done, best } = streak;
  const { main, dark, light } = streakColors(tier);
  // Formatted once, because `--letters` needs the length of the text that is really shown, with
  // whatever the formatting adds to the digits.
  const text = formatNumber(count);
  return (
    <div
      className="cb"
      data-panel="own"
      data-glow-part="card"
      style={{ '--main': main, '--dark': dark, '--light': light, '--letters': text.length } as CSSProperties}
    >
      <div className="cb-layers">
        {Array.from({ length: tier + 1 }, (_, each) => {
          // Tier 2 gives layers 0, 1 and 2, with the current tier's colours last. As the key is
          // the tier's index, a rise to 3 keeps the first three elements mounted and adds just
          // one, which can then animate in over the old colours.
          const colors = streakColors(each);
          return (
            <i
              key={each}
              style={{ background: `linear-gradient(115deg, ${colors.dark} 25%, ${colors.main} 130%)` }}
            />
          );
        })}
      </div>
      <div key={tier} className="cb-tier" data-own-color="">
        <b data-wide={streakTierLabels[tier]!.length}>{streakTierLabels[tier]}</b>
        <span>{best ? translate('שיא') : 'COMBO'}</span>
      </div>
      <div className="cb-words">
        <div className="cb-hit" dir="ltr">
          <GiftPicture src={image} />
          <b key={hits} className="stk-punch" data-hit={hits > 0 ? '' : undefined}>
            ×{text}
          </b>
          {!done && hits > 0 && (
            <i key={`rays ${hits}`} className="cb-sparks">
              {Array.from({ length: rays }, (_, ray) => (
                <b key={ray} style={{ '--angle': `${ray * 36 + 14}deg` } as CSSProperties} />
              ))}
            </i>
          )}
        </div>
        {showUser && (
          <div className="cb-sender">
            <Face user={{ name, avatar }} className="cb-face" />
            <NameLine name={name} />
          </div>
        )}
      </div>
      <div className="cb-bar" data-own-color="">
        <i style={{ transform: `scaleX(${streakProgress(value, tierBy)})` }} />
        <span dir="ltr">
          <CoinText text={nextText(value, tier, tierBy)} />
        </span>
      </div>
      {done && !best && (
        <span className="cb-stamp" data-own-color="">
          {translate('סוף הרצף')}
        </span>
      )}
    </div>
  );
}

/**
 * The threshold is found from `value` and the label from `tier`, so the two must belong together;
 * a tier that doesn't match the value would put the wrong name beside the figure.
 */
function nextText(value: number, tier: number, by: TierBy): string {
  const next = nextStreakTier(value, by);
  // Has to come before the label is read: at the top tier there is no `tier + 1` to name.
  if (next === null) return 'MAX';
  // Counted in coins the goal reads as a figure and a coin, otherwise as × and a figure, the same
  // form as the count on the card.
  const from = by === 'coins' ? `${formatCompact(next)} 🪙` : `×${formatCompact(next)}`;
  return `${streakTierLabels[tier + 1]} · ${from}`;
}
