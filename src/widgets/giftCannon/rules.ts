/** Where the cannon stands and how its balls fly. */

interface Box {
  w: number;
  h: number;
  unit: number;
}

/** How high the picture is; its styles say the same. */
const cannonHeight = ({ h, unit }: Box): number => Math.min(120 * unit, 0.42 * h);

/** Around which point the barrel turns, and how long it is from there. */
export function barrelOf(box: Box): { x: number; y: number; length: number } {
  const height = cannonHeight(box);
  return { x: box.w / 2, y: box.h - 0.18 * height, length: 0.73 * height };
}

/** Full power reaches the ceiling from the muzzle, whatever the box and its gravity. */
export const launchSpeed = (gravity: number, height: number, power: number): number =>
  Math.sqrt(2 * gravity * Math.max(40, height)) * (0.5 + 0.75 * power);

/** Points up at 0 degrees and to the right above that. */
export function directionOf(degrees: number): { x: number; y: number } {
  const angle = (degrees * Math.PI) / 180;
  return { x: Math.sin(angle), y: -Math.cos(angle) };
}
