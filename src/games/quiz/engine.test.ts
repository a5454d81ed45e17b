/*
 * Plays whole quizzes against the engine through tryGame: time moves with table.pass, chat comes
 * through say and the streamer's orders through ask. The tests read the state that the pages are
 * shown and not the engine's inner round, so hidden answers, votes and boards are checked as they
 * are sent out.
 */
import { expect, test } from 'vitest';
import { tryGame } from '@/core/model/games/tryGame';
import quiz from './engine';
import { quizPackSchema } from './packSchema';
import { type QuizPack, type QuizSetup, type QuizState, quizDefaults } from './rules';

const question = (q: string, correct = 0) => ({ q, answers: ['yes', 'no', 'maybe'], correct });
/**
 * The empty id asks the engine for a new one. The right answers are B, A and C, in this order,
 * which the tests below count on.
 */
const pack = { id: '', name: 'Mine', questions: [question('one', 1), question('two'), question('three', 2)] };

function tryQuiz(onAir = false) {
  const table = tryGame(quiz, { onAir });
  const shown = () => table.state().play!.quiz as QuizState;
  return {
    ...table,
    shown,
    /** Each answer is "viewer answer". */
    say: (...answers: string[]) =>
      answers.map(answer => table.chat(...(answer.split(' ') as [string, string]))),
    board: () => shown().board.map(({ user, score, right }) => `${user.name} ${score} ${right}`),
  };
}

/**
 * The engine chooses the id of a saved pack, so it is read from the editing pack before the start.
 * The fixed order makes the first question known, and rules come last so that a test can replace a
 * value.
 */
function playQuiz(rules: Partial<QuizSetup> = {}, onAir = false) {
  const table = tryQuiz(onAir);
  table.ask('savePack', { pack });
  const packId = table.shown().editing!.id;
  const setup = { ...quizDefaults, packId, order: 'pack', lateSec: 3, ...rules } as const;
  expect(table.ask('start', { setup })).toEqual({ ok: true });
  return { ...table, setup, packId };
}

test('letters and numbers answer, and what is right stays secret until it is shown', () => {
  const table = playQuiz({ reward: 5 });
  // D and 4 point past the three answers, the text of an answer is no vote, and noa's second try
  // doesn't replace the first.
  expect(table.say('noa b', 'dan 2!', 'omer A', 'lior D', 'tal 4', 'maya no', 'noa a')).toEqual([
    ...[true, true, true, false, false, false, false],
  ]);
  expect(table.shown()).toMatchObject({
    ...{ phase: 'question', question: 'one', votes: [1, 2, 0], voters: 3, correct: -1, right: [] },
    ...{ index: 0, count: 3, board: [] },
  });
  // The whole state is searched, since a pack left open in it would tell the answer too.
  expect(JSON.stringify(table.state())).not.toContain('"correct":1');
  // The question and its 3 late seconds last 23,000 ms together: maya still counts at 22,999, and
  // one more millisecond reveals.
  table.pass(22_999);
  expect(table.say('maya B')).toEqual([true]);
  table.pass(1);
  expect(table.shown()).toMatchObject({ phase: 'reveal', correct: 1, rightCount: 3, outcome: 'none' });
  // A quick answer is worth half as much again; one that came late still counts.
  expect(table.board()).toEqual(['noa 150 1', 'dan 150 1', 'maya 100 1']);
  expect(['noa', 'maya', 'omer'].map(table.pointsOf)).toEqual([5, 5, 0]);
  expect(table.say('omer B')).toEqual([false]);
});

test('viewers answer with the letters and figures of their own keyboards', () => {
  const table = playQuiz();
  const answers = ['аא１Ａأ', 'ВБב٢Ｂب', 'Ссג३ج'];
  // Each character comes from a viewer of its own, so none is lost as a second answer and the
  // votes of a place equal the length of its string.
  for (const key of answers.join('')) table.chat(`writer of ${key}`, key);
  expect(table.shown().votes).toEqual(answers.map(keys => keys.length));
  expect(table.say('noa Д', 'dan АВ', 'tal ש')).toEqual([false, false, false]);
});

test('where the last answer counts, its time does too', () => {
  const table = playQuiz({ votes: 'last', seconds: 20 });
  table.say('noa B', 'dan A');
  table.pass(10_000);
  // dan changes to B with 10 of 20 seconds left, which gives half of the 50 extra points: 125. noa
  // only repeats B, which isn't counted anew, so the time of the first one stays and gives 150.
  expect(table.say('dan B', 'noa B')).toEqual([true, false]);
  expect([table.shown().votes, table.shown().voters]).toEqual([[0, 2, 0], 2]);
  table.ask('reveal');
  expect(table.board()).toEqual(['noa 150 1', 'dan 125 1']);
});

test('a paused clock keeps its time, while answers still come', () => {
  const table = playQuiz({ seconds: 20, lateSec: 0, autoReveal: false });
  table.pass(15_000);
  table.ask('pause');
  table.pass(60_000);
  // Paused with 5 seconds left: endsAt is 0, and the minute that passes takes nothing from them.
  expect([table.shown().phase, table.shown().endsAt, ...table.say('noa B')]).toEqual(['question', 0, true]);
  table.ask('resume');
  expect(table.shown().endsAt).toBe(table.now() + 5000);
  table.pass(5000);
  expect([table.shown().phase, table.shown().correct, ...table.say('dan B')]).toEqual(['locked', -1, false]);
  expect([table.ask('next').message, table.ask('pause').message]).toEqual(['not-open', 'not-open']);
  table.ask('reveal');
  // noa answered with 5 of 20 seconds left: 100 plus 50 times 5/20 is 112.5, rounded to 113.
  expect(table.board()).toEqual(['noa 113 1']);
});

test('it goes on by itself, to the board at the end', () => {
  const table = playQuiz({ seconds: 10, lateSec: 0, autoNext: 5 });
  table.say('noa B');
  // Ten seconds of question and five of reveal make 15,000 ms, so the second question is just
  // beginning; 30,000 more take both others to the end.
  table.pass(15_000);
  expect(table.shown()).toMatchObject({ phase: 'question', index: 1, votes: [0, 0, 0], right: [] });
  table.pass(30_000);
  expect(table.shown()).toMatchObject({ phase: 'final', index: 2, endedAt: table.now() });
  expect(table.board()).toEqual(['noa 150 1']);
  table.pass(60_000);
  table.ask('reset');
  expect(table.shown()).toMatchObject({ phase: 'idle', setup: table.setup });
});

test('on the ladder the chat answers as one, the first of equal answers', () => {
  const table = playQuiz({ mode: 'ladder' });
  const play = (...answers: string[]) => {
    table.say(...answers);
    table.ask('reveal');
    const { outcome } = table.shown();
    table.ask('next');
    return [outcome, table.shown().phase];
  };
  // One vote each for B and C: the first in the order of answers, B, stands for the chat, and it
  // is right.
  expect(play('noa C', 'dan B')).toEqual(['none', 'question']);
  expect(play('noa A', 'dan A', 'omer B')).toEqual(['none', 'question']);
  expect(play('noa C')).toEqual(['won', 'final']);
  table.ask('start', { setup: table.setup });
  expect(play()).toEqual(['lost', 'final']);
  // Ended by the streamer in the middle of a question, the chat hasn't lost, and keeps its points.
  table.ask('start', { setup: table.setup });
  // A leads with two votes and is wrong, so a reveal would lose the ladder here; an end doesn't
  // judge it.
  table.say('noa A', 'dan A', 'omer B');
  table.ask('end');
  expect(table.shown()).toMatchObject({ phase: 'final', outcome: 'none', correct: 1 });
  expect(table.board()).toEqual(['omer 150 1']);
});

test('packs are kept, changed and taken away', () => {
  const table = tryQuiz();
  const packs = () => table.shown().packs.map(({ id, name, count }) => `${id} ${name} ${count}`);
  const [general] = packs();
  expect(general).toMatch(/^builtin-general ידע כללי \d\d$/);
  table.ask('importPack', { data: pack.questions, name: ' From a file ' });
  const own = table.shown().editing!;
  expect([own.name, own.questions]).toEqual(['From a file', pack.questions]);
  expect(table.ask('savePack', { pack: { ...pack, id: own.id } })).toEqual({ ok: true });
  expect(packs()).toEqual([general, `${own.id} Mine 3`]);

  // The built-in pack keeps its id when it is changed, and doesn't come back once it is deleted.
  table.ask('savePack', { pack: { ...pack, id: 'builtin-general' } });
  expect([table.shown().editing?.id, packs()[0]]).toEqual(['builtin-general', 'builtin-general Mine 3']);
  table.ask('start', { setup: quizDefaults });
  expect(table.ask('deletePack', { id: 'builtin-general' })).toEqual({ ok: false, message: 'in-use' });
  table.ask('end');
  table.ask('deletePack', { id: 'builtin-general' });
  table.restart();
  expect(packs()).toEqual([`${own.id} Mine 3`]);
  for (const [op, body] of [
    ['open', { id: 'builtin-general' }],
    ['start', { setup: quizDefaults }],
  ] as const)
    expect(table.ask(op, body)).toEqual({ ok: false, message: 'no-pack' });

  // With own on the shelf, 49 more make 50. A new pack is then refused, but saving own again
  // replaces it and needs no room.
  for (let count = 1; count < 50; count++) expect(table.ask('savePack', { pack }).ok).toBe(true);
  expect(table.ask('savePack', { pack })).toEqual({ ok: false, message: 'too-many' });
  expect(table.ask('savePack', { pack: own })).toEqual({ ok: true });
});

test('an opened pack is told for as long as the editor needs to take it', () => {
  const table = tryQuiz();
  table.ask('open', { id: 'builtin-general' });
  const { questions } = table.shown().editing as QuizPack;
  expect(quizPackSchema.safeParse(table.shown().editing).success).toBe(true);
  expect(new Set(questions.map(({ q }) => q)).size).toBeGreaterThanOrEqual(60);
  for (const { q, answers } of questions) expect(new Set(answers).size, q).toBe(4);
  table.pass(60_000);
  expect(table.shown().editing).toBe(null);
});

test('another quiz brings what the audience has not been asked yet', () => {
  const table = playQuiz({ order: 'random', count: 1, packId: 'builtin-general' });
  const seen = new Set([table.shown().question]);
  const { count } = table.shown().packs[0]!;
  // Each quiz asks one question, so as many quizzes as questions must show every one once. The
  // restart in between proves that the list of asked ones is kept.
  for (let quizzes = 1; quizzes < count; quizzes++) {
    if (quizzes === 30) table.restart();
    table.ask('start', { setup: table.setup });
    seen.add(table.shown().question);
  }
  expect(seen.size).toBe(count);
});

test('2,000 players cost little, and pages are shown the best of them', () => {
  const table = playQuiz();
  const begin = process.cpuUsage();
  for (let viewer = 0; viewer < 2000; viewer++) table.chat(`viewer ${viewer}`, 'B');
  table.ask('reveal');
  // cpuUsage counts microseconds, so the limit is two seconds of processor time, not of waiting.
  expect(process.cpuUsage(begin).user / 1000).toBeLessThan(2000);
  expect(table.shown()).toMatchObject({ voters: 2000, rightCount: 2000 });
  expect(JSON.stringify(table.state()).length).toBeLessThan(8000);
});

test('on air a test answers to be seen, and wins only where nobody else plays', () => {
  const table = playQuiz({ autoNext: 0 }, true);
  table.say('test_viewer B');
  table.ask('reveal');
  expect(table.board()).toEqual(['test_viewer 150 1']);
  table.ask('next');
  table.say('test_viewer A', 'noa A', 'dan B');
  expect(table.shown().votes).toEqual([2, 1, 0]);
  table.ask('reveal');
  // The vote of test_viewer is in the tally, but as real viewers play too, it leaves both the
  // board and the list of right ones.
  expect([table.board(), table.shown().right.map(({ id }) => id)]).toEqual([['noa 150 1'], ['noa']]);
  table.ask('next');
  table.say('test_viewer A');
  table.forgetTests();
  expect(table.shown()).toMatchObject({ votes: [0, 0, 0], voters: 0 });
});
