import type { EventOutcome, FeedItem } from '@/core/model/events/events';
import type { HostMessage } from '@/core/model/live/live';

/** What an entrance showed, and what shows it once more. */
export type EntrancePlay = Extract<HostMessage, { t: 'vip' | 'action' }>;

export interface KeptItem {
  item: FeedItem;
  plays: EntrancePlay[];
}

export interface FeedService {
  /**
   * Call while the event is on its way, with the outcome that it carries: the feed can then show the play again. `step`
   * names what played it. Of a step that plays for every gift of a streak the last play is kept.
   */
  keepPlay(outcome: EventOutcome, step: string, play: EntrancePlay): void;
  /** Null when the item has left the feed. */
  find(id: number): KeptItem | null;
}

declare module '../contract' {
  interface HostServices {
    feed: FeedService;
  }
}
