/*
 * Holds the built-in dashboard screens as plain data, grouped and in order, which navModel.ts
 * merges with the maker's layout. normalizeNavLayout walks these groups to put back each screen
 * that a layout leaves out, so the order here decides where it lands: right after its nearest
 * earlier neighbour that is present in the group, or first if there is none. buildNavModel takes
 * the icon from here in every case, and the label when the layout's own is blank. The settings
 * entry belongs to no group and is appended last to the list of all items.
 */
import type { IconName } from '@/core/kit/drawings/iconNames';
import type { Route } from '@/core/routes';

export interface Screen {
  /**
   * A layout refers to the screen by this id, so it must occur once across the groups: of two, the
   * lookup map in navModel.ts would keep the last, and the placing loop would skip the second.
   */
  id: Route;
  /** Translated where the navigation is built. */
  label: string;
  /**
   * Needn't be unique: comments and botchat both use chat.
   */
  icon: IconName;
}

/** The dashboard's screens as they stand in the sidebar. The maker's configuration may arrange them anew. */
export const defaultNavLayout: readonly { id: string; label: string; screens: readonly Screen[] }[] = [
  {
    id: 'stream',
    label: '',
    screens: [
      { id: 'home', label: 'לוח בקרה', icon: 'home' },
      { id: 'studio', label: 'מסך לייב', icon: 'studio' },
      { id: 'overlays', label: 'אוברליים', icon: 'layers' },
      { id: 'events', label: 'אירועים אחרונים', icon: 'replay' },
      { id: 'deck', label: 'סטרים דק', icon: 'grid' },
    ],
  },
  {
    id: 'alerts',
    label: 'התראות',
    screens: [
      { id: 'automations', label: 'אקשנים', icon: 'zap' },
      { id: 'library', label: 'אנימציות לבחירה', icon: 'video' },
      { id: 'giftanims', label: 'אנימציות מתנות', icon: 'sparkle' },
      { id: 'vip', label: 'כניסות VIP', icon: 'star' },
      { id: 'sounds', label: 'מדיה', icon: 'volume' },
      { id: 'tts', label: 'הקראה', icon: 'mic' },
      { id: 'music', label: 'נגן מוזיקה', icon: 'music' },
    ],
  },
  {
    id: 'games',
    label: 'יעדים ומשחקים',
    screens: [
      { id: 'goals', label: 'יעדים', icon: 'target' },
      { id: 'top', label: 'טופ', icon: 'crown' },
      { id: 'challenges', label: 'אתגרים', icon: 'game' },
      { id: 'giftchallenges', label: 'אתגרי מתנות', icon: 'gift' },
      { id: 'games', label: 'משחקים', icon: 'wheel' },
      { id: 'battles', label: 'קרבות טיקטוק', icon: 'trophy' },
      { id: 'giveaways', label: 'הגרלות', icon: 'gift' },
      { id: 'points', label: 'נקודות', icon: 'sparkle' },
    ],
  },
  {
    id: 'audience',
    label: 'קהל',
    screens: [
      { id: 'comments', label: 'תגובות', icon: 'chat' },
      { id: 'botchat', label: 'בוט צ׳אט', icon: 'chat' },
      { id: 'supporters', label: 'תומכים', icon: 'trophy' },
      { id: 'analytics', label: 'תודות ונתונים', icon: 'chart' },
      { id: 'donations', label: 'תרומות', icon: 'heart' },
      { id: 'social', label: 'רשתות', icon: 'globe' },
    ],
  },
  {
    id: 'account',
    label: 'חשבון וכלים',
    screens: [
      { id: 'account', label: 'חשבון', icon: 'user' },
      { id: 'connections', label: 'חיבורים', icon: 'plug' },
      { id: 'simulator', label: 'סימולטור', icon: 'flask' },
    ],
  },
];

/** Stands in the sidebar's foot, outside the groups. */
export const settingsEntry: Screen = { id: 'settings', label: 'הגדרות', icon: 'gear' };

/** A configuration can't lock the streamer out of these. */
export const neverHiddenScreens: readonly string[] = ['account', 'settings'];
