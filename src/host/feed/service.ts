import type { EventOutcome, FeedItem } from '@/core/model/events/events';
import type { Playable } from '@/core/model/events/plays';
import type { HostMessage } from '@/core/model/live/live';

/** What an event has shown or let sound, and what does so once more. Older feeds hold clips as `action`. */
export type KeptPlay = (
  | Extract<HostMessage, { t: 'vip' | 'action' }>
  | Extract<Playable, { what: 'clip' | 'sound' | 'speech' }>
) & {
  /** How long after the event it came. */
  afterMs?: number;
};

export interface KeptItem {
  item: FeedItem;
  plays: KeptPlay[];
}

export interface FeedService {
  /**
   * Call while the event is on its way, with the outcome that it carries: the feed can then show the play again. `step`
   * names what played it. Of a step that plays for every gift of a streak the last play is kept.
   */
  keepPlay(outcome: EventOutcome, step: string, play: KeptPlay): void;
  /** Null when the item has left the feed. */
  find(id: number): KeptItem | null;
}
