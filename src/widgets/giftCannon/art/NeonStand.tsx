/*
 * Draws the neon stand from back to front: a pool of light, the dark foot with its lines, then the
 * round hub that covers part of them.
 */
import { useId } from 'react';
import { NeonColors } from './NeonColors';
import { NeonLine } from './NeonLine';

export function NeonStand() {
  const id = useId();
  // NeonColors measures in the picture's units, so even the flat line at y = 182, whose box has no
  // height, gets its colour.
  const colors = `url(#${id}colors)`;
  return (
    <>
      <defs>
        <NeonColors id={`${id}colors`} />
        <radialGradient id={`${id}pool`}>
          <stop stopColor="#c084fc" stopOpacity=".8" />
          <stop offset=".5" stopColor="#8b3dff" stopOpacity=".35" />
          <stop offset="1" stopColor="#8b3dff" stopOpacity="0" />
        </radialGradient>
      </defs>
      <ellipse cx="80" cy="193" rx="88" ry="20" fill={`url(#${id}pool)`} />
      <path d="M52 168h56l16 26H36z" fill="#140a2ecc" />
      <NeonLine d="M52 168h56l16 26H36z" color={colors} />
      <NeonLine d="M50 182h60" color={colors} />
      <circle cx="80" cy="164" r="19" fill="#140a2e" />
      <NeonLine d="M61 164a19 19 0 1 0 38 0a19 19 0 1 0-38 0" color={colors} />
      <circle cx="80" cy="164" r="5" fill="#fff" />
    </>
  );
}
