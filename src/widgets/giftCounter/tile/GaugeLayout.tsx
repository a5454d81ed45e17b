/*
 * Draws progress as a dial in SVG, with the gift in the same frame and the title, counter and
 * ladder around it. Shares of the target become angles through angleOf, which places both the
 * needle and the stage marks, so the two agree.
 */
import type { ReactNode } from 'react';
import {
  challengeProgress,
  type GiftChallengeView,
  ladderStageCount,
} from '@/core/model/challenges/giftChallenges';
import { useDrawingId } from '@/overlay/meters/useDrawingId';
import { arcPath, hitParity } from '../rules';
import './gauge.css';
import { LadderExtras } from './LadderExtras';

interface GaugeLayoutProps {
  view: GiftChallengeView;
  hero: ReactNode;
  title: ReactNode;
  counter: ReactNode;
  hits: number;
}

/**
 * In units of the 200 by 118 viewBox. The needle's path and the gradient's ends, 16 and 184, are
 * written out for these numbers, so they have to change together.
 */
const [pivotX, pivotY, radius] = [100, 104, 84];
/** To either side of straight up. */
const sweep = 100;
const arc = arcPath(pivotX, pivotY, radius, -sweep, sweep);
/**
 * Share 0 gives -100 degrees, a half gives 0, which is straight up, and 1 gives 100.
 */
const angleOf = (share: number): number => -sweep + 2 * sweep * share;
/**
 * Marks are drawn straight above the pivot and then turned around it, so none needs coordinates of
 * its own.
 */
const turned = (angle: number): string => `rotate(${angle} ${pivotX} ${pivotY})`;

/** A speedometer whose needle climbs to the target. */
export function GaugeLayout({ view, hero, title, counter, hits }: GaugeLayoutProps) {
  // The arc finds its gradient by this id, and ids count for the whole page, on which several
  // gauges may stand.
  const id = useDrawingId('gcg');
  // Four stages give three marks, at -50, 0 and 50 degrees; a single stage gives none. The eleven
  // ticks are independent of this: they stand 20 degrees apart, and those at index 0, 5 and 10 are
  // longer.
  const stages = ladderStageCount(view);
  return (
    <>
      {title}
      <span className="gc-gauge">
        <svg viewBox="0 0 200 118" aria-hidden="true">
          <linearGradient id={id} gradientUnits="userSpaceOnUse" x1="16" x2="184" y1="0" y2="0">
            <stop stopColor="var(--gc-bar1)" />
            <stop offset="1" stopColor="var(--gc-bar2)" />
          </linearGradient>
          <path className="gc-gauge-track" d={arc} />
          <path d={arc} fill="none" stroke={`url(#${id})`} strokeWidth="11" strokeLinecap="round" />
          {Array.from({ length: 11 }, (_, index) => (
            <path
              key={index}
              className="gc-gauge-tick"
              d={`M${pivotX} ${pivotY - 96}v${index % 5 ? 7 : 12}`}
              transform={turned(-sweep + 20 * index)}
            />
          ))}
          {Array.from({ length: stages - 1 }, (_, stage) => (
            <circle
              key={stage}
              className="gc-gauge-stage"
              cx={pivotX}
              cy={pivotY - radius}
              r="4"
              transform={turned(angleOf((stage + 1) / stages))}
            />
          ))}
          <g className="gc-needle" style={{ transform: `rotate(${angleOf(challengeProgress(view))}deg)` }}>
            <path className="gc-needle-hand" data-hit={hitParity(hits)} d="M97 104 99 34h2l2 70z" />
          </g>
          <circle className="gc-hub" cx={pivotX} cy={pivotY} r="9" />
        </svg>
        {hero}
      </span>
      {counter}
      <LadderExtras view={view} />
    </>
  );
}
