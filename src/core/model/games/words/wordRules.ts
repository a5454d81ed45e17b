import { translate, translatedOnce } from '../../text/translate';
import type { WordLang } from './letters';

/** What the streamer decides about a word game. */
export const wordDifficulties = ['easy', 'normal', 'hard'] as const;
export type WordDifficulty = (typeof wordDifficulties)[number];

export const difficultyNames = translatedOnce(
  (): Readonly<Record<WordDifficulty, string>> => ({
    easy: translate('קל'),
    normal: translate('רגיל'),
    hard: translate('קשה'),
  }),
);

export const wordCategories = ['animals', 'food', 'places', 'objects', 'nature', 'jobs', 'sports'] as const;
export type WordCategory = (typeof wordCategories)[number];

/** In Hebrew and English: boards speak the language of their round. */
// untranslated: each in both
export const wordCategoryTexts: Readonly<Record<WordCategory, readonly [he: string, en: string]>> = {
  animals: ['חיות', 'Animals'],
  food: ['אוכל', 'Food'],
  places: ['מקומות', 'Places'],
  objects: ['חפצים', 'Objects'],
  nature: ['טבע', 'Nature'],
  jobs: ['מקצועות', 'Jobs'],
  sports: ['ספורט', 'Sports'],
};

/** For the dashboard, in its own language. */
export const wordCategoryNames = translatedOnce(
  (): Readonly<Record<WordCategory, string>> => ({
    animals: translate('חיות'),
    food: translate('אוכל'),
    places: translate('מקומות'),
    objects: translate('חפצים'),
    nature: translate('טבע'),
    jobs: translate('מקצועות'),
    sports: translate('ספורט'),
  }),
);

interface HintGift {
  on: boolean;
  /** A gift's name; empty for any. */
  gift: string;
  minCoins: number;
}

export interface CommonWordRules {
  lang: WordLang;
  /** What viewers write before a guess. It is always taken off a message, also when it isn't required. */
  command: string;
  requirePrefix: boolean;
  followersOnly: boolean;
  /** Seconds that a viewer waits after a guess of theirs was taken. */
  cooldown: number;
  /** Seconds until the next round starts by itself; 0 for never. */
  autoNext: number;
  hintGift: HintGift;
  difficulty: WordDifficulty;
}

export interface WordleRules extends CommonWordRules {
  rows: number;
  /** Only words of the list count. */
  strict: boolean;
  /** The streamer's own word for the coming round. */
  custom: string;
}
export interface HangmanRules extends CommonWordRules {
  lives: number;
  hints: number;
  category: WordCategory | 'any';
  custom: string;
}
export interface ScrambleRules extends CommonWordRules {
  /** 0 for a round without a clock. */
  seconds: number;
  hints: number;
  category: WordCategory | 'any';
  custom: string;
}
export interface WordChainRules extends CommonWordRules {
  minLen: number;
  /** When no word is left for a letter, the chain goes on from another one. */
  rescue: boolean;
  /** The word that a chain opens with. */
  start: string;
}
export interface OddOneOutRules extends CommonWordRules {
  seconds: number;
  show: 'both' | 'icons' | 'labels';
}

export interface WordGameRules {
  wordle: WordleRules;
  hangman: HangmanRules;
  scramble: ScrambleRules;
  wordChain: WordChainRules;
  oddOneOut: OddOneOutRules;
}
export type WordGameKind = keyof WordGameRules;

const common = {
  lang: 'he',
  command: '!',
  followersOnly: false,
  hintGift: { on: false, gift: '', minCoins: 1 },
  difficulty: 'normal',
} as const;

export const wordGameDefaults: Readonly<WordGameRules> = {
  wordle: { ...common, requirePrefix: false, cooldown: 10, autoNext: 15, rows: 6, strict: true, custom: '' },
  hangman: {
    ...common,
    requirePrefix: true,
    cooldown: 3,
    autoNext: 15,
    lives: 6,
    hints: 2,
    category: 'any',
    custom: '',
  },
  scramble: {
    ...common,
    requirePrefix: false,
    cooldown: 2,
    autoNext: 15,
    seconds: 90,
    hints: 2,
    category: 'any',
    custom: '',
  },
  wordChain: {
    ...common,
    requirePrefix: false,
    cooldown: 5,
    autoNext: 0,
    minLen: 3,
    rescue: true,
    start: '',
  },
  oddOneOut: { ...common, requirePrefix: false, cooldown: 0, autoNext: 8, seconds: 25, show: 'both' },
};

/** The rules without the streamer's own word, which must not reach the stream before the round ends. */
export type PublicWordRules<Rules> = Omit<Rules, 'custom'> & { hasCustom: boolean };

export function publicWordConfig<Rules extends object>(rules: Rules): PublicWordRules<Rules> {
  const { custom, ...open } = rules as Rules & { custom?: unknown };
  return { ...open, hasCustom: typeof custom === 'string' && custom !== '' };
}
