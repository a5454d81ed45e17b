/*
 * Draws a padlock in the current text colour; the even-odd rule leaves the keyhole, an outline
 * within the body's own path, open to the background.
 */
import { type IconProps, PartyIcon } from './PartyIcon';

export function LockIcon({ size }: IconProps) {
  return (
    <PartyIcon size={size} box="0 0 24 24">
      <path d="M7 11V7.5a5 5 0 0 1 10 0V11" fill="none" stroke="currentColor" strokeWidth="2.6" />
      <path
        fill="currentColor"
        fillRule="evenodd"
        d="M6.5 10h11A2.5 2.5 0 0 1 20 12.5v7a2.5 2.5 0 0 1-2.5 2.5h-11A2.5 2.5 0 0 1 4 19.5v-7A2.5 2.5 0 0 1 6.5 10zM12 13.4a1.8 1.8 0 0 0-.9 3.4v1.8h1.8v-1.8a1.8 1.8 0 0 0-.9-3.4z"
      />
    </PartyIcon>
  );
}
