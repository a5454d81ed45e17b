import type { LiveUser } from '@/core/model/events/events';
import { searchText } from '@/core/model/viewers/searchText';
import type { ViewerPage, ViewerRecord, ViewerSort } from '@/core/model/viewers/viewers';
import type { Store } from '../contract';
import { type TopList, topList } from '../stats/topList';
import { columns, pageLength, searchViewers, sumOf } from './search';

/** Points are kept in ten-thousandths, so that no sum of small rates ever drifts. */
export const pointUnits = 10_000;

export interface ViewerRow {
  id: string;
  uid: string;
  name: string;
  avatar: string;
  /** In units, see `pointUnits`. */
  points: number;
  coins: number;
  likes: number;
  messages: number;
  lastSeen: number;
}

type Figure = 'points' | 'coins' | 'likes';

/** All viewers of all streams. Those who are active stand in memory, the rest on disk alone. */
export interface ViewerTable {
  readonly topPoints: TopList<ViewerRow>['rows'];
  readonly topCoins: TopList<ViewerRow>['rows'];
  find(id: string): ViewerRow | null;
  findByUid(uid: string): ViewerRow | null;
  /**
   * Finds the viewer or begins a row, with the name and picture brought up to date. User names can be changed and taken
   * by others: what somebody has gathered stays with the account.
   */
  take(user: LiveUser, at: number): ViewerRow;
  /** Never goes below 0; answers by how much it really changed. */
  add(row: ViewerRow, figure: Figure, amount: number): number;
  countMessage(row: ViewerRow): void;
  remove(row: ViewerRow): void;
  resetAll(figure: Figure): void;
  page(query: string, sort: ViewerSort): Promise<ViewerPage>;
  /** Lets go of those who haven't done anything for a while. */
  rest(): void;
}

/** How many of the highest are kept at hand. */
const rankedLengths = { points: 10, coins: 20 } as const;
const mostInMemory = 20_000;

export function openViewerTable(store: Store): ViewerTable {
  const { sql } = store;
  store.tables('viewers', [
    `CREATE TABLE viewers (
       id TEXT PRIMARY KEY, name TEXT NOT NULL, avatar TEXT NOT NULL, points INTEGER NOT NULL,
       coins INTEGER NOT NULL, likes INTEGER NOT NULL, messages INTEGER NOT NULL, last_seen INTEGER NOT NULL,
       search TEXT NOT NULL
     ) STRICT, WITHOUT ROWID;
     CREATE INDEX viewers_by_points ON viewers (points);
     CREATE INDEX viewers_by_coins ON viewers (coins);
     CREATE INDEX viewers_by_likes ON viewers (likes);
     CREATE INDEX viewers_by_last_seen ON viewers (last_seen);`,
    // Kept up to date with every event, while only a page that is opened now and then is sorted by them.
    'DROP INDEX viewers_by_likes; DROP INDEX viewers_by_last_seen;',
    `ALTER TABLE viewers ADD COLUMN uid TEXT NOT NULL DEFAULT '';
     CREATE INDEX viewers_by_uid ON viewers (uid) WHERE uid <> '';`,
    joinAccounts,
    // Turkish names are found by either "i", and older rows have one of them without its dot, the other with two signs.
    `UPDATE viewers SET search = replace(replace(search, 'i\u0307', 'i'), 'ı', 'i')
     WHERE instr(search, 'i\u0307') OR instr(search, 'ı');`,
  ]);
  const changed = store.rows<ViewerRow>(
    row => {
      const { id, uid, name, avatar, points, coins, likes, messages, lastSeen } = row;
      if (left.get(id) === row) {
        sql.run('DELETE FROM viewers WHERE id = ?', id);
        return;
      }
      sql.run(
        `INSERT INTO viewers VALUES (?, ?, ?, ?, ?, ?, ?, ?, ?, ?) ON CONFLICT DO UPDATE SET
         name = excluded.name, avatar = excluded.avatar, points = excluded.points, coins = excluded.coins,
         likes = excluded.likes, messages = excluded.messages, last_seen = excluded.last_seen,
         search = excluded.search, uid = excluded.uid`,
        id,
        name,
        avatar,
        points,
        coins,
        likes,
        messages,
        lastSeen,
        searchText(`${name}\n${id}`),
        uid,
      );
    },
    ({ id }) => id,
  );

  /** In the order of their last activity, the latest last. */
  const active = new Map<string, ViewerRow>();
  /** The same by their accounts. */
  const accounts = new Map<string, ViewerRow>();
  /** Who had a name before it was changed or taken by others, by that name: the table may still know them under it. */
  const left = new Map<string, ViewerRow>();
  const isLeft = (id: string) => left.has(id) && changed.isWaiting(left.get(id)!);
  /** The next one's row takes the place of theirs: to delete it as well might come last, after a disk that was full. */
  const takeOver = (id: string) => {
    if (left.has(id)) changed.forget(left.get(id)!);
    left.delete(id);
  };
  const tops = {
    points: topList<ViewerRow>(rankedLengths.points),
    coins: topList<ViewerRow>(rankedLengths.coins),
  };
  const hasTop = (figure: Figure | ViewerSort): figure is keyof typeof tops => figure in tops;
  // Kept by the way: adding up a large table takes longer than an event may wait.
  const totals = sumOf(sql);
  rank('points');
  rank('coins');

  /** Only after a value in the list has fallen; while they rise it keeps itself. */
  function rank(figure: Figure): void {
    if (!hasTop(figure)) return;
    const top = tops[figure];
    top.clear();
    // Of those who are active the table knows older figures, and to bring it up to date would hold up events.
    const resting = sql.all<ViewerRow>(
      `SELECT ${columns} FROM viewers WHERE ${figure} > 0 AND id NOT IN (SELECT value FROM json_each(?))
       ORDER BY ${figure} DESC, last_seen LIMIT ?`,
      JSON.stringify([...active.keys(), ...[...left.keys()].filter(isLeft)]),
      rankedLengths[figure],
    );
    for (const rows of [resting, active.values()]) for (const row of rows) top.raise(row, row[figure]);
    for (const { item } of top.rows) inMemory(item);
  }

  function inMemory(stored: ViewerRow): ViewerRow {
    const known = active.get(stored.id);
    if (known) return known;
    active.set(stored.id, stored);
    if (stored.uid) accounts.set(stored.uid, stored);
    return stored;
  }

  function letGo(row: ViewerRow): void {
    active.delete(row.id);
    if (accounts.get(row.uid) === row) accounts.delete(row.uid);
  }

  function find(id: string): ViewerRow | null {
    const known = active.get(id);
    if (known) return known;
    if (isLeft(id)) return null;
    const stored = sql.get<ViewerRow>(`SELECT ${columns} FROM viewers WHERE id = ?`, id);
    return stored ? inMemory(stored) : null;
  }

  function findByUid(uid: string): ViewerRow | null {
    if (!uid) return null;
    const known = accounts.get(uid);
    if (known) return known;
    const stored = sql
      .all<ViewerRow>(`SELECT ${columns} FROM viewers WHERE uid = ? AND uid <> ''`, uid)
      .find(({ id }) => !isLeft(id) && !active.has(id));
    return stored ? inMemory(stored) : null;
  }

  /** The row of an account that has come under this name; null for a new one. */
  function follow(uid: string, id: string): ViewerRow | null {
    // Some of the room's messages tell the number alone.
    if (id === uid) return findByUid(uid) ?? find(id);
    const namesake = find(id);
    if (namesake?.uid === uid) return namesake;
    // What whoever had the name before is called now will show; until then the number is as good a name.
    if (namesake?.uid) rename(namesake, namesake.uid);
    const own = findByUid(uid);
    if (own) rename(own, id);
    return own ?? (namesake?.uid ? null : namesake);
  }

  /** Whatever was counted under the new name alone, as by another program, comes to the same viewer. */
  function rename(row: ViewerRow, id: string): void {
    if (row.id === id) return;
    const there = find(id);
    const before = left.get(row.id) ?? { ...row };
    left.set(row.id, before);
    letGo(row);
    row.id = id;
    if (there) {
      letGo(there);
      changed.forget(there);
      totals.viewers--;
      for (const figure of ['points', 'coins', 'likes', 'messages'] as const) row[figure] += there[figure];
    }
    takeOver(id);
    inMemory(row);
    // Noted together, as a round may be about to write the row. To change the table at once, all that waits for it would
    // have to be written first, and would hold up the events.
    for (const one of [before, row]) {
      changed.forget(one);
      changed.mark(one);
    }
    if (there) for (const figure of ['points', 'coins'] as const) rank(figure);
  }

  return {
    topPoints: tops.points.rows,
    topCoins: tops.coins.rows,
    find,

    findByUid,

    take({ id, uid, name, avatar }, at) {
      let row = uid ? follow(uid, id) : find(id);
      if (!row) {
        const figures = { points: 0, coins: 0, likes: 0, messages: 0 };
        row = { id, uid: '', name: name || id, avatar: '', ...figures, lastSeen: at };
        totals.viewers++;
        takeOver(id);
      }
      if (uid && row.uid !== uid) {
        row.uid = uid;
        accounts.set(uid, row);
      }
      // Some of the room's messages tell the number alone.
      if (name && id !== uid) row.name = name;
      if (avatar) row.avatar = avatar;
      row.lastSeen = at;
      active.delete(row.id);
      active.set(row.id, row);
      changed.mark(row);
      return row;
    },

    add(row, figure, amount) {
      // Beyond the highest number that is exact, the row could no longer be stored.
      const change = Math.min(Math.max(amount, -row[figure]), Number.MAX_SAFE_INTEGER - row[figure]);
      if (!change) return 0;
      row[figure] += change;
      totals[figure] += change;
      changed.mark(row);
      if (hasTop(figure)) {
        const top = tops[figure];
        if (change > 0) top.raise(row, row[figure]);
        else if (top.rows.some(({ item }) => item === row)) rank(figure);
      }
      return change;
    },

    countMessage(row) {
      row.messages++;
      changed.mark(row);
    },

    remove(row) {
      changed.forget(row);
      sql.run('DELETE FROM viewers WHERE id = ?', row.id);
      letGo(row);
      totals.viewers--;
      for (const figure of ['points', 'coins', 'likes'] as const) totals[figure] -= row[figure];
      rank('points');
      rank('coins');
    },

    resetAll(figure) {
      changed.write();
      sql.run(`UPDATE viewers SET ${figure} = 0 WHERE ${figure} <> 0`);
      for (const row of active.values()) row[figure] = 0;
      totals[figure] = 0;
      if (hasTop(figure)) tops[figure].clear();
    },

    async page(query, sort) {
      changed.tryToWrite();
      const wanted = searchText(query).trim().replace(/^@+/, '');
      const found =
        wanted || !hasTop(sort)
          ? await searchViewers(sql, wanted, sort)
          : {
              rows: sql.all<ViewerRow>(
                `SELECT ${columns} FROM viewers ORDER BY ${sort} DESC LIMIT ${pageLength}`,
              ),
              totals,
            };
      return {
        total: found.totals.viewers,
        viewers: found.rows.map(recordOf),
        totals: { ...found.totals, points: found.totals.points / pointUnits },
      };
    },

    rest() {
      for (const id of left.keys()) if (!isLeft(id)) left.delete(id);
      if (active.size <= mostInMemory) return;
      const listed = new Set(Object.values(tops).flatMap(top => top.rows.map(({ item }) => item)));
      for (const row of active.values()) {
        if (active.size <= mostInMemory / 2) break;
        // To write all that waits at once would hold up the events; its turn comes by itself.
        if (!listed.has(row) && !changed.isWaiting(row)) letGo(row);
      }
    },
  };
}

/** Older versions have a row for each name that an account has borne: all that is of one account becomes one row. */
const joinAccounts = `
  UPDATE viewers SET (points, coins, likes, messages) = (
    SELECT sum(points), sum(coins), sum(likes), sum(messages) FROM viewers AS own
    WHERE own.uid = viewers.uid AND own.uid <> ''
  )
  WHERE uid IN (SELECT uid FROM viewers WHERE uid <> '' GROUP BY uid HAVING count(*) > 1) AND NOT EXISTS (
    SELECT 1 FROM viewers AS own
    WHERE own.uid = viewers.uid AND own.uid <> '' AND (own.last_seen, own.id) > (viewers.last_seen, viewers.id)
  );
  DELETE FROM viewers WHERE uid <> '' AND EXISTS (
    SELECT 1 FROM viewers AS own
    WHERE own.uid = viewers.uid AND own.uid <> '' AND (own.last_seen, own.id) > (viewers.last_seen, viewers.id)
  );`;

export const recordOf = (row: ViewerRow): ViewerRecord => ({ ...row, points: row.points / pointUnits });
