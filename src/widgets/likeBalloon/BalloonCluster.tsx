/*
 * Draws one lap of likes as five balloons on strings, each standing for a fifth of the lap. The
 * lap's fraction decides which balloon is filling and how large each one is; Balloon only draws
 * the share it is given. While pops is true the lap already belongs to the next round, so the
 * balloons are forced to full size and burst one by one, with confetti timed to match. The number
 * is hidden during that time and the pop text takes its place.
 */
import { type CSSProperties, useRef } from 'react';
import { clampToUnit } from '@/core/model/text/format';
import { formatNumber } from '@/core/model/text/numbers';
import { MeterCount } from '@/overlay/meters/drawing/MeterCount';
import { MeterDrawing } from '@/overlay/meters/drawing/MeterDrawing';
import { MeterText } from '@/overlay/meters/drawing/MeterText';
import { useGainPulse } from '@/overlay/meters/gainPulse';
import { shadeColor } from '@/overlay/meters/shadeColor';
import { usePulsePop } from '@/overlay/meters/usePulsePop';
import { useRiseFlag } from '@/overlay/meters/useRiseFlag';
import { Bloom } from './Bloom';
import type { BalloonLookProps } from './balloonLook';
import { ConfettiBurst, within } from './ConfettiBurst';
import { PopText } from './PopText';

/**
 * Middles of the balloons, in the order they fill: the lower pair, then the sides, then the top
 * one.
 */
const places = [
  { x: 56, y: 112 },
  { x: 104, y: 112 },
  { x: 37, y: 72 },
  { x: 123, y: 72 },
  { x: 80, y: 46 },
] as const;
/**
 * For balloons 1 to 4; balloon 0 takes the chosen colour, hence the index - 1 where these are
 * looked up.
 */
const otherColors = ['#ffd447', '#3fa9ff', '#3ddc84', '#c66bff'];
/**
 * Later elements cover earlier ones, so the top balloon is drawn first and the lower pair last.
 * The bursts follow the same order.
 */
const backToFront = [4, 2, 3, 0, 1];
/**
 * Milliseconds. The five bursts start at 0, 90, 180, 270 and 360, and the confetti uses the same
 * delays.
 */
const betweenBursts = 90;

const wobble = [
  {},
  { transform: 'scale(1.08, 0.93)', offset: 0.3 },
  { transform: 'scale(0.96, 1.05)', offset: 0.65 },
  {},
];

/**
 * One curve per balloon, from just under it to the shared knot at 80, 178. They depend on places
 * alone, so they are built once.
 */
const strings = places.map(({ x, y }) => {
  // Bends each side string towards the middle. The top balloon hangs straight above the knot, so
  // it gets a small push of 3 to keep its string from being a straight line.
  const pull = x === 80 ? 3 : x < 80 ? 6 : -6;
  // For the first balloon this gives M56 145Q74 161.5 80 178.
  return `M${x} ${y + 33}Q${(x + 80) / 2 + pull} ${(y + 33 + 178) / 2} 80 178`;
});

/** Five balloons that fill one after another and burst in a chain. */
export function BalloonCluster(cluster: BalloonLookProps) {
  const { id, lap, pops, fill, glow, glowColor, showNumber, popText } = cluster;
  // A fraction of 0.5 gives 2.5, so balloon 2 is filling: 0 and 1 have share 1, 2 has 0.5, and the
  // rest have 0. The cap keeps a fraction of 1 from pointing at a sixth balloon.
  const filling = Math.min(places.length - 1, Math.floor(lap.fraction * places.length));
  // Tied to the lap, because filling starts again from 0 in each one.
  const completed = useRiseFlag(filling, 700, String(lap.cleared));
  // The balloon that has just become full is the one before the filling one. The last balloon
  // never gets this ring, since filling stops at 4; the burst follows instead.
  const full = completed && !pops ? places[filling - 1] : undefined;
  // Only the filling balloon is given n, and the others get 0, so a like makes just that one
  // wobble.
  const { n } = useGainPulse(lap.into, { scene: String(lap.cleared) });
  // The key changes when a burst starts and when it ends. Both times the balloons are mounted
  // anew, so the burst and the rise of the next set each begin from their first frame.
  return (
    <>
      <div className="mt-layer lbn-sway lbn-sway-slow">
        <div key={`${lap.cleared} ${pops}`} className={`mt-layer ${pops ? '' : 'lbn-rise'}`}>
          <MeterDrawing>
            <Bloom id={id} color={glowColor} from={0} />
            <radialGradient id={`${id}shine`} cx="35%" cy="30%" r="75%">
              <stop stopColor="#fff" stopOpacity={0.5} />
              <stop offset="45%" stopColor="#fff" stopOpacity={0} />
              <stop offset="100%" stopColor="#000" stopOpacity={0.32} />
            </radialGradient>
            <ellipse cx={80} cy={88} rx={84} ry={78} fill={`url(#${id}bloom)`} opacity={0.8 * glow} />
            <g className="lbn-strings" data-cut={pops ? '' : undefined}>
              <path
                data-glow-part="art"
                d={`${strings.join('')}M80 178Q84 198 78 216`}
                fill="none"
                stroke="#e8e8ee"
                strokeOpacity={0.8}
                strokeWidth={1.2}
              />
              <path
                d="M80 178C70 168 66 176 70 181C74 184 78 181 80 178C82 181 86 184 90 181C94 176 90 168 80 178Z"
                fill={shadeColor(fill, -0.15)}
              />
              <circle cx={80} cy={178} r={2.6} fill={shadeColor(fill, -0.35)} />
            </g>
          </MeterDrawing>
          {backToFront.map((index, order) => (
            <Balloon
              key={index}
              index={index}
              color={index === 0 ? fill : otherColors[index - 1]!}
              shine={`url(#${id}shine)`}
              share={pops ? 1 : clampToUnit(lap.fraction * places.length - index)}
              pulse={index === filling && !pops ? n : 0}
              strains={index === filling}
              burstsAfter={pops ? order * betweenBursts : null}
            />
          ))}
          {full && (
            <MeterDrawing key={filling}>
              <circle className="lbn-ring" cx={full.x} cy={full.y} r={29} stroke="#fff" strokeWidth={2.5} />
            </MeterDrawing>
          )}
        </div>
      </div>
      {showNumber && !pops && (
        <MeterDrawing>
          <rect
            x={44}
            y={186}
            width={72}
            height={30}
            rx={15}
            fill="#1a0010"
            fillOpacity={0.5}
            stroke="#fff"
            strokeOpacity={0.22}
          />
          <MeterCount className="mt-luckiest" x={80} y={202} size={17} room={62} value={lap.into} />
          <MeterText className="mt-number" x={80} y={212} size={9} room={60}>
            {`/ ${formatNumber(lap.size)}`}
          </MeterText>
        </MeterDrawing>
      )}
      {pops && (
        <MeterDrawing key={lap.cleared}>
          {backToFront.map((index, order) => (
            <ConfettiBurst
              key={index}
              {...places[index]!}
              count={6}
              reach={within(40)}
              delay={order * betweenBursts}
            />
          ))}
          <PopText y={98} delay={300}>
            {popText}
          </PopText>
        </MeterDrawing>
      )}
    </>
  );
}

interface BalloonProps {
  index: number;
  color: string;
  shine: string;
  /** How full it is, from 0 to 1. */
  share: number;
  /** Wobbles whenever this grows. */
  pulse: number;
  /**
   * True for the balloon that is being filled.
   */
  strains: boolean;
  /**
   * Milliseconds to wait before bursting, or null when it is not bursting. Check for null and not
   * for falsiness: the first balloon bursts after 0.
   */
  burstsAfter: number | null;
}

/**
 * Each nested layer carries one motion, so drift, burst, size and wobble do not overwrite each
 * other's transform. An empty balloon is drawn at scale 0.32 and faded, a half full one at 0.66, a
 * full one at 1.
 */
function Balloon({ index, color, shine, share, pulse, strains, burstsAfter }: BalloonProps) {
  const part = useRef<HTMLDivElement>(null);
  usePulsePop(part, pulse, wobble, 380);
  const { x, y } = places[index]!;
  // The two points are percentages of a drawing 160 wide and 220 high: balloon 0 has its knot at
  // 35% 65%. Negative delays start the drift part way through, and the durations differ, so the
  // balloons do not move in step.
  const style = {
    '--knot': `${x / 1.6}% ${(y + 31) / 2.2}%`,
    '--middle': `${x / 1.6}% ${y / 2.2}%`,
    animationDuration: `${3.1 + 0.37 * index}s`,
    animationDelay: `${-0.8 * index}s`,
  } as CSSProperties;
  return (
    <div className="mt-layer lbn-drift" style={style}>
      <div
        className={`mt-layer ${burstsAfter === null ? '' : 'lbn-burst'}`}
        style={{ animationDelay: `${burstsAfter ?? 0}ms` }}
      >
        <div
          className="mt-layer lbn-grow"
          style={{ transform: `scale(${0.32 + 0.68 * share})`, opacity: share > 0 ? 1 : 0.55 }}
        >
          <div className={`mt-layer ${strains ? 'lbn-strain' : ''}`}>
            <div ref={part} className="mt-layer lbn-knotted">
              <MeterDrawing>
                <g transform={`translate(${x} ${y})`}>
                  <path d="M0 27l-5 7h10z" fill={color} />
                  <ellipse rx={25} ry={29} fill={color} />
                  <ellipse rx={25} ry={29} fill={shine} />
                  <ellipse
                    cx={-9}
                    cy={-12}
                    rx={4.5}
                    ry={8.5}
                    fill="#fff"
                    fillOpacity={0.55}
                    transform="rotate(28 -9 -12)"
                  />
                </g>
              </MeterDrawing>
            </div>
          </div>
        </div>
      </div>
    </div>
  );
}
