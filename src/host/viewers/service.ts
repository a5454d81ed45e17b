import type { LiveUser } from '@/core/model/events/events';
import type { ViewerRecord } from '@/core/model/viewers/viewers';

/** What the program remembers of viewers from stream to stream, for the other domains. */
export interface ViewersService {
  /** By the user name. */
  find(id: string): ViewerRecord | null;
  /** By TikTok's permanent number, which a viewer keeps under a new name. */
  findByUid(uid: string): ViewerRecord | null;
  /** Gives points, or takes some; nobody falls below 0. Answers by how much they really changed. */
  addPoints(user: LiveUser, points: number): number;
  /**
   * Brings viewers up to the points and coins that another program has counted for them, and takes none away. Nobody
   * earned these just now, so they aren't told like other changes.
   */
  raise(viewers: readonly Pick<ViewerRecord, 'id' | 'name' | 'points' | 'coins'>[]): void;
  /** The points that `work` moves are on disk together with all that it writes itself, or nothing of it is. */
  together(work: () => void): void;
  /** Called after every change of somebody's points, whatever the reason. Answers how to end it. */
  onPoints(listener: (user: LiveUser, change: number, at: number) => void): () => void;
}
