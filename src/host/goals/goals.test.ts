/*
 * Checks the goals domain from outside: counters and subscribers go in through requests and the
 * road, and are read back as a goal widget would show them. The last test listens to the goals
 * service instead and counts what it tells. That service looks at the figures a little after
 * events, so time has to pass before a result can be expected.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, onTestFinished, test } from 'vitest';
import { goalValue } from '@/core/model/goals/goalValue';
import { newWidget } from '@/core/model/widgets/newWidget';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { upsertLinkWidget } from '@/core/model/widgets/widgetLinks';
import stats from '../stats/domain';
import { startTestHost, type TestHost } from '../testing/testHost';
import goals from './domain';

const open = (folder?: string) => startTestHost({ goals, stats }, { folder });
const user = { id: 'noa', name: 'Noa' };
const move = (host: TestHost, op: string, body: object = {}) =>
  host.ask('POST', `/api/games/meters/${op}`, body);

/** What a goal shows. */
const shown = ({ context: { live } }: TestHost, settings: WidgetSettings) =>
  goalValue({ settings }, live.read('stats'), live.read('games'));

test('counters move by hand, stop at 0 and outlive the program', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'tavro-goals-'));
  onTestFinished(() => rmSync(folder, { recursive: true, force: true }));
  const host = await open(folder);
  for (const [op, body] of [
    ['counter-add', { name: ' Wins! ', delta: 3 }],
    ['counter-add', { name: 'wins', delta: -1 }],
    ['counter-add', { name: '__proto__', delta: 5 }],
    ['counter-add', { name: '', delta: 2 }],
    ['counter-add', { name: 'losses', delta: -4 }],
    ['counter-set', { name: 'old', value: 7 }],
  ] as const)
    expect(await move(host, op, body)).toEqual({ ok: true });
  for (const delta of ['3', null, Number.MAX_VALUE])
    expect(await move(host, 'counter-add', { name: 'wins', delta })).toMatchObject({ ok: false });

  const values = (of: TestHost) =>
    ['wins', '__proto__', 'main', 'losses', 'old', 'constructor'].map(counter =>
      shown(of, { metric: 'custom', counter }),
    );
  // Spelling is evened out, so both forms of wins share one counter, 3 − 1 = 2. The empty name
  // goes to main, and losses stops at 0 instead of −4. Nobody has set constructor, which every
  // plain object inherits, and it must still read 0.
  expect(values(host)).toEqual([2, 5, 2, 0, 7, 0]);
  const page = await host.page();
  expect((await page.next('games')).games.goals?.counters?.custom.wins).toBe(2);

  await host.stop();
  const again = await open(folder);
  expect(values(again)).toEqual([2, 5, 2, 0, 7, 0]);
  await again.stop();
});

test('subscribers count in their stream, and anew when the streamer says so', async () => {
  const host = await open();
  const subscribe = () => {
    host.clock.pass(1000);
    host.context.road.handle({ type: 'subscribe', user }, { source: 'live' });
  };
  const subs = () => shown(host, { metric: 'subs' });
  subscribe();
  subscribe();
  expect(subs()).toBe(2);
  host.clock.pass(1000);
  await move(host, 'subs-reset');
  expect(subs()).toBe(0);
  subscribe();
  expect(subs()).toBe(1);
  host.clock.pass(1000);
  host.context.services.find('stream')!.enterRoom({ id: 'next', username: 'me' });
  // The earlier subscription is still stored, since the domain drops old ones only when the next
  // comes. It is left out because it lies before the start of this stream.
  expect(subs()).toBe(0);
  subscribe();
  expect(subs()).toBe(1);
  await host.stop();
});

test('a goal is reached once a stream, and only by what viewers do', async () => {
  const host = await open();
  const { road, services, data } = host.context;
  const reached: string[] = [];
  services.find('goals')!.onReached(goal => reached.push(goal));
  const setTarget = (key: string, target: number, reset: WidgetSettings = {}) => {
    const widget = newWidget('goal');
    Object.assign(widget.settings, { target, ...reset });
    data.update('links', upsertLinkWidget(data.current, key, widget));
  };
  const like = (count: number) => {
    road.handle({ type: 'like', user, count }, { source: 'live' });
    // Longer than the 200 ms that watchGoals waits, so each call is looked at on its own. Without
    // it, several likes would be seen as one step.
    host.clock.pass(500);
  };
  const nextStream = (id: string, followers: number) => {
    host.clock.pass(1000);
    const stream = services.find('stream')!;
    stream.enterRoom({ id, username: 'me' });
    stream.setStreamer({ name: 'Me', handle: 'me', avatar: '', followers });
  };
  // Lets the first look, due at once, run before the targets are set.
  host.clock.pass(10);
  setTarget('goal-likes', 100);
  setTarget('goal-followers', 50);

  // 60 followers are over the target of 50 from the first look on, so that goal is no news.
  nextStream('one', 60);
  like(99);
  expect(reached).toEqual([]);
  like(1);
  like(500);
  expect(reached.splice(0)).toEqual(['goal-likes']);

  nextStream('two', 49);
  like(250);
  expect(reached.splice(0)).toEqual(['goal-likes']);
  road.handle({ type: 'follow', user }, { source: 'live' });
  host.clock.pass(500);
  expect(reached.splice(0)).toEqual(['goal-followers']);

  nextStream('late', 50);
  services.find('stream')!.hearLikes(1, 5000);
  like(1);
  // The likes go past 100 in one step, but the 5000 from before we came had already filled the
  // goal.
  expect(reached).toEqual([]);
  setTarget('goal-likes', 100, { offset: 5000, offsetStream: services.find('stream')!.startedAt });
  // The goal now counts from 5000. This look stores its small new value; without it, the next
  // would still compare with the old one above 100 and tell nothing.
  like(1);
  like(250);
  expect(reached.splice(0)).toEqual(['goal-likes']);

  nextStream('three', 50);
  like(50);
  setTarget('goal-likes', 20);
  // The value was 50 before, already over the lowered target of 20.
  like(1);
  expect(reached).toEqual([]);
  await host.stop();
});
