import type { LiveUser } from '../events/events';
import { isTestViewer } from '../viewers/testViewer';

/** A viewer as the games show them. */
export interface GameViewer {
  id: string;
  name: string;
  /** Empty when there is no picture. */
  avatar: string;
}

/** Leaves behind what a game has no use for: an event's user carries marks that only hold at that moment. */
export const gameViewer = ({ id, name, avatar = '' }: LiveUser): GameViewer => ({ id, name, avatar });

/**
 * Games know everybody by the id alone, the test viewer too. Whoever is really called like that one plays under a name
 * that nobody can have, so that no game takes a win from them.
 */
export const realPlayer = <User extends Pick<LiveUser, 'id'>>(user: User): User =>
  isTestViewer({ id: user.id }) ? { ...user, id: `@${user.id}` } : user;

/** The same as all but the games know them. */
export function outsideGames<User extends Pick<LiveUser, 'id'>>(player: User): User {
  const id = player.id.slice(1);
  return player.id === `@${id}` && isTestViewer({ id }) ? { ...player, id } : player;
}
