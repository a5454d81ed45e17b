/*
 * Checks the figure that each goal metric yields from the stream's statistics and the host's
 * counters, along with the naming of counters and the change of design when the metric changes.
 * The tests share one set of statistics, in which nearly every figure is different, so that a
 * metric reading the wrong field shows up.
 */
import { expect, test } from 'vitest';
import { emptyLiveStats, type StatsRecord } from '../live/stats';
import type { WidgetSettings } from '../widgets/widget';
import { goalDesignFor, goalDesignSize, isGoalDesign } from './goalDesigns';
import { counterName, type GoalCounters, goalValue } from './goalValue';

/**
 * The start time matters twice: subscribers count from it, and an offset applies only to the
 * stream that began then. Donations are in hundredths.
 */
const stats: StatsRecord = {
  ...emptyLiveStats,
  startedAt: 1000,
  likes: 500,
  coins: 40,
  follows: 3,
  shares: 2,
  viewers: 90,
  messages: 12,
  gifts: 7,
  giftCounts: { rose: 5, 'heart me': 6 },
  streamer: { name: '', handle: '', avatar: '', followers: 1200 },
  donationsMonth: { USD: 1234 },
};
/**
 * JSON.parse makes "__proto__" an ordinary key of the object; in a literal it would be taken as
 * the prototype and the 9 would be lost.
 */
const counters: GoalCounters = {
  subs: [900, 1000, 1500, 1600],
  subsResetAt: 0,
  custom: JSON.parse('{"main":4,"__proto__":9}'),
};
const value = (settings: WidgetSettings, games: object = { goals: { counters } }) =>
  goalValue({ settings }, stats, games);

// Unknown metrics fall back to likes. Donations give 1234 / 100 + 50 = 62.34. An offset of 400
// leaves 100 of 500 likes, one of 900 stops at 0, and one from stream 999 is ignored.
test.each<[WidgetSettings, number]>([
  [{}, 500],
  [{ metric: 'toString' }, 500],
  [{ metric: 'coins' }, 40],
  [{ metric: 'follows' }, 3],
  [{ metric: 'shares' }, 2],
  [{ metric: 'viewers' }, 90],
  [{ metric: 'comments' }, 12],
  [{ metric: 'giftsCount' }, 7],
  [{ metric: 'followersTotal' }, 1200],
  [{ metric: 'gift', gift: ' Rose ' }, 5],
  [{ metric: 'gift' }, 6],
  [{ metric: 'gift', gift: 'constructor' }, 0],
  [{ metric: 'donations', start: 50 }, 62.34],
  [{ metric: 'donations', currency: 'eur', start: 'x' }, 0],
  [{ metric: 'subs' }, 3],
  [{ metric: 'custom' }, 4],
  [{ metric: 'custom', counter: '__proto__' }, 9],
  [{ metric: 'custom', counter: 'constructor' }, 0],
  [{ offset: 400, offsetStream: 1000 }, 100],
  [{ offset: 900, offsetStream: 1000 }, 0],
  [{ offset: 400, offsetStream: 999 }, 500],
])('a goal with %o has come to %d', (settings, expected) => {
  expect(value(settings)).toBe(expected);
});

test('counts subscribers from the last reset, and nothing while the host has told nothing', () => {
  // The later of stream start and reset counts, and a subscription at that very moment is
  // included, so 1600 alone remains.
  const reset = { goals: { counters: { ...counters, subsResetAt: 1600 } } };
  expect(value({ metric: 'subs' }, reset)).toBe(1);
  for (const games of [{}, { goals: {} }, { goals: { counters: {} } }])
    expect([value({ metric: 'subs' }, games), value({ metric: 'custom' }, games)]).toEqual([0, 0]);
});

test('counters that read alike are one', () => {
  const names = [' Main Count! ', 'מונה 1', '', undefined, 7, '!!', 'a'.repeat(30)].map(counterName);
  expect(names).toEqual(['maincount', 'מונה1', 'main', 'main', 'main', 'main', 'a'.repeat(24)]);
  // "Café" has Latin letters and loses its é, while a name without Latin or Hebrew letters keeps
  // its own script. Otherwise "Победы 1" and "Смерти 1" would both shrink to "1" and count
  // together.
  const others = ['Café', 'Победы 1', 'Смерти 1', 'فوز', '勝利！', 'जीत', '🔥 2'].map(counterName);
  expect(others).toEqual(['caf', 'победы1', 'смерти1', 'فوز', '勝利', 'जीत', '2']);
  // Naming a name again must not change it, or a stored counter would no longer be found.
  expect(others.map(counterName)).toEqual(others);
});

test('designs for likes and subscribers give way when something else is counted', () => {
  // Only a design made for another metric turns into a bar; "thermo" suits any metric, and "ring",
  // which isn't in the table, stays too.
  const next = [
    ['sfmedal', 'likes'],
    ['likegauge', 'subs'],
    ['superfan', 'subs'],
    ['likestream', 'likes'],
    ['thermo', 'coins'],
    ['ring', 'subs'],
  ].map(([design, metric]) => goalDesignFor(design!, metric!));
  expect(next).toEqual(['bar', 'bar', 'superfan', 'likestream', 'thermo', 'ring']);
  expect([' thermo', 'Thermo', 'toString', 7].map(isGoalDesign)).toEqual([false, false, false, false]);
  expect(goalDesignSize({ design: 'vault' })).toEqual({ w: 200, h: 220, fit: true });
});
