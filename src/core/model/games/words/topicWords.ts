import type { Turn } from '../gameEngine';
import { vocabulary } from './vocabulary';
import { pickFresh } from './wordEngine';
import { type CommonWordRules, type WordCategory, wordCategories, wordCategoryTexts } from './wordRules';

export interface TopicWord {
  /** Folded. */
  answer: string;
  /** Its subject in the round's language; empty for the streamer's own words. */
  category: string;
}

/** A word or phrase of the subject that the rules ask for. */
export function drawTopicWord(
  { lang, difficulty, category }: CommonWordRules & { category: WordCategory | 'any' },
  fits: (word: string) => boolean,
  dealt: readonly string[],
  turn: Turn,
): TopicWord {
  const subjects = category === 'any' ? wordCategories : [category];
  const subjectOf = new Map<string, WordCategory>();
  for (const subject of subjects)
    for (const word of vocabulary[lang].topics(subject, difficulty))
      if (fits(word)) subjectOf.set(word, subject);
  const answer = pickFresh([...subjectOf.keys()], dealt, turn)!;
  return { answer, category: wordCategoryTexts[subjectOf.get(answer)!][lang === 'he' ? 0 : 1] };
}
