/*
 * Draws a cracked planet as stacked SVG layers, from the back: corona, rocks, core, shell pieces,
 * glowing cracks, rim, flash and nova. The outlines are worked out once as the module loads, so
 * rendering only places them. Cracks and pieces take their points from the same helper, which is
 * why neighbouring pieces share their edges and the glow lies on the seams. The component takes no
 * props; its classes and the variables on each piece are what a stylesheet can work with.
 */
import type { CSSProperties } from 'react';
import { useDrawingId } from '@/overlay/meters/useDrawingId';
import './StarforgeArt.css';

const shellRadius = 59;
/** Where the cracks reach the rim, in degrees. */
const crackAngles = [18, 112, 196, 284];
/** How far a crack strays from its straight way, at each distance from the middle. */
const crackWay: readonly (readonly [radius: number, stray: number])[] = [
  [0, 0],
  [13, 9],
  [26, -8],
  [39, 6],
  [50, -4],
  [shellRadius, 0],
];

/**
 * Gives an SVG point as text with one decimal. As y grows downwards in SVG, angles run clockwise
 * from the right: 90 degrees at radius 59 gives "0.0 59.0".
 */
const pointAt = (angle: number, radius: number): string => {
  const turn = (angle * Math.PI) / 180;
  return `${(Math.cos(turn) * radius).toFixed(1)} ${(Math.sin(turn) * radius).toFixed(1)}`;
};

const crackPoints = (angle: number): string[] =>
  crackWay.map(([radius, stray]) => pointAt(angle + stray, radius));

const cracks = crackAngles.map(angle => `M${crackPoints(angle).join('L')}`);

/** What lies between two cracks, and the way on which it flies off in the end. */
const pieces = crackAngles.map((angle, index) => {
  const next = crackAngles[(index + 1) % crackAngles.length]!;
  // The last piece runs from 284 across the full turn to 18, so its end counts as 378. Without
  // that, the middle angle below would be 151, on the opposite side, instead of 331.
  const end = next > angle ? next : next + 360;
  // Runs clockwise along the rim and meets the next crack exactly, because the stray at the rim is
  // 0 and a whole turn more gives the same point.
  const arc = `A${shellRadius} ${shellRadius} 0 ${end - angle > 180 ? 1 : 0} 1 ${pointAt(end, shellRadius)}`;
  // The next crack backwards, from the rim to the middle. Its rim point is dropped, as the arc has
  // just ended there.
  const back = crackPoints(next).reverse().slice(1).join('L');
  const [x, y] = pointAt((angle + end) / 2, 74).split(' ');
  return {
    path: `M${crackPoints(angle).join('L')}${arc}L${back}Z`,
    way: { '--x': `${x}px`, '--y': `${y}px`, '--spin': `${index % 2 ? -70 : 60}deg` } as CSSProperties,
  };
});

/** One on each piece. */
const craters = [
  [8, 36, 8, 6],
  [-37, 14, 7, 9],
  [-18, -34, 9, 6.5],
  [36, -20, 6, 8],
];

/**
 * Plain arithmetic instead of chance, so the rocks are the same on every load: sizes 3 to 7,
 * distances 80 to 92. What is added to an angle stays below 17, less than the step of 40, so no
 * two angles are alike and they can serve as keys.
 */
const rocks = Array.from({ length: 9 }, (_, index) => {
  const size = 3 + ((index * 7) % 5);
  const radius = 80 + ((index * 5) % 4) * 4;
  return { angle: index * 40 + ((index * 13) % 17), radius, size };
});

/** A planet that breaks along its cracks over a burning core. */
export function StarforgeArt() {
  // Gradient ids and the fills that point to them are both built on this prefix, so they have to
  // change together.
  const id = useDrawingId('star');
  return (
    <svg className="bo-art" viewBox="-100 -100 200 200" aria-hidden="true" data-glow-part="art">
      <defs>
        <radialGradient id={`${id}corona`}>
          <stop offset="0.5" stopColor="#ff9a2e" stopOpacity="0.9" />
          <stop offset="0.72" stopColor="#f5b301" stopOpacity="0.35" />
          <stop offset="1" stopColor="#f5b301" stopOpacity="0" />
        </radialGradient>
        <radialGradient id={`${id}core`}>
          <stop stopColor="#fffbe6" />
          <stop offset="0.35" stopColor="#ffd36b" />
          <stop offset="0.75" stopColor="#ff8a1f" />
          <stop offset="1" stopColor="#b52d06" />
        </radialGradient>
        <radialGradient id={`${id}shell`} gradientUnits="userSpaceOnUse" cx="-22" cy="-26" r="92">
          <stop stopColor="#4457a6" />
          <stop offset="0.45" stopColor="#1f2a63" />
          <stop offset="1" stopColor="#0a0d26" />
        </radialGradient>
      </defs>
      <circle className="bo-corona" r="96" fill={`url(#${id}corona)`} />
      <g className="bo-rocks">
        <g className="bo-rocks-push">
          {rocks.map(({ angle, radius, size }) => (
            <path
              key={angle}
              transform={`rotate(${angle}) translate(${radius}) rotate(${angle * 3})`}
              d={`M${-size} ${size * 0.3}L${-size * 0.4} ${-size}L${size * 0.7} ${-size * 0.7}L${size} ${size * 0.4}L${size * 0.1} ${size}Z`}
              fill="#5a4a6e"
              stroke="#ffb04a"
              strokeWidth="0.8"
            />
          ))}
        </g>
      </g>
      <circle className="bo-core" r="56" fill={`url(#${id}core)`} />
      {pieces.map(({ path, way }, index) => {
        // Craters belong to pieces by index. Another crack angle needs another crater, or taking
        // undefined apart here throws.
        const [x, y, rx, ry] = craters[index]!;
        return (
          <g key={path} className="bo-piece" style={way}>
            <path d={path} fill={`url(#${id}shell)`} stroke="#0a0d26" strokeWidth="0.8" />
            <g className="bo-crater">
              <ellipse cx={x} cy={y} rx={rx} ry={ry} fill="#0d1233" />
              <ellipse cx={x! + 1} cy={y! + 1.2} rx={rx! * 0.8} ry={ry! * 0.75} fill="#2b3a80" />
            </g>
          </g>
        );
      })}
      <g className="bo-cracks" fill="none" strokeLinejoin="round" strokeLinecap="round">
        {cracks.map(crack => (
          <path key={crack} d={crack} stroke="#ff6a00" strokeWidth="6" opacity="0.35" />
        ))}
        {cracks.map(crack => (
          <path key={crack} d={crack} stroke="#ffc163" strokeWidth="2.200" />
        ))}
      </g>
      <circle className="bo-rim" r="64" fill="none" strokeWidth="1.800" strokeDasharray="9 5 2 5" />
      <circle className="bo-flash" r="60" fill="#fff" />
      <circle className="bo-nova" r="60" fill={`url(#${id}core)`} />
    </svg>
  );
}
