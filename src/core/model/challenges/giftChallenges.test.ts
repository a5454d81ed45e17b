/*
 * Checks the pure functions behind gift challenges by their exact results. Randomness and the
 * current time are passed in, so nothing varies between runs. A shared fixture fills in a whole
 * challenge view, and the cases that need one override just the fields they are about.
 */
import { expect, test } from 'vitest';
import {
  barChallenges,
  challengeProgress,
  compactKMB,
  type GiftChallengeView,
  giftChallengeDefaults,
  goalFigures,
  isChallengeRevealed,
  ladderPosition,
  ladderStageCount,
  newChallengeId,
  percentOneDecimal,
  pickChallenge,
  proportionalCeil,
  timeLeftMs,
  tugBalance,
} from './giftChallenges';

const view = (changed: Partial<GiftChallengeView>): GiftChallengeView => ({
  ...giftChallengeDefaults,
  id: 'c1',
  target: 100,
  value: 0,
  rivalValue: 0,
  baseTarget: 100,
  completions: 0,
  done: false,
  movedAt: 0,
  startedAt: 0,
  endsAt: 0,
  fails: 0,
  winner: '',
  ...changed,
});

test('a new challenge takes an id that is free', () => {
  // Both zeros give the taken c000000, so the loop has to draw three times; 0.5 × 36^6 is i00000
  // in base 36.
  const draws = [0, 0, 0.5];
  expect(newChallengeId(['c000000'], () => draws.shift()!)).toBe('ci00000');
});

test('progress, in a tug that of the lead', () => {
  const tug = view({ mechanic: 'tug', value: 30, rivalValue: 45, target: 50 });
  expect([challengeProgress(tug), tugBalance(tug)]).toEqual([0.3, -0.3]);
  // Past the target, progress stops at 1; a target of 0 counts as reached.
  expect([challengeProgress(view({ value: 250 })), challengeProgress(view({ target: 0 }))]).toEqual([1, 1]);
  expect([
    timeLeftMs(view({}), 5),
    timeLeftMs(view({ endsAt: 9 }), 5),
    timeLeftMs(view({ endsAt: 9 }), 20),
  ]).toEqual([null, 4, 0]);
});

test('a mystery shows itself at its percent, to the very percent', () => {
  const shown = (changed: Partial<GiftChallengeView>) =>
    isChallengeRevealed(view({ mystery: true, ...changed }));
  // The threshold of 50 comes from the defaults. One completion reveals the challenge even at
  // value 0.
  expect([shown({ value: 49 }), shown({ value: 50 }), shown({ completions: 1 })]).toEqual([
    false,
    true,
    true,
  ]);
  // Rounding errors strike only some percents, so the whole range is tried; without the tolerance
  // in isChallengeRevealed, 29 would stay hidden.
  for (let percent = 10; percent <= 100; percent++)
    expect(shown({ value: percent, revealAt: percent })).toBe(true);
});

test('a ladder', () => {
  const stages = (count: number) =>
    ladderStageCount(view({ mechanic: 'ladder', stages: Array(count).fill('') }));
  // Too few stages are raised to 2 and too many cut to 8; without the ladder mechanic the count is
  // 1, whatever the stages hold.
  expect([stages(0), stages(3), stages(9), ladderStageCount(view({ stages: ['', ''] }))]).toEqual([
    2, 3, 8, 1,
  ]);
  // 67 / 100 × 3 = 2.01, so two stages are done and the third is a hundredth climbed.
  expect(ladderPosition(67, 100, 3)).toEqual({ stage: 2, count: 3, into: expect.closeTo(0.01) });
  expect(ladderPosition(100, 100, 3)).toEqual({ stage: 3, count: 3, into: 1 });
  expect(ladderPosition(5, 0, Number.NaN)).toEqual({ stage: 1, count: 1, into: 1 });
  // A rounded-up threshold must land on its own stage: the first of 7 is 143, and 143 / 1000 × 7 =
  // 1.001.
  for (let stage = 1; stage <= 7; stage++)
    expect(ladderPosition(proportionalCeil(1000, 7, stage), 1000, 7).stage).toBe(stage);
});

test('only active challenges are chosen', () => {
  const views = [
    view({ id: 'off', enabled: false, gift: 'Rose' }),
    view({ id: 'done', done: true }),
    view({ id: 'any' }),
    view({ id: 'rose', gift: ' ROSE', inBar: false }),
  ];
  const picked = (id?: string, gift?: string) => pickChallenge(views, id, gift)?.id;
  // An inactive id gives nothing rather than another challenge, while a gift without a match falls
  // back to the first active one.
  expect([picked('off'), picked('rose'), picked('', 'rose '), picked('', 'Lion'), picked()]).toEqual([
    undefined,
    'rose',
    'rose',
    'any',
    'any',
  ]);
  expect(barChallenges(views).map(({ id }) => id)).toEqual(['any']);
});

test('figures', () => {
  // 999.5 rounds to 1000 before its unit is chosen, and 999,950 would read 1000K, so it moves up
  // to 1M. B is the last unit, hence 5000B.
  const short = [999, 999.5, 1234, 999_950, 1_250_000, -2500, 5e12, -0.4, Number.NaN].map(compactKMB);
  expect(short.join(' ')).toBe('999 1K 1.2K 1M 1.3M -2.5K 5000B 0 0');
  expect(goalFigures(1500, 1000)).toEqual({
    current: '1,500',
    target: '1,000',
    percent: '100%',
    remaining: '0',
  });
  expect(goalFigures(29, 100, true).percent).toBe('29%');
  expect([percentOneDecimal(1, 3), percentOneDecimal(5, 0)]).toEqual([33.3, 100]);
});
