/*
 * Draws a night scene with a striped sun, a floor grid and twenty bars that light up as the goal
 * fills. Bars, sun and grid all hang on one horizon line, and the parts that never change are
 * worked out once, outside the component. The fill share drives both the light of each bar and a
 * glow that slides along the row. The texts are drawn last, over the scene, and the percentage
 * stays even when the numbers are hidden.
 */
import type { CSSProperties } from 'react';
import { useRef } from 'react';
import { useDrawingId } from '@/overlay/meters/useDrawingId';
import { BloomGradient } from './kit/BloomGradient';
import { ColorStops } from './kit/ColorStops';
import { DesignDrawing } from './kit/DesignDrawing';
import { DesignNumber, DesignTitle } from './kit/DesignText';
import { fillOf, type GoalDesignProps, lightOf, percentText } from './kit/goalDesignProps';
import './Synth.css';

/**
 * One height for each bar, from left to right. The length of this list is also the number of steps
 * the fill is split into.
 */
const heights = [19, 30, 32, 27, 16, 17, 24, 25, 24, 16, 17, 29, 33, 30, 19, 18, 28, 31, 26, 16];
/**
 * From the start of one bar to the start of the next, about 15.05. With 20 bars there are 19 such
 * steps, so the last bar starts at 12 + 286 = 298 and ends at 308, leaving the same margin of 12
 * on the right as on the left. Another number of bars needs another divisor.
 */
const gap = 286 / 19;
/**
 * The bars stand on this line and the sun is centred on it. The floor is painted after the sun and
 * hides its lower half.
 */
const horizon = 80;

/**
 * The top and the height of each dark stripe across the sun, thicker towards the horizon. The last
 * reaches to 81, but the floor covers what passes 80. The tops serve as React keys, so they must
 * differ.
 */
const sunBands = [
  [58, 1.2],
  [64, 1.9],
  [69, 2.6],
  [73, 3.3],
  [77, 4],
] as const;

/**
 * The rows lie further apart towards the bottom, by 4, 5, 6 and then 8, which makes the floor seem
 * to recede.
 */
const gridRows = [84, 88, 93, 99, 107].map(y => `M0 ${y}H320`).join('');
/**
 * Each line leaves the point where the sun meets the horizon. For 20 it ends at x 204, for 200 at
 * x 600, far outside the drawing, where the clip of the card cuts it off.
 */
const gridColumns = [-200, -120, -60, -20, 20, 60, 120, 200]
  .map(s => `M160 ${horizon}L${160 + 2.2 * s} 110`)
  .join('');

/** A sunset in neon behind an equaliser. */
export default function Synth(goal: GoalDesignProps) {
  const { title, showNumbers, shown, target, countdown, format, glow, glowColor } = goal;
  const id = useDrawingId('sy');
  const fill = fillOf(goal);
  // The title is laid out beside this number. It stays null while the numbers are hidden.
  const number = useRef<SVGTextElement>(null);
  return (
    <DesignDrawing w={320} h={110} title={title} font="orbitron">
      <defs>
        <BloomGradient id={`${id}bloom`} color={glowColor} />
        <linearGradient id={`${id}sky`} x2="0" y2="1">
          <ColorStops colors={['#14042b', ['#2a0a45', 72], '#070112']} />
        </linearGradient>
        <linearGradient id={`${id}sun`} x2="0" y2="1">
          <ColorStops colors={['#ffe36b', '#ff2d8b']} />
        </linearGradient>
        <linearGradient id={`${id}bar`} y1="1" x2="0" y2="0">
          <ColorStops colors={['#ff3df2', '#3ef4ff']} />
        </linearGradient>
        <linearGradient id={`${id}chrome`} x2="0" y2="1">
          <ColorStops colors={['#fff', ['#b9c6ff', 50], ['#5a3fa8', 52], '#f0c8ff']} />
        </linearGradient>
        <clipPath id={`${id}card`}>
          <rect width={320} height={110} rx={12} />
        </clipPath>
        <clipPath id={`${id}disc`}>
          <circle cx={160} cy={horizon} r={34} />
        </clipPath>
      </defs>
      <rect data-glow-part="art" width={320} height={110} rx={12} fill={`url(#${id}sky)`} />
      <g clipPath={`url(#${id}card)`}>
        <g clipPath={`url(#${id}disc)`}>
          <circle cx={160} cy={horizon} r={34} fill={`url(#${id}sun)`} />
          {sunBands.map(([y, height]) => (
            <rect key={y} x={120} y={y} width={80} height={height} fill="#2a0a45" />
          ))}
        </g>
        <rect y={horizon} width={320} height={30} fill="#0b0218" />
        <g stroke="#ff3df2" strokeWidth={0.8}>
          <path d={gridRows} strokeOpacity={0.45} />
          <path d={gridColumns} strokeOpacity={0.35} />
        </g>
        <g className="gd-move" style={{ transform: `translateX(${gap * 20 * fill}px)` }}>
          <ellipse
            className="gd-fade"
            cx={12}
            cy={66}
            rx={80}
            ry={30}
            fill={`url(#${id}bloom)`}
            style={{ opacity: glow * 0.55 * Math.min(1, 3 * fill) }}
          />
        </g>
        {heights.map((height, i) => {
          // Below 1 the bar is shown at this opacity over its outline. Only a bar at exactly 1
          // gets the gd-synth-bar class.
          const light = lightOf(fill, heights.length, i);
          // Measured from the top, so a bar of height 33 starts at y 47 and ends on the horizon.
          // The outline and the lit bar both take this box and therefore coincide.
          const bar = { x: 12 + gap * i, y: horizon - height, width: 10, height, rx: 1.5 };
          return (
            <g key={i}>
              <rect {...bar} fill="none" stroke="#ff3df2" strokeOpacity={0.32} />
              <g className="gd-fade" style={{ opacity: light }}>
                <rect
                  className={light === 1 ? 'gd-synth-bar' : undefined}
                  {...bar}
                  fill={`url(#${id}bar)`}
                  style={{ '--place': i } as CSSProperties}
                />
              </g>
            </g>
          );
        })}
      </g>
      {showNumbers && (
        <g className="gd-synth-text">
          <DesignNumber
            ref={number}
            x={12}
            y={30}
            size={22}
            room={170}
            fill={`url(#${id}chrome)`}
            fontWeight={800}
          >
            {format(shown)}
          </DesignNumber>
          {!countdown && (
            <DesignNumber x={12} y={44} size={10} fill="#c8b8ff" fontWeight={500}>
              {`/ ${format(target)}`}
            </DesignNumber>
          )}
        </g>
      )}
      <DesignTitle
        goal={goal}
        x={308}
        y={24}
        size={13}
        align="right"
        room={296}
        beside={number}
        fill="#fff"
        outline="#2a0a45"
      />
      <DesignNumber
        className="gd-synth-text"
        x={308}
        y={42}
        size={13}
        align="right"
        fill="#3ef4ff"
        fontWeight={800}
      >
        {percentText(goal)}
      </DesignNumber>
    </DesignDrawing>
  );
}
