/*
 * Checks how marked rows reach the store: again after a write that was undone, and a few at a time
 * when time is short. Both tests start a host for its store and let the writer run by passing a
 * hand clock.
 */
import { expect, test } from 'vitest';
import { handClock } from '../testing/handClock';
import { startTestHost } from '../testing/testHost';
import { writeChangedRows } from './changedRows';

test('rows whose writing was undone come again with the next one', async () => {
  const clock = handClock();
  const host = await startTestHost({}, { clock });
  const { store } = host.context;
  store.tables('notes', ['CREATE TABLE notes (name TEXT PRIMARY KEY) STRICT']);
  let full = true;
  const rows = writeChangedRows<string>(store, 'notes', name => {
    store.sql.run('INSERT OR REPLACE INTO notes VALUES (?)', name);
    if (full) throw Object.assign(new Error('the disk is full'), { code: 'SQLITE_FULL' });
  });
  const written = () => store.sql.all<{ name: string }>('SELECT name FROM notes').map(({ name }) => name);

  rows.mark('one');
  clock.pass(1000);
  expect(written()).toEqual([]);

  full = false;
  // Only 'two' is marked. That 'one' comes too rests on the counter in the store, which was undone
  // with the row and so lags behind.
  rows.mark('two');
  clock.pass(10_000);
  expect(written()).toEqual(['one', 'two']);
  await host.stop();
});

test('many rows are written a few at a time, in the order of their keys; who reads the table gets all', async () => {
  const clock = handClock();
  const host = await startTestHost({}, { clock });
  const { store } = host.context;
  const written: string[] = [];
  const takeTime = () => {
    // Uses up the turn after a single row.
    const end = performance.now() + 10;
    while (performance.now() < end);
  };
  const rows = writeChangedRows<string>(
    store,
    'notes',
    name => {
      written.push(name);
      takeTime();
    },
    name => name,
  );
  // What the start has left to write would take its share of the first turn.
  clock.pass(10_000);
  for (const name of ['c', 'a', 'b', 'd']) rows.mark(name);
  clock.pass(400);
  expect(written).toEqual(['a']);
  // What changes again joins the next round, so that a busy viewer doesn't keep the others waiting.
  rows.mark('a');
  rows.mark('c');
  clock.pass(20);
  expect(written).toEqual(['a', 'b']);
  // Ends the batches: 'c' and 'd' still wait from the first round and 'a' joins them, sorted by
  // key; 'c' was marked again before its turn and so comes once.
  rows.write();
  expect(written).toEqual(['a', 'b', 'a', 'c', 'd']);
  await host.stop();
});
