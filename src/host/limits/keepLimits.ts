/*
 * Decides whether something limited may happen now, and remembers when it last did. Rows live in a
 * map that passLimits reads and writes through get and set; the lasting ones also go to a table,
 * from which the map is filled at the start. A timer drops rows that no longer hold anything back.
 */
import { type Happening, mayHappen, passLimits } from '@/core/model/live/limits';
import type { Clock, Limits, Store } from '../contract';
import type { StreamNames } from '../road/turnout';

interface Row extends Happening {
  key: string;
}

/** Shorter pauses are over before the host is up again. */
const shortMs = 10_000;
const forgetEveryMs = 60_000;

/** Remembers when things last happened for as long as it limits them. */
export function keepLimits(store: Store, clock: Clock, streams: StreamNames): Limits {
  const { sql } = store;
  store.tables('limits', [
    `CREATE TABLE limits (
       key TEXT PRIMARY KEY, at INTEGER NOT NULL, stream INTEGER NOT NULL, rule TEXT NOT NULL
     ) STRICT, WITHOUT ROWID;`,
  ]);
  const known = new Map<string, Row>();
  for (const { rule, ...row } of sql.all<Omit<Row, 'limit'> & { rule: string }>('SELECT * FROM limits')) {
    known.set(row.key, { ...row, limit: JSON.parse(rule) });
  }
  // Whether a row is written or deleted depends on the map alone, so the map has to change before
  // the row is marked.
  const changed = store.rows<Row>(
    ({ key, at, stream, limit }) => {
      if (!known.has(key)) sql.run('DELETE FROM limits WHERE key = ?', key);
      else
        sql.run('INSERT OR REPLACE INTO limits VALUES (?, ?, ?, ?)', key, at, stream, JSON.stringify(limit));
    },
    ({ key }) => key,
  );
  // Limits named by a word, such as 'stream', are lasting; a number is from 10,000 ms on.
  const isLasting = ({ limit }: Happening) => typeof limit !== 'number' || limit >= shortMs;

  const happenings = {
    get: (key: string) => known.get(key),
    set(key: string, happening: Happening) {
      const row = Object.assign(known.get(key) ?? { key }, happening);
      known.set(key, row);
      if (isLasting(row)) changed.mark(row);
    },
  };
  const moment = () => ({ now: clock.now(), stream: streams.current() });

  clock.every(forgetEveryMs, () => {
    const now = moment();
    for (const row of known.values()) {
      // A stream that was left may be returned to, so its rows outlive the move to another.
      const mayGoOn = row.limit === 'stream' && row.stream === streams.left();
      if (mayGoOn || !mayHappen(row, row.limit, now)) continue;
      known.delete(row.key);
      if (isLasting(row)) changed.mark(row);
    }
  });

  return {
    pass(limits, options) {
      const now = moment();
      // What happens in another room takes nothing from the own stream, which goes on after the look there.
      const named = Object.entries(limits).map(([key, limit]) => [
        limit === 'stream' ? `${key} @${now.stream}` : key,
        limit,
      ]);
      return passLimits(happenings, Object.fromEntries(named), now, options);
    },
  };
}
