/*
 * Checks the rules of the last gift without drawing anything: queue, timing, reading of alerts,
 * colours, settings and sparks. Short texts are turned into gifts and pushed one by one through
 * the queue, and the resulting state is written back as short texts to compare. Time is a plain
 * number handed to the rules, so no test waits or needs a fake clock. Most expected numbers rest
 * on the defaults in settings.ts and change with them.
 */
import { expect, test } from 'vitest';
import type { LiveAlert } from '@/core/model/events/events';
import { sparkBurst } from './burst';
import { extrudedShadow, lastGiftPalette } from './palette';
import {
  advanceLastGift,
  cardFromAlert,
  cardTotal,
  emptyLastGiftQueue,
  type LastGiftQueue,
  type LastGiftQueueState,
  lastGiftDueAt,
  lastGiftTier,
  type NewGift,
  pushLastGift,
} from './rules';
import { lastGiftLook, lastGiftQueue } from './settings';

/** "A Rose 1 ×5": who, what, coins of one, how many. */
function gift(text: string, demo?: true): NewGift {
  // Splits at single spaces, so a name or a gift must be one word here. Without a fourth part the
  // count is one.
  const [name = '', what = '', unit, count = '×1'] = text.split(' ');
  const user = { id: name, name, avatar: '' };
  // The key is simpler than the one handedKey makes; merging only needs it to be equal for the
  // same sender and gift.
  return {
    key: `${name}|${what}`,
    user,
    gift: what,
    image: '',
    unit: Number(unit),
    count: Number(count.slice(1)),
    ...(demo && { demo }),
  };
}

/**
 * The showing card comes first, then the waiting ones in order. An empty stage stays in the list
 * as null.
 */
const written = (state: LastGiftQueueState) =>
  [state.showing, ...state.queue].map(card => card && `${card.key} ×${card.count}`);

/**
 * Gifts arrive one second apart, the first at 0, and nothing is advanced between them. A card
 * therefore leaves the stage only when a later gift takes its place.
 */
function play(gifts: (string | NewGift)[], settings: Partial<LastGiftQueue> = {}) {
  const all = { ...lastGiftQueue({}), ...settings };
  return gifts.reduce(
    (state, each, index) =>
      pushLastGift(state, typeof each === 'string' ? gift(each) : each, all, 1000 * index),
    emptyLastGiftQueue,
  );
}

// Each row holds the gifts in order of arrival, then the showing card followed by the queue. With
// room for two, S is on stage while A, B and C wait, so A as the oldest small one is dropped; S
// doesn't count towards the limit. Lions of 2000 coins are big by the default of 1000, so three of
// them may wait where two are allowed.
test.each<[name: string, gifts: (string | NewGift)[], shown: string[], settings?: Partial<LastGiftQueue>]>([
  ['a combo is one card', ['A Rose 1', 'A Rose 1', 'A Rose 1 ×3'], ['A|Rose ×5']],
  [
    'unless somebody waits between',
    ['A Rose 1', 'B Heart 10', 'A Rose 1'],
    ['A|Rose ×1', 'B|Heart ×1', 'A|Rose ×1'],
  ],
  ['it goes on where it waits', ['A Rose 1', 'B Heart 10', 'B Heart 10 ×2'], ['A|Rose ×1', 'B|Heart ×3']],
  ['each gift alone', ['A Rose 1', 'A Rose 1'], ['A|Rose ×1', 'A|Rose ×1'], { merge: false }],
  ['a sample never counts for a real one', [gift('A Rose 1', true), 'A Rose 1'], ['A|Rose ×1', 'A|Rose ×1']],
  [
    'the oldest small one makes room',
    ['S Rose 1', 'A Rose 1', 'B Rose 1', 'C Rose 1'],
    ['S|Rose ×1', 'B|Rose ×1', 'C|Rose ×1'],
    { maxQueue: 2 },
  ],
  [
    'big ones stay, whatever the limit, before all small ones',
    ['S Lion 30000', 'A Rose 1', 'B Lion 2000', 'C Lion 2000', 'D Lion 2000'],
    ['S|Lion ×1', 'B|Lion ×1', 'C|Lion ×1', 'D|Lion ×1'],
    { maxQueue: 2 },
  ],
  [
    'a big one takes the place of a small one',
    ['A Rose 1', 'B Rose 1', 'C Lion 29999'],
    ['C|Lion ×1', 'B|Rose ×1'],
  ],
  ['and of a smaller big one', ['A Lion 2000', 'B Lion 29999'], ['B|Lion ×1']],
  [
    'but waits for one as big',
    ['A Lion 30000', 'B Rose 1', 'C Lion 29999'],
    ['A|Lion ×1', 'C|Lion ×1', 'B|Rose ×1'],
  ],
  ['or for all', ['A Rose 1', 'C Lion 29999'], ['A|Rose ×1', 'C|Lion ×1'], { interrupt: false }],
  ['cheap ones only add to a combo', ['A Rose 5', 'B Rose 1', 'A Rose 1'], ['A|Rose ×2'], { minCoins: 5 }],
  ['the newest alone', ['A Rose 1', 'B Rose 1', 'B Rose 1'], ['B|Rose ×2'], { mode: 'newest' }],
])('gifts that come together: %s', (_, gifts, shown, settings) => {
  expect(written(play(gifts, settings))).toEqual(shown);
});

test('each card has its time: longer for a great gift, shorter while many wait', () => {
  // With stay on, a lone card would have no end, as the null further down shows.
  const settings = lastGiftQueue({ stay: false });
  const lion = play(['A Lion 29999']);
  // 29999 coins are tier 5, so the default 4000 ms are held 1.6 times as long.
  expect(lastGiftDueAt(lion, settings)).toBe(6400);
  // Before its time the very same object must come back, not an equal copy, so that a state setter
  // sees no change.
  expect(advanceLastGift(lion, settings, 6399)).toBe(lion);
  expect(written(advanceLastGift(lion, settings, 6400))).toEqual([null]);
  expect(lastGiftDueAt(lion, lastGiftQueue({}))).toBe(null);

  // Three waiting cards are enough of a crowd to cut 6400 ms to 0.6 of it, 3840.
  const crowded = play(['A Lion 29999', 'B Rose 1', 'C Rose 1', 'D Rose 1']);
  expect(lastGiftDueAt(crowded, settings)).toBe(3840);
  // B starts at 3840 with only two behind it, so it gets the full 4000 ms and is due at 7840.
  const next = advanceLastGift(crowded, settings, 3840);
  expect([written(next), lastGiftDueAt(next, settings)]).toEqual([
    ['B|Rose ×1', 'C|Rose ×1', 'D|Rose ×1'],
    7840,
  ]);

  // Each gift of a combo begins the time anew.
  expect(lastGiftDueAt(play(['A Rose 1', 'A Rose 1', 'A Rose 1']), settings)).toBe(6000);
  // Values out of range are pulled to the nearest limit, here 1.5 seconds, and a number stored as
  // text is read and rounded down.
  expect(lastGiftQueue({ holdSec: 1, maxQueue: '7.9' })).toMatchObject({ holdMs: 1500, maxQueue: 7 });
});

test('reads a gift from the stream’s alert', () => {
  // The empty id makes the key fall back to the uid.
  const user = { id: '', uid: '77', name: 'Noa', avatar: '' };
  // The count comes from its own field, not from the 12 in the text, which is only cut off the
  // name. 7 coins for 2 gifts are 3.5 each, rounded to 4, so the card's total is 8 and not 7.
  const alert: LiveAlert = { id: 1, kind: 'gift', user, text: 'Finger Heart × 12', coins: 7, count: 2 };
  const card = cardFromAlert(alert)!;
  expect(card).toMatchObject({ key: '77|finger heart', gift: 'Finger Heart', unit: 4 });
  expect(cardTotal(card)).toBe(8);
  // A gift name of its own wins over the text.
  expect(cardFromAlert({ ...alert, gift: 'Rose' })?.key).toBe('77|rose');
  expect(cardFromAlert({ ...alert, kind: 'follow' })).toBe(null);
  // A gift alert without a count makes no card, even with coins.
  expect(cardFromAlert({ id: 2, kind: 'gift', user, text: 'Rose', coins: 1 })).toBe(null);
  // Tests both sides of every border: a tier begins exactly at 20, 100, 500 and 3000 coins.
  const tierOf = (unit: number) => lastGiftTier({ unit, count: 1 });
  expect([19, 20, 99, 100, 499, 500, 2999, 3000].map(tierOf)).toEqual([1, 2, 2, 3, 3, 4, 4, 5]);
});

test('makes all colours of a card from one', () => {
  expect(lastGiftPalette('#FF0000', '')).toEqual({
    accent: '#FF0000',
    highlight: '#ff9999',
    deep: '#a00303',
    depth: '#570505',
    ray: '#ff7070',
    haloRgb: '255, 0, 0',
    rayRgb: '255, 112, 112',
  });
  const { highlight, deep, depth, ray } = lastGiftPalette('#808080', '');
  // Three equal pairs of digits mean grey: no tint may creep in through the lowest saturations.
  for (const color of [highlight, deep, depth, ray]) expect(color).toMatch(/^#(..)\1\1$/);
  expect(extrudedShadow('#804000', 2, 0.022)).toBe(
    '0.013em 0.022em 0 rgb(128, 64, 0), 0.026em 0.044em 0 rgb(96, 48, 0), 0.026em 0.104em 0.14em rgba(0, 0, 0, 0.55)',
  );

  // The old default red counts as unset only while no theme is stored; beside a stored theme it is
  // a real choice. A colour name isn't hex, so the accent of the ice look is used.
  const accents = [
    { color: '' },
    { color: '#FF3D2E' },
    { color: '#ff3d2e', theme: 'gold' },
    { color: 'red', theme: 'ice' },
  ].map(settings => lastGiftLook(settings).accent);
  expect(accents).toEqual(['#ffb21a', '#ffb21a', '#ff3d2e', '#6fd3ff']);
  // 500 and 20 percent are held to 200 and 50 before they become factors, and the tier turns from
  // text into a number.
  const look = lastGiftLook({ size: 500, artSize: 20, soundFrom: '3' });
  expect([look.size, look.artSize, look.soundFrom]).toEqual([2, 0.5, 3]);
});

test('throws the same sparks at every drawing, and only a few for a combo', () => {
  const sparks = sparkBurst(5, 31, false);
  expect(sparks).toHaveLength(16);
  // Equal arguments must give equal sparks, or they would jump whenever the card is drawn again.
  expect(sparkBurst(5, 31, false)).toEqual(sparks);
  expect(sparkBurst(5, 32, true)).toHaveLength(4);
  for (const { x, y, size, delayMs, turn } of sparks) {
    // Turns the way from the centre into a factor, which may vary by about a fifth around 1.
    const distance = Math.hypot(x, y) / (74 * 1.66);
    expect(distance).toBeGreaterThanOrEqual(0.8);
    expect(distance).toBeLessThan(1.2);
    expect(size).toBeGreaterThanOrEqual(12);
    expect(size).toBeLessThan(18);
    expect(delayMs).toBeLessThanOrEqual(160);
    expect(turn).toBeGreaterThanOrEqual(120);
  }
});
