/** Where the planet of an option stands, in percent of the sky: from where a line begins, and from the top. */
export function orbitSpot(place: number, count: number): { start: number; top: number } {
  if (count <= 2) return { start: place === 0 ? 19 : 81, top: 46 };
  const along = place / (count - 1);
  return { start: 12 + 76 * along, top: 46 + 14 * Math.sin(Math.PI * along) };
}

/** How large it is: it grows with its votes. */
export function planetScale(share: number, isWinner: boolean, count: number): number {
  const own = isWinner ? (count > 2 ? 1.4 : 1.6) : 0.7 + 0.85 * share;
  return (count > 3 ? 0.82 : 1) * own;
}
