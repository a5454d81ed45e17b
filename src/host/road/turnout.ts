import type { LiveEvent } from '@/core/model/events/events';
import { viewerKey } from '@/core/model/gifts/giftGoals';
import type { EventSource, GiftShare, Store, Streak, Turnout } from '../contract';

/** A viewer's part in the stream. */
interface Row {
  stream: number;
  viewer: string;
  likes: number;
  shares: number;
  /** The key of the streak with which the first activity came, empty for any other event; null before it. */
  began: string | null;
  /** A test has had its first activity. */
  tested: boolean;
}

export interface TurnoutKeeper {
  /**
   * Counts an event, and answers how its viewer has taken part, to those who hear its increments and to those who hear
   * it whole. `isNew` is false when a streak has only ended.
   */
  count(
    event: LiveEvent,
    from: { source: EventSource; streak: Streak | null; isNew: boolean },
  ): Record<GiftShare, Turnout>;
}

/** The streams by their names: the one on air, and the one that goes on after a look into another room. */
export interface StreamNames {
  current: () => number;
  left: () => number;
}

/** Who has been active in the current stream, and how much they have liked and shared. */
export function keepTurnout(store: Store, streams: StreamNames): TurnoutKeeper {
  const { sql } = store;
  store.tables('turnout', [
    `CREATE TABLE turnout (
       stream INTEGER NOT NULL, viewer TEXT NOT NULL, likes INTEGER NOT NULL, shares INTEGER NOT NULL, began TEXT,
       PRIMARY KEY (stream, viewer)
     ) STRICT, WITHOUT ROWID;`,
  ]);
  const rows = new Map<string, Row>();
  let current = -1;
  let allLikes = 0;

  const changed = store.rows<Row>(
    ({ stream, viewer, likes, shares, began }) => {
      sql.run('INSERT OR REPLACE INTO turnout VALUES (?, ?, ?, ?, ?)', stream, viewer, likes, shares, began);
    },
    ({ viewer }) => viewer,
  );
  const clearOlder = store.rows(() => {
    sql.run('DELETE FROM turnout WHERE stream NOT IN (?, ?)', current, streams.left());
  });

  /** Any event may be the first of another stream. */
  function turnTo(next: number): void {
    if (next === current) return;
    rows.clear();
    allLikes = 0;
    current = next;
    clearOlder.mark(null);
    changed.tryToWrite();
    for (const row of sql.all<Omit<Row, 'tested'>>(
      'SELECT stream, viewer, likes, shares, began FROM turnout WHERE stream = ?',
      current,
    )) {
      rows.set(row.viewer, { ...row, tested: false });
      allLikes += row.likes;
    }
  }

  return {
    count(event, { source, streak, isNew }) {
      turnTo(streams.current());
      if (event.type === 'viewers' || event.type === 'join') {
        const row = event.type === 'join' ? rows.get(viewerKey(event.user)) : undefined;
        const passing = { first: false, allLikes, likes: row?.likes ?? 0, shares: row?.shares ?? 0 };
        return { increments: passing, whole: passing };
      }
      const viewer = viewerKey(event.user);
      const row = rows.get(viewer) ?? {
        stream: current,
        viewer,
        likes: 0,
        shares: 0,
        began: null,
        tested: false,
      };
      rows.set(viewer, row);
      const isTest = source === 'simulated';
      const begins = isNew && row.began === null && !(isTest && row.tested);
      if (isNew) {
        if (event.type === 'like') {
          row.likes += event.count;
          allLikes += event.count;
        }
        if (event.type === 'share') row.shares++;
        if (isTest) row.tested = true;
        else row.began ??= streak?.key ?? '';
        if ((begins && !isTest) || event.type === 'like' || event.type === 'share') changed.mark(row);
      }
      const { likes, shares } = row;
      const turnout = { first: begins, allLikes, likes, shares };
      const whole = begins || (streak !== null && row.began === streak.key);
      return { increments: turnout, whole: whole === begins ? turnout : { ...turnout, first: whole } };
    },
  };
}
