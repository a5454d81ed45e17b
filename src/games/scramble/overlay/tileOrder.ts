/** For each place of the answer, the tile that lands there: one that stands right stays, the others come in order. */
export function scrambleTileOrder(tiles: readonly string[], answer: readonly string[]): number[] {
  const free = new Set(tiles.keys());
  const order = answer.map((letter, place) => {
    if (tiles[place] !== letter) return -1;
    free.delete(place);
    return place;
  });
  const take = (fits: (tile: number) => boolean): number => {
    const tile = [...free].find(fits) ?? -1;
    free.delete(tile);
    return tile;
  };
  for (const [place, letter] of answer.entries())
    if (order[place] === -1) order[place] = take(tile => tiles[tile] === letter);
  // An answer that the tiles don't make: every place shows some tile.
  for (const [place, tile] of order.entries())
    if (tile === -1)
      order[place] = Math.max(
        0,
        take(() => true),
      );
  return order;
}
