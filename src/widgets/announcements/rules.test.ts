/*
 * Checks the rules of the announcements against fixed values: QR targets, which messages show,
 * their order, their times, their letter sizes, and what moving and deleting change. Time is
 * always passed in as a number, so no test depends on the clock. The schedule tests share `at`,
 * which asks whose turn it is, and `turn`, which builds the expected answer. Unless a test
 * overrides them, messages stay 8 seconds with a pause of 1, a period of 9,000 ms.
 */
import { expect, test } from 'vitest';
import { transitionMs } from '@/overlay/transitions/rules';
import {
  type AnnounceTurn,
  announceSchedule,
  announceSlots,
  announceTiming,
  cycleOrder,
  listedSlots,
  messageFontSize,
  never,
  qrTarget,
  removeSlot,
  shuffledOrder,
  slotForIndex,
  swapSlots,
  tickerSeconds,
} from './rules';

test.each([
  [' https://example.com/a?b ', 'https://example.com/a?b'],
  ['Shop.example.com/new', 'https://Shop.example.com/new'],
  ['@noa.live', 'https://www.tiktok.com/@noa.live'],
  ['two words', ''],
  ['https://exa mple.com', ''],
  ['@n', ''],
  ['', ''],
])('a QR code for "%s" leads to "%s"', (typed, target) => {
  expect(qrTarget(typed)).toBe(target);
});

// Slot 2 holds only spaces and slot 3 is off. Slot 10 keeps its own number although it comes
// second in the result.
test('only messages that are written and on are shown', () => {
  const settings = {
    m1: ' One ',
    m1cmd: ' !one ',
    m2: '  ',
    m3: 'Off',
    m3off: true,
    m10: 'Ten',
    m10qr: '@noa',
  };
  expect(announceSlots(settings)).toEqual([
    { slot: 1, text: 'One', command: '!one', icon: '', qr: '' },
    { slot: 10, text: 'Ten', command: '', icon: '', qr: 'https://www.tiktok.com/@noa' },
  ]);
});

test('messages are shuffled by the known generator, and none comes twice in a row', () => {
  // Worked out apart from this code: every overlay, of any version, has to agree.
  expect([shuffledOrder(5, 0), shuffledOrder(5, 1), shuffledOrder(10, 42_000_000)]).toEqual([
    [3, 1, 2, 4, 0],
    [4, 3, 2, 1, 0],
    [0, 1, 5, 6, 2, 3, 8, 7, 9, 4],
  ]);
  // Three is the smallest count that is shuffled. Its 600 turns make 200 cycles, so the seams
  // between cycles, where a repeat could occur, are well covered.
  for (const count of [3, 4, 10]) {
    const turns = Array.from({ length: 600 }, (_, turn) => slotForIndex(turn, count, true));
    expect(turns.some((slot, i) => slot === turns[i + 1])).toBe(false);
    // Swapping the first two at a seam must not lose or double a message: each cycle still holds
    // every place once.
    expect([...cycleOrder(count, 7)].sort((a, b) => a - b)).toEqual([...Array(count).keys()]);
  }
  // Two messages simply alternate even with shuffle on, as any other order would repeat one.
  expect([0, 1, 2, 3].map(turn => slotForIndex(turn, 2, true))).toEqual([0, 1, 0, 1]);
});

/**
 * Comes to 320 ms, as the 8,380 expected below shows: 8,000 on screen, the exit, and 60 more.
 */
const exit = transitionMs('fadeScaleOut', 1);
const at = (now: number, settings: object, count = 3, call: { index: number; at: number } | null = null) =>
  announceSchedule(now, count, announceTiming({ seconds: 8, gap: 1, ...settings }, exit), call);
const turn = (
  index: number,
  showing: boolean,
  since: number,
  until: number,
  triggered = false,
): AnnounceTurn => ({
  index,
  showing,
  since,
  until,
  triggered,
});

test('the time of day alone says whose turn it is', () => {
  expect(at(0, {}, 0)).toBeNull();
  expect(at(5, {}, 1)).toEqual(turn(0, true, 0, never));
  expect(at(9000, {})).toEqual(turn(1, true, 9000, 17_000));
  // 8,999 ms into the turn is past the 8,000 on screen, so the message is in its pause until the
  // period ends.
  expect(at(17_999, {})).toEqual(turn(1, false, 9000, 18_000));
  // An exit is over before the next one comes.
  expect(at(0, { gap: 0 })).toEqual(turn(0, true, 0, 8000));
  expect(at(8000, { gap: 0 })).toEqual(turn(0, false, 0, 8380));
  // Every minute with a message that stays for a minute: there is a pause all the same.
  const sparse = { mode: 'every', every: 1, seconds: 60 };
  // The period is the longer of 60,000 and the stay plus 1,000, so 61,000 starts the second turn;
  // with one message its index is 0 again.
  expect(at(61_000, sparse, 1)).toEqual(turn(0, true, 61_000, 121_000));
  expect(at(60_500, sparse, 1)).toEqual(turn(0, false, 0, 61_000));
});

test('a call interrupts, stays as long as any message, and then the others go on where the clock stands', () => {
  const call = { index: 2, at: 12_000 };
  expect(at(11_999, {}, 3, call)!.triggered).toBe(false);
  expect(at(12_000, {}, 3, call)).toEqual(turn(2, true, 12_000, 20_000, true));
  expect(at(20_500, {}, 3, call)).toEqual(turn(2, false, 12_000, 21_000, true));
  // 9,000 ms after the call, stay and pause are both used up, and the result is the same as
  // without a call.
  expect(at(21_000, {}, 3, call)).toEqual(at(21_000, {}));
  // With two messages, index 2 points at none, so the call is ignored.
  expect(at(12_000, {}, 2, call)).toEqual(at(12_000, {}, 2));
});

test('long messages are written smaller', () => {
  // The banner shrinks from 34 letters on: 136 gives the root of 34/136, which is 0.5, so 9.5. For
  // 280 the share would be 0.35 but stops at 0.48, so 9.1.
  expect([34, 136, 280].map(length => messageFontSize(length, 'banner', 19))).toEqual([19, 9.5, 9.1]);
  expect([messageFontSize(40, 'lowerThird', 17), messageFontSize(26, 'toast', 14)]).toEqual([17, 14]);
  // 96 letters and 4 for spacing make 100; times 14 and 0.55 that is 770 units, at 20 a second
  // 38.5 seconds. The next case would take about one second and is raised to 6.
  expect(tickerSeconds([96], { layout: 'ticker', speed: 20 })).toBe(38.5);
  expect(tickerSeconds([1], { layout: 'ticker' })).toBe(6);
});

test('a message moves with all that belongs to it, and the later ones move up', () => {
  const settings = { m1: 'One', m1cmd: '!one', m2: 'Two', m2off: true, m3qr: '@noa' };
  // A QR target alone is enough for a slot to be listed.
  expect(listedSlots(settings)).toBe(3);
  const swapped = { ...settings, ...swapSlots(settings, 1, 2) };
  expect(swapped).toMatchObject({
    m1: 'Two',
    m1cmd: '',
    m1off: true,
    m2: 'One',
    m2cmd: '!one',
    m2off: false,
  });
  const removed = { ...settings, ...removeSlot(settings, 1) };
  expect(removed).toMatchObject({
    m1: 'Two',
    m1cmd: '',
    m1off: true,
    m2: '',
    m2qr: '@noa',
    m3qr: '',
    m10: '',
  });
  // Slots 9 and 10 with five fields each; the places before the removed one aren't touched.
  expect(Object.keys(removeSlot(settings, 9))).toHaveLength(10);
});
