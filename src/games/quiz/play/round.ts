import { plainGuessOf } from '@/core/model/chat/chatRules';
import { shuffled } from '@/core/model/games/chance';
import type { Turn } from '@/core/model/games/gameEngine';
import type { GameViewer } from '@/core/model/games/gameViewer';
import { isTestViewer } from '@/core/model/viewers/testViewer';
import { chatsPick, type QuizPack, type QuizQuestion, type QuizSetup, type QuizState } from '../rules';

export interface QuizRound
  extends Pick<QuizState, 'id' | 'index' | 'votes' | 'startedAt' | 'endsAt' | 'outcome' | 'endedAt'> {
  phase: Exclude<QuizState['phase'], 'idle'>;
  setup: QuizSetup;
  packName: string;
  questions: readonly QuizQuestion[];
  /** What was left on the clock when it was paused. */
  leftMs: number;
  /** When the next question comes by itself; 0 when the streamer goes on. */
  nextAt: number;
  /** To this question, by the viewers' ids, in the order in which they came. */
  answers: Map<string, Answer>;
  /** Everybody who has ever been right. */
  players: Map<string, Player>;
  /** The quickest first, and the best of all: as many as pages are shown. */
  right: readonly GameViewer[];
  board: readonly Player[];
}

type Player = QuizState['board'][number];

interface Answer {
  viewer: GameViewer;
  choice: number;
  /** Of the question's time, what was left. */
  share: number;
}

/** What a right answer brings, and the most that comes on top for a quick one. */
const baseScore = 100;
const mostBonus = 50;
const mostShown = 10;

export function newRound(
  setup: QuizSetup,
  { name, questions }: QuizPack,
  asked: readonly string[],
  turn: Turn,
): QuizRound {
  const order = setup.order === 'random' ? freshFirst(questions, asked, turn) : questions;
  const chosen = order.slice(0, setup.count);
  return ask(
    {
      id: turn.nextId(),
      setup,
      packName: name,
      index: 0,
      outcome: 'none',
      endedAt: 0,
      board: [],
      questions: setup.order === 'random' ? shuffled(chosen, turn) : chosen,
      players: new Map(),
    },
    0,
    turn,
  );
}

/** What the audience hasn't been asked lately comes first; what was asked longest ago follows. */
function freshFirst(
  questions: readonly QuizQuestion[],
  asked: readonly string[],
  turn: Turn,
): readonly QuizQuestion[] {
  const last = new Map(asked.map((question, place) => [question, place]));
  const placeOf = ({ q }: QuizQuestion) => last.get(q) ?? -1;
  return shuffled(questions, turn).sort((one, other) => placeOf(one) - placeOf(other));
}

type Asked = 'phase' | 'votes' | 'startedAt' | 'endsAt' | 'leftMs' | 'nextAt' | 'answers' | 'right';

function ask(round: Omit<QuizRound, Asked>, index: number, { now }: Turn): QuizRound {
  return {
    ...round,
    index,
    phase: 'question',
    votes: round.questions[index]!.answers.map(() => 0),
    startedAt: now,
    endsAt: now + 1000 * round.setup.seconds,
    leftMs: 0,
    nextAt: 0,
    answers: new Map(),
    right: [],
  };
}

export const isUnderWay = (round: QuizRound | null): round is QuizRound =>
  round !== null && round.phase !== 'final';

export const questionOf = ({ questions, index }: QuizRound): QuizQuestion => questions[index]!;

/**
 * What stands for the four answers. Many keyboards have no A to D: Russian ones have letters that look or sound the same,
 * and in Hebrew and Arabic the first four of their own count.
 */
// untranslated: letters that viewers type
const answerKeys = ['1234', 'abcd', 'авсд', 'абсд', 'אבגד', 'أبجد', 'ابجد'];

const answerCalled = (said: string): number =>
  said.length === 1 ? Math.max(...answerKeys.map(keys => keys.indexOf(said))) : -1;

export function hearAnswer(round: QuizRound, viewer: GameViewer, text: string, now: number): QuizRound {
  const choice = answerCalled(plainGuessOf(text));
  const before = round.answers.get(viewer.id);
  if (choice < 0 || choice >= round.votes.length) return round;
  if (before && (round.setup.votes === 'first' || before.choice === choice)) return round;

  const left = round.endsAt > 0 ? Math.max(0, round.endsAt - now) : round.leftMs;
  // A second answer stands behind those that came before it.
  round.answers.delete(viewer.id);
  return {
    ...round,
    answers: round.answers.set(viewer.id, { viewer, choice, share: left / (1000 * round.setup.seconds) }),
    votes: round.votes.map(
      (votes, place) => votes + Number(place === choice) - Number(place === before?.choice),
    ),
  };
}

/** The same without the test viewer. */
export function withoutTests(round: QuizRound): QuizRound {
  const tests = [...round.answers.values()].filter(({ viewer }) => isTestViewer(viewer));
  const players = new Map([...round.players].filter(([id]) => !isTestViewer({ id })));
  if (tests.length === 0 && players.size === round.players.size) return round;
  return {
    ...round,
    answers: new Map([...round.answers].filter(([id]) => !isTestViewer({ id }))),
    votes: round.votes.map((votes, place) => votes - tests.filter(({ choice }) => choice === place).length),
    players,
    right: round.right.filter(viewer => !isTestViewer(viewer)),
    board: boardOf(players),
  };
}

const boardOf = (players: QuizRound['players']): Player[] =>
  [...players.values()].sort((one, other) => other.score - one.score).slice(0, mostShown);

export const pause = (round: QuizRound, { now }: Turn): QuizRound => ({
  ...round,
  endsAt: 0,
  leftMs: Math.max(0, round.endsAt - now),
});

export const resume = (round: QuizRound, { now }: Turn): QuizRound => ({
  ...round,
  endsAt: now + round.leftMs,
  leftMs: 0,
});

export function reveal(asked: QuizRound, turn: Turn): QuizRound {
  const real = turn.onAir ? withoutTests(asked) : asked;
  const round = real.answers.size + real.players.size > 0 ? real : asked;
  const { setup, answers, players, index, questions, votes } = round;
  const { correct } = questionOf(round);
  const right = [...answers.values()].filter(({ choice }) => choice === correct);
  for (const { viewer, share } of right) {
    const known = players.get(viewer.id);
    const score = baseScore + (setup.speedBonus ? Math.round(mostBonus * share) : 0);
    players.set(viewer.id, {
      user: viewer,
      score: (known?.score ?? 0) + score,
      right: (known?.right ?? 0) + 1,
    });
    turn.points.reward(viewer, setup.reward);
  }
  const isLast = index === questions.length - 1;
  return {
    ...round,
    phase: 'reveal',
    endsAt: turn.now,
    players,
    right: right.slice(0, mostShown).map(({ viewer }) => viewer),
    board: boardOf(players),
    outcome:
      setup.mode === 'score' ? 'none' : chatsPick(votes) !== correct ? 'lost' : isLast ? 'won' : 'none',
    nextAt: setup.autoNext > 0 ? turn.now + 1000 * setup.autoNext : 0,
  };
}

/** The next question, or the end. */
export const goOn = (round: QuizRound, turn: Turn): QuizRound =>
  round.outcome === 'lost' || round.index === round.questions.length - 1
    ? finish(round, turn)
    : ask(round, round.index + 1, turn);

/** The streamer's end. Whoever was right by then has the points, but a chat that was still thinking hasn't lost. */
export function end(round: QuizRound, turn: Turn): QuizRound {
  if (round.phase === 'reveal') return finish(round, turn);
  const revealed = reveal(round, turn);
  const isEarly = round.phase === 'question' && revealed.outcome === 'lost';
  return finish(isEarly ? { ...revealed, outcome: 'none' } : revealed, turn);
}

const finish = (round: QuizRound, { now }: Turn): QuizRound => ({
  ...round,
  phase: 'final',
  endedAt: now,
  nextAt: 0,
});

/** When something happens by itself. Viewers see the clock late: what they write as it ends for them still counts. */
export function dueOf({ phase, endsAt, nextAt, setup }: QuizRound): number | null {
  if (phase === 'question' && endsAt > 0) return endsAt + 1000 * setup.lateSec;
  return phase === 'reveal' && nextAt > 0 ? nextAt : null;
}

export function pass(round: QuizRound, turn: Turn): QuizRound {
  if (round.phase === 'reveal') return goOn(round, turn);
  return round.setup.autoReveal ? reveal(round, turn) : { ...round, phase: 'locked' };
}
