/*
 * Draws a dark tick on a disc, green unless `color` is given; the disc comes first, or it would
 * hide the tick.
 */
import { type IconProps, PartyIcon } from './PartyIcon';

export function TickIcon({ size, color = '#2ee6a0' }: IconProps & { color?: string }) {
  return (
    <PartyIcon size={size} box="0 0 24 24" className="pk-tick">
      <circle cx="12" cy="12" r="11" fill={color} />
      <path
        d="m6.8 12.4 3.6 3.6 6.8-7.4"
        fill="none"
        stroke="#0b1a14"
        strokeWidth="3"
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </PartyIcon>
  );
}
