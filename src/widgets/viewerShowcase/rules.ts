/** Who stands in the spotlight, and when. */
import type { ChatUser } from '@/core/model/events/events';
import type { StatsRecord } from '@/core/model/live/stats';
import { translate } from '@/core/model/text/translate';

export interface Candidate {
  user: ChatUser;
  /** Why the viewer is shown. */
  why: string;
}

type Lists = Pick<StatsRecord, 'topGifters' | 'topLikers' | 'chat'>;

const mostGifters = 3;
const mostLikers = 3;
const newestMessages = 6;

/** `source` is `pinned`, `top` or, as anything else, the viewers who take part. */
export function candidatesOf(
  { topGifters, topLikers, chat }: Lists,
  source: string,
  handle: string,
): Candidate[] {
  const likers = topLikers.map(({ user }) => user);
  const gifters = topGifters.map(({ user }) => user);
  if (source === 'pinned') {
    const id = handle.trim().replace(/^@+/, '').toLowerCase();
    if (!id) return [];
    const writers = chat.map(({ user }) => user).reverse();
    const known = [...gifters, ...writers, ...likers].find(user => user.id.toLowerCase() === id);
    return [{ user: known ?? { id, name: id, avatar: '' }, why: translate('אורח/ת כבוד') }];
  }
  const leader = translate('תומך/ת מוביל/ה');
  if (source === 'top') return gifters.slice(0, 1).map(user => ({ user, why: leader }));

  const writers = chat.slice(-newestMessages).reverse();
  const all: Candidate[] = [
    ...gifters
      .slice(0, mostGifters)
      .map((user, index) => ({ user, why: index ? translate('תומך/ת #{0}', index + 1) : leader })),
    ...writers.map(({ user }) => ({ user, why: translate('פעיל/ה בצ׳אט') })),
    ...likers.slice(0, mostLikers).map(user => ({ user, why: translate('מלך/ת הלייקים') })),
  ];
  const first = new Map<string, Candidate>();
  for (const candidate of all) {
    const { id } = candidate.user;
    if (id && !first.has(id)) first.set(id, candidate);
  }
  return [...first.values()];
}

export interface Turns {
  periodMs: number;
  /** Of the exit, which ends with the period. */
  exitMs: number;
}

/** The turn at a moment, counted since 1970 so that all overlays agree, and whether its viewer is still there. */
export function turnAt(now: number, { periodMs, exitMs }: Turns): { turn: number; shown: boolean } {
  const turn = Math.floor(now / periodMs);
  return { turn, shown: now < (turn + 1) * periodMs - exitMs };
}

/** When the next viewer leaves or comes. */
export function nextChange(now: number, turns: Turns): number {
  const { turn, shown } = turnAt(now, turns);
  return (turn + 1) * turns.periodMs - (shown ? turns.exitMs : 0);
}
