/*
 * Turns ops, viewer events and ticks into the next state of a countdown. A running clock has
 * endsAt above 0; a standing one holds its time in leftMs. Events run through the rules, and what
 * they earn is summed with the unpaid fraction in rest before whole seconds go to the clock, while
 * trials take tellChange instead of moveClock. The separate ops and '/api/timer' end in the same
 * functions, so both ways behave alike. due names the next moment that matters, and tick does what
 * has fallen due.
 */
import { z } from 'zod';
import type { AppData, TimerRule } from '@/core/model/data/appData';
import { type GameEngine, isTrial, refuse, type Turn, withBody } from '@/core/model/games/gameEngine';
import type { GameEvent } from '@/core/model/games/gameEvent';
import { gameViewer } from '@/core/model/games/gameViewer';
import { withMaps } from '@/core/model/games/keeping';
import { viewerSchema } from '@/core/model/games/viewerSchema';
import {
  atEnd,
  type Change,
  type Clock,
  hearsEvents,
  isUntouched,
  longestSeconds,
  moveClock,
  newClock,
  tellChange,
  timeLeft,
  withTimeLeft,
} from './play/clock';
import { type Earned, type Earnings, earnedBy } from './play/earning';

/** The subathon timer as the host runs it: `play/clock.ts` keeps the time, `play/earning.ts` knows what events are worth. */

type TimerGame = Clock &
  Earnings & {
    /** When the happy hour ends, or 0. */
    happyEndsAt: number;
  };

const fresh = (data: Readonly<AppData>): TimerGame => ({
  ...newClock(data),
  happyEndsAt: 0,
  rest: 0,
  likes: new Map(),
  combos: new Map(),
});

/** By how much added time is multiplied. */
function boostOf({ happyEndsAt }: TimerGame, { timer }: Readonly<AppData>): number {
  // Tests happyEndsAt against 0, not against the present, so a happy hour counts until tick has
  // set it back to 0.
  const boost = timer.multiplier * (happyEndsAt > 0 ? timer.happyMultiplier : 1);
  // 1.1 times 3 are 3.3000000000000003 otherwise.
  return Number(boost.toFixed(3));
}

/** The streamer's cap is for what comes from viewers; the streamer's own hand goes beyond it. */
const mostMs = ({ timer }: Readonly<AppData>, isOfViewer: boolean): number =>
  isOfViewer && timer.capMinutes > 0 ? timer.capMinutes * 60_000 : longestSeconds * 1000;

const start = (game: TimerGame, { now }: Turn) => {
  // Start on a running clock must change nothing: leftMs went to 0 when it started, so the next
  // check would refuse. From a standstill, 60,000 ms left at now 1,000,000 give endsAt 1,060,000.
  if (game.endsAt > 0) return game;
  return game.leftMs > 0
    ? { ...game, endsAt: now + game.leftMs, leftMs: 0, started: true }
    : refuse('not-open');
};

/**
 * The time left is worked out from the old endsAt, which the copy then sets to 0; a standing clock
 * comes back as it is.
 */
const pause = (game: TimerGame, turn: Turn): TimerGame =>
  game.endsAt > 0 ? { ...game, endsAt: 0, leftMs: timeLeft(game, turn.now) } : game;

const seconds = (least: number) => z.object({ seconds: z.number().min(least).max(longestSeconds) });
const set = seconds(0);
/** For a viewer where an automation adds the time. */
const add = seconds(-longestSeconds).extend({
  viewer: viewerSchema.nullish(),
});
const boost = seconds(0);

/** Only from here on does the clock show how much of its time is gone. */
const setTime = (game: TimerGame, { seconds }: z.output<typeof set>, turn: Turn): TimerGame =>
  withTimeLeft({ ...game, peakMs: 0 }, seconds * 1000, turn);

/**
 * Fractions are rounded away here, not carried in rest as for events. With a viewer named, the
 * streamer's cap applies and a trial goes to tellChange.
 */
const addTime = (game: TimerGame, { seconds, viewer }: z.output<typeof add>, turn: Turn): TimerGame =>
  (viewer && isTrial(turn, viewer) ? tellChange : moveClock)(
    game,
    { seconds: Math.round(seconds), trigger: '', ...(viewer && { user: shownUser(viewer) }) },
    mostMs(turn.data, Boolean(viewer)),
    turn,
  );

/**
 * A new happy hour replaces the one that runs rather than adding to it, and 0 seconds ends it.
 */
const beHappy = (game: TimerGame, { seconds }: z.output<typeof boost>, { now }: Turn): TimerGame => ({
  ...game,
  happyEndsAt: seconds > 0 ? now + seconds * 1000 : 0,
});

const shownUser = ({ name, avatar }: { name: string; avatar: string }) => ({ name, avatar });

export default {
  load: (kept, { data }) => ({ ...fresh(data), ...kept }),
  keeps: {
    always: ['endsAt', 'leftMs', 'started', 'startMs', 'peakMs', 'happyEndsAt', 'rest', 'likes'],
  },
  version: 2,
  upgrades: { 1: withMaps('likes') },

  state: (game, data) => ({
    timer: {
      running: game.endsAt > 0,
      remainingMs: game.leftMs,
      endsAt: game.endsAt,
      started: game.started,
      deltas: game.deltas,
      peakMs: game.peakMs,
      boost: boostOf(game, data),
      boostUntil: game.happyEndsAt,
    },
  }),

  ops: {
    start,
    pause,
    reset: (_game, { data }) => fresh(data),
    set: withBody(set, setTime),
    add: withBody(add, addTime),
    boost: withBody(boost, beHappy),
    '/api/timer': withBody(
      z.discriminatedUnion('op', [
        z.object({ op: z.enum(['start', 'pause', 'reset']) }),
        set.extend({ op: z.literal('set') }),
        add.extend({ op: z.literal('add') }),
        boost.extend({ op: z.literal('boost') }),
      ]),
      (game: TimerGame, order, turn) => {
        switch (order.op) {
          case 'start':
            return start(game, turn);
          case 'pause':
            return pause(game, turn);
          case 'reset':
            return fresh(turn.data);
          case 'set':
            return setTime(game, order, turn);
          case 'add':
            return addTime(game, order, turn);
          case 'boost':
            return beHappy(game, order, turn);
        }
      },
    ),
  },

  onEvent(game, event, turn) {
    if (!hearsEvents(game, turn)) return game;
    const factor = boostOf(game, turn.data);
    // A trial gets a copy of the likes map, so what is written there leaves the game's own alone.
    const earnings = isTrial(turn, event.user) ? { ...game, likes: new Map(game.likes) } : game;
    const earned = turn.data.timer.rules
      .map(rule => earnedBy(event, rule, earnings, factor, turn))
      .filter(each => each !== null);
    return earned.length > 0 ? withEarned(game, event, earned, turn) : game;
  },
  commands: (game, data) =>
    game.started ? data.timer.rules.filter(isChatCommand).map(({ text }) => text) : [],

  due({ endsAt, happyEndsAt }) {
    // 0 means that nothing is set; left in, it would win the Math.min and seem due at once.
    const moments = [endsAt, happyEndsAt].filter(moment => moment > 0);
    return moments.length > 0 ? Math.min(...moments) : null;
  },
  tick(game, turn) {
    // A happy hour that ends exactly now is over. It is cleared first, so when both moments meet,
    // atEnd gets the state without it.
    const isHappy = game.happyEndsAt > turn.now;
    const next = isHappy || game.happyEndsAt === 0 ? game : { ...game, happyEndsAt: 0 };
    return next.endsAt > 0 && next.endsAt <= turn.now ? atEnd(next, turn) : next;
  },

  // Who changes the start time before the start means this clock, too.
  onData: (game, changed, { data }) =>
    changed.has('timer') && isUntouched(game) && newClock(data).startMs !== game.startMs
      ? { ...game, ...newClock(data) }
      : game,
} satisfies GameEngine<TimerGame>;

const isChatCommand = ({ enabled, trigger }: TimerRule): boolean => enabled && trigger === 'chat';

/** One event moves the clock once, whatever rules it meets: viewers see what it has come to. */
function withEarned(game: TimerGame, event: GameEvent, earned: Earned[], turn: Turn): TimerGame {
  // With rest 0.7 and 2.5 earned the sum is 3.2: 3 seconds go to the clock and 0.2 stays in rest.
  // Math.trunc cuts towards 0, so -1.5 gives -1 and leaves -0.5.
  const sum = earned.reduce((total, { seconds }) => total + seconds, game.rest);
  // Ten tenths of a second are one, also where they add up to 0.9999999.
  const whole = Math.trunc(sum + Math.sign(sum) * 1e-6);
  // The rule with the largest share, gain or loss, names the change; on a tie the earlier rule
  // does. onEvent calls this with at least one entry, so there is a first.
  const [main] = earned.toSorted((one, other) => Math.abs(other.seconds) - Math.abs(one.seconds));
  const change = deltaOf(event, whole, main!);
  // A trial returns before rest is written, so its fraction is not carried into real time.
  if (isTrial(turn, event.user)) return tellChange(game, change, mostMs(turn.data, true), turn);
  return moveClock({ ...game, rest: sum - whole }, change, mostMs(turn.data, true), turn);
}

function deltaOf(event: GameEvent, seconds: number, { rule }: Earned): Change {
  return {
    seconds,
    user: shownUser(gameViewer(event.user)),
    trigger: rule.trigger,
    ...(event.type === 'gift' && { gift: event.gift, ...(event.image && { image: event.image }) }),
  };
}
