/*
 * Shapes of the gift gallery and its goals. The state can hold two sets of gifts, its own and the
 * one under `synced`, each with its own period and `completeAt`, so figures from one shouldn't be
 * read against the other's dates.
 */
import type { ChatUser } from '../events/events';

export interface GiftGoal {
  gift: string;
  goal: number;
}

export interface GalleryGift {
  gift: string;
  leaders: { user: ChatUser; count: number; at: number }[];
  lit?: boolean;
  tiktokLit?: { user: ChatUser };
  coins?: number;
  image?: string;
  unlitImage?: string;
  takeover?: number;
}

/** The weekly gift gallery: who sent how many of each gift since Monday 00:00 UTC. */
export interface GalleryState {
  periodStart: number;
  periodEnd: number;
  gifts: Record<string, GalleryGift>;
  completeAt: number;
  tiktokSignals: boolean;
  synced?: {
    items: GiftGoal[];
    periodStart: number;
    periodEnd: number;
    gifts: Record<string, GalleryGift>;
    completeAt: number;
    league: string;
    leagueIcon: string;
  };
}
