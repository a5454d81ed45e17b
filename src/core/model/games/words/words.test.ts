/*
 * Pins down how chat text becomes a guess and how a guess is marked, using small tables of input
 * and expected result, then walks through the vocabulary of both languages. The last two tests
 * depend on the word lists themselves, so editing a list can break them with no change in code.
 */
import { expect, test } from 'vitest';
import {
  displayLetters,
  displayWord,
  keyboardMarks,
  normalizePhrase,
  normalizeWord,
  wordleMarks,
} from './letters';
import { isUnfit, vocabulary } from './vocabulary';
import { guessIn } from './wordEngine';
import { wordCategories, wordDifficulties } from './wordRules';

// Vowel points go and a final letter takes its basic form, so ם is stored as מ. A blank, a digit,
// an empty text or the other alphabet gives null.
test.each([
  ['שָׁלוֹם', 'he', 'שלומ'],
  ['!Crane!', 'en', 'crane'],
  ['בית־ספר', 'he', 'ביתספר'],
  ['two words', 'en', null],
  ['cr4ne', 'en', null],
  ['', 'he', null],
  ['crane', 'he', null],
  ['well-known', 'en', null],
] as const)('%s in %s is read as %s', (text, lang, word) => {
  expect(normalizeWord(text, lang)).toBe(word);
});

test('phrases are read word by word and shown with their final letters', () => {
  const phrase = normalizePhrase('  גן   חיות ', 'he')!;
  expect(phrase).toBe('גנ חיות');
  expect(displayLetters(phrase, 'he').join('')).toBe('גן חיות');
  expect(displayWord('crane', 'en')).toBe('CRANE');
  expect(normalizePhrase('גן 2', 'he')).toBeNull();
});

// Exact places use up letters first: in `abbey` both b's go to the second and third place of
// `bbbxx`, so its first b earns `b`. What remains is given from the left: `speed` has two e's, so
// the third e of `eerie` earns `b`.
test.each([
  ['crane', 'react', 'yygyb'],
  ['crane', 'crate', 'gggbg'],
  ['גלידה', 'גבינה', 'gbgbg'],
  ['abbey', 'bbbxx', 'bggbb'],
  ['speed', 'eerie', 'yybbb'],
])('for %s the guess %s earns %s', (answer, guess, marks) => {
  expect(wordleMarks(answer, guess)).toBe(marks);
});

test('the keyboard keeps the best that is known of a letter', () => {
  const marks = keyboardMarks([
    { word: 'ab', marks: 'yb' },
    { word: 'ba', marks: 'yg' },
    { word: 'ab', marks: 'bb' },
  ]);
  expect([marks.get('a'), marks.get('b')]).toEqual(['g', 'y']);
});

// The command may stand before or after the guess. `called` tells whether it was there, and an
// empty command counts as called.
test.each([
  ['!מלך', '!', 'מלך', true],
  ['מלך!', '!', 'מלך', true],
  ['！crane', '!', 'crane', true],
  ['מלך', '!', 'מלך', false],
  ['!g crane', '!g', 'crane', true],
  ['crane', '', 'crane', true],
  ['מלך!🔥', '!', 'מלך', true],
])('%s with the command %s guesses %s', (message, command, text, called) => {
  expect(guessIn(message, command)).toEqual({ text, called });
});

test('every list has enough words of its kind, and each answer is a word that the chat may write', () => {
  for (const lang of ['he', 'en'] as const) {
    const words = vocabulary[lang];
    for (const difficulty of wordDifficulties) {
      const answers = words.answers(difficulty);
      expect(answers.length).toBeGreaterThan(100);
      // Comparing the misfits with an empty list makes a failure print the words themselves.
      expect(answers.filter(word => word.length !== 5 || !words.isWord(word))).toEqual([]);
      for (const category of wordCategories)
        expect(words.topics(category, difficulty).length).toBeGreaterThanOrEqual(39);
    }
    // A chain must be able to go on from the last letter of any easy answer.
    for (const letter of new Set([...words.answers('easy')].map(word => word.at(-1)!)))
      expect(words.startingWith(letter).size).toBeGreaterThan(5);
  }
});

test('no list holds what must not stand on a stream', () => {
  for (const lang of ['he', 'en'] as const) {
    const { answers, topics, startingWith } = vocabulary[lang];
    // Final forms are absent, as normalised words don't contain them.
    const alphabet = lang === 'he' ? 'אבגדהוזחטיכלמנסעפצקרשת' : 'abcdefghijklmnopqrstuvwxyz';
    const all = [
      ...wordDifficulties.flatMap(difficulty => [
        ...answers(difficulty),
        ...wordCategories.flatMap(category => topics(category, difficulty)),
      ]),
      ...[...alphabet].flatMap(letter => [...startingWith(letter)]),
    ];
    // Without this, empty lists would pass the next check.
    expect(all.length).toBeGreaterThan(10_000);
    expect(all.filter(isUnfit)).toEqual([]);
  }
  expect(['moron', 'bitch', 'pussy'].filter(word => vocabulary.en.isWord(word))).toEqual([]);
});
