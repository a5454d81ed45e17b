/** What every kind is called, and where a new widget of it stands. */
import { translate, translatedOnce } from '../text/translate';
import type { BaseWidgetKind, Orientation, RegistryWidgetKind, WidgetKind, WidgetRect } from './widget';

export const catalogueGroupKeys = [
  'basic',
  'alerts',
  'viewers',
  'gifts',
  'meters',
  'games',
  'words',
  'reactions',
  'other',
] as const;
export type CatalogueGroupKey = (typeof catalogueGroupKeys)[number];

type Box = readonly [x: number, y: number, w: number, h: number];

interface KindRow {
  name: string;
  description: string;
  /** In percent of the frame. */
  portrait: Box;
  landscape: Box;
}

interface RegistryKindRow extends KindRow {
  /** The group of the add-widget catalogue that lists the kind. */
  category: CatalogueGroupKey;
}

const rows: Record<BaseWidgetKind, KindRow> & Record<RegistryWidgetKind, RegistryKindRow> = {
  goal: {
    name: 'יעד',
    description: 'פס התקדמות ללייקים, מטבעות או עוקבים',
    portrait: [6, 8, 76, 7],
    landscape: [30, 4, 40, 11],
  },
  gifters: {
    name: 'טופ מתנות',
    description: 'המובילים במטבעות בשידור הזה',
    portrait: [50, 17, 46, 20],
    landscape: [75, 20, 22, 36],
  },
  vip: {
    name: 'כניסות VIP',
    description: 'הסרטון האישי של כל צופה קבוע',
    portrait: [8, 40, 74, 22],
    landscape: [30, 24, 40, 44],
  },
  alerts: {
    name: 'התראות',
    description: 'מתנות, עוקבים, שיתופים ומנויים',
    portrait: [6, 64, 76, 7],
    landscape: [30, 72, 40, 11],
  },
  chat: {
    name: 'צ׳אט',
    description: 'ההודעות האחרונות מהשידור',
    portrait: [4, 72, 60, 18],
    landscape: [3, 30, 24, 60],
  },
  viewers: {
    name: 'צופים',
    description: 'כמה צופים יש עכשיו',
    portrait: [6, 17, 26, 5],
    landscape: [3, 5, 14, 9],
  },
  text: {
    name: 'טקסט',
    description: 'כותרת או הודעה קבועה',
    portrait: [10, 30, 72, 6],
    landscape: [25, 86, 50, 9],
  },
  screen: {
    name: 'מסך פעולות',
    description: 'סרטונים, תמונות וטקסט מהאוטומציות ומהכניסות (מסכים 1–8)',
    portrait: [8, 22, 74, 30],
    landscape: [28, 18, 44, 50],
  },
  wheel: {
    name: 'גלגל מזל',
    description: 'גלגל שהצופים מסובבים במתנה או בפקודה',
    portrait: [4, 40, 44, 25],
    landscape: [38, 20, 24, 44],
  },
  timer: {
    name: 'טיימר סאבאתון',
    description: 'שעון שמתארך עם מתנות, עוקבים ושיתופים',
    portrait: [6, 15, 46, 10],
    landscape: [3, 16, 20, 14],
  },
  leaderboard: {
    name: 'טבלת מובילים',
    description: 'לייקים, שיתופים, צ׳אט או נקודות',
    portrait: [50, 17, 46, 24],
    landscape: [75, 58, 22, 36],
  },
  lastEvent: {
    name: 'האחרון',
    description: 'העוקב, המתנה או השיתוף האחרונים',
    portrait: [6, 25, 74, 13],
    landscape: [3, 30, 34, 18],
  },
  feed: {
    name: 'פיד אירועים',
    description: 'רשימה חיה של כל מה שקורה',
    portrait: [4, 58, 60, 20],
    landscape: [3, 44, 24, 40],
  },
  likeFountain: {
    name: 'מזרקת לבבות',
    description: 'לבבות עפים על כל לייק',
    portrait: [60, 45, 24, 45],
    landscape: [80, 20, 18, 75],
  },
  giftCounter: {
    name: 'אתגרי מתנות',
    description: 'יעד לכל מתנה: אתגר אחד, מתחלפים או כולם בשורה',
    portrait: [30, 28, 40, 22],
    landscape: [3, 40, 18, 34],
  },
  social: {
    name: 'רשתות חברתיות',
    description: 'מתחלף בין השמות שלך ברשתות',
    portrait: [10, 84, 70, 5],
    landscape: [30, 88, 40, 8],
  },
  auction: {
    name: 'מכירה פומבית',
    description: 'מי ששולח הכי הרבה מטבעות מנצח',
    portrait: [8, 22, 74, 32],
    landscape: [30, 16, 40, 56],
  },
  teams: {
    name: 'קבוצה נגד קבוצה',
    description: 'שתי קבוצות, ניקוד במתנות או לייקים',
    portrait: [8, 14, 84, 14],
    landscape: [25, 4, 50, 26],
  },
  giveaway: {
    name: 'הגרלה',
    description: 'מספר המשתתפים והזוכה',
    portrait: [20, 30, 60, 14],
    landscape: [35, 30, 30, 22],
  },
  followAlert: {
    name: 'התראת עוקב',
    description: 'כרטיס עם התמונה והשם של כל עוקב חדש',
    portrait: [8, 50, 74, 10],
    landscape: [30, 70, 40, 16],
  },
  likeAlert: {
    name: 'התראת לייקים',
    description: 'מי ששולח לייקים מופיע עם לבבות',
    portrait: [8, 62, 74, 8],
    landscape: [30, 58, 40, 12],
  },
  podium: {
    name: 'טופ 3 בשידור',
    description: 'שלושת התומכים המובילים על במה עם כתר',
    portrait: [8, 22, 74, 24],
    landscape: [70, 18, 28, 34],
  },
  totalFollowers: {
    name: 'סה״כ עוקבים',
    description: 'מספר העוקבים של הערוץ, מתעדכן בזמן אמת',
    portrait: [30, 8, 40, 23],
    landscape: [3, 4, 18, 26],
  },
  lastGift: {
    name: 'המתנה האחרונה',
    description: 'כל מתנה מקבלת רגע משלה: הילה, גל הדף וניצוצות, עם קומבו ×מספר ותור שלא מפגר',
    portrait: [20, 22, 60, 40],
    landscape: [3, 34, 34, 64],
  },
  topGift: {
    name: 'המתנה הגבוהה השבוע',
    description: 'המתנה היקרה ביותר מתחילת השבוע',
    portrait: [30, 28, 40, 22],
    landscape: [3, 52, 20, 40],
  },
  coinJar: {
    name: 'צנצנת מטבעות',
    description: 'כל מתנה נופלת לצנצנת שמתמלאת',
    portrait: [62, 20, 22, 22],
    landscape: [82, 56, 15, 38],
  },
  fireworks: {
    name: 'זיקוקים',
    description: 'זיקוקים על המסך במתנה גדולה',
    portrait: [0, 8, 100, 60],
    landscape: [0, 0, 100, 100],
  },
  supportLink: {
    name: 'לינק תמיכה',
    description: 'כרטיס עם הלינק לתמיכה בך',
    portrait: [10, 84, 70, 5],
    landscape: [30, 88, 40, 8],
  },
  actionsSlider: {
    name: 'סליידר אקשנים',
    description: 'מראה לצופים איזו מתנה מפעילה מה',
    portrait: [60, 55, 34, 22],
    landscape: [78, 40, 18, 36],
  },
  giftBattle: {
    name: 'אתגר מתנות',
    description: 'עד 4 קבוצות, כל אחת עם המתנות שלה, נגד השעון',
    portrait: [8, 14, 84, 30],
    landscape: [30, 4, 40, 42],
  },
  coinChallenge: {
    name: 'אתגר מטבעות',
    description: 'הצופים מתחרים במטבעות נגד השעון, והמובילים עולים לפודיום',
    portrait: [18, 14, 64, 50],
    landscape: [36, 6, 28, 88],
  },
  musicPlayer: {
    name: 'נגן מוזיקה',
    description: 'השיר שמתנגן ומי ביקש אותו, והתור',
    portrait: [8, 66, 74, 14],
    landscape: [3, 70, 30, 26],
  },
  giftGallery: {
    name: 'גלריית מתנות',
    description: 'מתנות הגלריה השבועית: מי ידליק כל מתנה',
    portrait: [26, 24, 48, 34],
    landscape: [70, 20, 27, 60],
  },
  entrance: {
    category: 'alerts',
    name: 'כניסה לשידור',
    description: 'מברך כל צופה שנכנס, באנימציה משלו',
    portrait: [8, 30, 84, 18],
    landscape: [30, 20, 40, 30],
  },
  levelUp: {
    category: 'alerts',
    name: 'עלייה ברמה',
    description: 'חוגג צופה שעלה ברמה במועדון המעריצים',
    portrait: [15, 28, 70, 24],
    landscape: [35, 20, 30, 36],
  },
  treasureBox: {
    category: 'gifts',
    name: 'תיבת אוצר',
    description: 'תיבת האוצר שצופה הפיל, עם ספירה לאחור',
    portrait: [20, 24, 60, 28],
    landscape: [38, 20, 24, 44],
  },
  eventBar: {
    category: 'alerts',
    name: 'פס אירועים',
    description: 'העוקב, המתנה והשיתוף האחרונים בפס אחד',
    portrait: [4, 9, 92, 6],
    landscape: [20, 3, 60, 8],
  },
  tapGoal: {
    category: 'meters',
    name: 'יעד הקשות',
    description: 'מתמלא מהלייקים ומתחיל מחדש בכל סיבוב',
    portrait: [30, 20, 40, 22],
    landscape: [40, 10, 20, 40],
  },
  hypeTrain: {
    category: 'meters',
    name: 'רכבת התלהבות',
    description: 'רמות שעולות כשהמתנות מגיעות מהר',
    portrait: [6, 9, 88, 9],
    landscape: [25, 3, 50, 14],
  },
  healthBar: {
    category: 'meters',
    name: 'מד חיים',
    description: 'מתנות פוגעות או מרפאות, כמו במשחק',
    portrait: [8, 9, 84, 6],
    landscape: [25, 4, 50, 9],
  },
  likeBalloon: {
    category: 'meters',
    name: 'בלון לייקים',
    description: 'בלון שמתנפח מהלייקים ומתפוצץ ביעד',
    portrait: [62, 20, 30, 22],
    landscape: [80, 20, 16, 40],
  },
  goalRotator: {
    category: 'meters',
    name: 'יעדים מתחלפים',
    description: 'כמה יעדים בתור, אחד אחרי השני',
    portrait: [6, 8, 76, 7],
    landscape: [30, 4, 40, 11],
  },
  topStreak: {
    category: 'gifts',
    name: 'רצף מתנות',
    description: 'הקומבו שרץ עכשיו, מדורג מ־C עד SSS, ושיא הרצף של השידור',
    portrait: [25, 30, 50, 12],
    landscape: [3, 40, 22, 18],
  },
  stats: {
    category: 'basic',
    name: 'נתוני השידור',
    description: 'צופים, לייקים, מתנות וקצב, עם שינוי בדקה האחרונה וקו מגמה',
    portrait: [4, 9, 92, 6],
    landscape: [20, 3, 60, 8],
  },
  giftCannon: {
    category: 'reactions',
    name: 'תותח מתנות',
    description: 'כל מתנה נורית על המסך עם התמונה של השולח',
    portrait: [0, 30, 100, 50],
    landscape: [0, 10, 100, 80],
  },
  emoteWall: {
    category: 'reactions',
    name: 'קיר אימוג׳ים',
    description: 'האימוג׳ים מהצ׳אט עפים על המסך',
    portrait: [0, 8, 100, 80],
    landscape: [0, 0, 100, 100],
  },
  avatarBomb: {
    category: 'reactions',
    name: 'פצצת אווטרים',
    description: 'התמונות של השולחים קופצות ומתפוצצות',
    portrait: [0, 20, 100, 70],
    landscape: [0, 0, 100, 100],
  },
  lootDrop: {
    category: 'reactions',
    name: 'שלל מטבעות',
    description: 'מטבעות נופלים, והצופים כותבים בצ׳אט כדי לתפוס',
    portrait: [0, 30, 100, 60],
    landscape: [0, 20, 100, 80],
  },
  poll: {
    category: 'games',
    name: 'סקר',
    description: 'סקר או תחזית בנקודות: הצופים מצביעים בצ׳אט או במתנה',
    portrait: [8, 20, 84, 30],
    landscape: [30, 16, 40, 56],
  },
  quiz: {
    category: 'games',
    name: 'חידון',
    description: 'שאלות עם תשובות, והצופים עונים בצ׳אט',
    portrait: [8, 20, 84, 32],
    landscape: [30, 16, 40, 60],
  },
  bingo: {
    category: 'games',
    name: 'בינגו',
    description: 'לוח בינגו שהצופים ממלאים יחד',
    portrait: [18, 20, 64, 37],
    landscape: [36, 14, 28, 64],
  },
  guessNumber: {
    category: 'games',
    name: 'נחש את המספר',
    description: 'הצופים מנחשים, והמד מראה חם או קר',
    portrait: [20, 24, 60, 22],
    landscape: [36, 20, 28, 30],
  },
  queue: {
    category: 'games',
    name: 'תור צופים',
    description: 'הצופים נכנסים לתור, והבא בתור עולה',
    portrait: [48, 17, 50, 31],
    landscape: [75, 20, 22, 40],
  },
  rocketCrash: {
    category: 'games',
    name: 'טיל המכפיל',
    description: 'הטיל עולה והמכפיל איתו. קופצים לפני שהוא מתפוצץ',
    portrait: [8, 16, 84, 34],
    landscape: [30, 10, 40, 66],
  },
  battleRoyale: {
    category: 'games',
    name: 'קרב רויאל',
    description: 'הצופים נכנסים לזירה, הסערה מעיפה אותם, והאחרון שנשאר זוכה',
    portrait: [10, 14, 80, 40],
    landscape: [32, 8, 36, 76],
  },
  hotPotato: {
    category: 'games',
    name: 'פצצה מתקתקת',
    description: 'הפצצה עוברת בין הכותבים בצ׳אט. אצל מי שהיא מתפוצצת, נשרף',
    portrait: [14, 18, 72, 32],
    landscape: [34, 12, 32, 62],
  },
  wordle: {
    category: 'words',
    name: 'וורדל',
    description: 'הצופים מנחשים מילה, אות אחרי אות',
    portrait: [18, 14, 64, 44],
    landscape: [36, 6, 28, 84],
  },
  hangman: {
    category: 'words',
    name: 'איש תלוי',
    description: 'מנחשים אותיות לפני שנגמרים החיים',
    portrait: [12, 16, 76, 36],
    landscape: [32, 10, 36, 76],
  },
  scramble: {
    category: 'words',
    name: 'מילה מבולגנת',
    description: 'מי יסדר את האותיות ראשון',
    portrait: [10, 20, 80, 22],
    landscape: [30, 16, 40, 40],
  },
  wordChain: {
    category: 'words',
    name: 'שרשרת מילים',
    description: 'כל מילה מתחילה באות שבה נגמרה הקודמת',
    portrait: [26, 14, 48, 44],
    landscape: [38, 8, 24, 80],
  },
  oddOneOut: {
    category: 'words',
    name: 'יוצא הדופן',
    description: 'ארבע תמונות, ומצביעים על זו שלא שייכת',
    portrait: [8, 20, 84, 26],
    landscape: [26, 18, 48, 50],
  },
  bossBattle: {
    category: 'games',
    name: 'קרב בוס',
    description: 'הצופים מורידים לבוס חיים במתנות ובלייקים',
    portrait: [8, 14, 84, 34],
    landscape: [30, 6, 40, 60],
  },
  throneKing: {
    category: 'games',
    name: 'מלך הכס',
    description: 'התומך הגדול יושב על הכס עד שמישהו עוקף אותו',
    portrait: [22, 14, 56, 31],
    landscape: [39, 8, 22, 52],
  },
  announcements: {
    category: 'basic',
    name: 'הודעות מתחלפות',
    description: 'הודעות וכתוביות שמתחלפות לפי זמן, או עולות בפקודה בצ׳אט',
    portrait: [5, 80, 90, 9],
    landscape: [25, 84, 50, 11],
  },
  giftFeed: {
    category: 'gifts',
    name: 'פיד מתנות',
    description: 'המתנות האחרונות, רצפים מאוחדים ומתנות גדולות מודגשות',
    portrait: [4, 52, 62, 26],
    landscape: [3, 40, 25, 44],
  },
  profileCard: {
    category: 'other',
    name: 'כרטיס פרופיל',
    description: 'הפרופיל שלך עם קריאה לעקוב, קוד QR וחגיגה על כל עוקב',
    portrait: [26, 22, 48, 38],
    landscape: [40, 14, 20, 60],
  },
  giftHint: {
    category: 'gifts',
    name: 'רמז מתנה',
    description: 'איזו מתנה כדאי לשלוח ומה היא עושה, עם מונה חי',
    portrait: [62, 46, 34, 22],
    landscape: [80, 36, 16, 30],
  },
  viewerShowcase: {
    category: 'viewers',
    name: 'צופה בזרקור',
    description: 'צופה אחד בכל פעם מהפעילים בשידור, בהילת ניאון',
    portrait: [30, 18, 40, 26],
    landscape: [42, 12, 16, 40],
  },
  supportBadge: {
    category: 'viewers',
    name: 'תג תומך',
    description: 'תג לתומך הגדול של השידור, של כל הזמנים או למנוי האחרון',
    portrait: [6, 25, 54, 8],
    landscape: [3, 30, 24, 11],
  },
  pointsChange: {
    category: 'viewers',
    name: 'שינוי נקודות',
    description: 'תמונת הצופה עולה עם מונה הנקודות שהרוויח',
    portrait: [4, 34, 40, 34],
    landscape: [4, 20, 18, 60],
  },
  tiktokBattle: {
    category: 'games',
    name: 'קרב טיקטוק',
    description: 'הניקוד של שני הצדדים בקרב, חי, גם כשהיריב מפעיל ערפל',
    portrait: [2, 30, 96, 16],
    landscape: [20, 4, 60, 20],
  },
};

export interface WidgetKindInfo {
  name: string;
  description: string;
}

export const widgetKindInfo = translatedOnce(
  () =>
    Object.fromEntries(
      Object.entries(rows).map(([kind, row]) => [
        kind,
        { name: translate(row.name), description: translate(row.description) },
      ]),
    ) as Record<WidgetKind, WidgetKindInfo>,
);

const rectOf = ([x, y, w, h]: Box): WidgetRect => ({ x, y, w, h });

export const defaultWidgetRect = (kind: WidgetKind): Record<Orientation, WidgetRect> => ({
  portrait: rectOf(rows[kind].portrait),
  landscape: rectOf(rows[kind].landscape),
});

export const categoryOf = (kind: RegistryWidgetKind): CatalogueGroupKey => rows[kind].category;
