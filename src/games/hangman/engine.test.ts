/*
 * Plays hangman through the engine's own table, with chat lines and host requests, and reads the
 * outcome from the state that is shown. The cooldown is off, so that one viewer can guess several
 * times in a row.
 */
import { expect, test } from 'vitest';
import { tryGame } from '@/core/model/games/tryGame';
import { wordGameDefaults } from '@/core/model/games/words/wordRules';
import hangman from './engine';

const rules = { ...wordGameDefaults.hangman, cooldown: 0 };
/**
 * Deals a round with a given word. `round` is a function because each step replaces the state; a
 * value read earlier would be stale.
 */
const start = (word: string, changes: object = {}, onAir = false) => {
  const table = tryGame(hangman, { onAir });
  table.ask('config', { ...rules, ...changes });
  expect(table.ask('start', { word })).toEqual({ ok: true });
  return { table, round: () => table.state().words!.hangman! };
};

test('letters open the phrase, mistakes cost lives, and talk costs nothing', () => {
  const { table, round } = start('גן חיות');
  expect(round().cells).toEqual([null, null, ' ', null, null, null, null]);
  // Without the mark even the right answer is talk. With it, a phrase of another length or a text
  // without letters is no guess either.
  for (const talk of ['נ', 'גן חיות', '!יופי של משחק', '!5']) expect(table.chat('noa', talk)).toBe(false);
  // A final letter counts as its plain form: the cell shows the final one, `found` the plain one.
  table.chat('noa', '!ן');
  expect(round().cells[1]).toBe('ן');
  expect(round().found).toMatchObject({ letter: 'נ', by: { id: 'noa' } });
  table.chat('noa', 'ק!');
  table.chat('itay', '!גל חיות');
  expect(round().misses.map(miss => miss.text)).toEqual(['ק', 'גל חיות']);
  expect(table.chat('dana', '!ק')).toBe(false);
  // As many letters as the answer without its space, so the length check lets it pass and the
  // check for unfit words stops it.
  expect(table.chat('troll', '!מטומטם')).toBe(false);
  table.chat('dana', '!גן חיות');
  expect(round()).toMatchObject({ phase: 'solved', answer: 'גן חיות', winner: { id: 'dana' } });
});

test('a test gives back the life that it has cost, and is named no more', () => {
  const { table, round } = start('גן חיות');
  // The first letter is a hit and the second a miss.
  for (const letter of ['ן', 'ק']) table.chat('test_viewer', `!${letter}`);
  table.chat('noa', '!ל');
  table.forgetTests();
  expect(round()).toMatchObject({
    misses: [{ by: { id: 'noa' } }],
    cells: [null, 'ן', ' ', null, null, null, null],
  });
  expect(round().found).toBeUndefined();
});

test('on air no test brings the viewers’ round to its end', () => {
  const { table, round } = start('גן חיות', { lives: 3 }, true);
  for (const [viewer, letter] of [
    ['test_viewer', 'ק'],
    ['noa', 'ל'],
    ['noa', 'ם'],
  ])
    table.chat(viewer!, `!${letter}`);
  // Three mistakes would have used up the three lives, but the test viewer's has been dropped.
  expect(round()).toMatchObject({ phase: 'playing', misses: [{ by: { id: 'noa' } }, { by: { id: 'noa' } }] });
  // One life is left, so a wrong letter would end the round just as the answer would.
  for (const text of ['!ט', 'גן חיות']) expect(table.ask('test', { text }).message).toBe('ends-round');
  table.chat('dana', '!ט');
  expect(round().phase).toBe('failed');
});

test('hints are counted and leave the last letter; one viewer can’t burn all lives with whole words', () => {
  const { table, round } = start('aab', { lang: 'en', hints: 5, lives: 10 });
  expect(table.ask('hint').ok).toBe(true);
  expect(round().found).toMatchObject({ hint: true });
  // Only `a` and `b` were hidden and one is open now, so four unused hints don't help.
  expect(table.ask('hint')).toEqual({ ok: false, message: 'no-hint' });
  // All four have the right length, but the fourth is one try too many.
  for (const word of ['abc', 'abd', 'abe', 'abf']) table.chat('leo', `!${word}`);
  expect(round().misses).toHaveLength(3);
  // Seven more misses on top of three use up the ten lives.
  for (const letter of 'cdefghi') table.chat('mia', `!${letter}`);
  expect(round()).toMatchObject({ phase: 'failed', answer: 'AAB' });
});
