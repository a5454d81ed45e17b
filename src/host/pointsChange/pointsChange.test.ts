import { expect, test } from 'vitest';
import { startTestHost } from '../testing/testHost';
import viewers from '../viewers/domain';
import pointsChange from './domain';

test('what a viewer wins within a moment is one bubble, and none is kept for long', async () => {
  const host = await startTestHost({ viewers, pointsChange });
  const { context, clock } = host;
  let widgets = [{ settings: { min: 4 } }];
  context.services.offer('pages', { widgets: () => widgets } as never);
  const bubbles = () => context.live.read('games').feeds!.pointsChange!.bubbles;
  const noa = { id: 'noa', name: 'נועה' };
  const give = (points: number) => context.services.find('viewers')!.addPoints(noa, points);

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
  clock.pass(1000);
  give(-4);
  expect(bubbles().map(({ delta }) => delta)).toEqual([15, -4]);
  clock.pass(7500);
  expect(bubbles().map(({ delta }) => delta)).toEqual([-4]);
  widgets = [];
  give(100);
  expect(bubbles()).toEqual([]);
  await host.stop();
});

test('a test shows each time that it is asked for, and changes nobody’s points', async () => {
  const host = await startTestHost({ viewers, pointsChange });
  const ask = (body: unknown) => host.ask('POST', '/api/games/feeds/points-test', body);
  const bubbles = () => host.context.live.read('games').feeds!.pointsChange!.bubbles;
  for (const points of [0, '5', null, 1e12]) expect(await ask({ points })).toMatchObject({ ok: false });
  expect(await ask({ name: 'בדיקה', points: 250 })).toEqual({ ok: true });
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
