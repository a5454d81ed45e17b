/*
 * Keeps a row for each stream, under the moment it began, and serves the list of them. The running
 * stream is read from the `stream` service, and stored every 30 seconds or when another domain
 * calls `keep`. Rows are marked first and written later, so reads call `tryToWrite` before they
 * query.
 */
import type { StreamSession } from '@/core/model/viewers/viewers';
import type { HostContext } from '../contract';

export interface SessionsService {
  /** Stores a stream, or brings it up to date. */
  keep(session: StreamSession): void;
  /** Whether a stream is stored that began at this very moment. */
  has(startedAt: number): boolean;
}

const updateEveryMs = 30_000;

/** The streams so far. */
export default function sessions({ routes, store, clock, services, refuse }: HostContext) {
  const { sql } = store;
  store.tables('sessions', [
    'CREATE TABLE sessions (started_at INTEGER PRIMARY KEY, body TEXT NOT NULL) STRICT',
  ]);
  const current = () => services.find('stream')?.session() ?? null;
  const rows = store.rows<{ startedAt: number; body: string }>(({ startedAt, body }) =>
    sql.run('INSERT OR REPLACE INTO sessions VALUES (?, ?)', startedAt, body),
  );
  let latest = { startedAt: 0, body: '' };

  function keep(session: StreamSession): void {
    const { startedAt } = session;
    const body = JSON.stringify(session);
    // The timer comes round even when nothing has changed; the same text needs no second write.
    if (body === latest.body) return;
    // While a stream goes on, its marked object gets the new body in place. A new start gets its
    // own object, or it would overwrite the row of the stream before.
    if (startedAt === latest.startedAt) latest.body = body;
    else latest = { startedAt, body };
    rows.mark(latest);
  }

  function keepCurrent(): void {
    const session = current();
    if (session) keep(session);
  }

  clock.every(updateEveryMs, keepCurrent);
  services.offer('sessions', {
    keep,
    has(startedAt) {
      rows.tryToWrite();
      return sql.get('SELECT 1 FROM sessions WHERE started_at = ?', startedAt) !== undefined;
    },
  });

  routes.get('/api/sessions', () => {
    const running = current();
    rows.tryToWrite();
    // The running stream is listed from memory, so its row is left out here, or it would appear
    // twice.
    const past = sql
      .all<{ body: string }>(
        'SELECT body FROM sessions WHERE started_at <> ? ORDER BY started_at DESC',
        running?.startedAt ?? 0,
      )
      .map(({ body }) => JSON.parse(body) as StreamSession);
    return { sessions: running ? [running, ...past] : past };
  });

  routes.delete('/api/sessions/:id', ({ params }) => {
    // The running one would be back with the next event.
    const deleted =
      params.id !== current()?.id &&
      sql.run('DELETE FROM sessions WHERE started_at = ?', Number(params.id)) > 0;
    return deleted ? { ok: true } : refuse('המחיקה נכשלה. נסה שוב.');
  });

  // Lets the caller store the running stream without waiting for the timer.
  return keepCurrent;
}
