/*
 * Stacks five SVG layers over a backdrop: the rim, the bulbs, the disc, the hub with the winner's
 * highlight, and the pointer. They share one coordinate system centred on the origin, and a later
 * layer covers an earlier one. Only the disc and the pointer move: `useTurningDisc` writes to them
 * through refs when a run with a new key arrives, and calls `onTick` as slices pass.
 */
import { memo, useId } from 'react';
import { sliceInk } from '@/games/wheel/themes';
import { labelFont, type WheelDrawingProps } from '../drawing';
import { Metal } from './Metal';
import { SliceLabels } from './SliceLabels';
import { pointAt, sectorPath } from './sectorPath';
import { useTurningDisc } from './useTurningDisc';
import './classic.css';

const view = '-110 -110 220 220';
/**
 * 24 bulbs at 15 degrees close the circle, and radius 101 is halfway between the ground at 96 and
 * the rim's edge at 106. Their number must stay even for the two groups to alternate all the way
 * round: bulb 23 is in group 1, beside bulb 0 in group 0.
 */
const bulbs = Array.from({ length: 24 }, (_, index) => pointAt(index * 15, 101));

/**
 * The wheel of the great shows: a rim of metal with running lights. It is drawn in layers of their own, so that the
 * browser turns the disc as a finished picture and never paints it again.
 */
export const ClassicWheel = memo(function ClassicWheel({
  segments,
  colors,
  theme,
  run,
  onTick,
  odds,
}: WheelDrawingProps) {
  // At least two slices, since the arc of a full circle begins and ends in one point and would
  // vanish. The disc, the turning and the labels must all use this count, or the pointer would
  // tick away from the lines drawn.
  const count = Math.max(2, segments.length);
  const slice = 360 / count;
  const { disc, pointer } = useTurningDisc(run, count, onTick);
  // Gradient ids are looked up in the whole page. The suffixes keep this wheel's gradients apart,
  // and the id keeps them apart from those of another wheel.
  const id = useId();
  const metal = `url(#${id}metal)`;
  // The highlight lies outside the turning layer, so it stays at the top while the slices move
  // beneath it. With eight options it covers -22.5 to 22.5 degrees.
  return (
    <div className="wh-disc-box">
      <div className="wh-rays" />
      <svg className="wh-layer" viewBox={view} data-glow-part="art">
        <Metal id={`${id}metal`} />
        <circle r="106" fill={metal} />
        <circle r="105.2" className="wh-edge-light" />
        <circle r="96.8" className="wh-edge-dark" />
        <circle r="96" className="wh-ground" />
      </svg>
      <svg className="wh-layer" viewBox={view}>
        {bulbs.map(([x, y], index) => (
          <g key={index} className="wh-bulb" data-group={index % 2}>
            <circle cx={x} cy={y} r="5.4" className="wh-bulb-halo" />
            <circle cx={x} cy={y} r="2.6" className="wh-bulb-glass" />
          </g>
        ))}
      </svg>
      <svg ref={disc} className="wh-layer wh-disc" viewBox={view}>
        <radialGradient id={`${id}shade`} gradientUnits="userSpaceOnUse" cx="0" cy="0" r="92">
          <stop offset="0.55" stopColor="#000" stopOpacity="0" />
          <stop offset="1" stopColor="#000" stopOpacity="0.38" />
        </radialGradient>
        {Array.from({ length: count }, (_, index) => (
          <path key={index} d={sectorPath(index * slice, slice, 0, 92)} fill={colors[index] ?? '#222'} />
        ))}
        <circle r="92" fill={`url(#${id}shade)`} />
        {Array.from({ length: count }, (_, index) => {
          // The border at the start of this slice, out to the edge of the disc. The lines give no
          // first point, so they begin at 0 0, the hub.
          const [x, y] = pointAt(index * slice, 92);
          // The stud sits on the same border, 5 units inside the edge. With four options, border 1
          // is at 90 degrees: its line ends at 92 0 and its stud is at 87 0.
          const [studX, studY] = pointAt(index * slice, 87);
          // The order counts: the glow lies under the line, and the stud covers both.
          return (
            <g key={index}>
              <line x2={x} y2={y} className="wh-line-glow" />
              <line x2={x} y2={y} className="wh-line" />
              <circle cx={studX} cy={studY} r="2.4" className="wh-stud" />
            </g>
          );
        })}
        <SliceLabels
          {...{ segments, odds, count }}
          scale={2.15}
          at={56}
          oddsAt={80}
          tipAt={84}
          fontFamily={labelFont(theme)}
          inkOf={index => sliceInk(colors[index] ?? '')}
        />
      </svg>
      <svg className="wh-layer" viewBox={view}>
        <radialGradient id={`${id}boss`} cx="0.38" cy="0.32" r="0.8">
          <stop offset="0" stopColor="#fff" />
          <stop offset="0.4" stopColor="var(--wh-hub)" />
          <stop offset="1" stopColor="var(--wh-dark)" />
        </radialGradient>
        <Metal id={`${id}hub`} />
        <path className="wh-hit" d={sectorPath(-slice / 2, slice, 0, 92)} />
        <circle r="24" className="wh-hub-shadow" />
        <circle r="22" fill={`url(#${id}hub)`} />
        <circle r="17" fill={`url(#${id}boss)`} />
        <path className="wh-crown" d="M-8.5 5.5v-10l4.6 4 3.9-6.5 3.9 6.5 4.6-4v10z" />
      </svg>
      <svg className="wh-layer" viewBox={view}>
        <Metal id={`${id}pointer`} />
        <g ref={pointer} className="wh-pointer">
          <path d="M-9-110q9-3 18 0l-7 22-2 4-2-4z" fill={`url(#${id}pointer)`} />
          <circle cy="-104" r="3.2" className="wh-jewel" />
        </g>
      </svg>
    </div>
  );
});
