import type { GoalProgress } from '@/core/model/gifts/giftGoals';
import type { GalleryBump } from '../hooks/useGalleryBump';
import type { GalleryParty } from '../rules';
import type { GallerySettings } from '../settings';

/** What every part of the gallery is drawn from. */
export interface GalleryView {
  settings: GallerySettings;
  /** In the order of the list. */
  rows: readonly GoalProgress[];
  party: GalleryParty | null;
  bump: GalleryBump | null;
  title: string;
  /** How many are lit. */
  lit: number;
  periodEnd: number;
  league: string;
  leagueIcon: string;
}

export interface GalleryGiftProps {
  view: GalleryView;
  /** The gift that it is about. */
  row: GoalProgress;
}
