/*
 * Keeps the table of help questions in Hebrew and hands it out translated. faqEntries is the way
 * in for readers: matchFaq scores its entries against typed text, and suggestedEntries picks a
 * fixed few from it for the greeting and for the reply when nothing was found. The table is both
 * content and search data, so rewording a question or keyword changes what is found, not only what
 * is read. Its order counts as well, since sorting by score keeps equally good entries as they
 * stand here.
 */
import { translate, translatedOnce } from '@/core/model/text/translate';

/**
 * A typed word equal to a keyword earns 3 points, one that shares its beginning earns 1.5 if both
 * have at least three characters, and a word of the question adds 1 unless it is common to many
 * questions. The share of the question's words that were typed adds up to 3 more. Typing "obs" in
 * Hebrew gives the obs entry 3 for the keyword, 1 for the question and 3 × 1/4 for one of its four
 * forms, 4.75 in all. Below 3 points, before the share is added, an entry is dropped unless its
 * whole question was typed.
 */
export interface FaqEntry {
  /**
   * Has to be unique: it is the React key of a suggestion and the way an entry is kept out of its
   * own related ones. The suggested topics and the tests refer to entries by it, so a renamed id
   * must be changed there too.
   */
  id: string;
  /**
   * Serves as the label of a suggestion, as the user's message once it is pressed, and as text to
   * match. The tests expect each question, typed as it stands, to find its own entry first in
   * every language. A new question that shares its words and keywords with an older one can break
   * that for either of them, so it needs words of its own.
   */
  question: string;
  /** Words by which a question about it is known. */
  keywords: string[];
  /**
   * Shown as plain text, so markup would appear literally. It takes no part in the scoring: a term
   * that occurs only here does not lead to the entry and has to be among the keywords or in the
   * question as well.
   */
  answer: string;
  /** Where in the dashboard it is done. */
  route?: string;
  /**
   * Text of the link to the route, and shown only when there is a route. Without a label the chat
   * writes a general word for "open", so an entry may have a route alone.
   */
  routeLabel?: string;
}

/** Between two that fit a question equally well, the first is answered. */
const entries: FaqEntry[] = [
  {
    id: 'connect',
    question: 'איך מתחברים לשידור?',
    keywords: ['התחבר', 'חיבור', 'מתחבר', 'שם', 'משתמש', 'username', 'לייב', 'שידור', 'מחובר', 'connect'],
    answer:
      'כותבים את שם המשתמש ב-TikTok בפס העליון ולוחצים "התחבר". אם השידור עוד לא התחיל, TAVRO ממתין ונכנס אליו לבד. בהגדרות אפשר לבחור שזה יקרה בכל הפעלה.',
    route: '#/settings',
    routeLabel: 'להגדרות החיבור',
  },
  {
    id: 'not-connecting',
    question: 'הוא לא מתחבר לשידור / תקוע על מתחבר',
    keywords: ['לא¦connecting', 'מתחבר', 'תקוע', 'שגיאה', 'נכשל', 'מתנתק', 'נופל', 'error'],
    answer:
      'בדוק שהשידור באמת באוויר, ושהשם כתוב בדיוק כמו ב-TikTok, בלי @ ובלי רווחים. אם החיבור נופל, TAVRO מנסה שוב לבד. כשזה נכשל כמה פעמים ברצף, זה בדרך כלל עומס זמני ב-TikTok: נסה שוב בעוד דקה.',
  },
  {
    id: 'link-studio',
    question: 'איך מכניסים את האוברליים ל-LIVE Studio?',
    keywords: [
      'live',
      'studio',
      'סטודיו',
      'לינק',
      'קישור',
      'מקור',
      'source',
      'להוסיף',
      'להכניס',
      'אוברלי',
      'link',
    ],
    answer:
      'בעמוד האוברליים לוחצים "העתק" ליד הווידג׳ט, מוסיפים ב-LIVE Studio מקור מסוג Link ומדביקים. רוצים הכל בלינק אחד? בונים את מסך הלייב ומעתיקים את הלינק שלו.',
    route: '#/overlays',
    routeLabel: 'לאוברליים',
  },
  {
    id: 'resolution',
    question: 'האוברלי קטן או מטושטש ב-LIVE Studio',
    keywords: ['קטן', 'מטושטש', 'רזולוציה', 'גודל', '800', '1080', 'חד', 'resolution'],
    answer:
      'מקור Link ב-LIVE Studio נפתח בגודל 800×600. בחר Custom resolution וכתוב 1080×1920 לשידור לאורך, או 1920×1080 לרוחב.',
  },
  {
    id: 'obs',
    question: 'איך מחברים ל-OBS?',
    keywords: ['obs', 'סצנה', 'websocket', 'הפסקה'],
    answer:
      'ב-OBS מפעילים את שרת ה-WebSocket ומציגים את פרטי החיבור שלו. בעמוד החיבורים מפעילים את OBS ומדביקים את הפורט והסיסמה. אחר כך אקשנים יכולים להחליף סצנות.',
    route: '#/connections',
    routeLabel: 'לחיבורים',
  },
  {
    id: 'actions',
    question: 'איך יוצרים אקשן למתנה?',
    keywords: ['אקשן', 'אוטומציה', 'מתנה', 'להפעיל', 'פעולה', 'טריגר', 'סרטון', 'action'],
    answer:
      'בעמוד האקשנים יוצרים אקשן חדש, בוחרים מה מפעיל אותו (מתנה מסוימת, טווח מטבעות, עוקב, לייקים, פקודה בצ׳אט ועוד) ומה הוא עושה (סרטון, צליל, הקראה, מקש במשחק, Webhook ועוד). אפשר לשים כמה סרטונים, ואחד מהם יוגרל בכל פעם.',
    route: '#/automations',
    routeLabel: 'לאקשנים',
  },
  {
    id: 'gifts-list',
    question: 'אני לא מוצא מתנה ברשימה',
    keywords: ['מתנה', 'רשימה', 'לא', 'מוצא', 'חסרה', 'כל', 'מתנות'],
    answer:
      'כל 631 המתנות של TikTok מגיעות עם האפליקציה, מהזולה ליקרה. חפש לפי השם באנגלית, כמו שהוא מופיע ב-TikTok.',
    route: '#/automations',
    routeLabel: 'לאקשנים',
  },
  {
    id: 'vip',
    question: 'איך עושים כניסת VIP לצופה?',
    keywords: ['vip', 'כניסה', 'צופה', 'קבוע', 'סרטון', 'אישי'],
    answer:
      'בעמוד כניסות ה-VIP מוסיפים צופה לפי שם המשתמש שלו, בוחרים סרטון ומתי הוא מתנגן: כשהצופה נכנס, בפעילות הראשונה שלו, במתנה או בפקודה בצ׳אט.',
    route: '#/vip',
    routeLabel: 'לכניסות VIP',
  },
  {
    id: 'tts',
    question: 'איך מפעילים הקראת צ׳אט?',
    keywords: ['הקראה', 'קול', 'להקריא', 'tts', 'צאט', 'הודעות'],
    answer:
      'בעמוד ההקראה מפעילים אותה, בוחרים קול ומהירות, ומה מקריאים: כל הודעה, רק פקודה אחת, או רק צופים מסוימים (עוקבים, מנויים, מנהלים או תומכים מובילים). מכבים מהר מהפס העליון.',
    route: '#/tts',
    routeLabel: 'להקראה',
  },
  {
    id: 'sound',
    question: 'לא שומעים את הצלילים או ההקראה',
    keywords: ['שומעים', 'צליל', 'סאונד', 'שקט', 'קול¦sound', 'אודיו', 'שמע', 'לא'],
    answer:
      'בדוק שהצלילים לא מושתקים בפס העליון. בהגדרות בוחרים אם הקול יוצא מהאפליקציה או מהלינק ב-LIVE Studio. אם מהלינק, ודא שהמקור לא מושתק שם.',
    route: '#/settings',
    routeLabel: 'להגדרות',
  },
  {
    id: 'music',
    question: 'איך הצופים מבקשים שירים?',
    keywords: ['שיר', 'שירים', 'מוזיקה', 'נגן', 'בקשה', 'play', 'youtube', 'יוטיוב'],
    answer:
      'מפעילים את הבקשות בנגן המוזיקה. צופה כותב !play ושם של שיר, והשיר נכנס לתור מ-YouTube. אפשר להגביל מי מבקש, כמה ארוך השיר וכמה שירים בתור.',
    route: '#/music',
    routeLabel: 'לנגן המוזיקה',
  },
  {
    id: 'goals',
    question: 'איך מוסיפים יעד לייקים?',
    keywords: ['יעד', 'לייקים', 'מד', 'מטרה', 'goal', 'מתמלא', 'בקבוק', 'heart'],
    answer:
      'בעמוד היעדים מחכה יעד מוכן לכל דבר (לייקים, עוקבים, מטבעות, Heart Me ועוד) עם לינק משלו. בגלגל השיניים בוחרים יעד, עיצוב וצבע. יעד שגדל עובר לבד ליעד הבא.',
    route: '#/goals',
    routeLabel: 'ליעדים',
  },
  {
    id: 'jar',
    question: 'מה זו צנצנת המטבעות?',
    keywords: ['צנצנת', 'מטבעות', 'קופה', 'תיבה', 'jar'],
    answer:
      'כל מתנה נופלת עם התמונה שלה לתוך צנצנת שמתמלאת על המסך. יש 9 צורות, ומרוקנים אותה בהגדרות של הווידג׳ט.',
    route: '#/overlays',
    routeLabel: 'לאוברליים',
  },
  {
    id: 'fireworks',
    question: 'איך מפעילים זיקוקים על מתנות?',
    keywords: ['זיקוק', 'זיקוקים', 'firework'],
    answer:
      'ווידג׳ט הזיקוקים בעמוד האוברליים יורה זיקוק לכל מתנה, עם התמונה שלה ושם השולח. יש 4 סוגים ואפשר לשנות את הגודל. כשמגיעות הרבה מתנות יחד, הן מחכות בתור.',
    route: '#/overlays',
    routeLabel: 'לאוברליים',
  },
  {
    id: 'topgift',
    question: 'איך מציגים את המתנה הכי גדולה?',
    keywords: ['top', 'gift', 'גדולה', 'הכי', 'מתנה', 'אנימציה', 'טיקטוק'],
    answer:
      'הווידג׳ט "המתנה הגבוהה השבוע" מציג את המתנה הכי גדולה של השבוע, ויכול לנגן על כל המסך את האנימציה שלה מ-TikTok.',
    route: '#/overlays',
    routeLabel: 'לאוברליים',
  },
  {
    id: 'leaderboard',
    question: 'איך מציגים טבלת מובילים?',
    keywords: ['טבלה', 'מובילים', 'טופ', 'מלכי', 'דירוג', 'leaderboard'],
    answer:
      'בעמוד הטופ יש טבלאות מוכנות (לייקים, מתנות, שיתופים, משולבת, וטופ 20 התומכים מכל הזמנים), כל אחת עם לינק. אפשר לשים אותן גם במסך הלייב.',
    route: '#/top',
    routeLabel: 'לטופ',
  },
  {
    id: 'scene',
    question: 'איך בונים מסך שלם בלינק אחד?',
    keywords: ['מסך', 'לייב', 'סצנה', 'אחד', 'הכל', 'רכיב', 'להוסיף', 'בונים', 'קנבס'],
    answer:
      'במסך הלייב מוסיפים רכיבים מכל הווידג׳טים, גוררים ומשנים גודל, ומעתיקים לינק אחד ל-LIVE Studio. חיתוך למסגרת מסתיר את מה שיוצא ממנה.',
    route: '#/studio',
    routeLabel: 'למסך לייב',
  },
  {
    id: 'wheel',
    question: 'איך עובד גלגל המזל?',
    keywords: ['גלגל', 'מזל', 'סיבוב', 'wheel'],
    answer:
      'בעמוד המשחקים כותבים את האפשרויות ובוחרים מה מסובב את הגלגל: פקודה בצ׳אט או מתנה בשווי שתבחר. מתנה מסוימת יכולה לסובב אותו דרך אקשן. הגלגל מופיע בזמן הסיבוב ומכריז על התוצאה.',
    route: '#/games',
    routeLabel: 'למשחקים',
  },
  {
    id: 'giveaway',
    question: 'איך עושים הגרלה?',
    keywords: ['הגרלה', 'זוכה', 'הגרלות', 'giveaway', 'join'],
    answer:
      'בעמוד ההגרלות בוחרים מילה. הצופים כותבים אותה בצ׳אט ונכנסים, ואז מגרילים והזוכה מוכרז על המסך. האחריות לעמוד בחוק ובכללים של TikTok היא שלך.',
    route: '#/giveaways',
    routeLabel: 'להגרלות',
  },
  {
    id: 'points',
    question: 'איך עובדות הנקודות של הצופים?',
    keywords: ['נקודות', 'points', 'צבירה', 'דירוג', 'צופים'],
    answer:
      'לייקים, מתנות, הודעות ושיתופים מזכים בנקודות לפי הכללים שבעמוד הנקודות. הנקודות נשמרות בין שידורים, ואפשר להציג טבלה של המובילים.',
    route: '#/points',
    routeLabel: 'לנקודות',
  },
  {
    id: 'supporters',
    question: 'איך מתקנים סכום של תומך?',
    keywords: ['תומך', 'תומכים', 'סכום', 'לתקן', 'להוסיף', 'למחוק'],
    answer:
      'בעמוד התומכים לוחצים על תומך כדי להוסיף או להוריד מטבעות, או כדי למחוק אותו. "הוספת תומך" מכניסה מי שתמך עוד לפני שהשתמשת באפליקציה.',
    route: '#/supporters',
    routeLabel: 'לתומכים',
  },
  {
    id: 'thanks',
    question: 'איך יוצרים תמונת תודה לסטורי?',
    keywords: ['תודה', 'סטורי', 'תמונה', 'story', 'תודות'],
    answer:
      'בעמוד התודות בוחרים רקע (10 מצוירים או צבע אחיד), גוון, שם, תמונה והודעה, ומורידים תמונה בגודל של סטורי.',
    route: '#/analytics',
    routeLabel: 'לתודות',
  },
  {
    id: 'test',
    question: 'איך בודקים שהכל עובד לפני השידור?',
    keywords: ['בדיקה', 'לבדוק', 'סימולטור', 'ניסיון', 'דוגמה', 'test'],
    answer:
      'בלוח הבקרה ובמסך הלייב יש בדיקה מהירה מצופה לבדיקה, והסימולטור בודק כל אירוע. הבדיקות עוברות באותה דרך כמו אירועים אמיתיים. באמצע שידור צופה הבדיקה יורד מהטבלאות אחרי חצי דקה, אבל מה שהוסיף למספרים נשאר בהם עד סוף השידור: כדאי לבדוק לפני שעולים לאוויר.',
    route: '#/simulator',
    routeLabel: 'לסימולטור',
  },
  {
    id: 'eventapi',
    question: 'עובד עם GameTik / Stream Deck / משחקים של TikFinity?',
    keywords: ['gametik', 'tikfinity', 'stream', 'deck', 'api', 'event', 'משחק', 'סקריפט'],
    answer:
      'כן. מפעילים את ה-Event API בעמוד החיבורים, והוא שולח את האירועים בפורמט של TikFinity ב-WebSocket מקומי בפורט 21213. כלים שנבנו ל-TikFinity עובדים בלי שינוי. סגור קודם את TikFinity.',
    route: '#/connections',
    routeLabel: 'לחיבורים',
  },
  {
    id: 'import',
    question: 'אפשר לייבא הגדרות מ-TikFinity?',
    keywords: ['ייבוא', 'לייבא', 'tikfinity', 'העברה', 'import'],
    answer: 'כן. בהגדרות מייבאים קובץ גיבוי של TikFinity, והאקשנים והקבצים שלו עוברים לכאן.',
    route: '#/settings',
    routeLabel: 'להגדרות',
  },
  {
    id: 'backup',
    question: 'איך מגבים את ההגדרות?',
    keywords: ['גיבוי', 'לגבות', 'שחזור', 'backup', 'מחשב', 'חדש¦computer'],
    answer:
      'הגיבוי שבהגדרות נותן קובץ עם כל ההגדרות, בלי סיסמאות, ומשחזרים ממנו באותו מקום במחשב אחר. קובצי המדיה נשארים בתיקיית הנתונים, שאפשר לפתוח מההגדרות.',
    route: '#/settings',
    routeLabel: 'להגדרות',
  },
  {
    id: 'privacy',
    question: 'איזה מידע נשמר עליי ועל הצופים?',
    keywords: ['פרטיות', 'מידע', 'נתונים', 'נשמר', 'privacy'],
    answer: 'כל הנתונים על השידור ועל הצופים נשארים במחשב שלך.',
    route: '#/privacy',
    routeLabel: 'למדיניות הפרטיות',
  },
  {
    id: 'freeze',
    question: 'האנימציות נתקעות בשידור',
    keywords: ['נתקע', 'תקוע', 'קופא', 'איטי', 'לאג', 'כבד', 'מקרטע', 'חלק'],
    answer:
      'סגור תוכנות כבדות שרצות יחד עם השידור. מקור אחד ב-LIVE Studio לכל המסך קל יותר מהרבה מקורות. כשמגיעות הרבה מתנות יחד, הזיקוקים מחכים בתור.',
  },
  {
    id: 'update',
    question: 'איך מעדכנים את TAVRO?',
    keywords: ['עדכון', 'לעדכן', 'גרסה', 'חדשה', 'update'],
    answer:
      'TAVRO מתעדכן לבד: גרסה חדשה יורדת ברקע ומותקנת בהפעלה הבאה. הלינקים ב-LIVE Studio מתרעננים אליה לבד.',
  },
];

/**
 * Builds new objects and leaves the table as it is. The spread carries over id and route, which
 * are the same in every language; a new field with text in it has to be translated here by name,
 * or it would stay Hebrew. Keywords are translated one at a time, so two Hebrew words may end up
 * as the same word, which does not count twice because the scoring only asks whether a word is
 * among them. A missing routeLabel stays undefined and is not passed to translate. The order of
 * the table is kept, as ties depend on it.
 */
export const faqEntries = translatedOnce((): FaqEntry[] =>
  entries.map(entry => ({
    ...entry,
    question: translate(entry.question),
    keywords: entry.keywords.map(word => translate(word)),
    answer: translate(entry.answer),
    routeLabel: entry.routeLabel && translate(entry.routeLabel),
  })),
);

/** Offered before anything is asked. */
const suggestedTopics = ['link-studio', 'actions', 'connect', 'goals', 'sound'];

/**
 * Goes through the topics rather than the table, so the result follows their order: connect is
 * first in the table but third here. The cut comes before the lookup, so a count of 3 gives
 * link-studio, actions and connect, 0 gives none, and more than five gives all five. A topic whose
 * id is not in the table adds nothing and raises no error, so the list just gets shorter. The
 * entries are looked up at each call, not when the module loads.
 */
export const suggestedEntries = (count = suggestedTopics.length): FaqEntry[] =>
  suggestedTopics.slice(0, count).flatMap(topic => faqEntries().filter(({ id }) => id === topic));
