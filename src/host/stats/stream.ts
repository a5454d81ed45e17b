import type { StatsRecord } from '@/core/model/live/stats';
import type { StreakRecord } from '@/core/model/live/streamTracker';
import { isTestViewer } from '@/core/model/viewers/testViewer';
import type { StreamSession } from '@/core/model/viewers/viewers';
import type { HostContext } from '../contract';
import {
  keepAccount,
  newFigures,
  newLists,
  type StreamAccount,
  type StreamFigures,
  type StreamLists,
  sums,
} from './engine';
import { type Guest, restoredGuest } from './guests';

interface StoredStream {
  figures: StreamFigures;
  /** The live room that the stream belongs to; empty while it only has test events. */
  room: string;
  username: string;
  streamer: StatsRecord['streamer'];
  bestStreak: StreakRecord | null;
}

interface LeftStream {
  stored: StoredStream;
  lists: StreamLists;
}

/** The current stream's account with all that has to outlive the program. */
export interface CurrentStream {
  readonly account: StreamAccount;
  readonly stored: StoredStream;
  /** Figures have changed, and with them the row of this viewer. */
  changed(guest?: Guest | null): void;
  /**
   * When something last happened in it; 0 while nothing has. What is tried out after the end of a live stream doesn't make
   * it longer.
   */
  readonly lastAt: number;
  /** Whether it belongs to a live room, so that viewers have part in it. */
  readonly isReal: boolean;
  /** Leaves out who was only there to try something out. */
  forgetTests(): void;
  listChanged(name: 'chat' | 'timeline' | 'jar'): void;
  /** Leaves what was gathered behind and starts from zero, with as many viewers as there are. */
  begin(at: number, viewers: number): void;
  /** Keeps the account as it is, for when its room is entered again. */
  leave(): void;
  /** The room whose account was kept so; empty when there is none. */
  readonly leftRoom: string;
  /** When its stream began; 0 when there is none. */
  readonly leftStart: number;
  /** Takes it up again, and leaves the present one in its place. */
  comeBack(): void;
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
  /** A streamer who looks into somebody else's room comes back to the stream that is still running. */
  const left = store.section<LeftStream | null>('stream.left', { version: 1, initial: () => null });
  const listNames = Object.keys(lists) as (keyof typeof lists)[];

  const stored = section.get();
  let account = keepAccount(stored.figures, {
    chat: lists.chat.get(),
    timeline: lists.timeline.get(),
    jar: lists.jar.get(),
  });
  const startedAt = () => account.figures.startedAt;

  const listChanged = (name: keyof typeof lists) => lists[name].set(account.lists[name] as never);

  const guests = store.rows<Guest>(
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
  function enterGuests(): void {
    const rows = store.sql.all<{ body: string }>(
      'SELECT body FROM stream_guests WHERE stream = ?',
      startedAt(),
    );
    account.enter(rows.flatMap(({ body }) => restoredGuest(body) ?? []));
    // Nobody remembers how long they have been there.
    if (stored.room) forgetTests();
  }
  function forgetTests(): void {
    for (const emptied of account.forgetTests()) guests.mark(emptied);
    section.set(stored);
    listChanged('chat');
  }
  enterGuests();
  const leftStart = () => left.get()?.stored.figures.startedAt ?? 0;
  const clearOlder = store.rows(() => {
    store.sql.run('DELETE FROM stream_guests WHERE stream NOT IN (?, ?)', startedAt(), leftStart());
  });
  clearOlder.mark(null);

  function replaced(): void {
    section.set(stored);
    for (const name of listNames) listChanged(name);
    clearOlder.mark(null);
  }

  return {
    get account() {
      return account;
    },
    stored,
    listChanged,
    forgetTests,
    get lastAt() {
      const { activeAt, liveAt = activeAt } = account.figures;
      return stored.username ? liveAt : activeAt;
    },
    get isReal() {
      return stored.room !== '';
    },

    changed(guest) {
      section.set(stored);
      if (guest) guests.mark(guest);
    },

    begin(at, viewers) {
      guests.forget();
      const figures = { ...newFigures(at), viewers, peakViewers: viewers };
      Object.assign(stored, { figures, bestStreak: null });
      account = keepAccount(figures, newLists());
      replaced();
    },

    leave() {
      guests.tryToWrite();
      left.set({ stored: { ...stored }, lists: account.lists });
    },

    get leftRoom() {
      return left.get()?.stored.room ?? '';
    },

    get leftStart() {
      return leftStart();
    },

    comeBack() {
      const back = left.get();
      if (!back) return;
      this.leave();
      guests.forget();
      Object.assign(stored, back.stored);
      account = keepAccount(stored.figures, back.lists);
      enterGuests();
      replaced();
    },

    session() {
      const { figures } = account;
      if (!this.lastAt) return null;
      const { startedAt, peakViewers, tested } = figures;
      // What the streamer has tried out shows while the stream is on air, and is forgotten with it.
      const isReal = stored.username !== '';
      return {
        id: String(startedAt),
        startedAt,
        endedAt: this.lastAt,
        username: stored.username,
        ...sums(name => figures[name] - ((isReal && tested?.[name]) || 0)),
        peakViewers,
        topGifters: account.givers().filter(({ user }) => !isReal || !isTestViewer(user)),
      };
    },
  };
}
