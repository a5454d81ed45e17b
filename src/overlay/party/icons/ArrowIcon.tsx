/*
 * Draws one upward arrow in the current text colour and turns it by 180 degrees when `up` is
 * false.
 */
import { type IconProps, PartyIcon } from './PartyIcon';

export function ArrowIcon({ size, up }: IconProps & { up: boolean }) {
  return (
    <PartyIcon size={size} box="0 0 24 24" style={up ? undefined : { transform: 'rotate(180deg)' }}>
      <path
        d="M12 20.5v-16M5 11.2l7-7 7 7"
        fill="none"
        stroke="currentColor"
        strokeWidth="3.4"
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </PartyIcon>
  );
}
