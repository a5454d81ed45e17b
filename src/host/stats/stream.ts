import type { StatsRecord } from '@/core/model/live/stats';
import type { StreakRecord } from '@/core/model/live/streamTracker';
import type { StreamSession } from '@/core/model/viewers/viewers';
import type { HostContext } from '../contract';
import { writeChangedRows } from './changedRows';
import { keepAccount, newFigures, newLists, type StreamAccount, type StreamFigures } from './engine';
import type { Guest } from './guests';

interface StoredStream {
  figures: StreamFigures;
  /** The live room that the stream belongs to; empty while it only has test events. */
  room: string;
  username: string;
  streamer: StatsRecord['streamer'];
  bestStreak: StreakRecord | null;
}

/** The current stream's account with all that has to outlive the program. */
export interface CurrentStream {
  readonly account: StreamAccount;
  readonly stored: StoredStream;
  /** Figures have changed, and with them the row of this viewer. */
  changed(guest?: Guest | null): void;
  listChanged(name: 'chat' | 'timeline' | 'jar'): void;
  /** Leaves what was gathered behind and starts from zero. */
  begin(at: number): void;
  /** What is to be remembered of the stream; null while nothing has happened. */
  session(): StreamSession | null;
}

export function keepStream({ store }: HostContext): CurrentStream {
  store.tables('stream_guests', [
    'CREATE TABLE stream_guests (stream INTEGER, viewer TEXT, body TEXT NOT NULL, PRIMARY KEY (stream, viewer)) STRICT, WITHOUT ROWID',
  ]);
  const section = store.section<StoredStream>('stream', {
    version: 1,
    initial: () => ({ figures: newFigures(0), room: '', username: '', streamer: null, bestStreak: null }),
  });
  const lists = {
    chat: store.section('stream.chat', { version: 1, initial: () => newLists().chat }),
    timeline: store.section('stream.timeline', { version: 1, initial: () => newLists().timeline }),
    jar: store.section('stream.jar', { version: 1, initial: () => newLists().jar }),
  };
  const listNames = Object.keys(lists) as (keyof typeof lists)[];

  const stored = section.get();
  let account = keepAccount(stored.figures, {
    chat: lists.chat.get(),
    timeline: lists.timeline.get(),
    jar: lists.jar.get(),
  });
  const startedAt = () => account.figures.startedAt;

  const guests = writeChangedRows<Guest>(
    store,
    'stream_guests',
    guest => {
      store.sql.run(
        'INSERT INTO stream_guests VALUES (?, ?, ?) ON CONFLICT DO UPDATE SET body = excluded.body',
        startedAt(),
        guest.key,
        JSON.stringify(guest),
      );
    },
    ({ key }) => key,
  );
  const rows = store.sql.all<{ body: string }>(
    'SELECT body FROM stream_guests WHERE stream = ?',
    startedAt(),
  );
  account.enter(rows.map(({ body }) => JSON.parse(body) as Guest));
  const clearOlder = store.writer(() => {
    store.sql.run('DELETE FROM stream_guests WHERE stream <> ?', startedAt());
  });
  clearOlder.mark();

  const listChanged = (name: keyof typeof lists) => lists[name].set(account.lists[name] as never);

  return {
    get account() {
      return account;
    },
    stored,
    listChanged,

    changed(guest) {
      section.set(stored);
      if (guest) guests.mark(guest);
    },

    begin(at) {
      guests.forget();
      const { viewers } = account.figures;
      // The start names the stream, so no two may share one.
      const figures = { ...newFigures(Math.max(at, startedAt() + 1)), viewers, peakViewers: viewers };
      Object.assign(stored, { figures, bestStreak: null });
      account = keepAccount(figures, newLists());
      account.sample(startedAt());
      section.set(stored);
      for (const name of listNames) listChanged(name);
      clearOlder.mark();
    },

    session() {
      const { figures } = account;
      if (!figures.activeAt) return null;
      const { likes, coins, follows, shares, messages, gifts, peakViewers } = figures;
      return {
        id: String(figures.startedAt),
        startedAt: figures.startedAt,
        endedAt: figures.activeAt,
        username: stored.username,
        coins,
        gifts,
        likes,
        follows,
        shares,
        messages,
        peakViewers,
        topGifters: account.givers(),
      };
    },
  };
}
