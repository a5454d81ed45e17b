import type { Store } from '../contract';

export interface ChangedRows<Row> {
  mark(row: Row): void;
  /** At once, for those who are about to read the table. */
  write(): void;
  /** What waits won't be written any more: one row, or all. */
  forget(row?: Row): void;
}

/**
 * Writes only the rows that have changed, together with everything else that waits. When that fails as a whole
 * (a full disk) the rows have to come again, so a counter written with them tells whether they arrived.
 *
 * A large table gives the keys of its rows: neighbours written together touch far less of the file.
 */
export function writeChangedRows<Row>(
  store: Store,
  name: string,
  write: (row: Row) => void,
  keyOf?: (row: Row) => string,
): ChangedRows<Row> {
  store.tables('row_batches', [
    'CREATE TABLE row_batches (name TEXT PRIMARY KEY, batch INTEGER NOT NULL) STRICT',
  ]);
  const stored = () =>
    store.sql.get<{ batch: number }>('SELECT batch FROM row_batches WHERE name = ?', name)?.batch ?? 0;
  let batch = stored();
  let tried = new Set<Row>();
  /** What is being written, a batch at a time; the rows that change meanwhile gather for the next round. */
  let round = new Set<Row>();
  let waiting = new Set<Row>();

  function beginRound(): void {
    const rows = [...round, ...waiting];
    if (keyOf) rows.sort((a, b) => (keyOf(a) < keyOf(b) ? -1 : 1));
    round = new Set(rows);
    waiting = new Set();
  }

  function writeBatch(isTimeUp?: () => boolean): void {
    if (stored() !== batch) waiting = new Set([...tried, ...waiting]);
    tried = new Set();
    batch++;
    if (!isTimeUp || round.size === 0) beginRound();
    for (const row of round) {
      round.delete(row);
      tried.add(row);
      write(row);
      if (round.size > 0 && isTimeUp?.()) break;
    }
    store.sql.run(
      'INSERT INTO row_batches VALUES (?, ?) ON CONFLICT DO UPDATE SET batch = excluded.batch',
      name,
      batch,
    );
  }
  const writer = store.writer(writeBatch);

  return {
    mark(row) {
      if (!round.has(row)) waiting.add(row);
      writer.mark();
    },
    write() {
      if (round.size + waiting.size > 0) store.sql.transaction(() => writeBatch());
    },
    forget(row) {
      for (const rows of [tried, round, waiting]) row === undefined ? rows.clear() : rows.delete(row);
    },
  };
}
