import type { GameViewer } from './gameViewer';

/**
 * The viewers' points, as a step of a game may move them. Nobody ever falls below 0, and whatever is at stake when the
 * host ends goes back to its owner at the next start.
 */
export interface Purse {
  /** Whether the streamer has switched points on. */
  readonly on: boolean;
  balance(viewer: GameViewer): number;
  /**
   * Puts points at stake: they leave the account and wait for `pay`, `refund` or `keepRest`. False, with nothing
   * taken, when the viewer has less or points are off. A viewer's second stake on the same bet adds to it; `bet` is
   * only needed where one viewer can have several at once.
   */
  take(viewer: GameViewer, points: number, bet?: string | number): boolean;
  /** Ends a bet: the stake is gone, and the viewer gets this for it. 0 when it is lost. */
  pay(viewer: GameViewer, points: number, bet?: string | number): void;
  /** Ends a bet as if it had never been made. */
  refund(viewer: GameViewer, bet?: string | number): void;
  /** Gives back everything at stake in this game. */
  refundAll(): void;
  /** Ends every bet that is still open in this game: they have lost. */
  keepRest(): void;
  /** A prize that nobody has staked anything for. None while points are off. */
  reward(viewer: GameViewer, points: number): void;
  /** Takes points for good, or all there are. Answers how many. */
  fine(viewer: GameViewer, points: number): number;
}
