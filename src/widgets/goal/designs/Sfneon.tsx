/*
 * Draws a goal as a thin neon line that lights up from the left, with a spark at the end of the
 * lit part. The fill scales a clip over a line that is drawn at full length, and it also places
 * the spark and its bloom. A new pulse makes the lit part flash and is passed to FanPulse at the
 * spark. Nine dots mark the tenths in between.
 */
import { useRef } from 'react';
import { sparklePath } from '@/overlay/meters/sparklePath';
import { useDrawingId } from '@/overlay/meters/useDrawingId';
import { BreathingBloom } from './kit/BreathingBloom';
import { DesignArt } from './kit/DesignArt';
import { DesignCount } from './kit/DesignCount';
import { DesignFollower } from './kit/DesignFollower';
import { DesignLayer } from './kit/DesignLayer';
import { DesignTitle } from './kit/DesignText';
import { FillClip } from './kit/FillClip';
import { fillOf, type GoalDesignProps, useGoalPulse } from './kit/goalDesignProps';
import { FanPulse } from './superfans/FanPulse';
import { SuperfanGradients } from './superfans/SuperfanGradients';
import { Kicker, LeftText } from './superfans/SuperfanText';
import { superfanPalette } from './superfans/superfanPalette';
import './Sfneon.css';

const { gold, ink } = superfanPalette;
/**
 * The way of the spark, from x 8 at a fill of 0 to 272 at 1. The dots are placed along the same
 * way, and the title may be this wide.
 */
const length = 264;
/**
 * Sticks out 1.5 beyond the spark's way at both ends, as much as its corners are round.
 */
const line = { x: 6.5, y: 34.5, width: length + 3, height: 3, rx: 1.5 };
/** All that shines within the lit part. */
const lit = { x: 2, y: 28, w: 270, h: 16 };

/** A neon line with a spark at its end. */
export default function Sfneon(goal: GoalDesignProps) {
  const { title, glow } = goal;
  const id = useDrawingId('sn');
  const fill = fillOf(goal);
  const { n: pulse } = useGoalPulse(goal);
  // The lit part ends at 2 + 270 × fill, a little behind: half full, the spark is at 140 and the
  // light ends at 137. The gap is 6 at most, and the spark, 8 in radius, covers it.
  const spark = 8 + length * fill;
  const neon = `url(#${id}rim)`;
  const count = useRef<SVGTextElement>(null);

  // Shows the glow around the line through FillClip with the same box as the clip path below, so
  // glow and line end at the same place.
  const under = (
    <>
      <FillClip track={lit} k={fill}>
        <DesignLayer className="gd-breathe" x={2} y={28} w={276} h={16}>
          <rect x={2.5} y={30.5} width={275} height={11} rx={5.5} fill={neon} opacity={0.15 + 0.2 * glow} />
        </DesignLayer>
      </FillClip>
      <DesignFollower dx={spark}>
        <BreathingBloom cx={0} cy={36} r={14} gradient={`${id}bloom`} opacity={0.55 + 0.45 * glow} />
      </DesignFollower>
    </>
  );
  // The clip is scaled about its own left edge, or it would slide towards 0 as it shrinks. The
  // flash is left out while the pulse is 0, and its key makes a new element for each later pulse,
  // which starts the animation over.
  return (
    <DesignArt w={280} h={56} title={title} font="russo" under={under}>
      <SuperfanGradients id={id} />
      <clipPath id={`${id}lit`}>
        <rect
          className="gd-move"
          x={lit.x}
          y={lit.y}
          width={lit.w}
          height={lit.h}
          style={{ transform: `scaleX(${fill})`, transformOrigin: `${lit.x}px 0` }}
        />
      </clipPath>
      <DesignCount ref={count} goal={goal} x={8} y={22} size={16} room={150} ink={ink} />
      <DesignTitle goal={goal} x={272} y={22} size={12} align="right" room={length} beside={count} />
      <rect
        data-glow-part="art"
        {...line}
        fill="#fff"
        fillOpacity={0.16}
        stroke="#12061f"
        strokeOpacity={0.45}
      />
      <g clipPath={`url(#${id}lit)`}>
        <rect {...line} fill={neon} />
        {pulse > 0 && <rect key={pulse} className="gd-sfneon-flash" {...line} />}
      </g>
      {Array.from({ length: 9 }, (_, i) => {
        // From 0.1 to 0.9, as the ends have no dot. Dividing gives the same number as a fill of
        // 0.3, where 3 × 0.1 would come out slightly above it and leave that dot dim.
        const share = (i + 1) / 10;
        return (
          <circle
            key={i}
            className="gd-fade"
            cx={8 + length * share}
            cy={36}
            r={1.6}
            fill="#fff"
            style={{ opacity: fill >= share ? 1 : 0.35 }}
          />
        );
      })}
      <g className="gd-move" style={{ transform: `translateX(${spark}px)` }}>
        <path d={sparklePath(0, 36, 8)} fill={gold} />
        <circle cy={36} r={2.6} fill="#fff" />
        <FanPulse pulse={pulse} cx={0} cy={36} r={7} textY={26} />
      </g>
      <g className="gd-outlined gd-sfneon-words">
        <Kicker x={8} y={52} gradient={`${id}rim`} small />
        <LeftText goal={goal} x={272} y={52} room={180} />
      </g>
    </DesignArt>
  );
}
