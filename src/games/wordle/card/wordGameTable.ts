/*
 * Describes the word games for the streamer's card: an icon, translated texts, a hint for test
 * guesses and, where the streamer may set the word, the label and maximum of that field. Callers
 * get the list by calling `wordGameTable()`, since the texts depend on the language of the
 * program. The card draws one tab for each entry and hands the chosen entry to the form of its
 * rules.
 */
import type { IconName } from '@/core/kit/drawings/iconNames';
import type { WordGameKind } from '@/core/model/games/words/wordRules';
import { translate, translatedOnce } from '@/core/model/text/translate';

export interface WordGameEntry {
  /**
   * The card finds an entry by this and looks up the state of the game under it, so no two entries
   * may share one.
   */
  kind: WordGameKind;
  icon: IconName;
  /**
   * Stands on the tab, and names the game for the button that adds it to the studio.
   */
  name: string;
  description: string;
  /** What a test guess may be. */
  testHint: string;
  /** Absent where the streamer can't choose the word. */
  ownWord?: { label: string; max: number };
}

/** In the order of the tabs. */
export const wordGameTable = translatedOnce((): readonly WordGameEntry[] => [
  {
    kind: 'wordle',
    icon: 'grid',
    name: translate('וורדל'),
    description: translate(
      'הצ׳אט מנחש יחד מילה בת 5 אותיות. מילים שלא ברשימה לא נספרות, וכל צופה מחכה בין ניחוש לניחוש.',
    ),
    testHint: translate('מילה בת 5 אותיות'),
    ownWord: { label: translate('מילה משלכם (5 אותיות)'), max: 5 },
  },
  {
    kind: 'hangman',
    icon: 'edit',
    name: translate('איש תלוי'),
    description: translate('אות אחת מנחשת אות, יותר מאות מנסה לפתור. כל טעות מורידה חיים לכולם.'),
    testHint: translate('אות, או את כל המילה'),
    ownWord: { label: translate('מילה או ביטוי משלכם'), max: 40 },
  },
  {
    kind: 'scramble',
    icon: 'refresh',
    name: translate('מילה מבולגנת'),
    description: translate('האותיות מבולגנות, ומי שכותב את המילה ראשון מנצח.'),
    testHint: translate('המילה המסודרת'),
    ownWord: { label: translate('מילה משלכם'), max: 14 },
  },
  {
    kind: 'wordChain',
    icon: 'link',
    name: translate('שרשרת מילים'),
    description: translate('כל מילה מתחילה באות שבה נגמרה הקודמת, בלי לחזור על מילים. משחק שיתופי בלי סוף.'),
    testHint: translate('מילה שמתחילה באות שעל הלוח'),
    ownWord: { label: translate('מילת פתיחה'), max: 20 },
  },
  {
    kind: 'oddOneOut',
    icon: 'image',
    name: translate('יוצא הדופן'),
    description: translate('ארבע תמונות, שלוש מאותו נושא. כל צופה מצביע פעם אחת, והתוצאה נחשפת בסוף הזמן.'),
    testHint: translate('מספר 1-4 או שם התמונה'),
  },
]);
