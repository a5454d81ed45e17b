import { currentLanguage, translate, translatedOnce } from '@/core/model/text/translate';
import { type FaqEntry, faqEntries } from './faqEntries';

// untranslated: what Hebrew words begin with when a small word is written together with them
const hebrewPrefixes = [
  'וכש',
  'וש',
  'וה',
  'וב',
  'ול',
  'ומ',
  'שה',
  'שב',
  'של',
  'כש',
  'מה',
  'לה',
  'בה',
  'ו',
  'ה',
  'ב',
  'ל',
  'מ',
  'ש',
  'כ',
];

// untranslated: as people type them
const synonyms = new Map([
  ['סטודיו', 'studio'],
  ['אוברליי', 'אוברלי'],
  ['אוברליים', 'אוברלי'],
  ['ווידגט', 'אוברלי'],
  ['וידגט', 'אוברלי'],
  ['אוטומציות', 'אוטומציה'],
  ['אקשנים', 'אקשן'],
  ['פעולות', 'פעולה'],
  ['מתנות', 'מתנה'],
  ['זיקוקים', 'זיקוק'],
  ['יעדים', 'יעד'],
  ['שירים', 'שיר'],
  ['הגרלות', 'הגרלה'],
  ['תומכים', 'תומך'],
  ['צלילים', 'צליל'],
  ['סאונדים', 'סאונד'],
  ['הקראות', 'הקראה'],
  ['tiktok', 'טיקטוק'],
  ['חיבורים', 'חיבור'],
]);

// untranslated: as people type them
const phrases = [
  ['לייב סטודיו', 'studio'],
  ['טיק טוק', 'טיקטוק'],
] as const;

const normaliseFaqText = (text: string): string =>
  text
    .toLowerCase()
    // Accents and vowel points are often left out; the vowels of Indian scripts are marks as well, and stay.
    .normalize('NFD')
    .replace(/[\u0300-\u036f\u0591-\u05c7\u064b-\u0652׳'"״]/g, '')
    .replace(/[^\p{L}\p{M}\p{N}\s]/gu, ' ')
    .replace(/\s+/g, ' ')
    .trim();

function stripHebrewPrefix(word: string): string {
  if (!/[א-ת]/.test(word)) return word;
  const prefix = hebrewPrefixes.find(each => word.startsWith(each) && word.length - each.length >= 3);
  return prefix ? word.slice(prefix.length) : word;
}

/** The form under which a word is looked for. */
function plainForm(word: string): string {
  const known = synonyms.get(word);
  return known ? translate(known) : word;
}

const chinese = new Intl.Segmenter('zh', { granularity: 'word' });

const chineseKeywords = translatedOnce(() =>
  [...new Set(faqEntries().flatMap(({ keywords }) => keywords))].filter(word =>
    /^\p{Script=Han}+$/u.test(word),
  ),
);

/** Chinese writes its words together, and the browser cuts some apart that are looked for. */
const wordsOf = (text: string): string[] =>
  /\p{Script=Han}/u.test(text)
    ? [
        ...Array.from(chinese.segment(text), ({ segment }) => segment),
        ...chineseKeywords().filter(word => text.includes(word)),
      ]
    : [text];

export function faqTokens(text: string): string[] {
  const plain = phrases.reduce(
    (rest, [typed, becomes]) => rest.replaceAll(typed, translate(becomes)),
    normaliseFaqText(text),
  );
  return plain
    .split(' ')
    .flatMap(wordsOf)
    .filter(word => word.length >= 2)
    .map(plainForm)
    .flatMap(word => [...new Set([word, plainForm(stripHebrewPrefix(word))])]);
}

/** An answer that fits less is none. */
const leastScore = 3;

/** What so many questions hold, such as "how" and "do", says nothing of what is asked. */
const commonFrom = 3;

/** Hebrew asks with a word or two; in other languages those that all questions share make up half of them. */
const commonWords = translatedOnce((): ReadonlySet<string> => {
  if (currentLanguage().code === 'he') return new Set();
  const counts = new Map<string, number>();
  for (const { question } of faqEntries())
    for (const word of new Set(faqTokens(question))) counts.set(word, (counts.get(word) ?? 0) + 1);
  return new Set([...counts.keys()].filter(word => counts.get(word)! >= commonFrom));
});

function faqScore({ question, keywords }: FaqEntry, tokens: ReadonlySet<string>): number {
  const known = keywords.map(normaliseFaqText);
  const asked = [...new Set(faqTokens(question))];
  let score = 0;
  for (const token of tokens) {
    if (known.includes(token)) score += 3;
    else if (token.length >= 3 && known.some(word => word.length >= 3 && isBeginning(word, token)))
      score += 1.5;
    if (asked.includes(token) && !commonWords().has(token)) score += 1;
  }
  // Of two that know the words, the one whose question was asked whole.
  const share = asked.filter(word => tokens.has(word)).length / asked.length;
  return score < leastScore && share < 1 ? 0 : score + 3 * share;
}

const isBeginning = (one: string, other: string) => one.startsWith(other) || other.startsWith(one);

/** The entries that answer a question, the best first; none when nothing fits well enough. */
export function matchFaq(text: string, limit = 3): FaqEntry[] {
  const tokens = new Set(faqTokens(text));
  return faqEntries()
    .map(entry => ({ entry, score: faqScore(entry, tokens) }))
    .filter(({ score }) => score > 0)
    .sort((one, other) => other.score - one.score)
    .slice(0, limit)
    .map(({ entry }) => entry);
}
