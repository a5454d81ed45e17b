/*
 * Plays the word chain engine on a trial table, through the same requests and chat messages that a
 * round is made of, and compares the state that comes out. The cases cover the order of refusals,
 * the opening word, hints, forgotten test viewers, and a chain with no word left.
 */
import { expect, test } from 'vitest';
import { tryGame } from '@/core/model/games/tryGame';
import { displayWord } from '@/core/model/games/words/letters';
import { vocabulary } from '@/core/model/games/words/vocabulary';
import { wordGameDefaults } from '@/core/model/games/words/wordRules';
import wordChain from './engine';

/**
 * No cooldown, so that quick messages are not held back. The round is handed out as a function
 * because each check needs the state as it is by then.
 */
const start = (word: string, changes: object = {}) => {
  const table = tryGame(wordChain);
  table.ask('config', { ...wordGameDefaults.wordChain, cooldown: 0, ...changes });
  expect(table.ask('start', { word })).toEqual({ ok: true });
  return { table, round: () => table.state().words!.wordChain! };
};

test('words follow one another by their last letters, final ones too', () => {
  const { table, round } = start('אגם');
  expect(round()).toMatchObject({ count: 1, next: 'מ' });
  // The second word has two letters, just like the third, but is refused for its first letter,
  // which judge looks at before the length. Refused words add nothing: the count of 3 below is the
  // opening and two chat words.
  const refusals = ['כלב', 'אב', 'מי', 'מקקקק'].map(text => table.ask('test', { text }).message);
  expect(refusals).toEqual(['wrong-letter', 'wrong-letter', 'too-short', 'not-in-list']);
  expect(table.chat('noa', 'מלך')).toBe(true);
  expect(table.chat('itay', 'כלב')).toBe(true);
  expect(round()).toMatchObject({ count: 3, next: 'ב', phase: 'playing' });
  expect(round().links.map(link => link.word)).toEqual(['כלב', 'מלך', 'אגם']);
  table.ask('reveal');
  expect(round()).toMatchObject({ phase: 'complete', count: 3, best: 3 });
  table.restart();
  expect(round()).toMatchObject({ phase: 'complete', best: 3 });
});

test.each(['easy', 'hard'] as const)('a chain opens with a word as %s as the streamer wants', difficulty => {
  const { round } = start('', { difficulty });
  // Links hold words in their display form, so the answers are brought to that form before they
  // are compared.
  expect(vocabulary.he.answers(difficulty).map(word => displayWord(word, 'he'))).toContain(
    round().links[0]!.word,
  );
});

test('a hint says more than the letter on the board, whichever word it is drawn from', () => {
  // Draws from 0 to 0.98 in steps of 0.02 reach across the list that the hint picks from.
  for (const draw of Array.from({ length: 50 }, (_, place) => place / 50)) {
    const table = tryGame(wordChain, { draws: [draw] });
    table.ask('start', { word: 'אגם' });
    table.ask('hint');
    // The known letter and one or two more: a word of three letters shows two, one of six shows
    // three.
    expect(table.state().words!.wordChain!.hint).toMatch(/^מ.{1,2}…$/);
  }
});

test('the chain goes on from a word that was only tried out, without a name', () => {
  const { table, round } = start('אגם');
  table.chat('test_viewer', 'מלך');
  table.forgetTests();
  // This word fits only because the tried-out one still stands in the chain; forgetting tests
  // takes away its name alone.
  expect(table.chat('itay', 'כלב')).toBe(true);
  expect(round().links.map(({ word, by }) => [word, by?.id])).toEqual([
    ['כלב', 'itay'],
    ['מלך', undefined],
    ['אגם', undefined],
  ]);
});

test.each([true, false])('when no word is left, a chain with rescue (%s) goes on or ends', rescue => {
  // Only words that are long enough count, and of English ones with an "x" few are.
  const { table, round } = start('fox', { lang: 'en', minLen: 8, rescue });
  // What is expected depends on the vocabulary, so it is counted here first. The opening itself
  // has three letters, as deal does not hold it to minLen.
  const left = [...vocabulary.en.startingWith('x')].filter(word => word.length >= 8);
  if (left.length > 0) return expect(round().options).toBe(left.length);
  // A rescue gives "playing", never "starving", since rescueLetter takes only letters with more
  // than five words left.
  expect(round()).toMatchObject(
    rescue ? { phase: 'playing', rescuedAt: table.now() } : { phase: 'complete' },
  );
});
