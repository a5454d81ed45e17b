import { expect, test } from 'vitest';
import { startTestHost } from '../testing/testHost';
import viewers from '../viewers/domain';
import pointsChange from './domain';

test('what a viewer wins within a moment is one bubble, and none is kept for long', async () => {
  const host = await startTestHost({ viewers, pointsChange });
  const { context, clock } = host;
  let widgets = [{ settings: { min: 4 } }];
  // Reads the variable at each call, so that emptying it later takes the widgets away.
  context.services.offer('pages', { widgets: () => widgets } as never);
  const bubbles = () => context.live.read('games').feeds!.pointsChange!.bubbles;
  const noa = { id: 'noa', name: 'נועה' };
  const give = (points: number) => context.services.find('viewers')!.addPoints(noa, points);

  // Below the minimum of 4, so it waits; the 12 a second later is added, which makes 15 and `rev`
  // 2.
  give(3);
  expect(bubbles()).toEqual([]);
  clock.pass(1000);
  give(12);
  const [first] = bubbles();
  expect(first).toEqual({
    id: expect.any(Number),
    rev: 2,
    user: { ...noa, avatar: '' },
    delta: 15,
    at: clock.now(),
  });
  clock.pass(1100);
  give(-4);
  expect(bubbles().map(({ delta }) => delta)).toEqual([15, -4]);
  // The 15 rose 8600 ms ago and is gone, while the -4 is 7500 ms old and stays.
  clock.pass(7500);
  expect(bubbles().map(({ delta }) => delta)).toEqual([-4]);
  // The least of no widgets is Infinity, so the -4 that was still showing disappears too, and the
  // 100 isn't even gathered.
  widgets = [];
  give(100);
  expect(bubbles()).toEqual([]);
  await host.stop();
});

test('bubbles of many viewers rise one after another, and those with the most points first', async () => {
  const host = await startTestHost({ viewers, pointsChange });
  const { context, clock } = host;
  const settings = { duration: 2, size: 50, theme: 'float' };
  context.services.offer('pages', {
    widgets: () => [{ settings }, { settings: { theme: 'chip' } }],
  } as never);
  const give = (id: string, points: number) =>
    context.services.find('viewers')!.addPoints({ id, name: id }, points);
  const shown = () =>
    context.live.read('games').feeds!.pointsChange!.bubbles.map(({ user, delta }) => `${user.id} ${delta}`);

  for (const [id, points] of [
    ['a', 1],
    ['b', 1],
    ['c', 500],
    ['d', 20],
    ['b', 2],
  ] as const)
    give(id, points);
  // The first finds room at once; the others wait, and b's 1 and 2 are gathered into 3.
  expect(shown()).toEqual(['a 1']);
  clock.pass(519);
  expect(shown()).toHaveLength(1);
  clock.pass(1);
  expect(shown()).toEqual(['a 1', 'c 500']);
  // This brings the time to 1520 ms: with room every 520 ms, d rose at 1040 and b is due at 1560,
  // by then with 3 + 3 = 6.
  clock.pass(1000);
  // What comes while it waits is told with it.
  give('b', 3);
  clock.pass(40);
  expect(shown()).toEqual(['a 1', 'c 500', 'd 20', 'b 6']);
  await host.stop();
});

test('a test shows each time that it is asked for, and changes nobody’s points', async () => {
  const host = await startTestHost({ viewers, pointsChange });
  const ask = (body: unknown) => host.ask('POST', '/api/games/feeds/points-test', body);
  const bubbles = () => host.context.live.read('games').feeds!.pointsChange!.bubbles;
  // Zero is no change, the next two are no numbers, and the last is beyond a billion.
  for (const points of [0, '5', null, 1e12]) expect(await ask({ points })).toMatchObject({ ok: false });
  expect(await ask({ name: 'בדיקה', points: 250 })).toEqual({ ok: true });
  // Without a name the usual one of the test viewer is used, and no wait for room holds this
  // bubble back.
  expect(await ask({ points: -40 })).toEqual({ ok: true });
  expect(bubbles().map(({ user, delta }) => [user.name, delta])).toEqual([
    ['בדיקה', 250],
    ['צופה לבדיקה', -40],
  ]);
  expect(await host.ask('GET', '/api/viewers')).toMatchObject({ total: 0 });
  host.context.stopping.stop();
  expect(bubbles()).toEqual([]);
  await host.stop();
});
