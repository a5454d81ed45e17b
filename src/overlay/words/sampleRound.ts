import { normalizePhrase, type WordLang } from '@/core/model/games/words/letters';
import {
  publicWordConfig,
  type WordGameKind,
  type WordGameRules,
  wordGameDefaults,
} from '@/core/model/games/words/wordRules';
import type { WordRoundBase, WordUser } from '@/core/model/games/words/wordStates';

// untranslated: each in both languages of the word games
const people: Record<WordLang, readonly (readonly [id: string, name: string])[]> = {
  he: [
    ['demo-noa', 'נועה'],
    ['demo-itay', 'איתי'],
    ['demo-dana', 'דנה'],
    ['demo-omer', 'עומר'],
  ],
  en: [
    ['demo-mia', 'Mia'],
    ['demo-leo', 'Leo'],
    ['demo-ava', 'Ava'],
    ['demo-sam', 'Sam'],
  ],
};

/** Players of the sample rounds, over and over. */
export function samplePlayer(lang: WordLang, place: number): WordUser {
  const [id, name] = people[lang][place % 4]!;
  return { id, name, avatar: '' };
}

/** What all sample rounds have in common; `seq` counts the moves so far. */
export const sampleBase = <Kind extends WordGameKind>(
  kind: Kind,
  lang: WordLang,
  base: number,
  seq: number,
  rules: Partial<WordGameRules[Kind]> = {},
): Omit<WordRoundBase<Kind, never>, 'phase'> => ({
  round: 1,
  seq,
  lang,
  command: '',
  startedAt: base,
  advanceAt: 0,
  board: [3, 2, 1].map((score, place) => ({ user: samplePlayer(lang, place), score })),
  config: publicWordConfig({ ...wordGameDefaults[kind], lang, ...rules }),
});

/** A word of the samples as the games compare it. */
export const folded = (text: string, lang: WordLang): string => normalizePhrase(text, lang) ?? text;
