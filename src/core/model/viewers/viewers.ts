import type { RankedUser } from '../live/stats';

/** One viewer as the host remembers them from stream to stream. */
export interface ViewerRecord {
  /** The user name, which names the viewer in requests. */
  id: string;
  /** TikTok's permanent number; empty for those who haven't been active since it is kept. */
  uid: string;
  name: string;
  avatar: string;
  /** May have a fraction; never below 0. */
  points: number;
  coins: number;
  likes: number;
  messages: number;
  lastSeen: number;
}

export type ViewerSort = 'points' | 'coins' | 'likes' | 'lastSeen';

export interface ViewerTotals {
  viewers: number;
  points: number;
  coins: number;
  likes: number;
}

export interface ViewerPage {
  /** How many viewers match, also beyond those listed. */
  total: number;
  viewers: ViewerRecord[];
  totals: ViewerTotals;
  /** The host didn't answer. Whoever shows viewers keeps them, or they would seem to be gone. */
  away?: true;
}

/** What remains of a stream. */
export interface StreamSession {
  /** The text of `startedAt`. */
  id: string;
  startedAt: number;
  endedAt: number;
  /** Empty when there were only test events. */
  username: string;
  coins: number;
  gifts: number;
  likes: number;
  follows: number;
  shares: number;
  messages: number;
  peakViewers: number;
  topGifters: RankedUser[];
}
