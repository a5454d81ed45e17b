/*
 * Draws the parachute as a small vector icon: a canopy in two fixed colours, then the cords over
 * it. The cords take the colour of the text around them, so they follow the look.
 */
import { type IconProps, PartyIcon } from '@/overlay/party/icons/PartyIcon';

export const ParachuteMark = ({ size }: IconProps) => (
  <PartyIcon size={size} box="0 0 24 24">
    <path
      d="M2 11C2 5.5 6.5 2 12 2s10 3.5 10 9c-1.7-1.3-3.3-1.3-5 0-1.7-1.3-3.3-1.3-5 0-1.7-1.3-3.3-1.3-5 0-1.7-1.3-3.3-1.3-5 0z"
      fill="#ffd34d"
    />
    <path d="M7 11c1.7-1.3 3.3-1.3 5 0 1.7-1.3 3.3-1.3 5 0 0-6-2-9-5-9s-5 3-5 9z" fill="#ff7a59" />
    <path
      d="M2.5 11.5 12 22l9.5-10.5M7 11.5 12 22l5-10.5"
      fill="none"
      stroke="currentColor"
      strokeWidth="1.1"
    />
  </PartyIcon>
);
