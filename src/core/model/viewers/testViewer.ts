import type { LiveUser } from '../events/events';
import { translate } from '../text/translate';

/** The made-up viewers behind the test buttons: they show on a stream, but enter no record that outlives it. */
const testViewers: ReadonlySet<string> = new Set(['test_viewer', 'test_user']);

/** Somebody may really be called so: viewers of the live room have an account. */
export const isTestViewer = ({ id, uid }: Pick<LiveUser, 'id' | 'uid'>): boolean =>
  testViewers.has(id) && !uid;

/** How many of them a list may hold besides those that it shows, so that it is full also without them. */
export const mostTestViewers = testViewers.size;

/** How many of them are in a list by id. */
export const testsAmong = (players: ReadonlyMap<string, unknown>): number =>
  [...testViewers].filter(id => players.has(id)).length;

/** Who has only tried something out takes no win from those who were there for it. */
export function realFirst<Player extends Pick<LiveUser, 'id'>>(
  players: readonly Player[],
): readonly Player[] {
  const real = players.filter(player => !isTestViewer(player));
  return real.length > 0 ? real : players;
}

/** For a ranking in which the test viewer stands behind all others. */
export const testsLast = (one: Pick<LiveUser, 'id'>, other: Pick<LiveUser, 'id'>): number =>
  Number(isTestViewer(one)) - Number(isTestViewer(other));

/** Whom a test event comes from; some tests need a subscriber or a moderator. */
export const testViewer = (more: Partial<LiveUser> = {}): LiveUser => ({
  id: 'test_viewer',
  name: translate('צופה לבדיקה'),
  ...more,
});
