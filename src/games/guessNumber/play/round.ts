import { isTrial, type Turn } from '@/core/model/games/gameEngine';
import type { GameGift } from '@/core/model/games/gameEvent';
import { type GameViewer, gameViewer } from '@/core/model/games/gameViewer';
import { normalizeGiftName } from '@/core/model/gifts/giftGoals';
import { isTestViewer } from '@/core/model/viewers/testViewer';
import type { GuessEntry, GuessLeader, GuessSetup, GuessState } from '../rules';

export interface GuessRound
  extends Pick<
    GuessState,
    'id' | 'status' | 'low' | 'high' | 'guesses' | 'recent' | 'winner' | 'startedAt' | 'endsAt'
  > {
  setup: GuessSetup;
  /** The number itself, or the count of gifts to reach. */
  secret: number;
  /** How often each viewer has guessed, and when last. */
  tries: Map<string, { count: number; at: number }>;
  /** Those who have sent gifts, in the order in which they began. */
  givers: Map<string, GuessLeader>;
}

const mostRecent = 8;
const mostLeaders = 8;

export function newRound(setup: GuessSetup, turn: Turn): GuessRound {
  const { mode, min, max, target, giftTarget, seconds } = setup;
  const drawn = target || min + Math.floor(turn.random() * (max - min + 1));
  return {
    id: turn.nextId(),
    status: 'running',
    setup,
    secret: mode === 'gift' ? giftTarget : drawn,
    low: min,
    high: max,
    guesses: 0,
    recent: [],
    winner: null,
    startedAt: turn.now,
    endsAt: seconds > 0 ? turn.now + 1000 * seconds : 0,
    tries: new Map(),
    givers: new Map(),
  };
}

/** Whether this viewer may guess now. */
function mayGuess({ setup, tries }: GuessRound, viewer: string, now: number): boolean {
  const before = tries.get(viewer);
  if (!before) return true;
  const isUsedUp = setup.perViewer > 0 && before.count >= setup.perViewer;
  return !isUsedUp && now - before.at >= 1000 * setup.cooldownSec;
}

export function guess(round: GuessRound, user: GameViewer, value: number, turn: Turn): GuessRound {
  const { setup, secret, tries } = round;
  if (value < setup.min || value > setup.max || !mayGuess(round, user.id, turn.now)) return round;
  if (value === secret && isTrial(turn, user)) return round;
  tries.set(user.id, { count: (tries.get(user.id)?.count ?? 0) + 1, at: turn.now });
  const hint = value === secret ? 'hit' : value > secret ? 'lower' : 'higher';
  const entry: GuessEntry = { user, value, hint, at: turn.now };
  const next = {
    ...round,
    guesses: round.guesses + 1,
    recent: [entry, ...round.recent].slice(0, mostRecent),
  };
  if (hint === 'hit') return end({ ...next, low: secret, high: secret }, { user, value }, turn);
  // Without hints the range on the screen must not give away what they would have said.
  if (!setup.hints) return next;
  return hint === 'lower'
    ? { ...next, high: Math.min(round.high, value - 1) }
    : { ...next, low: Math.max(round.low, value + 1) };
}

export function countGift(round: GuessRound, { gift, count, user }: GameGift, turn: Turn): GuessRound {
  const { setup, secret, givers } = round;
  if (setup.gift && normalizeGiftName(setup.gift) !== normalizeGiftName(gift)) return round;
  const giver = gameViewer(user);
  const sent = (givers.get(giver.id)?.count ?? 0) + count;
  const bust = setup.win === 'exact' && sent > secret;
  givers.set(giver.id, { user: giver, count: sent, bust });
  const next = { ...round, guesses: round.guesses + count };
  return sent >= secret && !bust && !isTrial(turn, user)
    ? end(next, { user: giver, value: sent }, turn)
    : next;
}

/** Best first; those who went past the count come last. */
export const leadersOf = ({ givers }: GuessRound): GuessLeader[] =>
  [...givers.values()]
    .sort((one, other) => Number(one.bust) - Number(other.bust) || other.count - one.count)
    .slice(0, mostLeaders);

export function withoutTests(round: GuessRound): GuessRound {
  const givers = new Map([...round.givers].filter(([id]) => !isTestViewer({ id })));
  const recent = round.recent.filter(({ user }) => !isTestViewer(user));
  const isSame = givers.size === round.givers.size && recent.length === round.recent.length;
  return isSame ? round : { ...round, givers, recent };
}

/** The time is up, or the streamer has had enough: with gifts the leader wins. */
export function finish(round: GuessRound, turn: Turn): GuessRound {
  const real = withoutTests(round);
  const [leader] = leadersOf(real.givers.size > 0 ? real : round);
  return end(round, leader && !leader.bust ? { user: leader.user, value: leader.count } : null, turn);
}

function end(round: GuessRound, winner: GuessState['winner'], turn: Turn): GuessRound {
  if (winner) turn.points.reward(winner.user, round.setup.reward);
  return { ...round, status: winner ? 'won' : 'ended', winner, endsAt: turn.now };
}

/**
 * How close the last guess came, or the leader with his gifts. Only in steps: the exact figure would give away the number.
 */
export function heatOf(round: GuessRound): number {
  const { setup, secret, recent } = round;
  if (round.winner && round.winner.value >= secret) return 1;
  const [leader] = leadersOf(round);
  const closeness =
    setup.mode === 'gift'
      ? leader && !leader.bust
        ? leader.count / secret
        : 0
      : recent[0]
        ? 1 - Math.sqrt(Math.abs(recent[0].value - secret) / (setup.max - setup.min))
        : 0;
  // A test on air may have sent more gifts than it takes.
  return Math.min(0.95, Math.floor(20 * closeness) / 20);
}
