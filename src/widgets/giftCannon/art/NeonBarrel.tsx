/*
 * Draws the neon barrel upright around x = 80, filling its dark body first and laying the glowing
 * outlines and four lamps over it. One gradient, named with useId, colours the lines, so several
 * barrels on a page keep their ids apart.
 */
import { useId } from 'react';
import { NeonColors } from './NeonColors';
import { NeonLine } from './NeonLine';

const body = 'M62 150V46q0-14 18-14t18 14v104q0 12-18 12t-18-12z';
/**
 * Listed from the top down, 15 units apart, so the centres lie at 76, 91, 106 and 121.
 */
const lights = ['#ff5fd2', '#22d3ee', '#a855f7', '#ffe14d'];

export function NeonBarrel() {
  const id = useId();
  const colors = `url(#${id}colors)`;
  return (
    <>
      <defs>
        <NeonColors id={`${id}colors`} />
      </defs>
      <path d={body} fill="#140a2ecc" />
      <NeonLine d={body} color={colors} />
      <NeonLine d="M62 62h36M62 136h36" color={colors} />
      <NeonLine d="M54 34q26-24 52 0" color={colors} />
      {lights.map((color, index) => (
        <g key={color} fill={color}>
          <circle cx="80" cy={76 + 15 * index} r="7" opacity=".3" />
          <circle cx="80" cy={76 + 15 * index} r="3.6" />
          <circle cx="79" cy={75 + 15 * index} r="1.2" fill="#fff" />
        </g>
      ))}
      <circle cx="80" cy="18" r="7" fill="#fff" opacity=".3" />
      <circle cx="80" cy="18" r="3" fill="#fff" />
    </>
  );
}
