/*
 * Draws a streak as an arcade score: a header with the tier, the gift with its count, a bar of
 * segments and, after a rise in tier, a shouted word. The caller supplies value, tier and hits,
 * and this component turns them into markup and CSS variables. `hits` is part of the key of the
 * count and of the +1, so each new hit mounts them afresh and their CSS animations can start over.
 * A finished streak loses the +1 and gets FINISH!, unless it is shown as the best one.
 */
import type { CSSProperties } from 'react';
import { useRises } from '@/overlay/queues/useRises';
import { NameLine } from '@/overlay/text/NameLine';
import type { CounterProps } from './counterProps';
import { GiftPicture } from './GiftPicture';
import { streakColors, streakProgress, streakTierLabels, streakWords } from './tiers';

const segments = 10;

/** The counter of an old game. */
export function ArcadeCounter({ streak, value, tier, tierBy, hits, showUser }: CounterProps) {
  const { name, image, count, done, best } = streak;
  const { main, dark, light } = streakColors(tier);
  // Rounded to the nearest segment, so the bar can look full shortly before the next tier: a
  // progress of 0.96 gives 9.6 and lights all 10, while 0.04 gives 0.4 and lights none.
  const lit = Math.round(segments * streakProgress(value, tierBy));
  const risen = useRises(tier, streak.key);
  // Empty unless the tier has risen during this streak, so a streak that is first seen at a high
  // tier isn't greeted with a word. Finished and best streaks have none either.
  const word = done || best || risen === 0 ? '' : streakWords[tier];
  return (
    <div
      className="ar"
      data-panel="own"
      data-glow-part="card"
      style={
        {
          '--main': main,
          '--dark': dark,
          '--light': light,
          '--letters': String(count).length,
        } as CSSProperties
      }
    >
      <div className="ar-top" dir="ltr">
        <span>{best ? 'BEST' : 'COMBO'}</span>
        <span className="ar-tier">{streakTierLabels[tier]}</span>
      </div>
      <div className="ar-hit" dir="ltr">
        <GiftPicture src={image} />
        <b key={hits} className="stk-punch" data-hit={hits > 0 ? '' : undefined}>
          ×{count}
        </b>
        {!done && hits > 0 && (
          <span key={`plus ${hits}`} className="ar-plus" data-own-color="">
            +1
          </span>
        )}
      </div>
      <div className="ar-bar" dir="ltr">
        {Array.from({ length: segments }, (_, segment) => (
          <i key={segment} data-lit={segment < lit ? '' : undefined} />
        ))}
        {done && !best && (
          <span className="ar-finish" data-own-color="">
            FINISH!
          </span>
        )}
      </div>
      {showUser && <NameLine name={name} className="ar-name" />}
      {word && (
        <span key={word} className="ar-word" data-own-color="" dir="ltr">
          {word}
        </span>
      )}
    </div>
  );
}
