/*
 * Plays a stream through a test room: the program is told to connect, gifts are given in the room,
 * and the overlay and the host's own record are both asked what came of them. The overlay has to
 * be attached before the first gift. The stats taken then are the measure for those after the
 * broken line.
 */
import { expect, onTestFinished, test } from 'vitest';
import { openTestRoom } from '../../src/host/testing/room';
import { startTavro } from './tavro.mjs';

test('joins a stream, shows its gifts, and comes back after a broken line', async () => {
  const room = await openTestRoom('noa');
  onTestFinished(() => room.stop());
  const tavro = await startTavro({ room: room.address });
  const overlay = await tavro.open('/live/portrait/overlay.html', { width: 360, height: 640 });
  await overlay.locator('#root > *').first().waitFor({ state: 'attached' });
  const status = async () => (await tavro.told('conn')).conn.status;
  const becomes = expected => expect.poll(status, { timeout: 20_000 }).toBe(expected);

  expect(await tavro.post('/api/connect', { username: '@Noa' })).toEqual({ ok: true });
  await becomes('waiting');
  room.goLive();
  // "Check now": nobody has to sit out the 20 seconds.
  await tavro.post('/api/connect', { username: 'noa' });
  await becomes('connected');

  room.gift({ displayId: 'dana_x', nickname: 'Dana' }, { name: 'Rose', coins: 1, count: 5 });
  await overlay.getByText('Dana').first().waitFor();
  const { stats } = await tavro.told('stats');
  expect(stats).toMatchObject({ coins: 5, streamer: { handle: 'noa' } });
  expect((await tavro.told('history')).items[0].event).toMatchObject({ type: 'gift', count: 5 });

  room.drop();
  // After the drop the status may still read 'connected' from before, so the second join is
  // awaited first.
  await expect.poll(() => room.joined, { timeout: 20_000 }).toBe(2);
  await becomes('connected');
  room.gift({ displayId: 'lior', nickname: 'Lior' }, { name: 'Rose', coins: 1, count: 2 });
  await overlay.getByText('Lior').first().waitFor();
  // 5 + 2 coins make 7. An unchanged `startedAt` shows that the new line continues the same
  // session.
  expect((await tavro.told('stats')).stats).toMatchObject({ startedAt: stats.startedAt, coins: 7 });
});
