import type { GameViewer } from '@/core/model/games/gameViewer';

/** What the queue's parts agree on: the host that keeps it, the card on the games page, and the overlay. */

export interface QueueSetup {
  /** The commands to enter and to leave. */
  join: string;
  leave: string;
  /** How many may wait; 0 for no limit. */
  max: number;
  followersOnly: boolean;
  /** The gift that leads to the front; empty for none. */
  skipGift: string;
  skipGiftImage: string;
  /** Any gift worth so many coins does, too; 0 for none. */
  skipCoins: number;
}

export const queueDefaults: QueueSetup = {
  join: '!join',
  leave: '!leave',
  max: 0,
  followersOnly: false,
  skipGift: '',
  skipGiftImage: '',
  skipCoins: 0,
};

/** Shows a viewer's place, as the command to enter does when it is written again. */
export const placeCommands = ['!מקום', '!place'] as const; // untranslated: typed by viewers

export interface QueueEntry {
  user: GameViewer;
  /** When the viewer joined. */
  at: number;
  /** Moved to the front. */
  boosted: boolean;
  /** What the viewer wrote after the command. */
  note: string;
}

export interface QueueState {
  id: number;
  /** Whether viewers may join. */
  open: boolean;
  /** In their order; of a long queue only the head. */
  entries: QueueEntry[];
  /** How many wait, also those who aren't listed. */
  total: number;
  /** Who plays now. */
  current: QueueEntry | null;
  calledAt: number;
  /** The latest thing worth showing on the stream. */
  ping: QueuePing | null;
  setup: QueueSetup;
}

export interface QueuePing {
  user: GameViewer;
  /** From 1. */
  position: number;
  at: number;
  /** `where`: a viewer has asked for the place. */
  kind: 'join' | 'boost' | 'where';
}

/** How long the stream shows a ping. */
export const pingMs = 4500;

declare module '@/core/model/games/gameGroups' {
  interface PlayState {
    queue?: QueueState | null;
  }
}
