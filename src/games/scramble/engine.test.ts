/*
 * Plays the scramble engine at a test table with a clock of its own: chat lines and the streamer's
 * requests go in, and the public state is checked. The tests cover winning, hints, the time limit
 * and words that are refused.
 */
import { expect, test } from 'vitest';
import { tryGame } from '@/core/model/games/tryGame';
import { wordGameDefaults } from '@/core/model/games/words/wordRules';
import scramble from './engine';

/**
 * Starts a round or fails at once if the word is refused. `round` is a function because the state
 * has to be read anew after each step; an empty word lets the engine draw one.
 */
const start = (word = '', changes: object = {}) => {
  const table = tryGame(scramble);
  table.ask('config', { ...wordGameDefaults.scramble, ...changes });
  expect(table.ask('start', { word })).toEqual({ ok: true });
  return { table, round: () => table.state().words!.scramble! };
};

test('the first who writes the word wins, and the tiles know their places', () => {
  const { table, round } = start('דולפין');
  expect(round().tiles.join('')).not.toBe('דולפינ');
  expect([...round().tiles].sort()).toEqual([...'דולפינ'].sort());
  table.ask('hint');
  table.ask('hint');
  // The last letter is shown in its final form, ן, although its tile is the plain נ.
  expect(round().hints).toEqual({ first: 'ד', last: 'ן' });
  table.pass(5200);
  // Right length but wrong order: it counts as a try, so the winning word makes two.
  table.chat('noa', 'פולדין');
  table.chat('dana', 'דולפין');
  expect(round()).toMatchObject({
    phase: 'solved',
    tries: 2,
    solveMs: 5200,
    winner: { id: 'dana' },
    answerTiles: [...'דולפינ'],
  });
});

test.each([
  ['book', 1],
  ['do', 0],
  ['lamp', 2],
])('hints never leave one order alone: %s', (word, most) => {
  const { table } = start(word, { lang: 'en', hints: 5 });
  // Asks once more than there are hints. "book" gives one, as "oo" would remain after a second;
  // "do" gives none, as only "o" would remain.
  const given = [1, 2, 3].filter(() => table.ask('hint').ok);
  expect(given).toHaveLength(most);
});

test('the clock ends a round, and the next one brings another word', () => {
  const { table, round } = start('', { seconds: 30, lang: 'en', category: 'animals' });
  expect(round()).toMatchObject({ category: 'Animals', endsAt: table.now() + 30_000 });
  table.pass(30_000);
  const { answer } = round();
  expect(round()).toMatchObject({ phase: 'timeout', endsAt: 0 });
  table.pass(15_000);
  table.ask('reveal');
  expect(round().answer).not.toBe(answer);
});

test('a word of one letter can’t be jumbled', () => {
  // The final ם is folded into מ, which leaves three equal letters.
  expect(tryGame(scramble).ask('start', { word: 'ממם' })).toEqual({ ok: false, message: 'no-jumble' });
});
