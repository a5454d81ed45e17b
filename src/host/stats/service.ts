import type { LiveUser } from '@/core/model/events/events';
import type { StatsRecord } from '@/core/model/live/stats';
import type { StreamSession } from '@/core/model/viewers/viewers';

/** The current stream, for the other domains. */
export interface StreamService {
  /** Names the stream: whatever happens "once per stream" hangs on it. 0 while there is none. */
  readonly startedAt: number;
  /** Names the one that was left for another room, and goes on when that is left in turn; 0 when there is none. */
  readonly leftStart: number;
  /** Called when another stream has begun or goes on, before anything in it is handled, and when an old one is over. */
  onBegin(listener: () => void): void;
  /**
   * Called when the test viewer is to stand among the viewers of a live stream no longer: a little after the last test,
   * and at once where a host comes back to a stream.
   */
  onTestsOver(listener: () => void): void;
  /**
   * Call when the live room was joined, with its own start where it tells one. A room that isn't the last one begins a
   * new stream, or continues the one that was left for another room.
   */
  enterRoom(room: { id: string; username: string; startedAt?: number }): void;
  /** The streamer's own profile, whenever the room tells it. */
  setStreamer(streamer: NonNullable<StatsRecord['streamer']>): void;
  /**
   * Call before the event with these likes, with what the room has had in all: much of that isn't told one by one, or came
   * while the connection was broken.
   */
  hearLikes(count: number, total: number): void;
  /** All of the stream, as viewers read them. */
  readonly likes: number;
  /** Place of a viewer by coins in this stream, from 1; 0 beyond the tenth. */
  gifterPlace(user: LiveUser): number;
  /** What is to be remembered of the stream; null while nothing has happened. */
  session(): StreamSession | null;
}
