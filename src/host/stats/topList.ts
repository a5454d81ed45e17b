export interface Placed<T> {
  item: T;
  value: number;
}

/** The highest few of many, kept in order with every change instead of ever sorting them all. */
export interface TopList<T> {
  readonly rows: readonly Placed<T>[];
  /** For a value that has grown. Who reached a value first stays ahead of those who reach it later. */
  raise(item: T, value: number): void;
  clear(): void;
}

export function topList<T>(length: number): TopList<T> {
  const rows: Placed<T>[] = [];
  return {
    rows,
    clear: () => {
      rows.length = 0;
    },
    raise(item, value) {
      const lowest = rows[length - 1];
      if (value <= 0 || (lowest && value <= lowest.value)) return;
      let place = rows.findIndex(row => row.item === item);
      if (place >= 0) rows[place]!.value = value;
      else {
        if (lowest) rows.pop();
        place = rows.push({ item, value }) - 1;
      }
      for (; place > 0 && rows[place - 1]!.value < value; place--) {
        [rows[place - 1], rows[place]] = [rows[place]!, rows[place - 1]!];
      }
    },
  };
}
