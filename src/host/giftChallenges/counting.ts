/** How gifts move a challenge. Pure: the state and the time go in, the next state comes out. */
import { isSameGift, tugEndMode } from '@/core/model/challenges/challengeRules';
import type { GiftChallengeConfig, GiftChallengeState } from '@/core/model/challenges/giftChallenges';
import type { GiftEvent } from '@/core/model/events/events';

type Config = GiftChallengeConfig;
type State = GiftChallengeState;

export const newState = ({ target }: Pick<Config, 'target'>): State => ({
  value: 0,
  target,
  base: target,
  completions: 0,
  done: false,
  movedAt: 0,
  rival: 0,
  startedAt: 0,
  fails: 0,
  winner: '',
});

/** Which side of a challenge a gift belongs to; only a tug has a second one. */
function sideOf(
  { mechanic, gift, giftId, rival, rivalGiftId }: Config,
  sent: Pick<GiftEvent, 'gift' | 'giftId'>,
): 'value' | 'rival' | null {
  const isIt = (name: string, id: number) => isSameGift(name, id, sent.gift, sent.giftId ?? 0);
  if (mechanic === 'tug' && rival.trim() && isIt(rival, rivalGiftId)) return 'rival';
  return !gift.trim() || isIt(gift, giftId) ? 'value' : null;
}

/** The state after a gift, or the same one where the gift isn't counted. */
export function countGift(state: State, config: Config, gift: GiftEvent, at: number): State {
  const side = config.enabled && !state.done && sideOf(config, gift);
  if (!side) return state;
  const run = isRunLost(state, config, at)
    ? { ...state, value: 0, target: state.base, startedAt: 0, fails: state.fails + 1 }
    : state;
  const starts = config.mechanic === 'race' && !run.startedAt && run.value < run.target;
  const amount = config.countBy === 'coins' ? gift.coins * gift.count : gift.count;
  const next = settle(
    {
      ...run,
      [side]: run[side] + amount,
      startedAt: starts ? at : run.startedAt,
      movedAt: movedAfter(state, at),
    },
    config,
    isReached(run, config),
  );
  // Nothing counts after the end, also not the rest of the combo that has brought it.
  if (next.done) next[side] -= amountOf(next, config) - next.target;
  return next;
}

/** By hand. One step too many is taken back together with what it has set off. */
export const adjust = (state: State, config: Config, delta: number, at: number): State =>
  settle(
    { ...state, value: Math.max(0, state.value + delta), movedAt: movedAfter(state, at) },
    config,
    isReached(state, config),
  );

/** The state under what the streamer has set up by now. It stays as it is where nothing has changed. */
export function follow(state: State, config: Config): State {
  const { target, mechanic, onReached } = config;
  const startedAt = mechanic === 'race' ? state.startedAt : 0;
  if (state.base === target) return settle({ ...state, startedAt }, config, isReached(state, config));
  const grows = mechanic !== 'tug' && (onReached === 'raise' || onReached === 'double');
  return settle(
    // A target that grows has been reached as often as it has grown, and so counts from the new one.
    { ...state, startedAt, base: target, target, completions: grows ? 0 : state.completions },
    config,
    !grows && isReached(state, config),
  );
}

/** When the clock of a race runs out; 0 while none runs. */
export const endOf = ({ startedAt }: State, { mechanic, timeLimit }: Config): number =>
  mechanic === 'race' && startedAt > 0 ? startedAt + timeLimit * 1000 : 0;

/** A lost run stays on screen until the next gift begins another one. */
function isRunLost(state: State, config: Config, at: number): boolean {
  const endsAt = endOf(state, config);
  return endsAt > 0 && at > endsAt;
}

/** Overlays turn to the challenge that moved last, and two gifts may come in the same millisecond. */
const movedAfter = ({ movedAt }: State, at: number): number => Math.max(at, movedAt + 1);

const amountOf = ({ value, rival }: State, { mechanic }: Config): number =>
  mechanic === 'tug' ? Math.abs(value - rival) : value;

const isReached = (state: State, config: Config): boolean => amountOf(state, config) >= state.target;

/**
 * Applies what the streamer wants to happen at the target. The room tells of a combo in parts of any size, so a part
 * counts as much as its gifts would one after another, and may reach the target several times.
 */
function settle(state: State, config: Config, wasReached: boolean): State {
  const isTug = config.mechanic === 'tug';
  const leader = isTug && state.rival > state.value ? 'rival' : 'value';
  const amount = amountOf(state, config);
  const { target, base } = state;
  const next = { ...state, done: false };
  let times = 0;
  if (amount >= target) {
    next.winner = !isTug ? '' : leader === 'rival' ? 'b' : 'a';
    // The clock of a race stops, and the next gift starts it again.
    next.startedAt = 0;
    times = 1;
    switch (tugEndMode(config.mechanic, config.onReached)) {
      case 'hide':
        next.done = true;
        break;
      case 'reset':
        times = Math.floor(amount / target);
        next.value = 0;
        next.rival = 0;
        next[leader] = amount % target;
        break;
      case 'raise':
        times = Math.floor((amount - target) / base) + 1;
        next.target += times * base;
        break;
      case 'double':
        next.target *= 2;
        for (; next.target <= amount; times++) next.target *= 2;
        break;
    }
  }
  next.completions = Math.max(0, state.completions + times - Number(wasReached));
  return next;
}
