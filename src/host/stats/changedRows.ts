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
 */
export function writeChangedRows<Row>(
  store: Store,
  name: string,
  write: (row: Row) => void,
): ChangedRows<Row> {
  store.tables('row_batches', [
    'CREATE TABLE row_batches (name TEXT PRIMARY KEY, batch INTEGER NOT NULL) STRICT',
  ]);
  const stored = () =>
    store.sql.get<{ batch: number }>('SELECT batch FROM row_batches WHERE name = ?', name)?.batch ?? 0;
  let batch = stored();
  let tried = new Set<Row>();
  let waiting = new Set<Row>();

  function writeBatch(): void {
    if (stored() !== batch) waiting = new Set([...tried, ...waiting]);
    tried = waiting;
    waiting = new Set();
    batch++;
    for (const row of tried) write(row);
    store.sql.run(
      'INSERT INTO row_batches VALUES (?, ?) ON CONFLICT DO UPDATE SET batch = excluded.batch',
      name,
      batch,
    );
  }
  const writer = store.writer(writeBatch);

  return {
    mark(row) {
      waiting.add(row);
      writer.mark();
    },
    write() {
      if (waiting.size > 0) store.sql.transaction(writeBatch);
    },
    forget(row) {
      for (const rows of [tried, waiting]) row === undefined ? rows.clear() : rows.delete(row);
    },
  };
}
