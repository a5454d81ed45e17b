/*
 * Draws a crown in fixed colours, 0.7 times as high as it is wide: a size of 20 gives 20 by 14,
 * close to the proportions of its box.
 */
import { type IconProps, PartyIcon } from './PartyIcon';

export function CrownIcon({ size }: IconProps) {
  return (
    <PartyIcon size={size} box="0 0 32 22" ratio={0.7} className="pk-crown">
      <path d="M3.2 6.2 9.6 11 16 3.4 22.4 11l6.4-4.8L26.4 20H5.6z" fill="#ffc93c" />
      <path d="M16 3.4 22.4 11l6.4-4.8L26.4 20H16z" fill="#f2a516" />
      <path d="M5.1 17h21.8l-.5 3H5.6z" fill="#c97a08" />
      <g fill="#fff3c4" stroke="#e39a12" strokeWidth="0.7">
        <circle cx="3.2" cy="5.4" r="2.1" />
        <circle cx="16" cy="2.8" r="2.4" />
        <circle cx="28.8" cy="5.4" r="2.1" />
      </g>
    </PartyIcon>
  );
}
