import type { VesselShape } from './vesselShape';

export interface Point {
  x: number;
  y: number;
}

export const coinRadius = 11;

/** Places for round coins in an area, packed as closely as they go: the bottom row first, as far from both walls. */
export function hexSlots({ left, right, top, bottom }: VesselShape['area']): Point[] {
  const r = coinRadius;
  const slots: Point[] = [];
  // Every other row lies half a coin aside, and is shorter by one where there is no room for that.
  const free = (right - left) % (2 * r);
  const first = left + r + (free < r ? free : free - r) / 2;
  for (let row = 0; ; row++) {
    const y = bottom - r - row * 1.7 * r;
    if (y < top + r) return slots;
    for (let x = first + (row % 2) * r; x <= right - r; x += 2 * r) slots.push({ x, y });
  }
}

const edge = 0.9 * coinRadius;

/** Only the places at which a coin lies inside the vessel as a whole. */
export const slotsInside = (
  area: VesselShape['area'],
  isInside: (x: number, y: number) => boolean,
): Point[] =>
  hexSlots(area).filter(
    ({ x, y }) =>
      isInside(x, y) &&
      isInside(x - edge, y) &&
      isInside(x + edge, y) &&
      isInside(x, y - edge) &&
      isInside(x, y + edge),
  );

/** How a coin lies: a little beside its place and turned, the same way on every page. */
export function coinPlacement(id: number): { dx: number; dy: number; turn: number } {
  const chance = ((id * 9301 + 49_297) % 233_280) / 233_280;
  // From coin to coin the chance grows a little, until it begins anew. The way aside swings back and forth with it, as
  // a leap from one end to the other would lay a coin over its neighbour.
  const aside = Math.abs(2 * chance - 1) - 0.5;
  return {
    dx: aside * coinRadius * 0.5,
    dy: aside * coinRadius * 0.3,
    turn: chance * 60 - 30,
  };
}
