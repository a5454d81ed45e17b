/*
 * Draws a flame from two filled shapes in fixed colours; the orange one comes first, or it would
 * cover the smaller yellow one.
 */
import { type IconProps, PartyIcon } from './PartyIcon';

export function FlameIcon({ size }: IconProps) {
  return (
    <PartyIcon size={size} box="0 0 24 24">
      <path
        d="M12.6 1.2c.6 4-2 5.6-3.9 8C8 8.1 7.8 6.9 8 5.7 5.6 7.9 4 10.9 4 14.2A8.1 8.1 0 0 0 12 22.8a8.1 8.1 0 0 0 8-8.5c0-5.1-3.6-9.3-7.4-13.1z"
        fill="#ff7a1a"
      />
      <path
        d="M12.5 10.4c.2 2.5-3.7 4-3.7 7.3A3.3 3.3 0 0 0 12 21.2a3.4 3.4 0 0 0 3.3-3.5c0-2.8-1.7-5.2-2.8-7.3z"
        fill="#ffd94a"
      />
    </PartyIcon>
  );
}
