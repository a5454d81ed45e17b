/*
 * Draws the wooden carriage in front of its deck, then rope coils, wheels and bolts over both.
 * Those side parts are written once, for the left, and Mirrored repeats them on the right. The
 * gradients stay outside Mirrored, so their ids occur once in a carriage.
 */
import { useId } from 'react';
import { Mirrored } from './Mirrored';

/**
 * Each turn is a whole diameter, so four make eight spokes; 180 would only cover 0 again.
 */
const spokes = [0, 45, 90, 135];

/**
 * Side parts are placed for the left half and reflected about x = 80: the wheel at 44 appears
 * again at 116. The reflection takes the shading along, so the brass shines at the upper left on
 * one side and at the upper right on the other.
 */
export function PirateCarriage() {
  const id = useId();
  const url = (name: string) => `url(#${id}${name})`;
  return (
    <>
      <defs>
        <linearGradient id={`${id}wood`} x2="0" y2="1">
          <stop stopColor="#a8693a" />
          <stop offset=".5" stopColor="#7c4722" />
          <stop offset="1" stopColor="#4e2a12" />
        </linearGradient>
        <linearGradient id={`${id}deck`} x2="0" y2="1">
          <stop stopColor="#8a5a30" />
          <stop offset="1" stopColor="#3f2411" />
        </linearGradient>
        <radialGradient id={`${id}brass`} cx=".35" cy=".3">
          <stop stopColor="#fff4b5" />
          <stop offset=".5" stopColor="#f2b628" />
          <stop offset="1" stopColor="#8a5a06" />
        </radialGradient>
      </defs>
      <rect x="2" y="189" width="156" height="11" rx="2" fill={url('deck')} stroke="#2a1608" />
      <path d="M38 190v9M74 190v9M112 190v9M3 194.5h154" stroke="#2a1608" strokeOpacity=".6" />
      <path
        d="M40 188V160q0-8 8-8h12l8 12h24l8-12h12q8 0 8 8v28z"
        fill={url('wood')}
        stroke="#2a1608"
        strokeWidth="1.6"
        strokeLinejoin="round"
      />
      <path
        d="M46 170q18 3 68 0M45 178q30-3 70 1"
        fill="none"
        stroke="#3f2411"
        strokeOpacity=".55"
        strokeWidth="1.2"
      />
      <Mirrored>
        <g fill="none" stroke="#d8b274" strokeWidth="3">
          <ellipse cx="14" cy="186" rx="11" ry="4" />
          <ellipse cx="14" cy="182" rx="9" ry="3.4" />
          <ellipse cx="14" cy="178.5" rx="7" ry="2.8" />
        </g>
        <path d="M4 186q10 5 20 0M6 182q8 4 16 0" fill="none" stroke="#7c5a2a" strokeWidth=".8" />
        <circle cx="44" cy="180" r="15" fill="#4e2a12" stroke="#2a1608" strokeWidth="1.5" />
        <circle cx="44" cy="180" r="12" fill="none" stroke="#a8693a" strokeWidth="4" />
        {spokes.map(turn => (
          <path
            key={turn}
            d="M44 170v20"
            stroke="#c98a50"
            strokeWidth="2.4"
            transform={`rotate(${turn} 44 180)`}
          />
        ))}
        <circle cx="44" cy="180" r="4.5" fill={url('brass')} stroke="#5a3a04" />
        <circle cx="54" cy="160" r="2.4" fill={url('brass')} stroke="#5a3a04" strokeWidth=".7" />
      </Mirrored>
    </>
  );
}
