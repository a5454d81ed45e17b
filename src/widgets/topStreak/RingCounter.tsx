/*
 * Draws a streak as a ring of ticks around the gift, which gains colour, glow, orbiting dots and a
 * crown as the value grows. `ringStreakModel` turns the value into what the ring should look like,
 * and `useRingShow` into the passing events: a stamp for a round number and a jump for many gifts
 * at once. It also gets the refs of the card, the ring and the number, so those three have to stay
 * attached to their elements. Stamps and jumps carry a serial that serves as a key, so a second
 * one is mounted afresh instead of changing the text of the first.
 */
import type { CSSProperties } from 'react';
import { mixColors } from '@/core/model/text/format';
import { formatNumber } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { NameLine } from '@/overlay/text/NameLine';
import { TextLine } from '@/overlay/text/TextLine';
import { CoinText } from './CoinText';
import type { CounterProps } from './counterProps';
import { GiftPicture } from './GiftPicture';
import { ringStreakModel } from './rules';
import { streakRingColors, streakTierLabels } from './tiers';
import { useRingShow } from './useRingShow';

/**
 * Each tick is turned by 360 / 24 = 15 degrees from the one before; the angle follows this number.
 */
const ticks = 24;
/**
 * Unlike the ticks, the rays have their step of 30 degrees written out below, and 12 × 30 closes
 * the circle. Both have to change together.
 */
const rays = 12;
/**
 * Looked up by heat, so heat has to be a whole number from 0 to 5; a further level needs its own
 * entry here, or `--heat` is left unset.
 */
const glows = [0, 0.18, 0.32, 0.5, 0.65, 0.8];
/**
 * `data-fast` counts from here: heat 3 gives 0 and heat 5 gives 2.
 */
const orbitsFromHeat = 3;

/** Small and quiet at first; made for streaks that run into the thousands. */
export function RingCounter({ streak, value, tierBy, showUser }: CounterProps) {
  const { key, name, image, count, done, best } = streak;
  // The tier comes from the ring's own model and not from the props, because this look goes on
  // with stars and colours of its own; `tier` is therefore not taken from `CounterProps`.
  const { tier, stars, fill, heat, color, crown } = ringStreakModel(value, tierBy);
  const { card, ring, number, stamp, jump } = useRingShow({ key, count, value, tierBy, heat, best });
  const { main, light } = streakRingColors(color);
  // Rounded to the nearest tick: a fill of 0.5 lights 12 of the 24, and one of 0.98 gives 23.52
  // and lights them all.
  const lit = Math.round(ticks * fill);
  const text = formatNumber(count);
  const isHot = heat >= orbitsFromHeat;
  // Being the best comes before being done, so a record is not also announced as ended. While the
  // streak runs this is empty, and with the user hidden too the whole line under the number is
  // left out.
  const state = best ? translate('שיא') : done ? translate('סוף הרצף') : '';
  return (
    <div
      ref={card}
      className="rg"
      data-panel="own"
      data-glow-part="card"
      data-hot={isHot ? '' : undefined}
      style={
        { '--main': main, '--light': light, '--heat': glows[heat], '--letters': text.length } as CSSProperties
      }
    >
      <div className="rg-skins">
        {[color - 1, color]
          .filter(index => index >= 0)
          .map(index => (
            <i key={index} style={{ background: skinOf(index) }} />
          ))}
        {stamp && <i key={`flash ${stamp.serial}`} className="rg-flash" />}
      </div>
      <div className="rg-ring" ref={ring}>
        <i className="rg-glow" />
        <svg viewBox="-50 -50 100 100" aria-hidden="true">
          {Array.from({ length: ticks }, (_, tick) => (
            <rect
              key={tick}
              x={-2.6}
              y={-49}
              width={5.2}
              height={10}
              rx={2}
              transform={`rotate(${(360 / ticks) * tick})`}
              data-lit={tick < lit ? '' : undefined}
            />
          ))}
        </svg>
        <GiftPicture src={image} />
        {isHot && !done && (
          <i className="rg-orbit" data-fast={heat - orbitsFromHeat}>
            <b />
            <b />
            <b />
          </i>
        )}
        {crown && (
          <span className="rg-crown" aria-hidden="true">
            👑
          </span>
        )}
        <span className="rg-badge" data-own-color="" dir="ltr">
          {streakTierLabels[tier]}
          {stars > 0 && ` ★${stars}`}
        </span>
        {stamp && (
          <i key={`burst ${stamp.serial}`} className="rg-burst">
            {Array.from({ length: rays }, (_, ray) => (
              <b key={ray} style={{ '--angle': `${ray * 30}deg` } as CSSProperties} />
            ))}
          </i>
        )}
      </div>
      <div className="rg-words">
        <span className="rg-number" dir="ltr">
          <b ref={number}>×{text}</b>
          {jump && (
            <span key={jump.serial} className="rg-jump" data-own-color="">
              {jump.text}
            </span>
          )}
        </span>
        {(state || showUser) && (
          <span className="rg-under">
            {state && (
              <b>
                <TextLine whole text={state} />
              </b>
            )}
            {showUser && <NameLine name={name} />}
          </span>
        )}
      </div>
      {stamp && (
        <span key={stamp.serial} className="rg-stamp" data-own-color="" dir="ltr">
          <CoinText text={stamp.text} />
        </span>
      )}
    </div>
  );
}

/**
 * Nearly black; it is mixed into the main colour of a skin to darken it.
 */
const shade = '#0a0912';

/**
 * Called for the current colour and the one before it, which lies under it. Skins are keyed by
 * this index, so when the colour rises from 2 to 3, skin 2 stays mounted as the lower one and only
 * skin 3 is new. Colour 0 has nothing before it, and −1 is filtered out before it gets here.
 */
function skinOf(index: number): string {
  const { main, dark } = streakRingColors(index);
  return `linear-gradient(105deg, ${dark}, ${mixColors(main, shade, 0.6)})`;
}
