/*
 * Checks that the meters live in the host and not in each overlay, so a page opened late or after
 * a restart shows the same. Gifts and likes come in by the road, the streamer's moves by POST, and
 * the outcome is read from pages and from the live games part. The games domain is started too,
 * since the counters are only one part of what the goals hold.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, onTestFinished, test } from 'vitest';
import { streamOffsetValue } from '@/core/model/goals/meters';
import games from '../games/domain';
import stats from '../stats/domain';
import { startTestHost, type TestHost } from '../testing/testHost';
import goals from './domain';

const open = (folder?: string) => startTestHost({ games, goals, stats }, { folder });
const overlay = { t: 'hello', role: 'overlay', orientation: 'portrait' } as const;
const noa = { id: 'noa', name: 'Noa' };
const move = (host: TestHost, op: string, body: object = {}) =>
  host.ask('POST', `/api/games/meters/${op}`, body);

test('two overlays that were opened at different times show the same meters, also after a restart', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'tavro-meters-'));
  onTestFinished(() => rmSync(folder, { recursive: true, force: true }));
  const host = await open(folder);
  const first = await host.page(overlay);
  expect((await first.next('games')).games.goals).toMatchObject({
    hypeTrain: { level: 0 },
    healthBar: { hp: 1000, max: 1000 },
    counters: { subs: [] },
  });
  const gift = { type: 'gift', user: noa, gift: 'Rose', coins: 100, count: 2 } as const;
  host.context.road.handle(gift, { source: 'live' });
  await move(host, 'hp-damage', { amount: 50 });
  await move(host, 'counter-add', { name: 'wins', delta: 1 });
  host.clock.pass(3000);
  const shown = () => host.context.live.read('games').goals!;
  const second = await host.page(overlay);
  const { goals: late } = (await second.next('games')).games;
  expect(late).toEqual(shown());
  // 1000 less the 50 by hand leaves 950; the other 200 are the gift's 2 × 100 coins.
  expect(late).toMatchObject({ hypeTrain: { level: 2 }, healthBar: { hp: 750 } });
  // Messages reach the page in their own time, so the newest one is asked for until it matches.
  await expect
    .poll(() => first.messages.findLast(message => message.t === 'games')?.games.goals)
    .toEqual(late);

  await host.stop();
  const again = await open(folder);
  const { hypeTrain, healthBar, counters } = again.context.live.read('games').goals!;
  expect([hypeTrain!.top, healthBar!.hp, counters!.custom]).toEqual([late!.hypeTrain!.top, 750, { wins: 1 }]);
  await again.stop();
});

test('a meter of likes that begins anew at 500 counts from 0 everywhere, and not in the next stream', async () => {
  const host = await open();
  const { live, road, services } = host.context;
  const like = (count: number) => {
    road.handle({ type: 'like', user: noa, count }, { source: 'live' });
    host.clock.pass(500);
  };
  const counted = () => {
    const { likes, startedAt } = live.read('stats');
    return (['tapGoal', 'likeBalloon'] as const).map(meter =>
      streamOffsetValue(likes, startedAt, live.read('games').goals?.[meter]),
    );
  };
  services.find('stream')!.enterRoom({ id: 'one', username: 'me' });
  like(500);
  const { likes, startedAt: stream } = live.read('stats');
  // The reset carries the count and the start of the stream it was made in, so that it holds for
  // that stream alone.
  expect(await move(host, 'tap-reset', { likes, stream })).toEqual({ ok: true });
  expect(await move(host, 'balloon-reset', { likes: '5' })).toMatchObject({ ok: false });
  like(20);
  // 520 − 500 = 20 for the meter that was reset. The balloon's request had a text for its likes
  // and was refused, so it still counts from 0.
  expect(counted()).toEqual([20, 520]);
  host.clock.pass(1000);
  services.find('stream')!.enterRoom({ id: 'two', username: 'me' });
  like(30);
  // The offset of 500 belongs to the first stream. Applied here, it would take 500 from 30.
  expect(counted()).toEqual([30, 30]);
  await host.stop();
});
