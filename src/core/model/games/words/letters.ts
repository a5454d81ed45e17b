// untranslated file: an alphabet
import { plainSigns } from '../../chat/typedText';

/** The letters of the word games' two languages, and how guesses are read, judged and shown. */
export type WordLang = 'he' | 'en';

/** U+0591 to U+05C7: points, accents and what belongs to them, such as the maqaf. */
const hebrewMarks = /[\u0591-\u05c7]/g;
const finalForms = new Map([
  ['כ', 'ך'],
  ['מ', 'ם'],
  ['נ', 'ן'],
  ['פ', 'ף'],
  ['צ', 'ץ'],
]);
const regularForms = new Map([...finalForms].map(([regular, final]) => [final, regular]));

export const alphabets: Record<WordLang, string> = {
  he: 'אבגדהוזחטיכלמנסעפצקרשת',
  en: 'abcdefghijklmnopqrstuvwxyz',
};

export const letters = (text: string): string[] => [...text];

export function foldLetter(letter: string): string {
  const small = letter.toLowerCase();
  return regularForms.get(small) ?? small;
}

const bare = (text: string): string => plainSigns(text).replace(hebrewMarks, '').trim();
const edges = /^[^\p{L}]+|[^\p{L}]+$/gu;

/** One word as the games compare it, or null for anything else. */
export function normalizeWord(text: string, lang: WordLang): string | null {
  const word = bare(text).replace(edges, '');
  if (!word) return null;
  const folded = letters(word).map(foldLetter);
  return folded.every(letter => alphabets[lang].includes(letter)) ? folded.join('') : null;
}

/** Several words, one blank apart; null as soon as one of them isn't a word. */
export function normalizePhrase(text: string, lang: WordLang): string | null {
  const words = bare(text)
    .split(/\s+/)
    .filter(Boolean)
    .map(word => normalizeWord(word, lang));
  return words.length > 0 && words.every(word => word !== null) ? words.join(' ') : null;
}

export const caseFor = (text: string, lang: WordLang): string => (lang === 'en' ? text.toUpperCase() : text);

/** A folded word or phrase as people read it: with final letters in Hebrew, in capitals in English. */
export function displayLetters(folded: string, lang: WordLang): string[] {
  const all = letters(folded);
  if (lang === 'en') return all.map(letter => letter.toUpperCase());
  return all.map((letter, place) => {
    const next = all[place + 1];
    return next === undefined || next === ' ' ? (finalForms.get(letter) ?? letter) : letter;
  });
}

export const displayWord = (folded: string, lang: WordLang): string => displayLetters(folded, lang).join('');

/** Of a guessed letter: in its place, elsewhere in the word, or not in it. */
export type LetterMark = 'g' | 'y' | 'b';

const markRank: Readonly<Record<string, number>> = { b: 1, y: 2, g: 3 };

/** One mark a letter. Repeated letters earn no more marks than the answer has of them, the first ones first. */
export function wordleMarks(answer: string, guess: string): string {
  const wanted = letters(answer);
  const guessed = letters(guess);
  const left = new Map<string, number>();
  const marks: LetterMark[] = guessed.map(() => 'b');
  for (const [place, letter] of wanted.entries()) {
    if (guessed[place] === letter) marks[place] = 'g';
    else left.set(letter, (left.get(letter) ?? 0) + 1);
  }
  for (const [place, letter] of guessed.entries()) {
    const count = left.get(letter) ?? 0;
    if (marks[place] === 'g' || count === 0) continue;
    marks[place] = 'y';
    left.set(letter, count - 1);
  }
  return marks.join('');
}

/** The best that is known of each letter. */
export function keyboardMarks(
  rows: readonly { word: string; marks: string }[],
): ReadonlyMap<string, LetterMark> {
  const best = new Map<string, LetterMark>();
  for (const { word, marks } of rows)
    for (const [place, letter] of letters(word).entries()) {
      const mark = marks[place] ?? '';
      if ((markRank[mark] ?? 0) > (markRank[best.get(letter) ?? ''] ?? 0))
        best.set(letter, mark as LetterMark);
    }
  return best;
}
