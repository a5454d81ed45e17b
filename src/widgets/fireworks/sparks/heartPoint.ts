/** A point of a heart about as wide as from -1 to 1; `t` is an angle, and the tip is at half a turn. */
export const heartPoint = (t: number): [x: number, y: number] => [
  Math.sin(t) ** 3,
  (13 * Math.cos(t) - 5 * Math.cos(2 * t) - 2 * Math.cos(3 * t) - Math.cos(4 * t)) / 16,
];
