/*
 * Draws the iron barrel with its brass parts, back to front. The knob comes first so that the
 * breech overlaps it, the bands lie over the iron, and the dark bore comes last, inside the brass
 * rim.
 */
import { useId } from 'react';

/** Where the bands lie, and how wide the barrel is there. */
const bands = [
  [34, 20],
  [66, 22],
  [104, 25],
  [142, 28],
] as const;

/**
 * Each band is centred on x = 80 and stands out 2 units beyond its half width: 20 gives x = 58 and
 * a width of 44, so it ends at 102.
 */
export function PirateBarrel() {
  const id = useId();
  // Needs the same prefix as the ids in defs, or the fill finds no gradient.
  const url = (name: string) => `url(#${id}${name})`;
  return (
    <>
      <defs>
        <linearGradient id={`${id}iron`} x2="1">
          <stop stopColor="#17161a" />
          <stop offset=".28" stopColor="#77757f" />
          <stop offset=".45" stopColor="#45434b" />
          <stop offset="1" stopColor="#0e0d10" />
        </linearGradient>
        <linearGradient id={`${id}brass`} x2="1">
          <stop stopColor="#6e4704" />
          <stop offset=".3" stopColor="#fff0ae" />
          <stop offset=".55" stopColor="#f2b628" />
          <stop offset="1" stopColor="#6e4704" />
        </linearGradient>
      </defs>
      <circle cx="80" cy="176" r="7" fill={url('brass')} stroke="#3f2903" />
      <path
        d="M60 24h40l8 132q0 14-28 14t-28-14z"
        fill={url('iron')}
        stroke="#08070a"
        strokeWidth="1.6"
        strokeLinejoin="round"
      />
      {bands.map(([y, half]) => (
        <rect
          key={y}
          x={78 - half}
          y={y}
          width={2 * half + 4}
          height="7"
          rx="3"
          fill={url('brass')}
          stroke="#3f2903"
          strokeWidth=".9"
        />
      ))}
      <path d="M67 46l-3 92" stroke="#fff" strokeOpacity=".35" strokeWidth="2.6" strokeLinecap="round" />
      <ellipse cx="80" cy="23" rx="24" ry="8" fill={url('brass')} stroke="#3f2903" />
      <ellipse cx="80" cy="23" rx="17" ry="5" fill="#050406" />
    </>
  );
}
