/*
 * Explains in fixed text what the score display means while a fog is on. It takes no props and
 * borrows its labels from battleBasisTexts, so the card uses the same words as the side cards.
 */
import { Card } from '@/core/kit/Card';
import { isolateLtr } from '@/core/model/text/isolateLtr';
import { translate } from '@/core/model/text/translate';
import { battleBasisTexts } from './battleBasisTexts';

/** Tells what can be known of a score that a fog hides. */
export function FogCard() {
  const texts = battleBasisTexts();
  // Pairs of label and explanation. The label doubles as the React key, so the three must differ
  // in every language. In the last pair, replace calls isolateLtr with the matched sign; a string
  // pattern matches only the first occurrence, so the text should hold the sign once.
  const cases = [
    [
      texts.revealed.label,
      translate('אם טיקטוק ממשיך לשלוח את הניקוד של היריב בזמן הערפל, הבר מראה את המספר האמיתי.'),
    ],
    [
      texts.estimate.label,
      translate(
        'אם טיקטוק מסתיר אותו, הבר מראה הערכה: הניקוד לפני הערפל ועוד מה שהתומכים של היריב צברו מאז, לפי רשימת התומכים שטיקטוק ממשיך לשלוח. ההערכה יכולה להיות קצת גבוהה, לא נמוכה, ומסומנת ב־≈.',
      ),
    ],
    [
      texts.held.label,
      // Within Hebrew the sign would be mirrored, and say the opposite.
      translate('אם גם הרשימה לא זזה, מוצג המספר האחרון שהגיע, מסומן ב־≥.').replace('≥', isolateLtr),
    ],
  ];
  return (
    <Card title={translate('מה רואים כשהיריב מפעיל ערפל')}>
      <p>
        {translate(
          'ערפל (בטיקטוק: מג׳יק מיסט) הוא בוסט שמסתיר את הניקוד של צד אחד מהצד השני לכ־30 שניות. TAVRO לא פורץ ולא עוקף שום דבר: הוא קורא רק את ההודעות שטיקטוק שולח לחיבור של השידור שלך, ומראה מה שיש בהן.',
        )}
      </p>
      <ul className="bt-cases">
        {cases.map(([label, text]) => (
          <li key={label}>
            <b>{label}</b> · {text}
          </li>
        ))}
      </ul>
      <p className="small muted">
        {translate(
          'כשהערפל נגמר, ההודעה הבאה מטיקטוק מחזירה את המספר האמיתי. בסוף הקרב טיקטוק שולח את התוצאה הסופית, והבר מתעדכן אליה.',
        )}
      </p>
    </Card>
  );
}
