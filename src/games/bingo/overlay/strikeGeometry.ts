/**
 * Where a line of the card lies: its centre and length in percent of the grid, and its angle. As it is read from left
 * to right; the style sheet mirrors all of it for the other direction.
 */
export function strikeGeometry(
  line: string,
  size: number,
): { x: number; y: number; length: number; angle: number } {
  const middle = ((Number(line.slice(1)) + 0.5) / size) * 100;
  if (line.startsWith('r')) return { x: 50, y: middle, length: 100, angle: 0 };
  if (line.startsWith('c')) return { x: middle, y: 50, length: 100, angle: 90 };
  return { x: 50, y: 50, length: 100 * Math.SQRT2, angle: line === 'd0' ? 45 : -45 };
}
