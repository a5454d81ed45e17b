/*
 * Draws four sparkles at fixed places, each starting its animation 0.55 seconds after the one
 * before.
 */
import { sparklePath } from '../sparklePath';

/**
 * x, y and size; x is also the React key, so no two may share it.
 */
const sparkles = [
  [236, 72, 13],
  [258, 104, 7],
  [58, 214, 11],
  [50, 96, 6],
] as const;

export const HeartSparkles = () =>
  sparkles.map(([x, y, size], i) => (
    <path
      key={x}
      className="hm-sparkle"
      d={sparklePath(x, y, size)}
      fill="#ffe27a"
      style={{ animationDelay: `${0.55 * i}s` }}
    />
  ));
