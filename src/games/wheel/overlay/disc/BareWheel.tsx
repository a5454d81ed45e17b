/*
 * Draws the wheel as three stacked SVG layers that share one coordinate system: the turning disc
 * with slices and labels, the still frame with the dimming and the winner's highlight, and the
 * pointer on top. The kind in the theme picks the measures and the way labels are written.
 * `useTurningDisc` moves the disc and the pointer through their refs, outside of rendering,
 * whenever the run has a new key.
 */
import { memo, useId } from 'react';
import { labelFont, type WheelDrawingProps } from '../drawing';
import { BareFrame, type BareKind } from './BareFrame';
import { Metal } from './Metal';
import { RingLabels } from './RingLabels';
import { SliceLabels } from './SliceLabels';
import { sectorPath } from './sectorPath';
import { useTurningDisc } from './useTurningDisc';
import './bare.css';

/**
 * The origin is the middle of the wheel, so radii can be written as they are. The half width of
 * 114 leaves room above the slices for the pointer, which reaches up to 112.
 */
const view = '-114 -114 228 228';

/** How far the slices reach, the shape of the pointer, and where its tip ends with its outline. */
const shapes: Record<BareKind, { inner: number; outer: number; pointer: string; tipAt: number }> = {
  ring: { inner: 58, outer: 96, pointer: 'M-9-110h18l-9 26z', tipAt: 84 },
  pop: { inner: 0, outer: 94, pointer: 'M-11-108h22l-11 26z', tipAt: 80 },
  glass: { inner: 0, outer: 94, pointer: 'M0-112l7 14-7 14-7-14z', tipAt: 82 },
};

/** In degrees. An arc that ends where it began isn't drawn. */
const allAround = 359.9;

/** A wheel without a background: the video is seen beside it and, as with a ring, through it. */
export const BareWheel = memo(function BareWheel({
  segments,
  colors,
  theme,
  run,
  onTick,
  odds,
}: WheelDrawingProps) {
  const kind = theme.bare ?? 'ring';
  // `tipAt` matters to `SliceLabels` alone, which keeps long labels clear of the pointer;
  // `RingLabels` doesn't take it.
  const { inner, outer, pointer: pointerShape, tipAt } = shapes[kind];
  // A single slice of 360 degrees would be an arc that ends where it began, and wouldn't be drawn.
  // With one option the second slice is a plain `#222` without a label.
  const count = Math.max(2, segments.length);
  // Six options give 60 degrees each, so slice 2 runs from 120 to 180. The highlight is in the
  // still layer and spans -30 to 30, one slice's width around the pointer.
  const slice = 360 / count;
  const { disc, pointer } = useTurningDisc(run, count, onTick);
  const id = useId();
  // `count` goes along because it can be larger than the number of options, and labels must be
  // placed by the same angles as the slices.
  const labels = { segments, odds, count };
  return (
    <div className="wh-disc-box wh-bare" data-kind={kind}>
      <svg ref={disc} className="wh-layer wh-disc" viewBox={view}>
        {Array.from({ length: count }, (_, index) => (
          <path
            key={index}
            className="wh-slice"
            d={sectorPath(index * slice, slice, inner, outer)}
            fill={colors[index] ?? '#222'}
          />
        ))}
        {Array.from({ length: count }, (_, index) => (
          <g key={index} transform={`rotate(${index * slice})`}>
            <line y1={-inner} y2={-outer} className="wh-seam" />
            <circle cy="-92" r="1.8" className="wh-dot" />
          </g>
        ))}
        <circle r="34" className="wh-pane" />
        {kind === 'ring' ? (
          <RingLabels {...labels} />
        ) : (
          <SliceLabels
            {...labels}
            scale={2.05}
            at={57}
            oddsAt={83}
            tipAt={tipAt}
            fontFamily={labelFont(theme)}
            inkOf={() => theme.ink}
          />
        )}
      </svg>
      <svg className="wh-layer" viewBox={view} data-glow-part="art">
        <linearGradient id={`${id}dim`} x1="0" y1="0" x2="0" y2="1">
          <stop offset="0.2" stopOpacity="0" />
          <stop offset="0.5" stopOpacity="0.78" />
        </linearGradient>
        <path className="wh-dim" d={sectorPath(0, allAround, inner, outer)} fill={`url(#${id}dim)`} />
        <path className="wh-hit" d={sectorPath(-slice / 2, slice, inner, outer)} />
        <BareFrame kind={kind} />
      </svg>
      <svg className="wh-layer" viewBox={view}>
        <Metal id={`${id}metal`} />
        <g ref={pointer} className="wh-pointer">
          <path className="wh-arrow" d={pointerShape} fill={`url(#${id}metal)`} />
        </g>
      </svg>
    </div>
  );
});
