/*
 * Picks a translated sentence for an update's state, filled in with version and percent where the
 * sentence needs them, and a tone where the outcome is good or bad.
 */
import { translate } from '../model/text/translate';
import type { UpdateStatus } from './desktop';

export interface UpdateNote {
  text: string;
  tone?: 'ok' | 'err';
}

/** How the application's update stands, in words; null while there is nothing to tell. */
export function updateStatusText(
  { state, version, percent }: UpdateStatus,
  onAir: boolean,
): UpdateNote | null {
  switch (state) {
    case 'checking':
      return { text: translate('בודק אם יש גרסה חדשה…') };
    case 'latest':
      return { text: translate('יש לך את הגרסה האחרונה.'), tone: 'ok' };
    case 'error':
      return { text: translate('הבדיקה נכשלה. בדוק את החיבור לאינטרנט ונסה שוב.'), tone: 'err' };
    case 'downloading':
      // The percent may be a fraction: 41.6 is shown as 42.
      return { text: translate('מוריד את גרסה {0}… {1}%', version, Math.round(percent)) };
    case 'ready':
      // Installing closes the application, so during a live the text puts it off.
      return {
        text: onAir
          ? translate('גרסה {0} מוכנה. אפשר לעדכן אחרי הלייב.', version)
          : translate('גרסה {0} מוכנה להתקנה. TAVRO ייסגר לכמה שניות ויחזור לבד.', version),
        tone: 'ok',
      };
    // 'idle' and 'unavailable' end here.
    default:
      return null;
  }
}
