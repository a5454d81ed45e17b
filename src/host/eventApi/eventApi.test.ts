/*
 * Drives the event interface of a test host through real sockets, with the host's clock moved by
 * hand. It goes from a port that is taken, through the retry, to another port, then connects two
 * tools, sends events down the road and switches the interface off. The steps share one host and
 * build on each other, so their order matters, and results that come through sockets are polled
 * for.
 */
import { once } from 'node:events';
import { createServer, type Server } from 'node:net';
import { expect, onTestFinished, test } from 'vitest';
import { WebSocket } from 'ws';
import { startTestHost } from '../testing/testHost';
import eventApi from './domain';

/**
 * Port 0 lets the system choose. The server comes back still listening, so the caller decides how
 * long the port stays taken.
 */
const freePort = () =>
  new Promise<{ port: number; server: Server }>(resolve => {
    const server = createServer();
    server.listen(0, '127.0.0.1', () =>
      resolve({ port: (server.address() as { port: number }).port, server }),
    );
  });

test('tools hear of everything in the stream, and the interface moves to another port', async () => {
  const taken = await freePort();
  const host = await startTestHost({ eventApi });
  onTestFinished(() => host.stop());
  const { data, live, road } = host.context;
  const status = () => live.read('integrations').eventApi;

  data.update('eventApi', { enabled: true, port: taken.port });
  await expect.poll(() => status().status).toBe('error');
  expect(status().message).toContain(String(taken.port));
  await new Promise(resolve => taken.server.close(resolve));
  // The retry waits just this long on the host's clock. The port has to be released before, or the
  // retry ends in the same error.
  host.clock.pass(10_000);
  await expect.poll(() => status().status).toBe('ok');
  // Only now, or another program may have taken it meanwhile.
  const free = await freePort();
  await new Promise(resolve => free.server.close(resolve));
  data.update('eventApi', { enabled: true, port: free.port });
  await expect.poll(() => status().status).toBe('ok');

  data.update('settings', { ...data.current.settings, tiktokUsername: 'noa.live' });
  const heard: { event: string; data: Record<string, unknown> }[] = [];
  const tool = new WebSocket(`ws://127.0.0.1:${free.port}`);
  tool.on('message', text => heard.push(JSON.parse(String(text))));
  // The second server answers here and hands the upgrade to the first, so both tools count in one
  // set of clients.
  const other = new WebSocket(`ws://[::1]:${free.port}`);
  await once(other, 'open');
  await expect.poll(() => status().clients).toBe(2);
  other.close();
  await expect.poll(() => status().clients).toBe(1);

  const user = { id: 'noa', name: 'נועה', follower: true };
  const streak = (count: number, ended: boolean) =>
    road.handle(
      { type: 'gift', user, gift: 'Rose', giftId: 5655, coins: 1, count },
      { source: 'live', streak: { ended, id: 's' } },
    );
  streak(1, false);
  streak(5, true);
  for (const event of [
    { type: 'chat', user, text: 'היי' },
    { type: 'join', user },
    { type: 'viewers', count: 12 },
    { type: 'donation', user, amount: 5, currency: 'USD', text: '' },
  ] as const)
    road.handle(event, { source: 'live' });
  // Six events make four messages: the two gift calls give one gift with count 5, and a donation
  // has no message.
  await expect.poll(() => heard.length).toBe(4);
  expect(heard.map(({ event }) => event)).toEqual(['gift', 'chat', 'member', 'roomUser']);
  expect(heard[0]!.data).toMatchObject({
    uniqueId: 'noa',
    nickname: 'נועה',
    giftName: 'Rose',
    repeatCount: 5,
    diamondCount: 1,
    gift: { repeat_count: 5, repeat_end: 1 },
  });
  for (const { data } of heard) expect(data).toMatchObject({ tikfinityUsername: 'noa.live', emotes: [] });
  expect(new Set(heard.map(({ data }) => data.msgId)).size).toBe(4);

  // Closing terminates the clients, so the tool ends up closed without doing anything itself.
  data.update('eventApi', { enabled: false, port: free.port });
  await expect.poll(() => tool.readyState).toBe(WebSocket.CLOSED);
  expect(status()).toMatchObject({ status: 'off', clients: 0 });
});
