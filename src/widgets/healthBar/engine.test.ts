/*
 * Plays the health bar's engine on a simulated table and checks health, hits and knock-outs.
 * `play` starts a game with the given settings; gifts, likes and the streamer's requests then
 * change it, and `pass` moves its clock. The expected numbers depend on the order of the steps, as
 * each builds on the health left by the one before.
 */
import { expect, test } from 'vitest';
import { defaultAppData } from '@/core/model/data/defaultAppData';
import type { LiveEvent } from '@/core/model/events/events';
import { tryGame } from '@/core/model/games/tryGame';
import { newWidget } from '@/core/model/widgets/newWidget';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import healthBar from './engine';

/** The bar follows its copy in the studio. */
const studioWith = (settings: WidgetSettings) => {
  const { profiles } = defaultAppData();
  const widget = newWidget('healthBar');
  // The given settings win over those of a new widget, so each test names only what it changes.
  const copy = { ...widget, settings: { ...widget.settings, ...settings } };
  return { profiles: [{ ...profiles[0]!, widgets: [copy] }] };
};

function play(settings: WidgetSettings = {}) {
  const table = tryGame(healthBar, { data: studioWith(settings) });
  // Read anew at each call, since the engine replaces its state instead of changing it.
  const state = () => table.state().goals!.healthBar!;
  const user = { id: 'noa', name: 'Noa' };
  return {
    ...table,
    state,
    hp: () => state().hp,
    // Without an amount no body is sent, as for a refill.
    ask: (op: string, amount?: number) => table.ask(`/api/games/meters/hp-${op}`, amount && { amount }).ok,
    like: (count: number) => table.hear({ type: 'like', user, count }),
    act: (type: 'follow' | 'share') => table.hear({ type, user } satisfies LiveEvent),
  };
}

test('viewers hit and heal as the streamer has set it up', () => {
  // The name is written with odd case and spaces on purpose: it must still match "Heart Me". 300
  // coins at 0.5 take 150 points.
  const table = play({ perCoin: 0.5, healGift: ' heart  me ', likesPerPoint: 20 });
  table.gift('noa', 300);
  expect(table.hp()).toBe(850);
  // Each of ten roses is worth a point, in whatever parts the combo is told.
  table.gift('noa', 1, { count: 4, total: 4 });
  table.gift('noa', 1, { count: 6, total: 10 });
  expect(table.hp()).toBe(840);
  table.gift('noa', 40, { gift: 'Heart Me' });
  expect(table.hp()).toBe(860);
  table.act('follow');
  table.act('share');
  expect(table.hp()).toBe(875);
  // 45 likes at 20 a point heal 2 and leave 5 over, so the next 15 make one more point.
  for (const likes of [15, 15, 15]) table.like(likes);
  expect(table.hp()).toBe(877);
  expect(table.like(15)).toBe(true);
  expect(table.hp()).toBe(878);

  const exact = play({ perCoin: 1.5 });
  // Each rose takes 1.5, and the halves are carried over, so ten take exactly 15.
  for (let rose = 0; rose < 10; rose++) exact.gift('noa', 1);
  expect(exact.hp()).toBe(985);

  const other = play({ gifts: 'off', likes: 'damage', likesPerPoint: 1, follows: 'off', healGift: 'Rose' });
  expect([other.gift('noa', 5, { gift: 'Lion' }), other.act('follow'), other.like(10)]).toEqual([
    false,
    false,
    true,
  ]);
  // Gifts are off, but this one is the healing gift: 1000 − 10 + 3 = 993.
  other.gift('noa', 3);
  expect(other.hp()).toBe(993);
});

test('hits tell what was done, and in a storm several at once', () => {
  const table = play({ likesPerPoint: 1 });
  table.gift('noa', 100);
  expect(table.state().hits).toMatchObject([{ amount: -100, by: 'noa' }]);
  // The first gift was told at once. These 20 rounds take 200 ms, less than the 300 between two
  // tellings, so they add up to one hit of −40 and one of +20, damage first.
  for (let i = 0; i < 20; i++) {
    table.like(1);
    table.gift('dan', 2);
    table.pass(10);
  }
  table.pass(300);
  const { hits } = table.state();
  expect(hits.map(({ amount }) => amount)).toEqual([-100, -40, 20]);
  expect(hits.map(({ id }) => id)).toEqual(hits.map(({ id }) => id).toSorted((a, b) => a - b));
});

test('after a knock-out the bar is full again, and nobody hits it while it is down', () => {
  const table = play();
  table.gift('noa', 5000);
  expect(table.state()).toMatchObject({ hp: 0, knockouts: 1 });
  expect([table.gift('noa', 10), table.like(500)]).toEqual([false, false]);
  // One millisecond short of the 2500 after which the bar refills.
  table.pass(2499);
  expect(table.hp()).toBe(0);
  table.pass(1);
  expect(table.state()).toMatchObject({ hp: 1000, knockouts: 1 });
  table.ask('damage', 1000);
  expect(table.state()).toMatchObject({ hp: 0, knockouts: 2 });
});

test('or it stays down until the streamer helps', () => {
  const table = play({ onEmpty: 'stay' });
  table.ask('damage', 1000);
  // Damage to an empty bar changes nothing, so it isn't a second knock-out.
  table.ask('damage', 1000);
  table.like(10_000);
  table.pass(60_000);
  expect(table.state()).toMatchObject({ hp: 0, knockouts: 1 });
  table.ask('heal', 30);
  expect(table.hp()).toBe(30);
  table.ask('refill');
  expect(table.hp()).toBe(1000);
  table.ask('damage', 1000);
  // The wait starts when the rule changes, even though the bar was already down.
  table.change(studioWith({ onEmpty: 'refill' }));
  table.pass(2500);
  expect(table.hp()).toBe(1000);
});

test('the bar outlives the host, and a maximum that is typed digit by digit', () => {
  const table = play();
  const retype = () => {
    // A low maximum on the way only limits what is shown. A full bar stays full and 200 points
    // stay 200, though the maximum was 1 for a moment.
    for (const max of [1, 5, 50, 500, 5000]) table.change(studioWith({ max }));
    return table.state();
  };
  expect(retype()).toMatchObject({ hp: 5000, max: 5000 });
  table.ask('damage', 4800);
  expect(retype()).toMatchObject({ hp: 200, max: 5000 });
  table.restart();
  expect(table.state()).toMatchObject({ hp: 200, max: 5000, knockouts: 0 });
  table.change(studioWith({ max: 100 }));
  // The damage counts from the 100 that are shown, not from the 200 kept: 90 are left.
  table.ask('damage', 10);
  expect(table.hp()).toBe(90);
});
