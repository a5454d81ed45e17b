/*
 * Runs the quiz as a game engine: ops, chat events and ticks take the game and give back the next
 * one, or a refusal where an op doesn't fit. The steps of a round come from play/round and those
 * of the shelf from play/packs, while the code here decides when they may run. Each question that
 * comes up is noted in asked, which newRound gets when the next quiz starts. The pages don't see
 * the game itself but the state that shown builds from it.
 */
import { z } from 'zod';
import { type GameEngine, refuse, type Turn, withBody } from '@/core/model/games/gameEngine';
import { gameViewer } from '@/core/model/games/gameViewer';
import { flag } from '@/core/model/schemas/fields';
import { cutText } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import { quizPackImportSchema, quizPackSchema } from './packSchema';
import { findPack, mostPacks, packsOn, packTexts, type Shelf, withoutPack, withPack } from './play/packs';
import {
  dueOf,
  end,
  goOn,
  hearAnswer,
  isUnderWay,
  newRound,
  pass,
  pause,
  type QuizRound,
  questionOf,
  resume,
  reveal,
  withoutTests,
} from './play/round';
import { type QuizPack, type QuizSetup, type QuizState, quizDefaults } from './rules';
import { quizSetupSchema } from './setupSchema';

interface QuizGame extends Shelf {
  /** Of the last quiz: the next one begins with it. */
  setup: QuizSetup;
  /**
   * Null before the first start and after a reset; a finished quiz stays here, so that its board
   * can still be shown.
   */
  round: QuizRound | null;
  /** The questions that were asked last, the newest at the end. */
  asked: readonly string[];
  editing: QuizPack | null;
  editingEndsAt: number;
}

/**
 * How long the pages are told of a pack that was opened. The editor has it by then, and with hundreds of questions in
 * each of its messages the other games would stutter.
 */
const editingMs = 60_000;
/**
 * Bounds what is stored between quizzes; the oldest questions drop out first.
 */
const mostAsked = 600;

const withSetup = z.object({ setup: quizSetupSchema });
const withId = z.object({ id: z.string() });
const withNewPack = z.object({
  pack: quizPackSchema.extend({ id: z.union([z.literal(''), quizPackSchema.shape.id]) }),
});

export default {
  // Defaults come first and what was kept goes over them, so a field that is missing there still
  // gets a value.
  load: kept => ({
    setup: quizDefaults,
    packs: [],
    withoutGeneral: false,
    asked: [],
    round: null,
    editing: null,
    editingEndsAt: 0,
    ...kept,
  }),
  keeps: { always: ['setup', 'packs', 'withoutGeneral', 'asked'], stream: ['round'] },
  isOver: ({ round }) => round !== null && !isUnderWay(round),
  texts: packTexts,
  backup: withSetup.extend({ packs: z.array(quizPackSchema), withoutGeneral: flag }),

  state: game => ({ play: { quiz: shown(game) } }),

  ops: {
    start: withBody(withSetup, (game: QuizGame, { setup }, turn) => {
      const pack = findPack(game, setup.packId);
      if (!pack) return refuse('no-pack');
      // The answers of an opened pack have no business on the pages while its questions are asked.
      const round = newRound(setup, pack, game.asked, turn);
      return noteAsked({ ...game, setup, round, editing: null });
    }),
    reveal: inRound(['question', 'locked'], reveal),
    next: inRound(['reveal'], goOn),
    pause: inRound(['question'], (round, turn) => (round.endsAt > 0 ? pause(round, turn) : round)),
    resume: inRound(['question'], (round, turn) => (round.endsAt > 0 ? round : resume(round, turn))),
    end: inRound(['question', 'locked', 'reveal'], end),
    reset: game => ({ ...game, round: null }),

    savePack: withBody(withNewPack, (game: QuizGame, { pack }, turn) => keep(game, pack, turn)),
    importPack: withBody(
      z.object({ data: quizPackImportSchema, name: z.string() }),
      (game: QuizGame, { data, name }, turn) => {
        // A file may bring a bare list of questions, which takes its name from the file, or a pack
        // with a name of its own.
        const pack = Array.isArray(data)
          ? { name: cutText(name.trim(), 60) || translate('חידון'), questions: data }
          : data;
        return keep(game, { id: '', ...pack }, turn);
      },
    ),
    deletePack: withBody(withId, (game: QuizGame, { id }) => {
      // Only a quiz still running holds its pack; once it is over the pack can be deleted.
      if (isUnderWay(game.round) && game.round.setup.packId === id) return refuse('in-use');
      if (!findPack(game, id)) return refuse('no-pack');
      return { ...game, ...withoutPack(game, id), ...(game.editing?.id === id && { editing: null }) };
    }),
    open: withBody(withId, (game: QuizGame, { id }, { now }) => {
      const editing = findPack(game, id);
      return editing ? { ...game, editing, editingEndsAt: now + editingMs } : refuse('no-pack');
    }),
    close: game => ({ ...game, editing: null }),
  },

  onEvent(game, event, { now }) {
    if (game.round?.phase !== 'question' || event.type !== 'chat') return game;
    const round = hearAnswer(game.round, gameViewer(event.user), event.text, now);
    // An answer that doesn't count gives the same round back, and then the same game is returned,
    // so that identity tells that nothing changed.
    return round === game.round ? game : { ...game, round };
  },

  withoutTests(game) {
    const round = game.round && withoutTests(game.round);
    return round === game.round ? game : { ...game, round };
  },

  due({ round, editing, editingEndsAt }) {
    // The earliest moment wins: a question due at 20,000 and an opened pack due at 60,000 give
    // 20,000. Null means that there is nothing to wait for.
    const moments = [round && dueOf(round), editing && editingEndsAt].filter(moment => moment !== null);
    return moments.length > 0 ? Math.min(...moments) : null;
  },
  tick(game, turn) {
    // One matter a tick: when the opened pack's time is up, the round is left as it is, and due
    // still names its moment for the next tick.
    if (game.editing && game.editingEndsAt <= turn.now) return { ...game, editing: null };
    return game.round ? noteAsked({ ...game, round: pass(game.round, turn) }) : game;
  },
} satisfies GameEngine<QuizGame>;

/**
 * Wraps a step so that it runs only in the phases given; without a round, or in another phase, it
 * refuses with 'not-open' and changes nothing.
 */
function inRound(phases: readonly QuizRound['phase'][], step: (round: QuizRound, turn: Turn) => QuizRound) {
  return (game: QuizGame, turn: Turn) =>
    game.round && phases.includes(game.round.phase)
      ? noteAsked({ ...game, round: step(game.round, turn) })
      : refuse('not-open');
}

/** A new question counts as asked from the moment when it is on the stream. */
function noteAsked(game: QuizGame): QuizGame {
  const question = game.round && questionOf(game.round).q;
  if (!question || game.asked.at(-1) === question) return game;
  // The question is taken out before it is added, so it stands once, at the end: a, b, c with a
  // asked again becomes b, c, a.
  return { ...game, asked: [...game.asked.filter(each => each !== question), question].slice(-mostAsked) };
}

/** A pack that is new, or was deleted meanwhile in another window, needs room on the shelf. */
function keep(game: QuizGame, typed: QuizPack, turn: Turn) {
  const pack = typed.id ? typed : { ...typed, id: `pack-${turn.nextId()}` };
  if (!findPack(game, pack.id) && packsOn(game).length >= mostPacks) return refuse('too-many');
  // The saved pack becomes the opened one, which is how the page learns the id it was given.
  return { ...game, packs: withPack(game, pack), editing: pack, editingEndsAt: turn.now + editingMs };
}

function shown(game: QuizGame): QuizState {
  const { setup, round, editing } = game;
  // The list carries counts instead of the questions, to stay small with many packs.
  const packs = packsOn(game).map(({ id, name, questions }) => ({ id, name, count: questions.length }));
  if (!round) {
    return {
      id: 0,
      phase: 'idle',
      mode: setup.mode,
      packName: '',
      index: 0,
      count: 0,
      question: '',
      answers: [],
      correct: -1,
      votes: [],
      voters: 0,
      startedAt: 0,
      endsAt: 0,
      endedAt: 0,
      lateMs: 1000 * setup.lateSec,
      seconds: setup.seconds,
      right: [],
      board: [],
      outcome: 'none',
      packs,
      editing,
      setup,
    };
  }
  const { id, phase, packName, index, questions, votes, startedAt, endsAt, outcome, endedAt } = round;
  const { q: question, answers, correct } = questionOf(round);
  // Locked isn't yet revealed: the pages get -1 and a rightCount of 0 until reveal or final.
  const isRevealed = phase === 'reveal' || phase === 'final';
  return {
    id,
    phase,
    mode: round.setup.mode,
    packName,
    index,
    count: questions.length,
    question,
    answers,
    correct: isRevealed ? correct : -1,
    votes,
    voters: round.answers.size,
    startedAt,
    endsAt,
    lateMs: 1000 * round.setup.lateSec,
    seconds: round.setup.seconds,
    outcome,
    endedAt,
    right: [...round.right],
    rightCount: isRevealed ? votes[correct] : 0,
    board: [...round.board],
    packs,
    editing,
    setup,
  };
}
