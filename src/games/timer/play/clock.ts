import type { AppData } from '@/core/model/data/appData';
import type { Turn } from '@/core/model/games/gameEngine';
import type { TimerDelta } from '../rules';

/**
 * The clock itself. While it runs only its end is known, and kept: however long the host is away, the time goes on
 * as if it had been there.
 */
export interface Clock {
  /** 0 while it stands. */
  endsAt: number;
  /** What is left while it stands. */
  leftMs: number;
  /** Since the last reset. */
  started: boolean;
  /** The time that it was reset to. */
  startMs: number;
  peakMs: number;
  deltas: readonly TimerDelta[];
}

/** They go along with everything that is told of any game, so few are kept. */
const keptDeltas = 12;
/** Overlays add up what comes at once, and hear several times a second of it: till then nothing may be missing. */
const toldMs = 1000;
const mostDeltas = 200;
/** Longer than any cap that a streamer can set. */
export const longestSeconds = 100_000 * 60;
/** An ending that nobody was there for: what the streamer has planned for it would burst into another evening. */
const missedMs = 60_000;

export const newClock = ({ timer }: Pick<AppData, 'timer'>): Clock => {
  const startMs = timer.startMinutes * 60_000;
  return { endsAt: 0, leftMs: startMs, started: false, startMs, peakMs: startMs, deltas: [] };
};

export const isUntouched = ({ started, leftMs, startMs }: Clock): boolean => !started && leftMs === startMs;

export const timeLeft = ({ endsAt, leftMs }: Clock, now: number): number =>
  endsAt > 0 ? Math.max(0, endsAt - now) : leftMs;

/**
 * Whether events move it: not before the first start, nor once it has ended. Then only the streamer brings it back. What
 * came just in time may be read a moment late.
 */
export const hearsEvents = ({ started, endsAt, leftMs }: Clock, { data }: Pick<Turn, 'data'>): boolean =>
  started && (endsAt > 0 || (leftMs > 0 && data.timer.countWhilePaused));

/** Another time that is left. At 0 the clock stops. */
export const withTimeLeft = <Game extends Clock>(game: Game, ms: number, turn: Turn): Game =>
  ms <= 0 && game.started
    ? atEnd(game, turn)
    : {
        ...game,
        ...(game.endsAt > 0 ? { endsAt: turn.now + ms } : { leftMs: Math.max(0, ms) }),
        peakMs: Math.max(game.peakMs, ms),
      };

/** The time is up, and what the streamer has planned for this moment happens once. */
export function atEnd<Game extends Clock>(game: Game, { now, data, automation }: Turn): Game {
  if (game.endsAt === 0 && game.leftMs === 0) return game;
  const isMissed = game.endsAt > 0 && now - game.endsAt > missedMs;
  if (!isMissed) automation(data.timer.onEndAutomation, null);
  return { ...game, endsAt: 0, leftMs: 0 };
}

export type Change = Omit<TimerDelta, 'id' | 'at'>;

/** Adds or takes whole seconds, as many as `mostMs` on the clock allows, and tells viewers of them. */
export function moveClock<Game extends Clock>(game: Game, change: Change, mostMs: number, turn: Turn): Game {
  const told = tellChange(game, change, mostMs, turn);
  if (told === game) return game;
  const { seconds } = told.deltas.at(-1)!;
  return withTimeLeft(told, timeLeft(game, turn.now) + seconds * 1000, turn);
}

/** The clock as it is, with what `moveClock` would tell: for trying it out while viewers wait for its end. */
export function tellChange<Game extends Clock>(game: Game, change: Change, mostMs: number, turn: Turn): Game {
  const left = timeLeft(game, turn.now);
  // Time beyond the cap stays: the streamer has put it there, or has set the cap later.
  const room = Math.max(0, Math.floor((mostMs - left) / 1000));
  const seconds = Math.max(-Math.ceil(left / 1000), Math.min(change.seconds, room));
  if (seconds === 0) return game;
  const delta = { ...change, seconds, id: turn.nextId(), at: turn.now };
  return { ...game, deltas: newest([...game.deltas, delta], turn.now) };
}

const newest = (deltas: readonly TimerDelta[], now: number): TimerDelta[] =>
  deltas
    .filter(({ at }, place) => place >= deltas.length - keptDeltas || now - at < toldMs)
    .slice(-mostDeltas);
