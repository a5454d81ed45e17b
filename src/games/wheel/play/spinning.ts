import { drawByWeight } from '@/core/model/games/chance';
import type { Turn } from '@/core/model/games/gameEngine';
import type { GameViewer } from '@/core/model/games/gameViewer';
import { timesPoints } from '@/core/model/games/sums';
import { isTestViewer } from '@/core/model/viewers/testViewer';
import {
  plainSlice,
  shortHoldMs,
  sliceWeights,
  type WheelExtras,
  type WheelSlice,
  type WheelState,
} from '../rules';

/** Somebody wants to spin. */
export interface Order {
  /** Becomes the id of the spin, and names the stake. */
  id: number;
  /** Null for the streamer. */
  viewer: GameViewer | null;
  bet: number;
}

export interface Spin {
  order: Order;
  /** What pages see, but for the number of those who wait. */
  shown: Omit<WheelState, 'queued'>;
  /** Of the winning option, as it was when the wheel began to turn: later changes don't touch what was promised. */
  slice: WheelSlice;
  stopped: boolean;
}

export interface Spinning {
  extras: WheelExtras;
  /** The newest spin, turning or at rest. */
  spin: Spin | null;
  /** In the order in which they asked. */
  waiting: readonly Order[];
}

const stopOf = ({ shown }: Spin): number => shown.startedAt + shown.durationMs;
/** The audience reads the result before the wheel turns again. */
const restOf = (spin: Spin): number => stopOf(spin) + shortHoldMs;

const isFree = ({ spin, waiting }: Spinning, now: number): boolean =>
  waiting.length === 0 && (!spin || (spin.stopped && now >= restOf(spin)));

/** Whether one more may spin, now or later. Once the wheel has stopped one may always be next. */
export function hasRoom(game: Spinning, { now }: Turn): boolean {
  const mayWait = game.spin?.stopped ? Math.max(1, game.extras.queueMax) : game.extras.queueMax;
  return isFree(game, now) || game.waiting.length < mayWait;
}

/** Whether the wheel turns for this viewer, or is going to. */
export const isSpinning = ({ spin, waiting }: Spinning, id: string): boolean =>
  [...waiting, ...(spin?.stopped === false ? [spin.order] : [])].some(({ viewer }) => viewer?.id === id);

/** Lets somebody spin, or wait for it. */
export const takeOrder = <Game extends Spinning>(game: Game, order: Order, turn: Turn): Game =>
  isFree(game, turn.now)
    ? { ...game, spin: begin(game, order, turn) }
    : { ...game, waiting: [...game.waiting, order] };

export function nextMoment({ spin, waiting }: Spinning): number | null {
  if (!spin) return null;
  if (!spin.stopped) return stopOf(spin);
  return waiting.length > 0 ? restOf(spin) : null;
}

/** What happens at that moment: the wheel stops, or the next one spins. */
export function goOn<Game extends Spinning>(game: Game, turn: Turn): Game {
  const { spin, waiting } = game;
  if (spin && !spin.stopped) return { ...game, spin: settle(spin, turn) };
  const [next, ...rest] = waiting;
  return next ? { ...game, waiting: rest, spin: begin(game, next, turn) } : game;
}

export const isUnderWay = ({ spin, waiting }: Spinning): boolean =>
  waiting.length > 0 || (spin !== null && !spin.stopped);

/** Spins for nothing, or for a gift, wait on after a crash; those with a bet are over, as it goes back. */
export const withoutBets = <Game extends Spinning>(game: Game): Game => ({
  ...game,
  spin: game.spin && (game.spin.stopped || game.spin.order.bet === 0) ? game.spin : null,
  waiting: game.waiting.filter(({ bet }) => bet === 0),
});

/**
 * For when the streamer stops everything: spins that wait for nobody but the streamer, or only try the wheel out, are over,
 * and one that turns sets nothing off any more. Viewers have theirs.
 */
export function withoutOwn<Game extends Spinning>(game: Game, turn: Turn): Game {
  if (!isUnderWay(game)) return game;
  const isOwn = ({ viewer }: Order) => !viewer || isTestViewer(viewer);
  const { spin, waiting } = game;
  for (const { id, viewer } of waiting.filter(isOwn)) if (viewer) turn.points.refund(viewer, id);
  return {
    ...game,
    spin: spin && isOwn(spin.order) ? { ...spin, slice: { ...spin.slice, action: '' } } : spin,
    waiting: waiting.filter(order => !isOwn(order)),
  };
}

/** After the host was away: a spin that came to its end meanwhile turns once more, as nobody has seen where it stopped. */
export function takeUp<Game extends Spinning>(game: Game, turn: Turn): Game {
  const { spin } = game;
  if (!spin) return goOn(game, turn);
  if (spin.stopped || stopOf(spin) > turn.now) return game;
  const shown = { ...spin.shown, id: turn.nextId(), startedAt: turn.now };
  return { ...game, spin: { ...spin, shown } };
}

function begin({ extras }: Spinning, order: Order, turn: Turn): Spin {
  const { wheel, settings } = turn.data;
  const resultIndex = drawByWeight(sliceWeights(wheel.segments.length, extras.slices), turn);
  const slice = extras.slices[resultIndex] ?? plainSlice;
  return {
    order,
    slice,
    stopped: false,
    shown: {
      id: order.id,
      segments: wheel.segments,
      resultIndex,
      startedAt: turn.now,
      durationMs: extras.spinSeconds * 1000,
      by: order.viewer?.name ?? settings.tiktokUsername,
      bet: order.bet,
      won: timesPoints(order.bet, slice.payout),
    },
  };
}

/** What was won is paid when the wheel has stopped, not before anybody could see it. */
function settle(spin: Spin, turn: Turn): Spin {
  const { id, viewer, bet } = spin.order;
  if (viewer && bet > 0) turn.points.pay(viewer, spin.shown.won, id);
  turn.automation(spin.slice.action, viewer);
  return { ...spin, stopped: true };
}
