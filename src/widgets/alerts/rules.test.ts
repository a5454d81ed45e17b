/*
 * Checks the alert queue as plain functions, with times passed in as numbers instead of a running
 * clock. Alerts are built by small helpers and sent through arrive, which makes a card of each and
 * enqueues it at its time. The resulting state then shows which cards are on screen, which wait
 * and when the next one leaves. Many expectations sit exactly on a limit, so the numbers belong to
 * the default limits and settings.
 */
import { expect, test } from 'vitest';
import type { AlertKind, LiveAlert } from '@/core/model/events/events';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import {
  type AlertQueueState,
  alertQueueLimits,
  emptyAlertQueue,
  enqueueAlert,
  makeAlert,
  nextAlertExpiry,
  pumpAlertQueue,
  splitTemplate,
} from './rules';
import { alertKindSettings } from './settings';

let lastId = 0;
/**
 * Each alert gets a fresh id and viewer, so two of them are never repeats of each other by
 * accident.
 */
const alert = (kind: AlertKind, change: Partial<LiveAlert> = {}): LiveAlert => {
  const id = ++lastId;
  return {
    id,
    kind,
    user: { id: `u${id}`, name: `Viewer ${id}`, avatar: '' },
    text: '',
    coins: 0,
    ...change,
  };
};
const noa = { id: 'noa', name: 'Noa', avatar: '' };
/**
 * Gifts come from the same viewer unless told otherwise, so equal ones fold into one card.
 */
const gift = (coins: number, text = 'Rose ×1', user = noa) => alert('gift', { coins, text, user });

/** Lets alerts arrive one after the other, each at its time. */
function arrive(
  arrivals: [at: number, alert: LiveAlert][],
  settings: WidgetSettings = {},
  max = 3,
  state: AlertQueueState = emptyAlertQueue,
): AlertQueueState {
  const limits = { ...alertQueueLimits, max };
  return arrivals.reduce((queue, [at, each]) => {
    const card = makeAlert(each, settings);
    // An alert that makes no card leaves the queue as it was.
    return card ? enqueueAlert(queue, card, at, settings, limits) : queue;
  }, state);
}
const follows = (count: number, at = 0) =>
  Array.from({ length: count }, (): [number, LiveAlert] => [at, alert('follow')]);

// The stay adds the tier's extra to the kind's seconds: 9999 coins are legend, 5 + 2 = 7 seconds,
// and 10,000 are mythic, here 3 + 4 = 7. Only the last " ×" and number are cut off as the count,
// so a gift's name may contain the sign.
test.each([
  [gift(5, 'Rose ×5'), {}, { gift: 'Rose', count: 5, tier: 'common', stay: 5000 }],
  [gift(9999, 'Team × 2 Hat ×12'), {}, { gift: 'Team × 2 Hat', count: 12, tier: 'legend', stay: 7000 }],
  [gift(10_000, 'Lion'), { 'ev.gift.sec': '3' }, { gift: 'Lion', count: 1, tier: 'mythic', stay: 7000 }],
  [alert('follow'), { minCoins: 50 }, { gift: '', count: 0, tier: 'common', stay: 5000 }],
  [gift(0), {}, null],
  [gift(0), { minCoins: 0 }, { tier: 'common' }],
  [gift(99), { minCoins: 100 }, null],
  [alert('subscribe'), { subs: false }, null],
])('makes a card of an alert, or none: %#', (each, settings, card) => {
  const made = makeAlert(each, settings);
  if (card) expect(made).toMatchObject(card);
  else expect(made).toBeNull();
});

test('reads settings that anyone may have written', () => {
  const read = alertKindSettings(
    {
      'ev.share.text': '  ',
      'ev.share.sec': 99,
      'ev.share.cool': 'soon',
      'ev.share.sound': 7,
      'ev.share.vol': '0.5',
    },
    'share',
  );
  // 99 seconds are cut to 30, an unreadable cooldown falls back to 5, and a number written as text
  // is still read.
  expect(read).toMatchObject({ on: true, seconds: 30, cooldown: 5, minCoins: 0, sound: '', volume: 0.5 });
  expect(read.template).toContain('{name}');
  // Only a blank sentence is replaced by the usual one; spaces around real words stay.
  expect(alertKindSettings({ 'ev.gift.text': ' {gift} ' }, 'gift').template).toBe(' {gift} ');
});

test('fills exactly the four tokens, and nothing that a viewer wrote', () => {
  // The name holds a token and a replacement pattern, and both must come out as plain text. Tokens
  // match by exact spelling, so {Name} and { gift } stay as well.
  const parts = splitTemplate('{name}: {coins} {Name} { gift }', {
    name: '{gift} $&',
    gift: 'Rose',
    count: 2,
    coins: 1500,
  });
  expect(parts).toEqual([
    { text: '{gift} $&', token: 'name' },
    { text: ': ' },
    { text: '1,500', token: 'coins' },
    { text: ' {Name} { gift }' },
  ]);
});

test('counts repeats into the card that is there, as long as each comes in time', () => {
  const one = arrive([
    [0, gift(900)],
    [3999, gift(200)],
  ]);
  // 900 + 200 = 1100 coins make the card legend, with a stay of 7000 ms counted from the repeat:
  // 3999 + 7000 = 10,999.
  expect(one.shown).toMatchObject([
    { count: 2, coins: 1100, folds: 1, tier: 'legend', stay: 7000, until: 10_999 },
  ]);
  // Time for a repeat runs from the last one, at 3999, so 7998 still counts and 7999, exactly 4000
  // later, starts a new card.
  expect(arrive([[7998, gift(1)]], {}, 3, one).shown).toMatchObject([{ folds: 2, until: 14_998 }]);
  expect(arrive([[7999, gift(1)]], {}, 3, one).shown).toHaveLength(2);

  // Each arrival differs from the others in gift, viewer or kind, or is one that never folds: a
  // follow or a replay.
  const apart = arrive([
    [0, gift(1)],
    [1, gift(1, 'Lion ×1')],
    [2, gift(1, 'Rose ×1', { ...noa, id: 'dana' })],
    [3, alert('follow', { user: noa })],
    [4, alert('follow', { user: noa })],
    [5, { ...gift(1), replayed: true }],
  ]);
  expect([...apart.shown, ...apart.waiting].map(({ folds }) => folds)).toEqual([0, 0, 0, 0, 0, 0]);

  const inLine = arrive([...follows(1), [10, gift(5)], [20, gift(5)]], {}, 1);
  // A repeat may grow a card in line, but its until stays 0, as its time starts only on screen.
  expect(inLine.waiting).toMatchObject([{ coins: 10, until: 0, shownAt: 0 }]);
});

test('a cooldown counts from when the last card of the kind came on screen', () => {
  const share = (at: number): [number, LiveAlert] => [at, alert('share')];
  // The share at 4999 is dropped, so fired keeps the time of the first.
  expect(arrive([share(0), share(4999)]).fired).toEqual({ share: 0 });
  expect(arrive([share(0), share(5000)]).fired).toEqual({ share: 5000 });
  // The follow holds the only place, so no share has been shown yet and no cooldown runs.
  const waiting = arrive([...follows(1), share(0), share(1000)], {}, 1);
  expect(waiting.waiting.map(({ kind }) => kind)).toEqual(['share', 'share']);
});

test('shows three at once, keeps the newest twenty in line and lets nobody wait long', () => {
  const arrivals = follows(25);
  const ids = arrivals.map(([, { id }]) => id);
  const state = arrive(arrivals);
  expect(state.shown.map(({ id }) => id)).toEqual(ids.slice(0, 3));
  // Three of 25 are shown and 22 remain for 20 places, so the two oldest in line are given up.
  expect(state.waiting.map(({ id }) => id)).toEqual(ids.slice(5));
  expect(nextAlertExpiry(state)).toBe(2200);
  expect(arrive(follows(25), {}, 9).shown).toHaveLength(3);
  expect(arrive(follows(25), {}, 0).shown).toHaveLength(1);
  expect(nextAlertExpiry(arrive([...follows(1), ...follows(1, 1000)], {}, 1))).toBe(2200);
  // A card leaves early at 2200 ms, but no sooner than 400 ms after somebody joins the line: 2000
  // + 400 = 2400.
  expect(nextAlertExpiry(arrive([...follows(1), ...follows(1, 2000)], {}, 1))).toBe(2400);

  // A great gift is thanked for, however many come after it.
  const { waiting } = arrive([...follows(4), [0, gift(1000)], ...follows(25)]);
  // The gift is older than the follows that stay, yet they are dropped around it, leaving it at
  // the head of 19.
  expect(waiting.map(({ coins }) => coins)).toEqual([1000, ...Array(19).fill(0)]);
});

test('cards leave when their time is over, and the next ones take their places', () => {
  const two = arrive([...follows(1), ...follows(1, 100)], {}, 1);
  // With three places the waiting card moves up at once, though the first isn't over.
  expect(pumpAlertQueue(two, 2199, alertQueueLimits).shown).toHaveLength(2);
  const limits = { ...alertQueueLimits, max: 1 };
  // The very same object comes back when nothing changed, so a caller can compare by identity.
  expect(pumpAlertQueue(two, 2199, limits)).toBe(two);
  // A card is over at its until, not after it, so at 2200 the next one starts its own 5000 ms.
  const next = pumpAlertQueue(two, 2200, limits);
  expect(next).toMatchObject({
    shown: [{ shownAt: 2200, until: 7200 }],
    waiting: [],
    fired: { follow: 2200 },
  });
  expect(nextAlertExpiry(pumpAlertQueue(next, 7200, limits))).toBeUndefined();

  // A smaller stack concerns the next cards only.
  const three = arrive(follows(3));
  // Three cards against one place leave no room to fill, but none is taken away.
  expect(arrive(follows(1, 10), {}, 1, three).shown).toHaveLength(3);
});
