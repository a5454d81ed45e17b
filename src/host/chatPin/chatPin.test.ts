/*
 * Runs the pin domain in a test host and drives it from both sides: chat events handled by the
 * road, and posts to the two routes. What is pinned is read back from the live games part rather
 * than from the store. Time moves only by the host's own clock, so ten minutes pass at once.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, onTestFinished, test } from 'vitest';
import { handClock } from '../testing/handClock';
import { startTestHost, type TestHost } from '../testing/testHost';
import chatPin from './domain';

const minute = 60_000;
const pinned = ({ context }: TestHost) => context.live.read('games').feeds?.chatPin?.pin;

test('a message stays pinned for ten minutes, and only moderators pin from the chat', async () => {
  const first = await startTestHost({ chatPin });
  const { clock } = first;
  // True when the road's outcome names a game, which the domain sees to only for a command that
  // took effect.
  const say = (text: string, moderator = true) =>
    first.context.road.handle(
      { type: 'chat', user: { id: 'mod', name: 'Mod', moderator }, text },
      { source: 'live' },
    ).games.length > 0;

  expect(say('!pin Only me', false)).toBe(false);
  expect(['!pin', '!pin  ', 'pinned!', 'Please !pin this'].map(text => say(text))).toEqual(
    Array(4).fill(false),
  );
  expect(pinned(first)).toBeNull();
  expect(say('!PIN Be kind')).toBe(true);
  expect(pinned(first)).toMatchObject({ text: 'Be kind', user: { name: 'Mod' } });
  expect(say('!unpin', false)).toBe(false);
  expect(say('!unpin')).toBe(true);
  expect(pinned(first)).toBeNull();

  const pin = (text: unknown) => first.ask('POST', '/api/games/feeds/pin', { text });
  // Blank text fails in the domain after trimming; the number and the missing text already fail
  // the shape of the body.
  for (const text of ['  ', 7, undefined]) expect(await pin(text)).toMatchObject({ ok: false });
  expect(await pin(` ${'a'.repeat(300)} `)).toEqual({ ok: true });
  expect(pinned(first)!.text).toHaveLength(200);
  await first.ask('POST', '/api/games/feeds/unpin', {});
  expect(pinned(first)).toBeNull();

  await pin('Old');
  // "Old" would end at minute 10 and "New", pinned at minute 6, ends at 16. Still seeing "New" at
  // minute 15 shows that the first timer was cancelled.
  clock.pass(6 * minute);
  await pin('New');
  clock.pass(9 * minute);
  expect(pinned(first)!.text).toBe('New');
  clock.pass(minute);
  expect(pinned(first)).toBeNull();
  await first.stop();
});

test('a restart neither loses the message nor keeps it for longer', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'tavro-pin-'));
  onTestFinished(() => rmSync(folder, { recursive: true, force: true }));
  const first = await startTestHost({ chatPin }, { folder });
  await first.ask('POST', '/api/games/feeds/pin', { text: 'Rules' });
  first.clock.pass(4 * minute);
  await first.stop();

  // The second host's clock goes on from where the first stopped, 4 minutes after pinning, so 6
  // minutes remain.
  const again = await startTestHost({ chatPin }, { folder, clock: handClock(first.clock.now()) });
  expect(pinned(again)!.text).toBe('Rules');
  again.clock.pass(6 * minute);
  expect(pinned(again)).toBeNull();
  await again.stop();
});
