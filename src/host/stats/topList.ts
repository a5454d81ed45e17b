interface Placed<T> {
  item: T;
  value: number;
  /** Rises with every change: who reached a value first stays ahead of those who reach it later. */
  turn: number;
}

/** The highest few of many, kept in order with every change instead of ever sorting them all. */
export interface TopList<T> {
  readonly rows: readonly Placed<T>[];
  /** For a value that has grown. Without its turn it is the latest. */
  raise(item: T, value: number, turn?: number): void;
  clear(): void;
}

export function topList<T>(length: number): TopList<T> {
  const rows: Placed<T>[] = [];
  return {
    rows,
    clear: () => {
      rows.length = 0;
    },
    raise(item, value, turn = Number.POSITIVE_INFINITY) {
      const row = { item, value, turn };
      const lowest = rows[length - 1];
      if (value <= 0 || (lowest && !isAhead(row, lowest))) return;
      let place = rows.findIndex(known => known.item === item);
      if (place >= 0 && value <= rows[place]!.value) return;
      if (place >= 0) rows[place] = row;
      else {
        if (lowest) rows.pop();
        place = rows.push(row) - 1;
      }
      for (; place > 0 && isAhead(row, rows[place - 1]!); place--) {
        [rows[place - 1], rows[place]] = [row, rows[place - 1]!];
      }
    },
  };
}

const isAhead = (one: Placed<unknown>, other: Placed<unknown>): boolean =>
  one.value > other.value || (one.value === other.value && one.turn < other.turn);
