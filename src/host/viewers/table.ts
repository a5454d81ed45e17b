import type { LiveUser } from '@/core/model/events/events';
import type { ViewerPage, ViewerRecord, ViewerSort, ViewerTotals } from '@/core/model/viewers/viewers';
import type { Store } from '../contract';
import { writeChangedRows } from '../stats/changedRows';
import { type TopList, topList } from '../stats/topList';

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
  /** Finds the viewer or begins a row, with the name and picture brought up to date. */
  take(user: LiveUser, at: number): ViewerRow;
  /** Never goes below 0; answers by how much it really changed. */
  add(row: ViewerRow, figure: Figure, amount: number): number;
  countMessage(row: ViewerRow): void;
  remove(row: ViewerRow): void;
  resetAll(figure: Figure): void;
  page(query: string, sort: ViewerSort): ViewerPage;
  /** What has changed so far, at once. */
  write(): void;
  /** Lets go of those who haven't done anything for a while. */
  rest(): void;
}

/** How many of the highest are kept at hand. */
const rankedLengths = { points: 10, coins: 20 } as const;
const pageLength = 200;
const mostInMemory = 20_000;

const columns = 'id, uid, name, avatar, points, coins, likes, messages, last_seen AS lastSeen';
const sortColumns: Readonly<Record<ViewerSort, string>> = {
  points: 'points',
  coins: 'coins',
  likes: 'likes',
  lastSeen: 'last_seen',
};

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
  ]);
  const changed = writeChangedRows<ViewerRow>(
    store,
    'viewers',
    row => {
      const { id, uid, name, avatar, points, coins, likes, messages, lastSeen } = row;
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
  const tops = {
    points: topList<ViewerRow>(rankedLengths.points),
    coins: topList<ViewerRow>(rankedLengths.coins),
  };
  const hasTop = (figure: Figure): figure is keyof typeof tops => figure in tops;
  // Kept by the way: adding up a large table takes longer than an event may wait.
  const totals = sumOf('', []);
  rank('points');
  rank('coins');

  function sumOf(condition: string, values: string[]): ViewerTotals {
    return sql.get<ViewerTotals>(
      `SELECT count(*) AS viewers, coalesce(sum(points), 0) AS points, coalesce(sum(coins), 0) AS coins,
         coalesce(sum(likes), 0) AS likes FROM viewers ${condition}`,
      ...values,
    )!;
  }

  /** Only after a value has fallen; while they rise the list keeps itself. */
  function rank(figure: Figure): void {
    if (!hasTop(figure)) return;
    const top = tops[figure];
    changed.write();
    top.clear();
    const rows = sql.all<ViewerRow>(
      `SELECT ${columns} FROM viewers WHERE ${figure} > 0 ORDER BY ${figure} DESC, last_seen LIMIT ?`,
      rankedLengths[figure],
    );
    for (const row of rows) top.raise(inMemory(row), row[figure]);
  }

  function inMemory(stored: ViewerRow): ViewerRow {
    const known = active.get(stored.id);
    if (known) return known;
    active.set(stored.id, stored);
    return stored;
  }

  function find(id: string): ViewerRow | null {
    const known = active.get(id);
    if (known) return known;
    const stored = sql.get<ViewerRow>(`SELECT ${columns} FROM viewers WHERE id = ?`, id);
    return stored ? inMemory(stored) : null;
  }

  return {
    topPoints: tops.points.rows,
    topCoins: tops.coins.rows,
    find,

    findByUid(uid) {
      if (!uid) return null;
      changed.write();
      const latest = 'SELECT id FROM viewers WHERE uid = ? ORDER BY last_seen DESC LIMIT 1';
      const stored = sql.get<{ id: string }>(latest, uid);
      return stored ? find(stored.id) : null;
    },

    take({ id, uid, name, avatar }, at) {
      let row = find(id);
      if (!row) {
        const figures = { points: 0, coins: 0, likes: 0, messages: 0 };
        row = { id, uid: '', name: name || id, avatar: '', ...figures, lastSeen: at };
        totals.viewers++;
      }
      if (uid) row.uid = uid;
      if (name) row.name = name;
      if (avatar) row.avatar = avatar;
      row.lastSeen = at;
      active.delete(id);
      active.set(id, row);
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
      if (change < 0) rank(figure);
      else if (hasTop(figure)) tops[figure].raise(row, row[figure]);
      return change;
    },

    countMessage(row) {
      row.messages++;
      changed.mark(row);
    },

    remove(row) {
      changed.forget(row);
      sql.run('DELETE FROM viewers WHERE id = ?', row.id);
      active.delete(row.id);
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

    page(query, sort) {
      changed.write();
      const wanted = searchText(query).trim().replace(/^@+/, '');
      const [condition, values] = wanted ? ['WHERE instr(search, ?) > 0', [wanted]] : ['', []];
      const found = wanted ? sumOf(condition, values) : totals;
      // The plus keeps a search off the index of the order: looking up each row in turn takes twenty times as long.
      const order = `${wanted ? '+' : ''}${sortColumns[sort]}`;
      const rows = sql.all<ViewerRow>(
        `SELECT ${columns} FROM viewers ${condition} ORDER BY ${order} DESC LIMIT ${pageLength}`,
        ...values,
      );
      return {
        total: found.viewers,
        viewers: rows.map(recordOf),
        totals: { ...found, points: found.points / pointUnits },
      };
    },

    write: changed.write,

    rest() {
      if (active.size <= mostInMemory) return;
      changed.write();
      const listed = new Set(Object.values(tops).flatMap(top => top.rows.map(({ item }) => item)));
      for (const [id, row] of active) {
        if (active.size <= mostInMemory / 2) break;
        if (!listed.has(row)) active.delete(id);
      }
    },
  };
}

const searchText = (text: string): string => text.normalize('NFC').toLowerCase();

export const recordOf = (row: ViewerRow): ViewerRecord => ({ ...row, points: row.points / pointUnits });
