/*
 * Turns whatever stopped the start into one translated text, which main.ts shows in an error box
 * before it exits with code 1. Known reasons say what to do about them; the rest share a general
 * text with the raw message in brackets.
 */
import { translate } from '@/core/model/text/translate';
import { CannotStart, readSettings } from '@/host/server/run';

/** Why the application can't start, in the streamer's words. */
export function startProblem(error: unknown): string {
  // Anything can be thrown: an Error gives its message, a bare string itself, and null the text
  // "null".
  if (!(error instanceof CannotStart)) {
    return translate(
      'משהו השתבש בהפעלה של TAVRO. סגור אותו ונסה שוב. ({0})',
      String((error as Error)?.message ?? error),
    );
  }
  switch (error.reason) {
    case 'setting':
      return translate('ההגדרה TAVRO_PORT צריכה להיות מספר של פורט.');
    case 'port':
      return translate(
        'תוכנה אחרת תופסת את פורט {0}. סגור אותה ופתח את TAVRO שוב, או בחר פורט אחר בהגדרה TAVRO_PORT.',
        String(readSettings().port),
      );
    case 'newer':
      return translate('הנתונים שלך נשמרו בגרסה חדשה יותר של TAVRO. פתח את הגרסה ההיא.');
    case 'folder':
      return translate(
        'אי אפשר לשמור בתיקיית הנתונים {0}. בדוק שיש מקום בדיסק ושמותר לכתוב בה.',
        readSettings().folder,
      );
    case 'inUse':
      return translate('תוכנה אחרת משתמשת בנתונים של TAVRO. סגור אותה ונסה שוב.');
  }
}
