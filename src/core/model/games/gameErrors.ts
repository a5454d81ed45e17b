import { translate } from '../text/translate';

/** What a game answers to an operation that it can't carry out, and what the streamer reads then. */
const gameErrorTexts = {
  invalid: 'משהו בטופס לא תקין. בדוק את השדות ונסה שוב.',
  'duplicate-keyword': 'לשתי אפשרויות יש אותה מילת הצבעה. תן לכל אחת מילה משלה.',
  'points-off': 'מערכת הנקודות כבויה. הפעל אותה במסך הנקודות כדי להריץ תחזית.',
  'no-points': 'מערכת הנקודות כבויה. הפעל אותה במסך הנקודות כדי לשחק על נקודות.',
  'stakes-open': 'יש תחזית עם הימורים פתוחים. קבע מי ניצח או בטל אותה קודם, כדי שאף אחד לא יפסיד נקודות.',
  'not-open': 'אין עכשיו סיבוב פעיל.',
  'no-pack': 'חבילת השאלות לא נמצאה.',
  'too-many': 'יש כבר יותר מדי חבילות. מחק חבילה ישנה ונסה שוב.',
  'in-use': 'החבילה בשימוש בחידון שרץ עכשיו.',
  empty: 'התור ריק.',
  'unknown game': 'המשחק לא נמצא. הפעל מחדש את TAVRO ונסה שוב.',
  // The word games
  'no-round': 'אין סיבוב פעיל. התחילו סיבוב קודם.',
  'no-hint': 'אין רמז זמין עכשיו: רמז אף פעם לא פותר את הסיבוב בשביל הצ׳אט.',
  'ends-round': 'הניחוש הזה היה מסיים את הסיבוב של הצופים, ולכן הוא לא נקלט.',
  'not-a-word': 'זו לא מילה בשפת המשחק (רק אותיות, בלי מספרים).',
  'wrong-length': 'אורך המילה לא מתאים לסיבוב.',
  'not-in-list': 'המילה לא ברשימת המילים, ולכן הצ׳אט לא יכול "לשרוף" איתה ניסיון.',
  'already-guessed': 'כבר ניסו את זה בסיבוב הזה.',
  'too-many-attempts': 'יותר מדי ניסיונות לפתור בסיבוב הזה.',
  'not-a-guess': 'כתבו אות אחת, או את כל המילה.',
  'wrong-letter': 'המילה צריכה להתחיל באות שעל הלוח.',
  'already-used': 'המילה הזאת כבר בשרשרת.',
  'too-short': 'המילה קצרה מהמינימום שהגדרתם.',
  'dead-end': 'אחרי המילה הזאת אין שום המשך, היא הייתה עוצרת את השרשרת.',
  'already-voted': 'ההצבעה לבדיקה כבר נספרה בלוח הזה: צופה מצביע פעם אחת, וזה בדיוק החוק.',
  'not-a-pick': 'כתבו מספר מ-1 עד 4, או את שם התמונה.',
  'tile-out': 'התמונה הזאת כבר נפסלה ברמז.',
  'no-jumble': 'אי אפשר לבלגן מילה של אות אחת שחוזרת.',
  'no-custom': 'במשחק הזה אין מילה משלכם.',
} as const;
export type GameErrorCode = keyof typeof gameErrorTexts;

export const isGameErrorCode = (text: string): text is GameErrorCode => Object.hasOwn(gameErrorTexts, text);

/**
 * The reason for a failed operation in words, from the `message` of its answer: a code, or a text. Null when it gives no
 * reason that anybody could read.
 */
export function gameErrorText(message = ''): string | null {
  if (isGameErrorCode(message)) return translate(gameErrorTexts[message]);
  // The host's texts come in the streamer's language; small letters alone are a code that has none.
  return /^[a-z -]*$/.test(message) ? null : translate(message);
}
