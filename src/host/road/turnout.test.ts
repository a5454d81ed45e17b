/*
 * Runs a whole test host to check what the road tells handlers about a viewer's part in the
 * stream. The first test stops and starts the host on one folder and changes rooms, so the figures
 * must come back from the store. The second checks that the reports of a streak share one outcome.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import type { LiveEvent } from '@/core/model/events/events';
import type { EventOrigin, Turnout } from '../contract';
import stats from '../stats/domain';
import { startTestHost, type TestHost } from '../testing/testHost';

const noa = { id: 'noa', name: 'Noa' };
const chat: LiveEvent = { type: 'chat', user: noa, text: 'hi' };
const like = (count: number, id = 'noa'): LiveEvent => ({ type: 'like', user: { id, name: id }, count });
const roses = (count: number): LiveEvent => ({ type: 'gift', user: noa, gift: 'Rose', coins: 1, count });
const combo = (ended = false): EventOrigin => ({ source: 'live', streak: { ended, id: '1' } });

test('a first activity is one in each stream, also over a restart and after tests', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'tavro-turnout-'));
  let host: TestHost;
  let heard: string[];
  let last: Turnout;
  async function start() {
    host = await startTestHost({ stats }, { folder });
    heard = [];
    for (const gifts of ['increments', 'whole'] as const) {
      host.context.road.join('entrances', gifts, ({ event, turnout }) => {
        last = turnout;
        if (turnout.first) heard.push(`${event.type} ${gifts}`);
      });
    }
  }
  const send = (event: LiveEvent, origin: EventOrigin = { source: 'live' }) => {
    // The same list is emptied and handed out by each call, so its content must be compared before
    // the next event is sent.
    heard.length = 0;
    host.context.road.handle(event, origin);
    return heard;
  };
  const both = (type: string) => [`${type} increments`, `${type} whole`];

  const enterRoom = (id: string) => host.context.services.find('stream')!.enterRoom({ id, username: id });

  await start();
  enterRoom('mine');
  expect(send({ type: 'join', user: noa })).toEqual([]);
  // A test has a first activity of its own, once, and leaves the live one still to come.
  expect(send(chat, { source: 'simulated' })).toEqual(both('chat'));
  expect(send(chat, { source: 'simulated' })).toEqual([]);
  // A long combo is greeted as it begins; who waits for its end finds that it was the first.
  expect(send(roses(1), combo())).toEqual(['gift increments']);
  expect(send(chat)).toEqual([]);
  // Four gifts are new, but the first activity was noted with this streak's key on its first gift,
  // so only the whole counts as a first.
  expect(send(roses(5), combo(true))).toEqual(['gift whole']);
  send(like(60));
  send(like(30, 'dan'), { source: 'simulated' });
  await host!.stop();

  await start();
  expect(send(like(15))).toEqual([]);
  // 60 + 15 are Noa's own 75 likes; Dan's 30 simulated ones make it 105.
  expect(last!).toEqual({ first: false, allLikes: 105, likes: 75, shares: 0 });
  enterRoom('other');
  expect(send(like(1))).toEqual(both('like'));
  expect(last!).toMatchObject({ allLikes: 1, likes: 1 });
  host!.clock.pass(60_000);
  // Back in the first room its rows are read again: 105 + 5 = 110 for all, 75 + 5 = 80 for Noa.
  enterRoom('mine');
  expect(send(like(5))).toEqual([]);
  expect(last!).toMatchObject({ allLikes: 110, likes: 80 });
  await host!.stop();
  rmSync(folder, { recursive: true });
});

test('all reports of a streak share what they set off', async () => {
  const host = await startTestHost({});
  const { road } = host.context;
  const told: string[][] = [];
  road.join('automations', 'increments', ({ outcome }) => outcome.automations.push('each'));
  road.join('feed', 'whole', ({ outcome }) => told.push([...outcome.automations]));
  road.handle(roses(1), combo());
  road.handle(roses(3), combo());
  // Five seconds of silence end the streak. That report adds no gifts, so the automations handler
  // isn't called a third time, but the feed sees what both earlier reports left.
  host.clock.pass(5000);
  road.handle(roses(1), { source: 'live' });
  expect(told).toEqual([['each', 'each'], ['each']]);
  await host.stop();
});
