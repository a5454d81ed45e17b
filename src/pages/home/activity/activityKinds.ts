/*
 * Maps each kind of platform event to the label, icon and tone that its row in the ticker shows.
 */
import type { IconName } from '@/core/kit/drawings/iconNames';
import type { EventKind } from '@/core/model/live/platformActivity';

export interface ActivityKindInfo {
  label: string;
  icon: IconName;
  tone: 'gold' | 'accent' | 'info' | 'violet' | 'plain' | 'ok';
}

/**
 * The Record type demands an entry for every EventKind, so a new kind doesn't compile until it is
 * added here. Labels are stored untranslated; the row passes them to translate when it draws.
 */
export const activityKindInfo: Record<EventKind, ActivityKindInfo> = {
  gift: { label: 'מתנה', icon: 'gift', tone: 'gold' },
  follow: { label: 'עוקב חדש', icon: 'user', tone: 'accent' },
  share: { label: 'שיתוף', icon: 'share', tone: 'info' },
  subscribe: { label: 'מנוי', icon: 'crown', tone: 'violet' },
  like: { label: 'לייקים', icon: 'heart', tone: 'accent' },
  chat: { label: 'פקודה בצ׳אט', icon: 'chat', tone: 'plain' },
  join: { label: 'כניסה לשידור', icon: 'eye', tone: 'ok' },
  treasure: { label: 'תיבת אוצר', icon: 'gift', tone: 'gold' },
  donation: { label: 'תרומה', icon: 'coin', tone: 'gold' },
  goal: { label: 'יעד הושלם', icon: 'target', tone: 'ok' },
  interval: { label: 'פעולה מתוזמנת', icon: 'clock', tone: 'info' },
};
