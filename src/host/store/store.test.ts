/*
 * Tries the store on real files in a temporary folder: a test writes through one store, closes or
 * copies or damages its files, and looks at what the next store makes of them. The tests share
 * `folder` and `opened`, which are set up anew before each one. Whatever closes a store early also
 * takes it off `opened`, as the cleanup closes all that are left there before it removes the
 * folder. Bytes in the database file are changed only after `moveHouse`, when no store has it
 * open.
 */
import {
  cpSync,
  existsSync,
  mkdirSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  rmSync,
  statSync,
  truncateSync,
  writeFileSync,
} from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { Log } from '../contract';
import { handClock } from '../testing/handClock';
import { DataInUse } from './database';
import { keepSecrets, type SecretBox } from './secrets';
import { DataTooNew, type HostStore, openStore } from './store';

const quiet: Log = { info: () => {}, warn: () => {}, error: () => {} };
let folder: string;
let opened: HostStore[];

beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'tavro-store-'));
  opened = [];
});
afterEach(() => {
  for (const store of opened) store.close();
  rmSync(folder, { recursive: true, force: true });
});

function open(clock = handClock(), log = quiet): HostStore {
  const store = openStore({ folder, clock, log });
  opened.push(store);
  return store;
}

/**
 * An orderly end and a new start: closing writes what waits and renews the copy, so each call also
 * moves the copies on by one.
 */
function reopen(): HostStore {
  opened.pop()?.close();
  return open();
}

test('documents and tables outlast the program, and newer versions of it bring them up to date', () => {
  const first = open();
  first.section('timer', { version: 1, initial: () => ({ seconds: 5 }) }).set({ seconds: 90 });
  first.tables('viewers', ['CREATE TABLE viewers (id TEXT)', "INSERT INTO viewers VALUES ('noa')"]);

  const later = reopen();
  // Each upgrade stands under the version that it starts from. The stored 90 seconds of version 1
  // become 90,000 ms by the first, and the second adds `running`.
  const upgrades = {
    1: ({ seconds }: { seconds: number }) => ({ ms: seconds * 1000 }),
    2: (older: { ms: number }) => ({ ...older, running: true }),
  };
  const shape = { version: 3, initial: () => ({ ms: 0, running: false }), upgrades };
  expect(later.section('timer', shape).get()).toEqual({ ms: 90_000, running: true });
  // The first two steps are noted as done, so only the third runs. Were the second taken again,
  // there would be two rows.
  later.tables('viewers', [
    'CREATE TABLE viewers (id TEXT)',
    "INSERT INTO viewers VALUES ('noa')",
    'ALTER TABLE viewers ADD COLUMN points REAL DEFAULT 3',
  ]);
  expect(later.sql.all('SELECT * FROM viewers')).toEqual([{ id: 'noa', points: 3 }]);

  later.section('timer', shape).set({ ms: 1, running: false });
  const older = reopen();
  // The document now has version 3, and a program that knows only version 2 must refuse it instead
  // of starting afresh.
  expect(() => older.section('timer', { version: 2, initial: () => ({}) })).toThrow(DataTooNew);
});

test('two programs never share a data folder', () => {
  open();
  // The second store fails before it gets into `opened`, so the cleanup closes just the first.
  expect(() => open()).toThrow(DataInUse);
});

test('what one event has changed is on the disk together, so that a crash leaves no half of it', () => {
  const clock = handClock();
  const store = open(clock);
  const shape = { version: 1, initial: () => 0 as unknown };
  // Takes ten milliseconds to become JSON, so that time passes between the writing of the one
  // section and that of the other.
  const slow = {
    toJSON() {
      const until = performance.now() + 10;
      while (performance.now() < until);
      return 1;
    },
  };
  store.section('combo', shape).set(slow);
  store.section('challenge', shape).set(2);
  // Nothing calls `flush` here: the passing of the clock alone has to bring both sections to the
  // disk.
  clock.pass(400);
  // As the files are when the process is gone.
  const left = mkdtempSync(join(tmpdir(), 'tavro-store-'));
  // What was committed last may stand in the write-ahead log alone, so the database file without
  // it would not do.
  for (const file of ['tavro.db', 'tavro.db-wal']) cpSync(join(folder, file), join(left, file));
  const next = openStore({ folder: left, clock: handClock(), log: quiet });
  expect(['combo', 'challenge'].map(name => next.section(name, shape).get())).toEqual([1, 2]);
  next.close();
  rmSync(left, { recursive: true });
});

test('a transaction that fails leaves nothing behind, within another one too', () => {
  const { sql, tables } = open();
  tables('t', ['CREATE TABLE t (x)']);
  sql.transaction(() => {
    sql.run('INSERT INTO t VALUES (?)', 'kept');
    const failing = () => {
      sql.run('INSERT INTO t VALUES (?)', 'lost');
      throw new Error();
    };
    // The inner failure is caught here, within the outer transaction, which goes on: only the row
    // "lost" is taken back.
    expect(() => sql.transaction(failing)).toThrow();
    sql.run('INSERT INTO t VALUES (?)', null);
    sql.run('INSERT INTO t VALUES (?)', new Uint8Array([7]));
  });
  expect(sql.all('SELECT x FROM t')).toEqual([{ x: 'kept' }, { x: null }, { x: new Uint8Array([7]) }]);
});

test('what can’t be stored is told, and doesn’t keep the rest from being saved', () => {
  const told: string[] = [];
  const store = open(handClock(), { ...quiet, error: (_text, error) => told.push(String(error)) });
  const shape = { version: 1, initial: (): unknown => null };
  store.tables('t', ['CREATE TABLE t (x INTEGER NOT NULL) STRICT']);
  const rows = store.rows<number | null>(x => store.sql.run('INSERT INTO t VALUES (?)', x));
  // The strict column refuses 1.5 as a REAL and null for its NOT NULL. Each is reported on its
  // own, in this order, and 7 still gets in.
  for (const x of [1.5, null, 7]) rows.mark(x);
  rows.write();
  expect(store.sql.all('SELECT x FROM t')).toEqual([{ x: 7 }]);
  expect(told).toEqual([expect.stringContaining('REAL'), expect.stringContaining('NOT NULL')]);

  // JSON has no form for a BigInt, so this section fails when it is turned into text, before any
  // SQL.
  store.section('broken', shape).set(1n);
  store.section('later', shape).set('Noa');
  expect(() => store.flush(true)).toThrow('BigInt');
  // The value that failed no longer waits; otherwise each later flush would fail with it, and
  // "later" might never be written.
  expect(() => store.flush(true)).not.toThrow();
  const next = reopen();
  expect(['broken', 'later'].map(name => next.section(name, shape).get())).toEqual([null, 'Noa']);
});

const named = { version: 1, initial: () => '' };

/** As after a new start of the computer: on Windows a process that has had a file open can't set it aside. */
function moveHouse(): void {
  // Closed first, so that the files are complete when they are copied, and taken off the list, so
  // that the cleanup doesn't close it again.
  opened.pop()?.close();
  const next = mkdtempSync(join(tmpdir(), 'tavro-store-'));
  cpSync(folder, next, { recursive: true });
  rmSync(folder, { recursive: true, force: true });
  // From here on `open` and the cleanup work on the new folder.
  folder = next;
}

test('a damaged file is set aside as it is; in its place, or that of a lost one, comes the last good copy', () => {
  open().section('name', named).set('Noa');
  reopen();
  moveHouse();
  // Text in place of a database: the store can't open it, but has to keep it unchanged under
  // another name.
  writeFileSync(join(folder, 'tavro.db'), 'no database at all, but somebody may still want it'.repeat(100));
  const store = open();
  expect(store.section('name', named).get()).toBe('Noa');
  expect(store.damage?.fromCopy).toBe(true);
  expect(readFileSync(store.damage!.setAside!, 'utf8')).toContain('somebody may still want it');

  // A file that is gone and one that is empty count alike: there is nothing to set aside, and the
  // copy takes its place.
  for (const lose of [rmSync, (file: string) => writeFileSync(file, '')]) {
    moveHouse();
    lose(join(folder, 'tavro.db'));
    const found = open();
    expect(found.section('name', named).get()).toBe('Noa');
    expect(found.damage).toEqual({ setAside: null, fromCopy: true });
  }
});

test('a few bytes that the disk has changed cost no more than the letters that they were', () => {
  const table = ['CREATE TABLE fans (id TEXT PRIMARY KEY, coins INTEGER, body TEXT) STRICT, WITHOUT ROWID'];
  const first = open();
  first.section('title', named).set('welcome everybody');
  first.section('goal', named).set('a hundred roses');
  first.tables('fans', table);
  const add = (store: HostStore, id: string, coins: number) =>
    store.sql.run('INSERT OR REPLACE INTO fans VALUES (?, ?, ?)', id, coins, `{"from":"${id}"}`);
  // This row gets into the copy with 1 coin. The 500 that come later stand in the file alone, so
  // they show below that the whole file wasn't replaced by the copy.
  add(first, 'noa', 1);
  // The newest copy is lost: what comes now stands in the file alone.
  const later = reopen();
  later.section('title', named).set('welcome back everybody');
  for (const [id, coins] of [
    ['noa', 500],
    ['dana', 70],
    ['lior', 3],
  ] as const)
    add(later, id, coins);
  moveHouse();
  rmSync(join(folder, 'tavro.copy.db'));

  // Latin-1 turns each byte into one character and back, so all other bytes stay as they are. Both
  // texts must be of the same length, or everything behind them in the file would move.
  const change = (from: string, to: string) => {
    const bytes = readFileSync(join(folder, 'tavro.db'), 'latin1');
    expect(bytes).toContain(from);
    writeFileSync(join(folder, 'tavro.db'), bytes.replaceAll(from, to), 'latin1');
  };
  // A byte that is no UTF-8 in a text that is sound without it: only that letter is dropped, and
  // the newer title stays.
  change('welcome back', 'welcome\xffback');
  // Still UTF-8, but without its closing quote no JSON, so the goal comes back from the copy.
  change('"a hundred roses"', '"a hundred roses\x01');
  change('{"from":"dana"}', '{"from":"d\xffna"}');
  // This breaks the JSON too, but no copy has a row for "lior": it is the one row that is lost.
  change('{"from":"lior"}', '{"from":"lior"!');
  const store = open();
  expect(['title', 'goal'].map(name => store.section(name, named).get())).toEqual([
    'welcomeback everybody',
    'a hundred roses',
  ]);
  store.tables('fans', table);
  expect(store.sql.all('SELECT id, coins, body FROM fans ORDER BY coins')).toEqual([
    { id: 'dana', coins: 70, body: '{"from":"dna"}' },
    { id: 'noa', coins: 500, body: '{"from":"noa"}' },
  ]);
  expect(store.damage?.fromCopy).toBe(true);
  expect(readFileSync(store.damage!.setAside!, 'latin1')).toContain('welcome\xffback');
  moveHouse();
  // The mended file is sound, so the next start has nothing to report.
  expect(open().damage).toBe(null);
});

test('a changed letter that leaves everything readable keeps nothing from starting', () => {
  const goal = { version: 1, initial: () => ({ sums: { likes: 0 }, names: [] as string[] }) };
  const tables = ['CREATE TABLE fans (id TEXT)', 'ALTER TABLE fans ADD COLUMN coins INTEGER'];
  const first = open();
  first.section('goal', goal).set({ sums: { likes: 7 }, names: ['noa'] });
  first.tables('fans', tables);
  first.flush(true);
  // Still valid JSON, but `sums` is missing now: that part begins anew, while `names` keeps what
  // was stored.
  first.sql.run(`UPDATE sections SET body = replace(body, 'sums', 'sumz')`);
  // The steps of "fans" now seem never to have been taken. Both run again and fail, as the table
  // and its column exist, and that failure is passed over.
  first.sql.run(`UPDATE table_steps SET name = 'fanz'`);
  const store = reopen();
  expect(store.section('goal', goal).get()).toMatchObject({ sums: { likes: 0 }, names: ['noa'] });
  store.tables('fans', tables);
  store.sql.run('INSERT INTO fans VALUES (?, ?)', 'noa', 3);

  // The file says of itself how its texts are written.
  moveHouse();
  const file = join(folder, 'tavro.db');
  const bytes = readFileSync(file);
  // The last byte of the header's field for the text encoding: 1 means UTF-8, 2 means UTF-16.
  bytes[59] = 2;
  writeFileSync(file, bytes);
  expect(open().damage?.setAside).toContain('damaged');
});

/** A disk that has lost half of it. */
const cut = (file: string) => truncateSync(join(folder, file), statSync(join(folder, file)).size / 2);

test('what was there at an orderly end comes back, and with a spoiled copy what was there at the one before', () => {
  open().section('name', named).set('Noa');
  moveHouse();
  cut('tavro.db');
  const next = open();
  expect(next.section('name', named).get()).toBe('Noa');
  next.section('name', named).set('Dana');
  // Closing here makes a copy with "Dana"; the end in `moveHouse` makes one with "Lior" and keeps
  // that of "Dana" as the older one.
  reopen().section('name', named).set('Lior');
  moveHouse();
  // With the file and the newest copy both cut, only the older copy is left to open.
  for (const file of ['tavro.db', 'tavro.copy.db']) cut(file);
  expect(open().section('name', named).get()).toBe('Dana');
});

test('on a long evening a copy is made beside everything else', async () => {
  const clock = handClock();
  const store = open(clock);
  store.section('name', named).set('Noa');
  clock.pass(15 * 60 * 1000);
  const copy = join(folder, 'tavro.copy.db');
  // The copy is made in the background, so it may not be there yet when the clock has passed.
  await vi.waitFor(() => expect(existsSync(copy)).toBe(true));
  // Events go on, and then the computer loses its power.
  store.section('name', named).set('Dana');
  store.flush(true);
  const left = mkdtempSync(join(tmpdir(), 'tavro-store-'));
  // Only the copy goes into the new folder, so what opens there can come from nothing else: it has
  // "Noa", from before the last change.
  cpSync(copy, join(left, 'tavro.copy.db'));
  const next = openStore({ folder: left, clock: handClock(), log: quiet });
  expect(next.section('name', named).get()).toBe('Noa');
  next.close();
  rmSync(left, { recursive: true });
  // Making the copy must not have let go of the folder, which the first store still holds.
  expect(() => open()).toThrow(DataInUse);
});

// The first change leaves bytes that aren't UTF-8, the second a readable definition whose column
// has a wrong name. Both keep the length of "body".
test.each([
  ['one that nobody can read', 'bod\xff'],
  ['another one', 'bodi'],
])('a letter of the definitions of tables that turned into %s keeps nothing from starting', (_, changed) => {
  open().section('name', named).set('Noa');
  moveHouse();
  const file = join(folder, 'tavro.db');
  const bytes = readFileSync(file, 'latin1');
  writeFileSync(
    file,
    bytes.replace('version INTEGER NOT NULL, body', `version INTEGER NOT NULL, ${changed}`),
    'latin1',
  );
  const store = open();
  expect([store.section('name', named).get(), store.damage?.fromCopy]).toEqual(['Noa', true]);
});

test('the first start of a newer version keeps the data as the one before knew it, and no older ones', () => {
  // Makes the file look as if version `former` had written it last, starts on it as an update
  // does, and answers which kept files there are. The file and its usual copies have neither
  // "older" nor a digit in their names.
  const update = (former: number) => {
    reopen().sql.all(`PRAGMA user_version = ${former}`);
    moveHouse();
    open().section('name', named).set('changed by the update');
    return readdirSync(folder).filter(name => /older|\d/.test(name));
  };
  open().section('name', named).set('Noa');
  expect(update(0)).toEqual(['tavro.older.db']);
  // 5012 is read as 5 thousands and 12, which gives 0.5.12. The file kept by the update before is
  // gone.
  expect(update(5_012)).toEqual(['tavro.0.5.12.db']);
  expect(reopen() && readdirSync(folder)).toContain('tavro.0.5.12.db');
  expect(reopen().hasFormer).toBe(true);
  // Something stands in its place, or the disk is full.
  mkdirSync(join(folder, 'tavro.0.6.0.db'));
  reopen().sql.all('PRAGMA user_version = 6000');
  // The first start is the update, which finds a folder where its file should go. The second is an
  // ordinary start again, with nothing to keep.
  expect([reopen().hasFormer, reopen().hasFormer]).toEqual([false, true]);
});

test('an unreadable document is kept beside the new one', () => {
  const store = open();
  store.section('name', { version: 1, initial: () => 'x' }).set('y');
  // Without this the section would still wait, and its writing at the close would cover the broken
  // text.
  store.flush(true);
  store.sql.run("UPDATE sections SET body = '{half'");
  const next = reopen();
  expect(next.section('name', { version: 1, initial: () => 'new' }).get()).toBe('new');
  expect(next.sql.all('SELECT body FROM spoiled_sections')).toEqual([{ body: '{half' }]);
});

test('secrets lie in no file in the clear where the computer offers to seal them', () => {
  // Stands for the system's own: only the test's key turns the bytes back.
  const turn = (bytes: Uint8Array) => Buffer.from(bytes.map(byte => byte ^ 0x5a));
  // Applying the same XOR twice gives the bytes back, so one function both seals and opens.
  const box: SecretBox = {
    seal: text => turn(Buffer.from(text)),
    open: sealed => turn(sealed).toString('utf8'),
  };
  const before = open();
  before.section('name', { version: 1, initial: () => '' }).set('Noa');
  // Without a box the password is stored in the clear; the next start has a box, seals it and
  // renews the copies.
  const unsealed = keepSecrets(before, quiet);
  unsealed.set('obs.password', 'open sesame');
  // The copy that this start makes of everything holds it open at first.
  keepSecrets(reopen(), quiet, box).set('token', 'abracadabra');
  opened.pop()?.close();
  // Goes through each file in the folder, as the copies could hold the texts just as well as the
  // database.
  for (const file of readdirSync(folder)) {
    expect(readFileSync(join(folder, file), 'latin1')).not.toMatch(/abracadabra|open sesame/);
  }

  const store = open();
  expect(keepSecrets(store, quiet, box).get('obs.password')).toBe('open sesame');
  // Without the box it can't be read, but it isn't lost either.
  expect(keepSecrets(store, quiet).get('token')).toBe('');
  // The failed attempt without the box left the row as it was, so the box can still open it.
  expect(keepSecrets(store, quiet, box).get('token')).toBe('abracadabra');
});
