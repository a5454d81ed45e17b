/*
 * Holds the looks that the word games can be drawn in, three for each of the five kinds, and finds
 * one of them by the id that a widget has stored. Names and descriptions go through `translate`,
 * so the table is built inside `translatedOnce` and is reached by calling `wordThemes()`.
 * `wordTheme` is the way from a game and an id to a theme, both for the frame around a game and
 * for its glow. The loop at the end runs on import, so loading this module is what registers the
 * glows.
 */
import type { WordGameKind } from '@/core/model/games/words/wordRules';
import { translate, translatedOnce } from '@/core/model/text/translate';
import { type LookTheme, registerGlow } from '@/overlay/looks';
import type { ThemeTable } from '@/overlay/looks/registerThemes';
import { momentTheme } from '@/overlay/looks/registerThemes';

/**
 * The accent stands beside the glow because the two may differ: `press` has a red accent but a
 * nearly black shadow.
 */
export interface WordTheme extends LookTheme {
  /** As `#rrggbb`. */
  accent: string;
}

/**
 * `color` falls back to `accent`, which works only while `accent` comes before it in the list. So
 * `flap` glows in its own `#f5b301`, while `stars` has the accent `#9b8cff` and glows in
 * `#ffe98a`.
 */
const theme = (
  id: string,
  name: string,
  description: string,
  accent: string,
  style: 'soft' | 'neon' | 'shadow',
  color = accent,
): WordTheme => ({ id, name, description, accent, glow: { style, color } });

/** Three designs a game; the first is that of a new widget. */
export const wordThemes = translatedOnce(
  (): Readonly<Record<WordGameKind, ThemeTable<WordTheme>>> => ({
    wordle: [
      theme(
        'flap',
        translate('לוח המראות'),
        translate('אותיות על לוח מתהפך של שדה תעופה, עם נקישה מכנית בכל שורה'),
        '#f5b301',
        'soft',
      ),
      theme(
        'neon',
        translate('רשת ניאון'),
        translate('אריחי זכוכית כהים שנדלקים בקווי אור'),
        '#36e2ff',
        'neon',
      ),
      theme(
        'press',
        translate('דפוס'),
        translate('אותיות עופרת שנלחצות לנייר שמנת'),
        '#b8432c',
        'shadow',
        '#1f1b16',
      ),
    ],
    hangman: [
      theme(
        'rocket',
        translate('שיגור טיל'),
        translate('כל טעות מרכיבה עוד חלק בטיל. ניצחון: הטיל ממריא. הפסד: פיצוץ על המנחת'),
        '#ff8c42',
        'soft',
      ),
      theme(
        'ice',
        translate('קוביית קרח'),
        translate('קוביית קרח שנמסה ונסדקת עם כל טעות'),
        '#7fe3ff',
        'neon',
      ),
      theme('ring', translate('טבעת חיים'), translate('טבעת נקייה שכל פלח בה הוא חיים'), '#ff3b5c', 'soft'),
    ],
    scramble: [
      theme(
        'cosmic',
        translate('קוסמי'),
        translate('אותיות כמו כוכבי לכת על קשת, שמתיישרות למילה כשמישהו פותר'),
        '#a78bfa',
        'neon',
      ),
      theme('keys', translate('מקלדת'), translate('מקשים של מקלדת עם פס זמן דק'), '#ff2d55', 'soft'),
      theme(
        'tubes',
        translate('צינורות ניאון'),
        translate('אותיות בתוך צינורות אור שמזמזמים'),
        '#00e5ff',
        'neon',
      ),
    ],
    wordChain: [
      theme(
        'stars',
        translate('קבוצת כוכבים'),
        translate('כל מילה היא כוכב, והשמיים מתבהרים ככל שהשרשרת מתארכת'),
        '#9b8cff',
        'neon',
        '#ffe98a',
      ),
      theme(
        'metro',
        translate('קו רכבת'),
        translate('כל מילה היא תחנה בקו, עם שלט מצב בתחתית'),
        '#f5a623',
        'soft',
      ),
      theme(
        'thread',
        translate('חוט נקי'),
        translate('רשימה נקייה על חוט עם מד לאבן הדרך הבאה'),
        '#ff2d55',
        'soft',
      ),
    ],
    oddOneOut: [
      theme(
        'conveyor',
        translate('פס ייצור'),
        translate('הפריטים נוסעים על מסוע, וזרוע מעיפה את יוצא הדופן לפח'),
        '#ffb020',
        'soft',
      ),
      theme(
        'board',
        translate('לוח שעם'),
        translate('ארבע תמונות נעוצות בלוח, וטוש אדום מקיף את יוצא הדופן'),
        '#d94f3d',
        'shadow',
        '#2a1a0e',
      ),
      theme(
        'clean',
        translate('נקי'),
        translate('ריבוע של ארבעה כרטיסים, יוצא הדופן מתרומם וזוהר'),
        '#22c55e',
        'soft',
      ),
    ],
  }),
);

/**
 * `id` is `unknown` since it comes straight from the settings of a widget, where nothing vouches
 * for its type.
 */
export const wordTheme = (kind: WordGameKind, id: unknown): WordTheme => momentTheme(wordThemes()[kind], id);

// A new kind of game does not compile in the table above until it has themes, but this list does
// not complain: add the kind here too. The theme is looked up when the glow is asked for, not at
// registration, so it follows the settings of that moment.
for (const kind of ['wordle', 'hangman', 'scramble', 'wordChain', 'oddOneOut'] as const)
  registerGlow(kind, settings => wordTheme(kind, settings.theme).glow);
