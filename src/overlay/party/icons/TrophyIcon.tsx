/*
 * Draws a trophy in fixed colours, from back to front: the cup is painted over the ends of its
 * handles, and a darker half over the cup, from x = 12 to the right.
 */
import { type IconProps, PartyIcon } from './PartyIcon';

export function TrophyIcon({ size }: IconProps) {
  return (
    <PartyIcon size={size} box="0 0 24 24">
      <path
        d="M7 4.6H2.9c0 4 1.7 6.4 5 6.9M17 4.6h4.1c0 4-1.7 6.4-5 6.9"
        fill="none"
        stroke="#e39a12"
        strokeWidth="1.9"
      />
      <path d="M6.5 2h11v6.5c0 4-2.3 6.5-5.5 6.5s-5.5-2.5-5.5-6.5z" fill="#ffc93c" />
      <path d="M12 2h5.5v6.5c0 4-2.3 6.5-5.5 6.5z" fill="#f2a516" />
      <path d="M10.7 14.5h2.6l.6 4h-3.8z" fill="#e39a12" />
      <path d="M7.5 18.3h9a1 1 0 0 1 1 1V22h-11v-2.7a1 1 0 0 1 1-1z" fill="#c97a08" />
    </PartyIcon>
  );
}
