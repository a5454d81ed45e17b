/*
 * Draws a goal as a half-circle dial whose needle, coloured arc and ticks all follow one fraction,
 * fillOf(goal). A pulse from useGoalPulse pops the hub with its heart and sets off the burst of
 * likes. DesignArt gets the picture in three parts: a bloom under it, the dial as children, and
 * needle, hub and burst over it. The gradients are declared among the children and reached from
 * the other parts by ids that start with the same prefix.
 */
import { useRef } from 'react';
import { useDrawingId } from '@/overlay/meters/useDrawingId';
import { usePulsePop } from '@/overlay/meters/usePulsePop';
import { drawnTo } from './kit/arcs';
import { BreathingBloom } from './kit/BreathingBloom';
import { ColorStops } from './kit/ColorStops';
import { DesignArt } from './kit/DesignArt';
import { DesignCount } from './kit/DesignCount';
import { DesignFollower } from './kit/DesignFollower';
import { DesignLayer } from './kit/DesignLayer';
import { DesignPivot } from './kit/DesignPivot';
import { DesignNumber, DesignTitle } from './kit/DesignText';
import { fillOf, type GoalDesignProps, useGoalPulse } from './kit/goalDesignProps';
import { HeartIcon } from './likes/HeartIcon';
import { LikeBloom } from './likes/LikeBloom';
import { LikeBurst } from './likes/LikeBurst';
import { heartPop, heartPopMs, likePalette } from './likes/likePalette';
import './Likegauge.css';

const { red, blush, violet, gold, ink } = likePalette;
/**
 * Ticks and pivots read this point, but the arc, circles, needle and heart have its numbers
 * written in. Moving the dial means changing those too.
 */
const center = { x: 110, y: 112 };
/**
 * Starts at the left end, x 26, and runs over the top to x 194, so a stroke drawn in part grows
 * from the left like the needle's turn.
 */
const arc = 'M26 112A84 84 0 0 1 194 112';

const ticks = Array.from({ length: 11 }, (_, i) => {
  // Half a turn backwards: tick 0 is at π on the left, tick 5 points straight up, tick 10 is at 0
  // on the right.
  const angle = Math.PI * (1 - i / 10);
  const isLong = i % 5 === 0;
  // The sine is subtracted because y grows downwards in SVG. Tick 5 thus runs from 110 46 to 110
  // 54, inside the arc's band, whose dark edge begins at radius 75.
  const at = (r: number) => `${center.x + r * Math.cos(angle)} ${center.y - r * Math.sin(angle)}`;
  return { share: i / 10, d: `M${at(66)}L${at(isLong ? 58 : 62)}`, width: isLong ? 2 : 1.2 };
});

/** Half a dial with a needle, about a beating heart. */
export default function Likegauge(goal: GoalDesignProps) {
  const { title, showNumbers, from, target, countdown, format, glow } = goal;
  const id = useDrawingId('lg');
  const fill = fillOf(goal);
  const pulse = useGoalPulse(goal);
  // Sits on the pivot that holds the disc and the heart, so both pop together while the needle
  // keeps still.
  const hub = useRef<HTMLDivElement>(null);
  usePulsePop(hub, pulse.n, heartPop, heartPopMs);
  const bloom = `${id}bloom`;

  // The needle is drawn pointing up, hence the -90: a fill of 0 lays it to the left, 0.25 gives
  // -45 degrees, 0.5 none and 1 lays it to the right. The hub comes after it and covers its foot.
  const over = (
    <>
      <DesignFollower rotate={-90 + 180 * fill} origin={center}>
        <DesignPivot className="gd-likegauge-needle" origin={center}>
          <BreathingBloom cx={110} cy={28} r={13} gradient={bloom} opacity={0.6 + 0.4 * glow} />
          <DesignLayer x={104} y={36} w={12} h={70}>
            {/* With a dark edge: its pale colours vanish over a bright picture. */}
            <path
              d="M110 38L115 104H105Z"
              fill={`url(#${id}needle)`}
              stroke={ink}
              strokeOpacity={0.6}
              strokeWidth={2}
              strokeLinejoin="round"
              paintOrder="stroke"
            />
          </DesignLayer>
        </DesignPivot>
      </DesignFollower>
      <DesignPivot ref={hub} origin={center}>
        <DesignLayer x={88} y={90} w={44} h={44}>
          <circle cx={110} cy={112} r={19} fill={ink} stroke={`url(#${id}arc)`} strokeWidth={2.5} />
        </DesignLayer>
        <DesignPivot className="gd-likegauge-heart" origin={center}>
          <DesignLayer x={98} y={101} w={24} h={24}>
            <HeartIcon cx={110} cy={113} scale={1} fill={red} />
          </DesignLayer>
        </DesignPivot>
      </DesignPivot>
      {/* Over the needle, which would hide the number of likes. */}
      <DesignLayer x={0} y={0} w={220} h={160}>
        <LikeBurst pulse={pulse} format={format} cx={110} cy={112} radius={19} textY={84} />
      </DesignLayer>
    </>
  );
  // The strokes are stacked from wide to narrow: a dark edge of 18, a faint track of 10, then the
  // coloured part. The ticks' dark edges are joined into one path, since they never change, while
  // the white ticks stay separate so that each can light up once the fill reaches its share. The
  // numbers at the ends are left out in a countdown.
  return (
    <DesignArt
      w={220}
      h={160}
      title={title}
      font="russo"
      under={<BreathingBloom cx={110} cy={112} r={70} gradient={bloom} opacity={0.2 + 0.35 * glow} />}
      over={over}
    >
      <defs>
        <linearGradient id={`${id}arc`}>
          <ColorStops colors={[violet, [red, 55], gold]} />
        </linearGradient>
        <linearGradient id={`${id}needle`} x2="0" y2="1">
          <ColorStops colors={['#fff', blush]} />
        </linearGradient>
        <LikeBloom id={bloom} />
      </defs>
      <DesignTitle goal={goal} x={110} y={13} size={12} align="middle" room={216} />
      <g fill="none" strokeLinecap="round">
        <path data-glow-part="art" d={arc} stroke="#0e060c" strokeOpacity={0.7} strokeWidth={18} />
        <path d={arc} stroke="#fff" strokeOpacity={0.1} strokeWidth={10} />
        <path className="gd-arc" d={arc} stroke={`url(#${id}arc)`} strokeWidth={10} {...drawnTo(fill)} />
        <path d={ticks.map(({ d }) => d).join('')} stroke={ink} strokeOpacity={0.4} strokeWidth={3.4} />
        {ticks.map(({ share, d, width }) => (
          <path
            key={share}
            className="gd-fade"
            d={d}
            stroke="#fff"
            strokeWidth={width}
            style={{ opacity: fill >= share ? 0.95 : 0.3 }}
          />
        ))}
      </g>
      {showNumbers && !countdown && (
        <g className="gd-outlined gd-likegauge-ends">
          <DesignNumber x={26} y={130} size={8} align="middle" room={50}>
            {format(from)}
          </DesignNumber>
          <DesignNumber x={194} y={130} size={8} align="middle" room={50}>
            {format(target)}
          </DesignNumber>
        </g>
      )}
      <DesignCount goal={goal} x={110} y={152} size={15} align="middle" room={216} ink={ink} />
    </DesignArt>
  );
}
