/** How the phone's page goes from one state to the next, and what a finger means. */

import type { PadButton, PadPage, PadView } from '@/core/model/deck/padView';

/** What the host says when it is asked how the deck stands. */
export type PadResult = { kind: 'state'; state: PadView } | { kind: 'same' | 'offline' | 'badkey' };

export interface PadState {
  status: 'nokey' | 'badkey' | 'connecting' | 'ready';
  /** The newest one, also while the host is away. */
  view: PadView | null;
  /** How many polls in a row have failed. */
  failures: number;
}

/** One failure is nothing: a phone changes from one access point to the next. */
const offlineAfter = 2;

export const isOffline = ({ failures }: PadState): boolean => failures >= offlineAfter;

/** What is known before the page is drawn. Who can't reach the host at all need not wait to be told. */
export function firstState(key: string | null, first: PadResult | null): PadState {
  if (!key) return { status: 'nokey', view: null, failures: 0 };
  const start: PadState = { status: 'connecting', view: null, failures: 0 };
  if (first?.kind === 'state') return { ...start, status: 'ready', view: first.state };
  if (first?.kind === 'badkey') return { ...start, status: 'badkey' };
  return { ...start, failures: first?.kind === 'offline' ? offlineAfter : 0 };
}

export function nextState(state: PadState, result: PadResult): PadState {
  // An answer may come after the one that has ended it all.
  if (state.status === 'badkey') return state;
  switch (result.kind) {
    case 'offline':
      return { ...state, failures: state.failures + 1 };
    case 'badkey':
      return { ...state, status: 'badkey', failures: 0 };
    case 'same':
      return state.status === 'ready' && state.failures === 0
        ? state
        : { ...state, status: 'ready', failures: 0 };
    case 'state':
      return { status: 'ready', view: result.state, failures: 0 };
  }
}

export function readPageIndex(text: string | null | undefined): number {
  const index = Number(text ?? 0);
  return Number.isInteger(index) && index > 0 ? index : 0;
}

/**
 * The streamer may add, move and delete pages on the computer meanwhile: under the finger stays the page that it means, and
 * only where that is gone the one in its place.
 */
export function shownIndex(pages: readonly PadPage[], { id, index }: { id?: string; index: number }): number {
  const own = pages.findIndex(page => page.id === id);
  return own >= 0 ? own : Math.min(index, pages.length - 1);
}

export const buttonOf = (page: PadPage | undefined, id: string | undefined): PadButton | undefined =>
  page?.buttons.find(button => button?.id === id) ?? undefined;

const tapReach = 14;
const swipeLength = 70;
const swipeSlope = 1.5;

/** Whether a finger has left the place where it went down: it no longer means the button. */
export const hasMoved = (dx: number, dy: number): boolean => Math.hypot(dx, dy) > tapReach;

/** 1 for the next page, -1 for the one before, 0 when the movement turns none. */
export function pageTurn(dx: number, dy: number, dir: string): -1 | 0 | 1 {
  const isSwipe = Math.abs(dx) > swipeLength && Math.abs(dx) > swipeSlope * Math.abs(dy);
  if (!isSwipe) return 0;
  return dx > 0 === (dir === 'rtl') ? 1 : -1;
}
