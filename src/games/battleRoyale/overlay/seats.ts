/** On the inner ring; all others sit behind them. */
export const royaleInnerSeats = 14;

const inner = { radius: 31, size: 20 };
const outer = { radius: 44, size: 15 };

export interface SeatPlace {
  /** From the middle of the arena, in percent of its size. */
  x: number;
  y: number;
  /** Of the face, in frame units. */
  size: number;
}

/** Where a player sits among so many. The inner ring begins at the top, the outer one half a place further on. */
export function seatPlace(index: number, players: number): SeatPlace {
  const isInner = index < royaleInnerSeats;
  const { radius, size } = isInner ? inner : outer;
  const places = isInner ? Math.min(players, royaleInnerSeats) : Math.max(1, players - royaleInnerSeats);
  const place = isInner ? index : index - royaleInnerSeats + 0.5;
  const angle = (2 * Math.PI * place) / places;
  return { x: radius * Math.sin(angle), y: -radius * Math.cos(angle), size };
}

/** How far the storm has closed in. */
export const stormScale = (alive: number, total: number): number =>
  total > 0 ? 0.42 + (0.58 * alive) / total : 1;
