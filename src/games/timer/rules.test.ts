/*
 * Checks the timer's arithmetic without drawing anything: typed times, signed changes, digit
 * groups, reels, warnings and the merging of plates. Moments and amounts are handed in as plain
 * numbers, so the expected values can be worked out by hand and no faked clock is needed. Many
 * rows sit right on a limit, such as the millisecond where an hour begins to show or the moment
 * when a plate goes.
 */
import { expect, test } from 'vitest';
import { clockStatus, turnsFrom } from './overlay/clockFace';
import { type HoursMode, timerDigitParts } from './overlay/digits';
import { mergeTimerPlate, type TimerPlate } from './overlay/plates';
import { reelWay } from './overlay/ReelDigit';
import { formatTimeDelta, newTimerRule, parseTimerInput, type TimerDelta } from './rules';

// Without a colon the number is minutes, so 1.5 is 90 seconds. With colons only the first group
// may pass 59: 100:5 is 100 * 60 + 5 = 6005, while 1:75 is refused.
test.each([
  ['90', 5400],
  [' 1.5 ', 90],
  ['1,5', 90],
  ['1,000', 60_000],
  ['٤٥:٣٠', 2730],
  ['45:00', 2700],
  ['1:30:00', 5400],
  ['100:5', 6005],
  ['1:75', null],
  ['1:60:00', null],
  ['-5', null],
  ['1:2:3:4', null],
  ['', null],
])('"%s" on the clock means %s seconds', (typed, seconds) => {
  expect(parseTimerInput(typed)).toBe(seconds);
});

test('changes are written with their sign', () => {
  expect([0, -30, 90, 3600, -36_061.4].map(formatTimeDelta)).toEqual([
    '+0:00',
    '-0:30',
    '+1:30',
    '+1:00:00',
    '-10:01:01',
  ]);
});

test('new rules begin as streamers use them, each with an id of its own', () => {
  const [likes, chat, gift] = [
    newTimerRule('likes'),
    newTimerRule('chat', { text: '!plus' }),
    newTimerRule('gift'),
  ];
  expect([likes.every, likes.seconds, gift.seconds]).toEqual([100, 10, 60]);
  // The fields that are passed in win over the usual ones: the text is replaced, and the cooldown
  // of 60 stays.
  expect(chat).toMatchObject({ text: '!plus', cooldown: 60, every: 1, action: 'add' });
  // All three may be made within one millisecond; then only the running number at the end of the
  // id tells them apart.
  expect(new Set([likes.id, chat.id, gift.id]).size).toBe(3);
});

const hour = 3_600_000;

// Seconds are rounded up: 3,599,001 ms count as 3600 seconds and bring in the hours, while
// 3,599,000 are still 59:59.
test.each<[number, HoursMode, string]>([
  [hour - 1000, 'auto', '59:59'],
  [hour - 999, 'auto', '01:00:00'],
  [-5, 'auto', '00:00'],
  [1, 'auto', '00:01'],
  [100 * hour, 'auto', '100:00:00'],
  [125 * 60_000, 'never', '125:00'],
  [45_000, 'always', '00:00:45'],
])('%s ms read in mode "%s"', (ms, mode, text) => {
  expect(timerDigitParts(ms, mode).join(':')).toBe(text);
});

// A cell's last digit is the digit it shows. Going down from 0 to 9 starts at cell 10, so that
// there is a 9 before it; 7 to 2 with one turn takes 5 + 10 cells and ends at 22.
test.each([
  [0, 9, false, 0, [10, 9]],
  [9, 0, true, 0, [19, 20]],
  [3, 5, true, 0, [13, 15]],
  [5, 3, false, 0, [15, 13]],
  [5, 5, true, 1, [5, 15]],
  [7, 2, true, 1, [7, 22]],
])('from %i to %i, upwards %s with %i turns, a reel rolls over the cells %j', (from, to, up, turns, way) => {
  expect(reelWay(from, to, up, turns)).toEqual(way);
});

test('from a minute on, the digits right of the first that changes make whole turns', () => {
  // 12:30 from 11:00: the minutes' ones change first, and both digits of the seconds are below them.
  expect([turnsFrom(750, 90, 'auto'), turnsFrom(750, 59, 'auto')]).toEqual([2, 0]);
  // 01:01:00 is compared with 59:00 filled up to 005900. The second of six digits is the first to
  // differ, which leaves 4 below it.
  expect(turnsFrom(3660, 120, 'auto')).toBe(4);
});

test('it warns from the chosen second on, and never before the first start', () => {
  const at = (ms: number, lowMs: number, started = true) =>
    clockStatus(ms, { running: false, started, remainingMs: ms, endsAt: 0 }, { demoMs: 0, lowMs });
  expect([at(31_000, 30_000), at(30_000, 30_000), at(10_000, 30_000), at(0, 30_000)]).toEqual([
    'normal',
    'low',
    'critical',
    'ended',
  ]);
  // The critical stage needs a warning time of at least ten seconds, so 5000 ms with a limit of
  // 5000 are merely low.
  expect([at(5000, 5000), at(5000, 0), at(0, 30_000, false)]).toEqual(['low', 'normal', 'normal']);
});

test('changes of one kind that come close together are one plate', () => {
  const noa = { name: 'Noa', avatar: '' };
  const delta = (id: number, seconds: number, more: Partial<TimerDelta> = {}): TimerDelta => ({
    ...{ id, seconds, at: 0, trigger: '' as const },
    ...more,
  });
  const first = mergeTimerPlate(null, delta(1, 30, { user: noa, trigger: 'gift', gift: 'Rose' }), 0);
  const second = mergeTimerPlate(first, delta(2, 30), 1000);
  // The second change names no user, so Noa and her gift stay. The sum of 60 is no longer below 60
  // and takes the next hold: 1000 + 3400 = 4400.
  expect(second).toEqual({ ...first, seconds: 60, count: 2, until: 4400 } satisfies TimerPlate);
  expect(mergeTimerPlate(second, delta(3, -10), 2000)).toEqual({
    ...{ key: 3, seconds: -10, count: 1, trigger: '', until: 4400 },
  });
  // `until` itself is already too late: at 4400 a new plate opens with the key of its own change.
  expect(mergeTimerPlate(second, delta(4, 30), 4400)).toMatchObject({ key: 4, seconds: 30, count: 1 });
});
