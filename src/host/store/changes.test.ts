/*
 * Checks that what is marked in a store gets into the journal and the tables in time, and outlasts
 * a kill or a failing disk. Time moves only by hand: the clock drives the timers, while a replaced
 * performance.now tells how long the work took. Most tests mark rows or set a section, let the
 * clock pass, and then let afterKill open a copy of the files as the next start would. Each test
 * gets a new folder and store, and the last ones also open databases of their own.
 */
import { cpSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { ChangingRows, Log, Section } from '../contract';
import { type HandClock, handClock } from '../testing/handClock';
import { followChanges } from './changes';
import { type OpenDatabase, openFile } from './database';
import { openDocuments } from './documents';
import { openJournal } from './journal';
import { type HostStore, openStore } from './store';

interface Fan {
  id: string;
  coins: number;
}

let folder: string;
let clock: HandClock;
let store: HostStore;
let complaints: string[];
/** How long the program has worked, as it measures that. */
let workedMs: number;
const log: Log = {
  info: () => {},
  warn: () => {},
  error: (text, error) => complaints.push(`${text}: ${error}`),
};

beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'tavro-changes-'));
  clock = handClock();
  complaints = [];
  workedMs = 0;
  // Notes and turns of a round are timed by this, so work takes no time at all unless a test adds
  // some.
  vi.spyOn(performance, 'now').mockImplementation(() => workedMs);
  store = openStore({ folder, clock, log });
});
afterEach(() => {
  vi.restoreAllMocks();
  // Closing comes before removing, as some systems refuse to delete files that are open.
  store.close();
  rmSync(folder, { recursive: true, force: true });
});

const lists = { version: 1, initial: (): unknown[] => [] };

function openFans(of: HostStore, onWrite = (_fan: Fan) => {}): ChangingRows<Fan> {
  of.tables('fans', [
    'CREATE TABLE fans (id TEXT PRIMARY KEY, coins INTEGER NOT NULL) STRICT, WITHOUT ROWID',
  ]);
  return of.rows(
    fan => {
      // Runs both when the row goes into a note, where the statement is only recorded, and when a
      // round writes it into the table.
      onWrite(fan);
      of.sql.run('INSERT OR REPLACE INTO fans VALUES (?, ?)', fan.id, fan.coins);
    },
    ({ id }) => id,
  );
}

const fansIn = ({ sql }: HostStore) =>
  Object.fromEntries(
    sql.all<{ id: string; coins: number }>('SELECT id, coins FROM fans').map(({ id, coins }) => [id, coins]),
  );

/** What the next start finds when the program is killed now. */
function afterKill<Found>(look: (next: HostStore) => Found, meanwhile?: (file: string) => void): Found {
  const left = mkdtempSync(join(tmpdir(), 'tavro-changes-'));
  // SQLite keeps the latest commits in the -wal file until a checkpoint, so the main file alone
  // would lack them. The running store stays open and gets no chance to finish anything.
  for (const file of ['tavro.db', 'tavro.db-wal']) cpSync(join(folder, file), join(left, file));
  meanwhile?.(join(left, 'tavro.db'));
  const next = openStore({ folder: left, clock: handClock(), log });
  try {
    return look(next);
  } finally {
    next.close();
    rmSync(left, { recursive: true });
  }
}

test('whenever the program is killed, all that had changed half a second before is there', () => {
  // On a busy computer each note takes longer, and then they rest longer.
  let time = 0;
  // Each look at the time moves it by half a millisecond, so a turn of 3 ms is over at the sixth
  // look, and rounds stop in the middle.
  vi.spyOn(performance, 'now').mockImplementation(() => (time += 0.5));
  const fans = openFans(store);
  const known = new Map<string, Fan>();
  const section: Section<unknown[]> = store.section('feed', lists);
  // A fixed seed makes every run take the same steps, so a failure can be repeated.
  let seed = 1;
  const upTo = (most: number) => {
    seed = (seed * 48271) % 0x7fffffff;
    return seed % most;
  };
  // The text has letters of several bytes and the very signs that separate records in JSON, and
  // with only forty ids equal records turn up.
  const record = () => ({ id: upTo(40), text: 'שלום, "noa"},{' });

  for (let step = 0; step < 400; step++) {
    const id = `viewer${upTo(60)}`;
    const fan = known.get(id) ?? { id, coins: 0 };
    fan.coins += 1 + upTo(9);
    known.set(id, fan);
    fans.mark(fan);

    const list = [...section.get()];
    // May be the length itself: there the splice removes nothing, and the assignment appends.
    const place = upTo(list.length + 1);
    const change = upTo(4);
    if (change === 0) list.unshift(record());
    if (change === 1) list.push(record(), record());
    if (change === 2) list.splice(place, 1 + upTo(3));
    if (change === 3) list[place] = record();
    section.set(list);

    // Somebody is taken out of the table by hand.
    if (upTo(30) === 0) {
      // Without this, a change of the fan that still waits could bring the row back with a later
      // note.
      fans.forget(fan);
      known.delete(id);
      store.sql.run('DELETE FROM fans WHERE id = ?', id);
    }
    // Longer than the ten minutes after which a round begins.
    if (upTo(20) === 0) clock.pass(11 * 60 * 1000);
    if (upTo(20) === 0) fans.write();
    if (step % 16 > 0) continue;
    // Just enough for a note: a mark waits 400 - 20 = 380 ms, and then 20 ms more for further
    // events.
    clock.pass(400);
    const found = afterKill(next => ({ fans: fansIn(next), feed: next.section('feed', lists).get() }));
    expect(found.fans).toEqual(Object.fromEntries([...known.values()].map(({ id, coins }) => [id, coins])));
    expect(found.feed).toEqual(section.get());
  }
  expect(complaints).toEqual([]);
});

test('tables are brought up to date a few rows at a time, and who reads one gets all', () => {
  const written: string[] = [];
  const fans = openFans(store, ({ id }) => {
    written.push(id);
    // More than the 3 ms of a turn, so each turn writes a single row.
    workedMs += 5;
  });
  const [c, a, b] = ['c', 'a', 'b'].map(id => ({ id, coins: 1 }));
  for (const fan of [c!, a!, b!]) fans.mark(fan);
  clock.pass(400);
  // Emptying the list with splice lets each check see only what has come since the one before.
  expect(written.splice(0)).toEqual(['c', 'a', 'b']);

  clock.pass(10 * 60 * 1000);
  expect(written.splice(0)).toEqual(['a']);
  expect([fansIn(store), afterKill(fansIn)]).toEqual([{ a: 1 }, { a: 1, b: 1, c: 1 }]);
  a!.coins = 2;
  fans.mark(a!);
  clock.pass(400);
  // First the rest of the round, b and c. The a at the end is its new value going into a note, so
  // its table still has 1 while the next start finds 2.
  expect(written.splice(0)).toEqual(['b', 'c', 'a']);
  expect([fansIn(store), afterKill(fansIn)]).toEqual([
    { a: 1, b: 1, c: 1 },
    { a: 2, b: 1, c: 1 },
  ]);
  fans.write();
  expect(fansIn(store)).toEqual({ a: 2, b: 1, c: 1 });
});

test.each([
  ['every table was brought up to date at once', () => store.sql.run("DELETE FROM fans WHERE id = 'nobody'")],
  [
    'a change was undone',
    () =>
      expect(() =>
        store.sql.transaction(() => {
          throw new Error('refused');
        }),
      ).toThrow(),
  ],
])('when in the middle of a round %s, nothing is lost that was noted', (_, interrupt) => {
  const fans = openFans(store, () => {
    workedMs += 5;
  });
  const [a, b, c] = ['a', 'b', 'c'].map(id => ({ id, coins: 1 }));
  for (const fan of [a!, b!, c!]) fans.mark(fan);
  clock.pass(400);
  // The round begins and its first turn ends after a; b and c are still only in the journal.
  clock.pass(10 * 60 * 1000);
  interrupt();
  a!.coins = 2;
  fans.mark(a!);
  store.flush(true);
  // The turn arranged before the interruption comes due now. It finds no round and must not clear
  // the journal, which alone has the 2 of a.
  clock.pass(20);
  expect(afterKill(fansIn)).toEqual({ a: 2, b: 1, c: 1 });
});

test('what a full disk refuses is told once, and written as soon as there is room', () => {
  const fans = openFans(store);
  const section = store.section('feed', lists);
  let told = 0;
  store.onTrouble(() => told++);
  // SQLite doesn't go below the present size of the file, so a limit of 1 means that it can't grow
  // any more.
  const allow = (pages: number) => store.sql.all(`PRAGMA max_page_count = ${pages}`);
  section.set(['before']);
  clock.pass(400);
  allow(1);
  fans.mark({ id: 'noa', coins: 5 });
  section.set([Array.from({ length: 20_000 }, (_, number) => (number * 7919) % 10_007)]);
  // Events go on meanwhile, and the disk is not asked again with each of them.
  for (let event = 0; event < 400; event++) {
    // The first try fails after 400 ms and the next is due 5000 ms later, but all these events
    // take only 400 * 10 = 4000 ms.
    clock.pass(10);
    fans.mark({ id: 'noa', coins: 5 });
  }
  expect(complaints).toHaveLength(1);
  // A flush throws to its caller instead of logging, and `told` stays at 1 because the trouble
  // hasn't ended in between.
  expect(() => store.flush(true)).toThrow();
  expect(told).toBe(1);
  // Meanwhile the time comes to bring the tables up to date.
  clock.pass(11 * 60 * 1000);

  allow(100_000);
  fans.mark({ id: 'dana', coins: 7 });
  // Longer than the 5000 ms between two tries, so one of them falls into it.
  clock.pass(10_000);
  const found = afterKill(next => [fansIn(next), next.section('feed', lists).get()]);
  expect(found).toEqual([{ noa: 5, dana: 7 }, section.get()]);
});

test('after a moment in which the computer stood still, notes follow as soon as before', () => {
  const fans = openFans(store, ({ coins }) => {
    // The minute counts as 200 ms at most, which makes the usual note 200 / 4 = 50 ms and the next
    // wait 50 * 9 = 450 ms, within the 500 that pass. Uncapped, it would be 135 seconds.
    if (coins === 1) workedMs += 60_000;
  });
  for (const coins of [1, 2]) {
    fans.mark({ id: 'noa', coins });
    clock.pass(500);
  }
  expect(afterKill(fansIn)).toEqual({ noa: 2 });
});

test('what is noted after the disk was gone for a moment can be read', () => {
  const { database } = openFile(join(folder, 'other.db'), [], '');
  let isGone = false;
  const mayFail =
    <Values extends unknown[], Answer>(work: (...values: Values) => Answer) =>
    (...values: Values) => {
      if (isGone) throw Object.assign(new Error('disk I/O error'), { code: 'SQLITE_IOERR' });
      return work(...values);
    };
  // Everything else is inherited from the real database, so transactions still begin and roll back
  // while these two fail.
  const failing: OpenDatabase = Object.create(database, {
    run: { value: mayFail(database.run) },
    get: { value: mayFail(database.get) },
  });
  const documents = openDocuments(failing, clock, log);
  const changes = followChanges({ database: failing, journal: openJournal(failing, log), clock, log });
  const section = documents.open('feed', lists, changes.mark);
  for (const text of ['first', 'second', 'third']) {
    isGone = text === 'second';
    section.set([text]);
    // The second text never reaches the journal, so the third note must not build on it.
    if (isGone) expect(() => changes.flush(false)).toThrow('disk');
    else changes.flush(false);
  }
  // Opening the journal again does what a start does: its notes go into the tables before the
  // section is read.
  openJournal(database, log);
  expect(documents.open('feed', lists, () => {}).get()).toEqual(['third']);
  expect(complaints).toEqual([]);
  database.close();
});

test('notes keep their order where the disk was gone while the journal was emptied', () => {
  const { database } = openFile(join(folder, 'other.db'), [], '');
  const journal = openJournal(database, log);
  journal.add(new Uint8Array(1));
  // The rollback brings the emptied note back, so the journal must not number the next one as if
  // it were gone.
  const gone = () => {
    journal.clear(journal.next);
    throw new Error('disk');
  };
  expect(() => database.transaction(gone)).toThrow('disk');
  journal.add(new Uint8Array(2));
  const notes = database.all('SELECT length(note) AS length FROM journal ORDER BY id');
  expect(notes).toEqual([{ length: 1 }, { length: 2 }]);
  database.close();
});

test('an older version of the program that ran after the crash has the last word', () => {
  const fans = openFans(store);
  fans.mark({ id: 'noa', coins: 5 });
  fans.write();
  // From here the table says 5 and only the journal says 6.
  fans.mark({ id: 'noa', coins: 6 });
  store.flush(true);
  const runOlder = (file: string) => {
    const { database } = openFile(file, [], '');
    // With the count raised, the 6 in the journal is out of date and must not replace the 100.
    database.exec("UPDATE flushes SET count = count + 1; UPDATE fans SET coins = 100 WHERE id = 'noa'");
    database.close();
  };
  expect([afterKill(fansIn), afterKill(fansIn, runOlder)]).toEqual([{ noa: 6 }, { noa: 100 }]);
});
