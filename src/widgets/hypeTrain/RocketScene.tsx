/*
 * Draws the hype as a flight past one planet per level, in two drawings laid over each other. The
 * lower one holds the sky and the planets, the upper one the rocket, which a surrounding div
 * shifts as a whole. Both take their horizontal position from the same function, so the rocket
 * meets a planet when the progress equals that planet's share of the levels. The level decides
 * which planets are lit, the rate how long the flame is, and idle whether the flame is marked as
 * burning.
 */
import { memo } from 'react';
import { unitSize } from '@/core/model/text/format';
import { MeterDrawing } from '@/overlay/meters/drawing/MeterDrawing';
import type { HypeLookProps } from './hypeLook';

/**
 * Indexed modulo the length, so a ninth planet would start again with the first colour.
 */
const planetColors = ['#7aa2ff', '#ff9a5c', '#7dffb0', '#ff6fae', '#ffe36b', '#b48cff', '#5ce1ff', '#ff5a5a'];
/**
 * The height shared by the planets and the rocket; changing it moves both and leaves the sky where
 * it is.
 */
const y = 47;
/**
 * Maps a share of the track from 0 to 1 onto 18 to 186. With 5 levels the first planet stands at
 * 18 + 168 / 5 = 51.6.
 */
const placeAt = (share: number): number => 18 + 168 * share;

/** A rocket that passes a planet on every level. */
export function RocketScene({ id, hype, idle, atTop }: HypeLookProps) {
  // The view has already limited the rate to 0 to 1, so the flame's scale stays between 0.5 and
  // 1.6.
  const { level, levels, progress, rate } = hype;
  return (
    <>
      <MeterDrawing>
        <Sky />
        {Array.from({ length: levels }, (_, i) => i + 1).map(planet => {
          // Planets grow along the way: the first has a radius of 5, the eighth 10.6.
          const size = 5 + 0.8 * (planet - 1);
          // A planet is passed once its level is over: on level 3 of 5 the first two are lit. No
          // level follows the last one, so its planet needs atTop or it would stay dim.
          const reached = level > planet || (atTop && planet === levels);
          return (
            <g key={planet} transform={`translate(${placeAt(planet / levels)} ${y})`}>
              <g className="mt-fade" style={{ opacity: reached ? 1 : 0.35 }}>
                <circle r={size} fill={planetColors[(planet - 1) % planetColors.length]} />
                <path
                  d={`M${-0.6 * size} ${-0.5 * size}A${size} ${size} 0 0 1 ${0.2 * size} ${-0.8 * size}`}
                  fill="none"
                  stroke="#fff"
                  strokeOpacity={0.6}
                  strokeLinecap="round"
                />
                {planet % 2 === 1 && (
                  <ellipse
                    rx={1.6 * size}
                    ry={0.45 * size}
                    fill="none"
                    stroke="#fff"
                    strokeOpacity={0.75}
                    transform="rotate(-18)"
                  />
                )}
              </g>
            </g>
          );
        })}
      </MeterDrawing>
      <div className="mt-layer ht-window">
        <div className="mt-layer mt-move" style={{ transform: `translateX(${unitSize(placeAt(progress))})` }}>
          <MeterDrawing>
            <linearGradient id={`${id}hull`} x2="0" y2="1">
              <stop stopColor="#ffffff" />
              <stop offset="100%" stopColor="#aeb8cf" />
            </linearGradient>
            <g transform={`translate(0 ${y})`}>
              <g className="ht-flame" style={{ transform: `scaleX(${0.5 + 1.1 * rate})` }}>
                <g data-burns={idle ? undefined : ''}>
                  <path d="M-13 -4.500C-22 -4 -28 -1.500 -33 0C-28 1.500 -22 4 -13 4.500Z" fill="#ff8a3d" />
                  <path d="M-13 -2.400C-18 -2 -22 -0.800 -25 0C-22 0.800 -18 2 -13 2.400Z" fill="#fff1b8" />
                </g>
              </g>
              <path d="M-8 -5L-15 -11L-13 -3ZM-8 5L-15 11L-13 3Z" fill="#ff4d5a" stroke="#7d1522" />
              <path
                d="M-13 -6C-4 -8.500 8 -7.500 17 0C8 7.500 -4 8.500 -13 6Z"
                fill={`url(#${id}hull)`}
                stroke="#4a5268"
              />
              <path
                d="M9.500 -5.100C12.400 -3.800 15 -1.900 17 0C15 1.900 12.400 3.800 9.500 5.100Z"
                fill="#ff4d5a"
              />
              <circle cx={2} r={3} fill="#5ce1ff" stroke="#4a5268" />
            </g>
          </MeterDrawing>
        </div>
      </div>
    </>
  );
}

/** The stars never change. */
const Sky = memo(function Sky() {
  // Without props, memo has nothing that could change, so a new hype value doesn't draw the sky
  // again. The remainders scatter the stars in a fixed way: star 4 lands at 18, 68, and no star
  // leaves the frame.
  return (
    <g data-glow-part="art">
      <rect x={2} y={7} width={216} height={76} rx={12} fill="#070a1a" stroke="#1f2a4a" strokeWidth={1.5} />
      {Array.from({ length: 26 }, (_, star) => (
        <circle
          key={star}
          cx={10 + ((53 * star) % 204)}
          cy={16 + ((29 * star) % 64)}
          r={star % 4 ? 0.6 : 1.1}
          fill="#fff"
          fillOpacity={0.5 + 0.2 * (star % 3)}
        />
      ))}
    </g>
  );
});
