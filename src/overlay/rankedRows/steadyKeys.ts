/** A key for each row, all different: two viewers may bear the same name. */
export function keysOf<Row>(rows: readonly Row[], keyOf: (row: Row) => string): string[] {
  const taken = new Set<string>();
  return rows.map(row => {
    let key = keyOf(row);
    while (taken.has(key)) key += '+';
    taken.add(key);
    return key;
  });
}

/** The order in which the rows stand in the page: whoever is there keeps the place, and who is new comes last. */
export function steadyKeys(before: readonly string[], keys: readonly string[]): string[] {
  const kept = before.filter(key => keys.includes(key));
  return [...kept, ...keys.filter(key => !kept.includes(key))];
}
