/*
 * Plays the hype train's engine through a test table and checks what viewers and the streamer
 * would see. Each test starts a game with its own settings, sends gifts, likes or streamer
 * requests, lets time pass by hand, and reads either the host's state or the view that a page
 * derives from it. The expected numbers rest on the default weights, such as one point for a coin
 * and half a point for a like, so changing those defaults changes the results here.
 */
import { expect, test } from 'vitest';
import { defaultAppData } from '@/core/model/data/defaultAppData';
import { tryGame } from '@/core/model/games/tryGame';
import { newWidget } from '@/core/model/widgets/newWidget';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { upsertLinkWidget } from '@/core/model/widgets/widgetLinks';
import train from './engine';
import { hypeView } from './rules';

/**
 * Data with one hype train whose default settings are overridden by the given ones; used both to
 * start a game and to change its rules midway.
 */
const linked = (settings: WidgetSettings) => {
  const widget = newWidget('hypeTrain');
  return {
    links: upsertLinkWidget(defaultAppData(), 'hypeTrain', {
      ...widget,
      settings: { ...widget.settings, ...settings },
    }),
  };
};

/**
 * The helpers are functions, so each call reads the game as it is then and not as it was at the
 * start.
 */
function play(settings: WidgetSettings = {}) {
  const table = tryGame(train, { data: linked(settings) });
  // The engine returns this goal with every state, even at no hype, so the assertions hold.
  const state = () => table.state().goals!.hypeTrain!;
  return {
    ...table,
    state,
    // The 5 is only a fallback for a state with an empty ladder; otherwise the number of levels
    // comes from the state itself.
    view: () => hypeView(state(), 5, table.now()),
    like: (id: string, count: number) => table.hear({ type: 'like', user: { id, name: id }, count }),
  };
}

test('support adds up by its weights, and who gives the most leads', () => {
  const table = play({ wChat: 2 });
  table.gift('noa', 10, { count: 5, total: 5 });
  table.like('dan', 100);
  table.chat('dan', 'hi');
  for (const type of ['follow', 'share', 'subscribe', 'join'] as const)
    table.hear({ type, user: { id: 'maya', name: 'Maya' } });
  // Maya's 340 are follow, share and subscription; joining is worth nothing. Her subscription
  // jumps from level 1 to level 3 at once, and such a jump counts as a single level-up.
  expect(table.state()).toMatchObject({
    hype: 50 + 50 + 2 + 15 + 25 + 300,
    level: 3,
    levelUps: 1,
    top: [
      { name: 'Maya', points: 340 },
      { name: 'dan', points: 52 },
      { name: 'noa', points: 50 },
    ],
  });
});

// The reset happens only if every share of the run belongs to a test viewer. One real supporter is
// enough to keep all the points.
test('no stream begins with the hype of gifts that were tried out just before it', () => {
  const table = play();
  table.gift('test_viewer', 29_999);
  expect(table.state().level).toBe(5);
  table.newStream();
  expect(table.state()).toMatchObject({ hype: 0, level: 0, top: [] });
  table.gift('noa', 500);
  table.newStream();
  expect(table.state().hype).toBe(500);
});

test('without money a viewer adds only so much in a run, and again in the next one', () => {
  const table = play({ freeCap: 100 });
  table.like('noa', 5000);
  table.like('noa', 5000);
  table.like('dan', 20);
  // Each 5000 likes would be worth 2500 points. The cap leaves noa 100 from the first batch and
  // nothing from the second, and dan adds 10.
  expect(table.state().hype).toBe(110);
  // Gifts pass the cap by, even for a viewer who has used it up.
  table.gift('noa', 1000);
  expect(table.state().hype).toBe(1110);
  // Long enough for the points to run out. That ends the run and clears the shares, so the cap
  // begins anew.
  table.pass(120_000);
  expect(table.state()).toMatchObject({ level: 0, hype: 0, top: [] });
  table.like('noa', 5000);
  expect(table.state().hype).toBe(100);
  // A cap of 0 means no limit, not that nothing may be added.
  const free = play({ freeCap: 0 });
  free.like('noa', 5000);
  expect(free.state().hype).toBe(2500);
});

test('a run that lasts for hours remembers the keenest viewers, not the whole audience', () => {
  const table = play({ freeCap: 100 });
  table.like('noa', 5000);
  // One point each. When the shares exceed 2000 they are cut to the 1000 strongest, which include
  // noa with her 100.
  for (let viewer = 0; viewer < 5000; viewer++) table.like(`viewer${viewer}`, 2);
  expect(JSON.stringify(table.restart()).length).toBeLessThan(100_000);
  const { hype } = table.state();
  // Had her share been dropped, she could add another 100 points here.
  table.like('noa', 5000);
  expect(table.state().hype).toBe(hype);
});

// After the second loop 1501 viewers have 100 points each, more than a cut leaves over. Noa comes
// late in the map, so sorting by points alone would drop her; being among those at the top is what
// saves her share.
test('who leads a run stays known where thousands have given as much', () => {
  const table = play({ freeCap: 100 });
  for (let viewer = 0; viewer < 1500; viewer++) table.like(`viewer${viewer}`, 2);
  table.like('noa', 5000);
  for (let viewer = 0; viewer < 1500; viewer++) table.like(`viewer${viewer}`, 5000);
  for (let viewer = 1500; viewer < 2500; viewer++) table.like(`viewer${viewer}`, 2);
  expect(table.state().top[0]).toMatchObject({ name: 'noa', points: 100 });
  // The sum of 101 shows that her share survived: a forgotten one would start again at 1.
  table.gift('noa', 1);
  expect(table.state().top[0]).toMatchObject({ name: 'noa', points: 101 });
});

// Decay, cost, and the bounds in seconds for a single level. The costs 150 and 100,000 share their
// bounds because the flat part of the decay grows with the cost.
test.each([
  ['slow', 20, 25, 33],
  ['normal', 150, 12, 17],
  ['normal', 100_000, 12, 17],
  ['fast', 150, 6, 9],
])('in a quiet room every level fades as quickly, whatever it costs: %s, %d', (decay, cost, least, most) => {
  const table = play({ decay, cost, levels: 8 });
  table.ask('/api/games/meters/hype-level', { level: 8 });
  // Nine places, so that a level is its own index. Level 8 isn't judged below: the request puts
  // the train in its middle, not at its upper end.
  const seconds = Array<number>(9).fill(0);
  for (; table.state().level > 0; table.pass(100)) seconds[table.state().level]! += 0.1;
  for (const level of seconds.slice(1, 8)) {
    expect(level).toBeGreaterThan(least);
    expect(level).toBeLessThan(most);
  }
});

test('the train falls from level to level by itself, on every overlay in the same moment', () => {
  const table = play();
  table.gift('noa', 500);
  const levels: number[] = [];
  for (let second = 0; second < 60; second++) {
    const { level } = table.view();
    // Notes a level only when it changes, so the list below also proves that none is skipped or
    // comes back.
    if (level !== levels.at(-1)) levels.push(level);
    // Between two messages a page finds the same points as the host.
    const { hype, sampledAt } = table.state();
    expect(table.now() - sampledAt).toBeLessThan(60_000);
    expect(table.view().points).toBeLessThanOrEqual(Math.max(hype, 500));
    table.pass(1000);
  }
  expect(levels).toEqual([3, 2, 1, 0]);
  expect(table.state()).toMatchObject({ hype: 0, rate: 0 });
});

// The level counts as celebrated until the points fall more than a quarter of the lower level's
// width below the threshold. The small gifts keep them above that.
test('a crowd that just holds a level is not congratulated on it again and again', () => {
  const table = play();
  table.gift('noa', 150);
  for (let round = 0; round < 10; round++) {
    table.pass(3000);
    table.gift('noa', 40);
  }
  expect(table.state().levelUps).toBe(1);
  // Here the run ends, which forgets what was celebrated, so the same 150 points are a success
  // again.
  table.pass(60_000);
  table.gift('noa', 150);
  expect(table.state().levelUps).toBe(2);
});

test('a level that was lost for some seconds is celebrated when it comes back', () => {
  const table = play();
  table.gift('noa', 440);
  // Each round notes the level after the loss and after the gift. In 11 seconds the points sink
  // far enough below the third level for its return to count, which makes one level-up at the
  // start and two here.
  const levels = [1, 2].map(() => {
    table.pass(11_000);
    const { level } = table.state();
    table.gift('noa', 300);
    return [level, table.state().level];
  });
  expect([levels, table.state().levelUps]).toEqual([
    [
      [2, 3],
      [2, 3],
    ],
    3,
  ]);
});

test('the rush is felt at once and abates while nothing comes', () => {
  const table = play();
  for (let i = 0; i < 100; i++) {
    table.like(`viewer ${i}`, 5);
    table.pass(50);
  }
  // The waits add up: the rate is read 0, 3, 8 and 28 seconds after the last like.
  const rates = [0, 3000, 5000, 20_000].map(ms => {
    table.pass(ms);
    return table.view().rate;
  });
  expect(rates[0]).toBeGreaterThan(0.8);
  expect(rates[1]).toBeLessThan(rates[0]!);
  expect(rates[1]).toBeGreaterThan(rates[2]!);
  // Exactly 0, though an exponential never gets there: the tick drops a rate below 2% of the cost,
  // and the end of a run clears it too.
  expect(rates[3]).toBe(0);
});

test('the streamer pushes it, puts it on a level and stops it', () => {
  const table = play({ levels: 3 });
  const ask = (op: string, body?: object) => table.ask(`/api/games/meters/hype-${op}`, body).ok;
  // An amount has to be at least 1 and so does a level, so the last two requests are refused and
  // change nothing.
  expect([ask('add', { amount: 100 }), ask('add', { amount: -1 }), ask('level', { level: 0 })]).toEqual([
    true,
    false,
    false,
  ]);
  expect(table.state()).toMatchObject({ hype: 100, level: 1, levelUps: 0 });
  // Up, down, up, and then 8, which is cut to the 3 levels there are.
  for (const level of [3, 1, 2, 8]) {
    ask('level', { level });
    table.pass(3000);
    expect(table.view().level).toBe(Math.min(3, level));
  }
  // The three ways up count, the way down doesn't. Going down to 1 also makes level 2 a success
  // again.
  expect(table.state().levelUps).toBe(3);
  ask('reset');
  expect(table.state()).toMatchObject({ hype: 0, level: 0, rate: 0 });
});

test('a host that begins anew goes on from where it was, under the newest rules', () => {
  const table = play({ freeCap: 100 });
  table.gift('noa', 500);
  table.like('dan', 5000);
  const { hype, level, levelUps, top } = table.state();
  table.restart();
  expect(table.state()).toMatchObject({ hype, level, levelUps, top });
  // Adds nothing, because the restart kept how much of the cap dan has used.
  table.like('dan', 5000);
  expect(table.state().hype).toBe(hype);

  // The 600 points stay but are measured by the new ladder: between 300 and 870 they make level 2.
  // Changed rules never count as a level-up.
  table.change(linked({ cost: 300, levels: 4 }));
  expect(table.state()).toMatchObject({ ladder: [0, 300, 870, 1953], level: 2, levelUps });
  table.setBack(3_600_000);
  table.pass(120_000);
  expect(table.state().level).toBe(0);
});

test('a test pushes the train, and then gives its seat back', () => {
  const table = play();
  for (const [viewer, coins] of Object.entries({ noa: 50, dan: 40, tal: 30 })) table.gift(viewer, coins);
  table.gift('test_viewer', 100);
  const names = () => table.state().top.map(({ name }) => name);
  // Only three are shown, but the engine keeps some more behind them. That is how tal can return
  // below.
  expect(names()).toEqual(['test_viewer', 'noa', 'dan']);
  const { hype } = table.state();
  // Takes the test viewer out of the list and the shares; the points it added stay in the hype.
  table.forgetTests();
  expect([names(), table.state().hype]).toEqual([['noa', 'dan', 'tal'], hype]);
});
