/*
 * Plays whole rounds of the loot drop engine on a simulated table, with made-up gifts, chat
 * messages, streamer requests and a clock that moves only when told. play() builds the app data
 * and starts the engine; after that a test sends events, moves time and reads the round out of the
 * live state that overlays would get. The rules come from widget settings in that data, so the
 * tests also cover which widget is asked.
 */
import { expect, test } from 'vitest';
import { defaultAppData } from '@/core/model/data/defaultAppData';
import { tryGame } from '@/core/model/games/tryGame';
import { newWidget } from '@/core/model/widgets/newWidget';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import engine from './engine';
import type { LootRound } from './rules';

/**
 * `settings` comes last and replaces the new widget's settings as a whole, so whatever a test
 * leaves out is read by the rules as the usual value. `more` is for fields beside them, such as
 * `visible` or `id`.
 */
const lootWidget = (settings: WidgetSettings, more = {}) => ({
  ...newWidget('lootDrop'),
  ...more,
  settings,
});

/** A table whose active profile shows the widget. */
function play(settings: WidgetSettings, more = {}) {
  const data = defaultAppData();
  const [profile] = data.profiles;
  // A hidden widget with dropping by hand stands first. Were it taken for the rules, no gift would
  // start a round, so the gift tests also prove that hidden widgets are passed over.
  const profiles = [
    {
      ...profile!,
      widgets: [lootWidget({ dropOn: 'manual' }, { visible: false }), lootWidget(settings, more)],
    },
  ];
  // Points are switched on, or a balance of 0 would prove nothing about grabs.
  const table = tryGame(engine, { data: { profiles, points: { ...data.points, enabled: true } } });
  return { ...table, round: (): LootRound => table.state().reactions!.lootDrop! };
}

test('of five hundred viewers who grab at once, each coin goes to one, and no points with it', () => {
  const table = play({ coinCount: 40, limitPerViewer: 2, command: '!תפוס' });
  expect(table.ask('start', { coins: 40 })).toEqual({ ok: true });
  const viewers = Array.from({ length: 500 }, (_, index) => `viewer${index}`);
  // 500 steps of 10 ms make 5 seconds, far less than the usual 45, so `done` below can only come
  // from the last coin being grabbed. Results stay for 9 seconds and are thus still there.
  for (const viewer of viewers) {
    table.pass(10);
    table.chat(viewer, 'תפוס!');
    table.chat(viewer, 'תפוס');
  }
  const { phase, grabs } = table.round();
  expect([phase, grabs.length, new Set(grabs.map(({ coin }) => coin)).size]).toEqual(['done', 40, 40]);
  expect(viewers.some(viewer => table.pointsOf(viewer) > 0)).toBe(false);
});

test('a dear gift drops coins, the next one adds to them, and the results leave by themselves', () => {
  const table = play({ coinCount: 10, duration: 20, minCoins: 100 });
  table.gift('noa', 99);
  // Gifts don't add up: 99 and 30 together would pass 100. What counts is the whole of one gift,
  // 30 × 3 = 90 here and 50 × 2 = 100 below.
  table.gift('noa', 30, { count: 1, total: 3 });
  expect(table.round().phase).toBe('idle');
  table.gift('noa', 50, { count: 1, total: 2 });
  const first = table.round();
  expect([first.phase, first.coins, first.endsAt - table.now()]).toEqual(['drop', 10, 20_000]);

  table.pass(15_000);
  // With 5 seconds left, the gift adds 10 coins and moves the end to half a duration from now, 10
  // seconds. The seed stays, so coins already lying there don't move.
  table.gift('dan', 100);
  const { coins, seed, endsAt } = table.round();
  expect([coins, seed, endsAt - table.now()]).toEqual([20, first.seed, 10_000]);
  table.chat('noa', '!grab');
  // The usual limit is one coin for each viewer, so this second try gets nothing.
  table.chat('noa', '!grab');
  table.pass(10_000);
  expect([table.round().phase, table.round().grabs.length]).toEqual(['done', 1]);
  // Too late: the results are showing. They go 9 seconds after the end, but the grabs stay in the
  // idle round.
  table.chat('dan', '!grab');
  table.pass(9000);
  expect([table.round().phase, table.round().grabs.length]).toEqual(['idle', 1]);
});

test('who writes just before the end has the coin though the computer stood still until after it', () => {
  const table = play({ duration: 20 });
  table.ask('start', { coins: 5 });
  // The clock has passed the end at 20 seconds, but the round hasn't been told. Both events count
  // as if they came 1 ms before it: the grab is valid, and the gift adds the usual 12 coins to the
  // 5 instead of opening round 2.
  table.sleep(22_000);
  table.chat('noa', '!grab');
  table.gift('dan', 100);
  expect(table.round()).toMatchObject({ round: 1, coins: 17, grabs: [{ user: { id: 'noa' } }] });
});

test('no gift drops coins that no viewer would see', () => {
  const table = play({}, { visible: false });
  table.gift('noa', 30_000);
  expect(table.round().phase).toBe('idle');
  table.chat('noa', '!grab');
  expect(table.pointsOf('noa')).toBe(0);
});

test('the streamer may have it dropped by hand alone, and stop it', () => {
  const table = play({ dropOn: 'manual', duration: 300 });
  table.gift('noa', 30_000);
  // Stopping while nothing runs is accepted and changes nothing.
  expect([table.round().phase, table.ask('stop')]).toEqual(['idle', { ok: true }]);
  table.ask('start', {});
  expect(table.round().coins).toBe(12);
  table.chat('noa', '!grab');
  table.ask('stop', {});
  expect([table.round().phase, table.round().doneAt]).toEqual(['done', table.now()]);
  // 0.4 is rounded down to 0 and then raised to the least, 1. The new round starts without the
  // grabs of the last one.
  table.ask('start', { coins: 0.4 });
  expect([table.round().coins, table.round().round, table.round().grabs]).toEqual([1, 2, []]);
  // Only the count of rounds outlives a restart; a round in progress or its results don't.
  table.restart();
  expect([table.round().phase, table.round().round]).toEqual(['idle', 2]);
});

test('without a widget that is seen, the one behind the link sets up the round', () => {
  const data = defaultAppData();
  const links = [lootWidget({ coinCount: 33 }, { id: 'link-lootDrop' })];
  const coins = (changes: object) => {
    const table = tryGame(engine, { data: { profiles: data.profiles, ...changes } });
    table.ask('start');
    return table.state().reactions!.lootDrop!.coins;
  };
  expect([coins({ links }), coins({})]).toEqual([33, 12]);
});
