import type { WordLang } from './letters';
import { letters, normalizePhrase, normalizeWord } from './letters';
import englishAccepted from './lists/en.accepted.txt?raw';
import englishAnswers from './lists/en.answers.txt?raw';
import englishDictionary from './lists/en.dictionary.txt?raw';
import englishTopics from './lists/en.topics.txt?raw';
import hebrewAccepted from './lists/he.accepted.txt?raw';
import hebrewAnswers from './lists/he.answers.txt?raw';
import hebrewDictionary from './lists/he.dictionary.txt?raw';
import hebrewTopics from './lists/he.topics.txt?raw';
import unfitWords from './lists/unfit.txt?raw';
import { type WordCategory, type WordDifficulty, wordCategories } from './wordRules';

/** The words of one language. Only engines may ask for it: the lists are no load for overlays. */
export interface Vocabulary {
  /** Words of five letters that people know, folded. */
  answers(difficulty: WordDifficulty): readonly string[];
  /** Whether a folded word of five letters is one. */
  isWord(word: string): boolean;
  /** Words and phrases of a subject, folded. */
  topics(category: WordCategory, difficulty: WordDifficulty): readonly string[];
  /** All that a chain may go on with after a letter. */
  startingWith(letter: string): ReadonlySet<string>;
  /** Of those, the well-known ones: what a hint may tell. */
  wellKnown(letter: string): readonly string[];
}

interface WordFiles {
  answers: string;
  accepted: string;
  topics: string;
  dictionary: string;
}

const files: Record<WordLang, WordFiles> = {
  he: {
    answers: hebrewAnswers,
    accepted: hebrewAccepted,
    topics: hebrewTopics,
    dictionary: hebrewDictionary,
  },
  en: {
    answers: englishAnswers,
    accepted: englishAccepted,
    topics: englishTopics,
    dictionary: englishDictionary,
  },
};

const linesOf = (file: string): string[] => file.split(/\r?\n/).filter(line => line && !line.startsWith('#'));
const wordsOf = (file: string): string[] => linesOf(file).flatMap(line => line.split(' '));

/** Lines such as "animals easy: cow, horse", by what stands before the colon. */
const headed = <Entry>(file: string, read: (rest: string) => Entry): Map<string, Entry> =>
  new Map(
    linesOf(file).map(line => {
      const colon = line.indexOf(': ');
      return [line.slice(0, colon), read(line.slice(colon + 2))];
    }),
  );

const present = <Item>(items: readonly (Item | null)[]): Item[] => items.filter(item => item !== null);

/** A list is read when it is first asked for: most streams play in one language, and many play no word game. */
const once = <Value>(read: () => Value): (() => Value) => {
  let value: { read: Value } | null = null;
  return () => {
    value ??= { read: read() };
    return value.read;
  };
};

function readWords(lang: WordLang, { answers, accepted, topics, dictionary }: WordFiles): Vocabulary {
  const fold = (words: string[]) => present(words.map(word => normalizeWord(word, lang)));
  const answerLists = once(() => headed(answers, rest => fold(rest.split(' '))));
  const acceptedWords = once(() => new Set([...wordsOf(accepted), ...[...answerLists().values()].flat()]));
  const topicLists = once(() =>
    headed(topics, rest => present(rest.split(', ').map(phrase => normalizePhrase(phrase, lang)))),
  );
  const byLetter = once(() => {
    const words = new Map<string, Set<string>>();
    for (const word of wordsOf(dictionary)) {
      const letter = letters(word)[0]!;
      const beginning = words.get(letter) ?? new Set();
      words.set(letter, beginning.add(word));
    }
    return words;
  });
  const known = once(() => [
    ...new Set([
      ...(answerLists().get('easy') ?? []),
      ...wordCategories.flatMap(category => topicLists().get(`${category} easy`) ?? []),
    ]),
  ]);
  const nothing: ReadonlySet<string> = new Set();
  return {
    answers: difficulty => answerLists().get(difficulty) ?? [],
    isWord: word => acceptedWords().has(word),
    topics: (category, difficulty) => topicLists().get(`${category} ${difficulty}`) ?? [],
    startingWith: letter => byLetter().get(letter) ?? nothing,
    wellKnown: letter => known().filter(word => word.startsWith(letter) && !word.includes(' ')),
  };
}

const unfit = once(() => new Set(wordsOf(unfitWords)));

/** Whether a folded guess holds abuse that must not stand on the stream: some games show what no list knows. */
export const isUnfit = (guess: string): boolean =>
  [...guess.split(' '), guess.replaceAll(' ', '')].some(word => unfit().has(word));

export const vocabulary: Readonly<Record<WordLang, Vocabulary>> = {
  he: readWords('he', files.he),
  en: readWords('en', files.en),
};
