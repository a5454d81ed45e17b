export interface ConnectionHelp {
  /** What to try, in this order; each is the source of a text. */
  steps: readonly string[];
  /** One of the steps is done on the settings page. */
  settings?: boolean;
}

/** By a phrase of the host's message; the first that fits. */
const helps: readonly [phrase: string, help: ConnectionHelp][] = [
  [
    'לא בשידור',
    {
      steps: [
        'התחל שידור ב-TikTok LIVE Studio ולחץ "נסה שוב".',
        'או הפעל את החיבור האוטומטי למטה, ונתחבר לבד כשתעלה לשידור.',
      ],
    },
  ],
  ['שם המשתמש', { steps: ['בדוק שהשם כתוב בדיוק כמו בפרופיל ב-TikTok, בלי @ ובלי רווחים.'] }],
  [
    'שרת החתימה',
    {
      steps: [
        'חכה דקה ולחץ "נסה שוב".',
        'אם זה חוזר בשעות עמוסות, מפתח Euler Stream אישי בהגדרות פותר את זה.',
      ],
      settings: true,
    },
  ],
  [
    'Room ID',
    {
      steps: [
        'בדוק שהשם כתוב בדיוק כמו בפרופיל ב-TikTok, ושאתה בשידור חי עכשיו.',
        'אם השם נכון, הפעל את החיבור האוטומטי למטה ונתחבר לבד כשתעלה לשידור.',
      ],
    },
  ],
  ['נותק', { steps: ['ודא שהשידור עדיין פעיל ב-LIVE Studio ולחץ "נסה שוב".'] }],
];

const generalHelp: ConnectionHelp = {
  steps: ['בדוק את החיבור לאינטרנט ולחץ "נסה שוב".', 'אם זה חוזר, הוסף מפתח Euler Stream בהגדרות.'],
  settings: true,
};

/** Takes the message as the host wrote it, before any translation. */
export const connectionHelp = (message: string): ConnectionHelp =>
  helps.find(([phrase]) => message.includes(phrase))?.[1] ?? generalHelp;

// untranslated: how the host's message may begin; the card's title says it already
const failurePrefix = 'החיבור נכשל:';

/** What went wrong; empty when the host gave no reason. */
export const failureReason = (message: string): string =>
  (message.startsWith(failurePrefix) ? message.slice(failurePrefix.length) : message).trimStart();
