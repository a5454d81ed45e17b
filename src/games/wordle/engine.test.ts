/*
 * Plays whole rounds of the engine on the table that `tryGame` sets up, through the same requests,
 * chat lines and gifts that a host would pass on. Time moves only by `pass`, so cooldowns and the
 * start of the next round are exact. The cases cover guessing, hints, test guesses, restarts and
 * the choice of language.
 */
import { expect, test } from 'vitest';
import { tryGame } from '@/core/model/games/tryGame';
import { wordGameDefaults } from '@/core/model/games/words/wordRules';
import { setDictionary } from '@/core/model/text/translate';
import wordle from './engine';

const rules = wordGameDefaults.wordle;
/**
 * Rules must be set before the round starts, because a round copies its language, rows and
 * strictness when it is dealt. `round` is a function so that each call reads the state of that
 * moment.
 */
const start = (word: string, changes: object = {}) => {
  const table = tryGame(wordle);
  expect(table.ask('config', { ...rules, ...changes })).toEqual({ ok: true });
  expect(table.ask('start', { word })).toEqual({ ok: true });
  return { table, round: () => table.state().words!.wordle! };
};

test('the chat solves a Hebrew word, whatever else it says meanwhile', () => {
  const { table, round } = start('שולחן');
  expect(round()).toMatchObject({ phase: 'playing', round: 1, command: '', config: { hasCustom: false } });
  expect(round().answer).toBeUndefined();
  // None of these is a guess: two words, another alphabet, five letters that are no word, digits,
  // and a word too short. They must not start noa's cooldown either, or her real guess below would
  // be turned away.
  for (const talk of ['שלום לכולם', 'crane', 'אבגדה', '12345', 'כן'])
    expect(table.chat('noa', talk)).toBe(false);
  expect(table.chat('noa', '!חולצה')).toBe(true);
  // One who floods the chat waits; the others don't.
  expect(table.chat('noa', 'שולחן')).toBe(false);
  // The word already has a row, so it is refused; being refused costs dana no wait, and her next
  // line counts at once.
  expect(table.chat('dana', 'חולצה')).toBe(false);
  // Vowel points and punctuation are dropped before the comparison.
  expect(table.chat('dana', 'שֻׁולְחָן!')).toBe(true);
  expect(round()).toMatchObject({ phase: 'solved', answer: 'שולחן', winner: { id: 'dana' } });
  // Against שולחן, the guess חולצה has its first letter elsewhere in the answer (y), the second
  // and third in place (g), and the last two absent (b).
  expect(round().rows.map(row => row.marks)).toEqual(['yggbb', 'ggggg']);
  expect(round().board).toEqual([{ user: { id: 'dana', name: 'dana', avatar: '' }, score: 1 }]);

  // The next round begins by itself within this time; the rows go, the board stays.
  table.pass(15_000);
  expect(round()).toMatchObject({ phase: 'playing', round: 2, rows: [] });
  expect(round().board).toHaveLength(1);
});

test('a round is lost when its rows run out, and hints never give the last letter away', () => {
  const { table, round } = start('crane', { lang: 'en', rows: 4, cooldown: 0 });
  // Of five places four can be given. The fifth request finds a single hidden place and is
  // refused.
  for (let hint = 0; hint < 4; hint++) expect(table.ask('hint').ok).toBe(true);
  expect(table.ask('hint')).toEqual({ ok: false, message: 'no-hint' });
  expect(new Set(round().hints.map(hint => hint.index)).size).toBe(4);
  for (const word of ['react', 'crate', 'house', 'mouse']) table.chat('mia', word);
  expect(round()).toMatchObject({ phase: 'failed', answer: 'CRANE' });
  expect(table.ask('reveal')).toEqual({ ok: false, message: 'no-round' });
});

test('a gift buys a hint once it is worth enough, however many reports it comes in', () => {
  const { table, round } = start('crane', { lang: 'en', hintGift: { on: true, gift: 'rose', minCoins: 5 } });
  // Four gifts of 1 coin are below the 5 needed. The next report brings the streak to 7 and buys
  // the hint; at 16 the same streak buys no second one. The Lion is dear enough but is not the
  // gift asked for.
  table.gift('mia', 1, { count: 4, total: 4, streak: 'a' });
  expect(round().hints).toHaveLength(0);
  table.gift('mia', 1, { count: 3, total: 7, streak: 'a' });
  table.gift('mia', 1, { count: 9, total: 16, streak: 'a' });
  table.gift('mia', 500, { gift: 'Lion' });
  expect(round().hints).toHaveLength(1);
});

test.each([
  ['שלום', 'wrong-length'],
  ['crane', 'not-a-word'],
])('the streamer’s own word %s is refused as %s', (word, message) => {
  const table = tryGame(wordle);
  expect(table.ask('start', { word })).toEqual({ ok: false, message });
});

test('on air the answer is left to the viewers, whatever is tried out meanwhile', () => {
  const table = tryGame(wordle, { onAir: true });
  table.ask('start', { word: 'שולחן' });
  const guess = (viewer: string, word: string) => table.chat(viewer, word);
  expect([guess('test_viewer', 'חולצה'), guess('test_viewer', 'שולחן')]).toEqual([true, false]);
  // Takes away the test viewer's row, leaving the round open for noa to solve.
  table.forgetTests();
  expect(table.state().words!.wordle!.rows).toEqual([]);
  expect(guess('noa', 'שולחן')).toBe(true);
  expect(table.state().words!.wordle!.winner?.id).toBe('noa');
});

test('a test guess is told what is wrong with it and earns no place on the board', () => {
  const { table, round } = start('שולחן');
  // The order matters: the second חולצה is refused only because the first took a row. No time
  // passes between the guesses, so tests don't wait for a cooldown.
  const answers = ['בית', 'קקקקק', 'חולצה', 'חולצה', 'שולחן'].map(
    text => table.ask('test', { text }).message,
  );
  expect(answers).toEqual(['wrong-length', 'not-in-list', undefined, 'already-guessed', undefined]);
  expect(round()).toMatchObject({ phase: 'solved', board: [] });
});

test('a round under way outlives the host; another language begins a new one at once', () => {
  const { table, round } = start('שולחן');
  table.chat('noa', 'חולצה');
  table.restart();
  expect(round().rows).toHaveLength(1);
  // The old answer can't be guessed in another language, so a new round is dealt without waiting
  // for this one to end.
  expect(table.ask('config', { ...rules, lang: 'en' })).toEqual({ ok: true });
  expect(round()).toMatchObject({ phase: 'playing', lang: 'en', round: 2, rows: [] });
  table.ask('stop');
  table.restart();
  expect(round()).toMatchObject({ phase: 'idle', round: 2 });
});

test('words are in the language of the program until the streamer chooses one', () => {
  const table = tryGame(wordle);
  const langIn = (program: string) => {
    setDictionary(program, {});
    // An empty change makes the game look at the language of the program again.
    table.change({});
    return table.state().words!.wordle!.config.lang;
  };
  // A program in a language without a word list, such as French here, gets English words.
  expect(['he', 'fr', 'he', 'en'].map(langIn)).toEqual(['he', 'en', 'he', 'en']);
  // The program is in English at this point, so sending `en` along with other rules is no choice
  // of language, and Hebrew still follows the program. Sent again while the program is in Hebrew,
  // `en` differs from it, counts as chosen and outlives a restart.
  table.ask('config', { ...rules, lang: 'en', rows: 5 });
  expect(langIn('he')).toBe('he');
  table.ask('config', { ...rules, lang: 'en' });
  expect(langIn('he')).toBe('en');
  table.restart();
  expect(langIn('he')).toBe('en');
});
