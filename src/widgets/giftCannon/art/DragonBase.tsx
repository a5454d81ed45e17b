/*
 * Draws the part of the dragon that stands still: the glow on the ground, the wings, the spikes
 * and the neck. Later shapes cover earlier ones, so the neck hides the roots of the wings. Shapes
 * inside Mirrored are written for the left half only.
 */
import { useId } from 'react';
import { Mirrored } from './Mirrored';
import { Scales } from './Scales';

/**
 * The neck's outline is painted twice, first with its colour and then with the scales, so both
 * paths must change together. It starts at a height of 150 and runs to 202, just past the view box
 * of 200, so its lower edge is cut off.
 */
export function DragonBase() {
  // Ids in inline SVG count for the whole page. With fixed names, a second dragon would take its
  // gradients from the first.
  const id = useId();
  // With an id of r1, 'neck' gives url(#r1neck). The name must match a definition below, or the
  // shape is left without its fill.
  const url = (name: string) => `url(#${id}${name})`;
  return (
    <>
      <defs>
        <radialGradient id={`${id}ground`}>
          <stop stopColor="#ffb02e" stopOpacity=".75" />
          <stop offset=".5" stopColor="#ff5a1a" stopOpacity=".35" />
          <stop offset="1" stopColor="#ff3b1a" stopOpacity="0" />
        </radialGradient>
        <linearGradient id={`${id}wing`} x1="1" y1="1" x2="0" y2="0">
          <stop stopColor="#3d0508" />
          <stop offset=".55" stopColor="#7c1214" />
          <stop offset="1" stopColor="#b3241c" />
        </linearGradient>
        <linearGradient id={`${id}neck`} x1="0" x2="1">
          <stop stopColor="#5c0b0d" />
          <stop offset=".35" stopColor="#d3301f" />
          <stop offset=".65" stopColor="#d3301f" />
          <stop offset="1" stopColor="#5c0b0d" />
        </linearGradient>
        <Scales id={`${id}scales`} />
      </defs>
      <ellipse cx="80" cy="194" rx="96" ry="22" fill={url('ground')} />
      <Mirrored>
        <path
          d="M62 186C46 168 36 140 6 122c3 12 2 20-4 30 10 2 15 7 16 17 9-3 16 0 20 10 8-4 16-1 24 7z"
          fill={url('wing')}
          stroke="#2a0305"
          strokeWidth="1.5"
          strokeLinejoin="round"
        />
        <path
          d="M62 186C44 170 28 156 2 152M62 186c-14-10-26-15-44-17M62 186C46 168 36 140 6 122"
          fill="none"
          stroke="#e0573a"
          strokeOpacity=".55"
          strokeWidth="1.6"
          strokeLinecap="round"
        />
        <path d="M6 122l-3-7 7 3z" fill="#f3dfb4" />
      </Mirrored>
      <Mirrored>
        <path d="M52 172l-12-3 9 10zM46 188l-13-1 10 9z" fill="#f3dfb4" stroke="#6b4a1c" strokeWidth=".8" />
      </Mirrored>
      <path d="M56 150C58 172 48 184 40 202h80c-8-18-18-30-16-52z" fill={url('neck')} />
      <path d="M56 150C58 172 48 184 40 202h80c-8-18-18-30-16-52z" fill={url('scales')} />
      <path d="M68 150c1 20-4 34-9 52h42c-5-18-10-32-9-52z" fill="#ffc27a" />
      <path
        d="M67 160q13 5 26 0M65 170q15 6 30 0M63 180q17 7 34 0M60 191q20 8 40 0"
        fill="none"
        stroke="#b65a24"
        strokeWidth="1.6"
      />
    </>
  );
}
