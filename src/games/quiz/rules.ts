import type { GameViewer } from '@/core/model/games/gameViewer';

/** What the quiz's parts agree on: the host that plays it, the card on the games page, and the overlay. */

export interface QuizQuestion {
  q: string;
  /** Two to four. */
  answers: string[];
  /** The place of the right one. */
  correct: number;
}

export interface QuizPack {
  id: string;
  name: string;
  questions: QuizQuestion[];
}

export interface QuizSetup {
  packId: string;
  /** How many questions. */
  count: number;
  /** For each question. */
  seconds: number;
  /** Viewers see the stream late: answers count so many seconds longer. */
  lateSec: number;
  order: 'pack' | 'random';
  /** `ladder`: the chat plays as one, and its first wrong answer ends the game. */
  mode: 'score' | 'ladder';
  /** Which answer of a viewer counts. */
  votes: 'first' | 'last';
  speedBonus: boolean;
  /** Whether the answer is shown when the time is up. */
  autoReveal: boolean;
  /** Seconds from an answer to the next question; 0 until the streamer goes on. */
  autoNext: number;
  /** Points for each right answer. */
  reward: number;
}

export const quizDefaults: QuizSetup = {
  packId: 'builtin-general',
  count: 10,
  seconds: 20,
  lateSec: 3,
  order: 'random',
  mode: 'score',
  votes: 'first',
  speedBonus: true,
  autoReveal: true,
  autoNext: 0,
  reward: 0,
};

/** What viewers write for an answer, by its place. */
export const answerLetters = ['A', 'B', 'C', 'D'] as const;

export interface QuizState {
  /** Another number is another quiz. */
  id: number;
  /** `locked`: the time is up, and the answer isn't shown yet. `final`: the quiz is over. */
  phase: 'idle' | 'question' | 'locked' | 'reveal' | 'final';
  mode: QuizSetup['mode'];
  packName: string;
  /** Of the question, from 0. */
  index: number;
  count: number;
  question: string;
  answers: string[];
  /** The place of the right answer; -1 while it is hidden. */
  correct: number;
  /** For each answer. */
  votes: number[];
  voters: number;
  startedAt: number;
  /** 0 while the clock is paused; once the answer is shown, the moment when it was. */
  endsAt: number;
  lateMs: number;
  seconds: number;
  /** Who has answered this question right, the quickest first. */
  right: GameViewer[];
  /** How many they are, where `right` holds only the first of them. */
  rightCount?: number;
  /** Best first. */
  board: { user: GameViewer; score: number; right: number }[];
  /** Of the ladder. */
  outcome: 'none' | 'won' | 'lost';
  /** 0 before the end. */
  endedAt: number;
  packs: { id: string; name: string; count: number }[];
  /** The pack that is open in the editor. */
  editing: QuizPack | null;
  setup: QuizSetup;
}

/** The place that most of the chat has answered, the first of equal ones; -1 while nobody has. */
export function chatsPick(votes: readonly number[]): number {
  const most = Math.max(...votes);
  return most > 0 ? votes.indexOf(most) : -1;
}

/** How many have answered the question right. */
export const countRight = ({ right, rightCount = right.length }: QuizState): number => rightCount;

declare module '@/core/model/games/gameGroups' {
  interface PlayState {
    quiz?: QuizState | null;
  }
}
