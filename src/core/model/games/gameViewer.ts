import type { LiveUser } from '../events/events';

/** A viewer as the games show them. */
export interface GameViewer {
  id: string;
  name: string;
  /** Empty when there is no picture. */
  avatar: string;
}

/** Leaves behind what a game has no use for: an event's user carries marks that only hold at that moment. */
export const gameViewer = ({ id, name, avatar = '' }: LiveUser): GameViewer => ({ id, name, avatar });
