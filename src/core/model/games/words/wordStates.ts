import type { GameViewer } from '../gameViewer';
import type { WordLang } from './letters';
import type { PublicWordRules, WordGameKind, WordGameRules } from './wordRules';

export type WordUser = GameViewer;

export interface WordScore {
  user: WordUser;
  score: number;
}

export interface WordRoundBase<Kind extends WordGameKind, Phase extends string> {
  phase: Phase | 'idle';
  /** Counts the rounds of this game; 0 before the first. */
  round: number;
  /** Counts the changes within the round. */
  seq: number;
  lang: WordLang;
  /** What viewers type before their answer; empty when they needn't. */
  command: string;
  startedAt: number;
  /** When the next round starts by itself; 0 when none is due. */
  advanceAt: number;
  /** This stream's players, the best first. */
  board: WordScore[];
  config: PublicWordRules<WordGameRules[Kind]>;
}

/** Once a round is over. */
interface Solved {
  winner?: WordUser;
  answer?: string;
}

export interface WordleRowRecord {
  word: string;
  /** One mark a letter. */
  marks: string;
  by: WordUser;
  at: number;
}

export interface WordleState extends WordRoundBase<'wordle', 'playing' | 'solved' | 'failed'>, Solved {
  length: number;
  rows: WordleRowRecord[];
  maxRows: number;
  /** Letters given away for the next row. */
  hints: { index: number; letter: string }[];
}

export interface HangmanState extends WordRoundBase<'hangman', 'playing' | 'solved' | 'failed'>, Solved {
  /** As people read them: null while hidden, a blank between words. */
  cells: (string | null)[];
  misses: { text: string; by: WordUser }[];
  lives: number;
  category: string;
  found?: { letter: string; by?: WordUser; at: number; hint?: boolean };
}

export interface ScrambleState extends WordRoundBase<'scramble', 'playing' | 'solved' | 'timeout'>, Solved {
  tiles: string[];
  category: string;
  /** 0 for a round without a clock. */
  endsAt: number;
  tries: number;
  hints: { first?: string; last?: string };
  answerTiles?: string[];
  solveMs?: number;
  endedAt?: number;
}

export interface ChainLink {
  word: string;
  by?: WordUser;
  at: number;
}

export interface WordChainState extends WordRoundBase<'wordChain', 'playing' | 'starving' | 'complete'> {
  count: number;
  best: number;
  next: string;
  /** The newest first. */
  links: ChainLink[];
  /** Words left that begin with `next`. */
  options: number;
  rescuedAt?: number;
  hint?: string;
}

export interface OddOneOutState extends WordRoundBase<'oddOneOut', 'voting' | 'revealed'> {
  /** Number of the board. */
  puzzle: number;
  tiles: { emoji: string; caption: string }[];
  endsAt: number;
  voters: number;
  /** Tiles that hints have ruled out. */
  out: number[];
  odd?: number;
  counts?: number[];
  subject?: string;
  oddSubject?: string;
  right?: number;
  firstRight?: WordUser;
}

export interface WordGameStates {
  wordle: WordleState;
  hangman: HangmanState;
  scramble: ScrambleState;
  wordChain: WordChainState;
  oddOneOut: OddOneOutState;
}
export type WordGameState = WordGameStates[WordGameKind];

declare module '../gameGroups' {
  interface WordGames extends Partial<WordGameStates> {}
}

export type WordRoundStatus = 'idle' | 'live' | 'over';

const livePhases: ReadonlySet<string> = new Set(['playing', 'starving', 'voting']);

export const wordRoundStatus = (state?: { phase?: string } | null): WordRoundStatus =>
  !state?.phase || state.phase === 'idle' ? 'idle' : livePhases.has(state.phase) ? 'live' : 'over';
