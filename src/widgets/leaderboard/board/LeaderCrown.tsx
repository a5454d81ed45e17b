/*
 * Draws a crown whose body fades from white into the given colour, above a band in that colour,
 * with a gem in front that depends on the place. Its height is 0.7 of its width, close to the 44
 * by 64 of its view box.
 */
import { unitSize } from '@/core/model/text/format';
import { useDrawingId } from '@/overlay/meters/useDrawingId';

interface LeaderCrownProps {
  /** From 1. */
  place: number;
  color: string;
  /** Its width, in frame units. */
  size: number;
}

/**
 * By place, counted from 1: place 2 takes the blue at index 1, and place 4 finds nothing and falls
 * back to the first.
 */
const gems = ['#ff3d6e', '#47b8ff', '#2ee6a0'];

export function LeaderCrown({ place, color, size }: LeaderCrownProps) {
  // Ids count for the whole page: crowns of different colours under one id would be filled from
  // the same gradient.
  const id = useDrawingId('lbc');
  return (
    <svg
      className="lb-crown"
      data-place={place}
      data-glow-part="art"
      viewBox="0 0 64 44"
      style={{ width: unitSize(size), height: unitSize(0.7 * size) }}
      aria-hidden="true"
    >
      <linearGradient id={id} x1="0" y1="0" x2="0" y2="1">
        <stop stopColor="#fff" stopOpacity="0.9" />
        <stop offset="1" stopColor={color} />
      </linearGradient>
      <path
        d="M7 37 3 12l15 11L32 5l14 18 15-11-4 25z"
        fill={`url(#${id})`}
        stroke="#0006"
        strokeWidth="1.5"
        strokeLinejoin="round"
      />
      <rect x="7" y="34" width="50" height="7.5" rx="2.5" fill={color} stroke="#0006" strokeWidth="1.5" />
      <g fill="#fff">
        <circle cx="4" cy="10.5" r="3.5" />
        <circle cx="32" cy="4.5" r="4" />
        <circle cx="60" cy="10.5" r="3.5" />
      </g>
      <path d="m32 20 5 6.5-5 6.5-5-6.5z" fill={gems[place - 1] ?? gems[0]} stroke="#fff9" />
    </svg>
  );
}
