import { sendHost } from '../hostRequest';
import type { OperationResult } from '../model/data/result';
import type { GameErrorCode } from '../model/games/gameErrors';
import { translate } from '../model/text/translate';

/** `message` is a code that the page has a text for, or a text. */
export type GameOpResult = OperationResult;

/**
 * Asks the host to do something in a game, by its path or its kind. Never fails: a host that can't be reached answers
 * "offline". What has changed comes back in the live state, before the answer does.
 */
export const sendGameOp = (game: string, op: string, body: object = {}): Promise<GameOpResult> =>
  sendHost(
    `/api/games/${game}/${op}`,
    { method: 'POST', headers: { 'content-type': 'application/json' }, body: JSON.stringify(body) },
    () => 'offline',
  );

/** The word games have texts of their own for their codes. */
const gameOpErrorTexts: Partial<Record<GameErrorCode | 'offline', string>> = {
  invalid: 'משהו בטופס לא תקין. בדוק את השדות ונסה שוב.',
  'duplicate-keyword': 'לשתי אפשרויות יש אותה מילת הצבעה. תן לכל אחת מילה משלה.',
  'points-off': 'מערכת הנקודות כבויה. הפעל אותה במסך הנקודות כדי להריץ תחזית.',
  'stakes-open': 'יש תחזית עם הימורים פתוחים. קבע מי ניצח או בטל אותה קודם, כדי שאף אחד לא יפסיד נקודות.',
  'not-open': 'אין עכשיו סיבוב פעיל.',
  'no-pack': 'חבילת השאלות לא נמצאה.',
  'too-many': 'יש כבר יותר מדי חבילות. מחק חבילה ישנה ונסה שוב.',
  'in-use': 'החבילה בשימוש בחידון שרץ עכשיו.',
  empty: 'התור ריק.',
  'unknown game': 'המשחק לא נמצא. הפעל מחדש את TAVRO ונסה שוב.',
  offline: 'האפליקציה לא עונה. ודא ש-TAVRO פתוח ונסה שוב.',
};

export function gameOpErrorText(message = ''): string {
  const known = Object.hasOwn(gameOpErrorTexts, message) && gameOpErrorTexts[message as GameErrorCode];
  if (known) return translate(known);
  return translate(/[\u0590-\u05ff]/.test(message) ? message : 'הפעולה לא הצליחה.');
}
