/*
 * Pins down the poll's rules without a host or a page: how a winner is read from bare counts, what
 * the setup schema accepts and fills in, and how the sample round goes from open to resolved.
 */
import { expect, test } from 'vitest';
import { pollDemo } from './demo';
import { pollDefaults, pollWinner } from './rules';
import { pollSetupSchema } from './setupSchema';

test.each([
  [[0, 0], -1],
  [[3, 3, 5], 2],
  [[5, 3, 5], -1],
  [[0, 1], 1],
  [[], -1],
])('of the votes %j wins %d', (counts, winner) => {
  expect(pollWinner(counts)).toBe(winner);
});

test('the usual setup is sound, and a poll needs a question and two to six options', () => {
  const usual = pollDefaults();
  expect(pollSetupSchema.parse(usual)).toEqual(usual);
  const { question, options } = usual;
  // The schema writes out its defaults apart from pollDefaults, so this fails as soon as the two
  // differ.
  expect(pollSetupSchema.parse({ question, options })).toEqual(usual);
  const six = Array(6).fill(options[0]);
  expect(pollSetupSchema.safeParse({ question, options: six }).success).toBe(true);
  // The slice leaves one option and the spread makes seven, each a step outside the range.
  for (const wrong of [{ question: ' ' }, { options: six.slice(5) }, { options: [...six, options[0]] }])
    expect(pollSetupSchema.safeParse({ ...usual, ...wrong }).success).toBe(false);
});

test('in the sample round the first option wins', () => {
  const votes = (elapsed: number) => pollDemo(elapsed, 1000, 3).options.map(option => option.votes);
  expect([votes(0), votes(8000)]).toEqual([
    [0, 0, 0],
    [148, 92, 56],
  ]);
  // The total of 240 below is 148 + 92, the first two counts above.
  expect(pollDemo(7999, 1000, 2)).toMatchObject({ status: 'open', winner: -1, endsAt: 27_000, endedAt: 0 });
  expect(pollDemo(8000, 1000, 2)).toMatchObject({ status: 'resolved', winner: 0, total: 240, endedAt: 9000 });
});
