import type { ConnState } from '@/core/model/live/live';
import type { Clock, Log } from '../contract';
import {
  type JoinedRoom,
  type RoomListener,
  type RoomSource,
  RoomTrouble,
  type StreamerCard,
  type TroubleKind,
} from './room';

export interface KeeperOptions {
  clock: Clock;
  log: Log;
  rooms: () => Promise<RoomSource>;
  onChange: (conn: ConnState) => void;
  onStreamer: (streamer: StreamerCard) => void;
  /** Comes before the first event of the room. */
  onJoined: (room: JoinedRoom, username: string, startedAt?: number) => void;
  listener: Omit<RoomListener, 'ended' | 'dropped'>;
}

export interface ConnectionKeeper {
  readonly room: JoinedRoom | null;
  /** Also while the line to it is broken: its viewers notice nothing of that. */
  readonly isInStream: boolean;
  /** What the settings say, at the start and after every change. */
  follow(settings: { username: string; automatic: boolean }): void;
  /** At the streamer's word: look at once, whatever was before. */
  connect(username: string): void;
  disconnect(): void;
  stop(): void;
}

const lookEveryMs = 20_000;
/** The first look waits until the program has come up and its pages are open. */
const firstLookMs = 1500;
/** After a broken connection: at once, and then ever slower. */
const returnMs = [1000, 2000, 5000, 10_000, lookEveryMs];
/** The signing service counts requests by the minute. */
const signingMs = [10_000, lookEveryMs, 60_000];
/** While nothing goes on, a missed answer or two are no news. */
const missesUntilTold = 3;
/** So long a broken connection passes for a hiccup. */
const hiccupMs = 30_000;
/**
 * Just after a break TikTok may say that there is no stream: the network comes back to us before the stream does. And
 * just after its end it may say that there still is one.
 */
const breakHoldsMs = 20_000;
const endHoldsMs = 120_000;
/** After a longer break the stream may well be over: without a network nobody hears of its end. */
const streamHoldsMs = 60 * 60 * 1000;
const silenceMs = 60_000;
const longestSilenceMs = 600_000;
/** Whoever won't wait for tonight's stream still expects tomorrow's to be joined. */
const refusalHoldsMs = 6 * 60 * 60 * 1000;

/**
 * Pages translate these when they show them, and find the steps that help by words in them: "לא בשידור",
 * "שם המשתמש", "שרת החתימה", "Room ID" and "נותק". So they hold no values.
 */
const texts = {
  notLive: 'המשתמש הזה לא בשידור עכשיו.',
  ended: 'השידור הסתיים.',
  broken: 'החיבור לשידור נותק.',
  returning: 'החיבור נותק. חוזרים לשידור…',
} as const;
const troubleTexts: Record<TroubleKind, string> = {
  noAnswer: 'TikTok לא ענה.',
  noRoom: 'TikTok לא מסר את ה-Room ID של השידור.',
  noSuchUser: 'שם המשתמש הזה לא קיים ב-TikTok.',
  signing: 'שרת החתימה עמוס או לא עונה.',
};

interface Stream {
  /** Empty for one that hadn't begun. */
  room: string;
  at: number;
}

/** Decides when to look whether the streamer is live, when to go in, and when to come back. */
export function keepConnection(options: KeeperOptions): ConnectionKeeper {
  const { clock, log } = options;
  let conn: ConnState = { status: 'idle', username: '', message: '' };
  let automatic = false;
  let room: JoinedRoom | null = null;
  /** The stream that we were in when the line broke. */
  let lost: (Stream & { goneSince?: number }) | null = null;
  let ended: Stream | null = null;
  /** The stream that the streamer left by hand. */
  let refused: Stream | null = null;
  let misses = 0;
  let patienceMs = silenceMs;
  /** What comes of an older turn is void. */
  let turn = 0;
  let cancel = () => {};

  const since = (stream: Stream | null) => (stream ? clock.steady() - stream.at : Number.POSITIVE_INFINITY);

  function show(status: ConnState['status'], message = '', username = conn.username): void {
    if (conn.status === status && conn.message === message && conn.username === username) return;
    conn = { status, username, message };
    options.onChange(conn);
  }

  function rest(): void {
    cancel();
    turn++;
  }

  function lookIn(ms: number): void {
    rest();
    const mine = turn;
    cancel = clock.after(ms, () => void look(mine));
  }

  function leave(): void {
    rest();
    room?.leave();
    room = null;
    lost = null;
  }

  function waitForStream(): void {
    refused = null;
    misses = 0;
    show('waiting');
    lookIn(firstLookMs);
  }

  async function look(mine: number): Promise<void> {
    const { username } = conn;
    const startedAt = clock.steady();
    const again = (ms = lookEveryMs) => lookIn(Math.max(0, startedAt + ms - clock.steady()));
    try {
      const rooms = await options.rooms();
      const standing = await rooms.lookUp(username);
      if (mine !== turn) return;
      if (standing.streamer) options.onStreamer(standing.streamer);
      const over = standing.room === ended?.room && since(ended) < endHoldsMs;
      if (!standing.room || over) return absent(again);
      if (isRefused(standing.room)) return again();
      if (conn.status !== 'error') show('connecting', lost ? texts.returning : '');
      const joined = await rooms.join(standing.room, username, {
        ...options.listener,
        ended: () => mine === turn && end(),
        dropped: () => mine === turn && goBack(),
      });
      if (mine === turn) enter(joined, standing.startedAt);
      else joined.leave();
    } catch (error) {
      if (mine === turn) fail(error, again);
    }
  }

  function absent(again: (ms?: number) => void): void {
    misses = 0;
    if (lost) {
      lost.goneSince ??= clock.steady();
      if (clock.steady() - lost.goneSince < breakHoldsMs) {
        again(returnMs[2]);
        return;
      }
    }
    const wasThere = lost !== null;
    lost = null;
    if (automatic) {
      if (refused?.room !== '') show('waiting');
      again();
    } else if (wasThere) {
      show('idle', texts.ended);
    } else {
      show('error', texts.notLive);
    }
  }

  function isRefused(found: string): boolean {
    if (refused?.room === '' && since(refused) < refusalHoldsMs) refused.room = found;
    if (refused?.room === found) return true;
    refused = null;
    return false;
  }

  function enter(joined: JoinedRoom, startedAt?: number): void {
    const joinedAt = clock.steady();
    room = joined;
    lost = null;
    misses = 0;
    options.onJoined(joined, conn.username, startedAt);
    show('connected');
    // A line can be dead without breaking: after the computer slept, or when the network changed.
    const feelPulse = () => {
      if (room !== joined) return;
      if (joined.heardAt - joinedAt > silenceMs) patienceMs = silenceMs;
      if (clock.steady() - joined.heardAt < patienceMs) return;
      // A room in which nothing happens isn't to be entered every minute.
      patienceMs = Math.min(patienceMs * 2, longestSilenceMs);
      joined.leave();
      goBack();
    };
    // Where the computer stood still, the gifts of that time are there, and only have to be read first.
    cancel = clock.every(silenceMs / 6, () => setImmediate(feelPulse));
  }

  function goBack(): void {
    lost = { room: room?.id ?? '', at: clock.steady() };
    room = null;
    show('connecting', texts.returning);
    lookIn(0);
  }

  function end(): void {
    ended = { room: room?.id ?? '', at: clock.steady() };
    leave();
    if (automatic) {
      show('waiting');
      lookIn(lookEveryMs);
    } else {
      show('idle', texts.ended);
    }
  }

  function fail(error: unknown, again: (ms?: number) => void): void {
    const kind = error instanceof RoomTrouble ? error.kind : 'noAnswer';
    if (misses === 0) log.warn(`The live room can't be joined (${kind})`, reasonOf(error));
    const pauses = kind === 'signing' ? signingMs : lost ? returnMs : [lookEveryMs];
    const pause = pauses[misses] ?? pauses.at(-1);
    misses++;
    if (automatic || lost) again(pause);
    if (refused) return;
    if (lost) {
      if (since(lost) >= hiccupMs) show('error', kind === 'signing' ? troubleTexts.signing : texts.broken);
    } else if (conn.status !== 'waiting' || misses >= missesUntilTold) {
      show('error', troubleTexts[kind]);
    }
  }

  function connect(username: string): void {
    refused = null;
    ended = null;
    misses = 0;
    if (username !== conn.username) leave();
    if (room) return;
    show('connecting', '', username);
    lookIn(0);
  }

  return {
    get room() {
      return room;
    },
    get isInStream() {
      return room !== null || since(lost) < streamHoldsMs;
    },

    follow(settings) {
      const turnedOn = settings.automatic && !automatic;
      const turnedOff = !settings.automatic && automatic;
      automatic = settings.automatic;
      const { username } = settings;
      const isActive = conn.status !== 'idle' && conn.status !== 'error';
      if (username !== conn.username) {
        leave();
        ended = null;
        show('idle', '', username);
        if (username && automatic) waitForStream();
        else if (username && isActive) connect(username);
      } else if (turnedOn && username && !room && !lost) {
        waitForStream();
      } else if (turnedOff && !room && !lost && conn.status !== 'connecting') {
        rest();
        if (conn.status === 'waiting') show('idle');
      }
    },

    connect,

    disconnect() {
      if (conn.status === 'idle') return;
      refused = { room: room?.id ?? lost?.room ?? '', at: clock.steady() };
      leave();
      show('idle');
      if (automatic) lookIn(lookEveryMs);
    },

    stop: leave,
  };
}

const reasonOf = (error: unknown): string => (error instanceof Error ? error.message : String(error));
