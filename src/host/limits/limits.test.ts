/*
 * Takes one host through an evening, a restart and two changes of stream, on a clock moved by
 * hand. Each step builds on what the earlier ones used up, so their order matters.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { handClock } from '../testing/handClock';
import { startTestHost } from '../testing/testHost';

const hours = (count: number) => count * 3_600_000;

test('limits hold over a restart, all or none, and tests use nothing up', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'tavro-limits-'));
  const clock = handClock(new Date(2026, 0, 5, 22).getTime());
  // The host holds this very object, so changing its fields later moves the host to another
  // stream.
  const stream = { startedAt: 1, leftStart: 0 };
  const open = async () => {
    const host = await startTestHost({}, { folder, clock });
    host.context.services.offer('stream', stream as never);
    return host;
  };
  let host = await open();
  const pass = (...[limits, options]: Parameters<typeof host.context.limits.pass>) =>
    host.context.limits.pass(limits, options);

  // A test gets a true answer but uses nothing up, so the real call after it still passes.
  expect(pass({ greet: 'stream', wave: 'day' }, { test: true })).toBe(true);
  expect(pass({ greet: 'stream', wave: 'day' })).toBe(true);
  expect(pass({ greet: 'stream' }, { test: true })).toBe(false);
  expect(pass({ rule: 60_000, 'rule noa': 120_000 })).toBe(true);
  // 'rule' still has its 60 s to wait, so the whole call fails and 'rule dan' must stay unused.
  expect(pass({ rule: 60_000, 'rule dan': 120_000 })).toBe(false);
  clock.pass(60_000);
  // 'rule' is free again, but 'rule noa' has 60 s left. This refusal must not start 'rule' anew,
  // or the next call would fail.
  expect(pass({ rule: 60_000, 'rule noa': 120_000 })).toBe(false);
  expect(pass({ rule: 60_000, 'rule dan': 120_000 })).toBe(true);
  expect([pass({ free: 0 }), pass({ free: 0 })]).toEqual([true, true]);
  await host.stop();

  clock.pass(hours(3));
  host = await open();
  // It is one in the morning: still the same evening.
  expect([pass({ greet: 'stream' }), pass({ wave: 'day' }), pass({ rule: 60_000 })]).toEqual([
    false,
    false,
    true,
  ]);
  Object.assign(stream, { startedAt: 2, leftStart: 1 });
  expect([pass({ greet: 'stream' }), pass({ wave: 'day' })]).toEqual([true, false]);
  clock.pass(120_000);
  // Back from a look into another room.
  Object.assign(stream, { startedAt: 1, leftStart: 2 });
  // Stream 1 had its greeting before the look elsewhere, and two minutes there have not made the
  // host forget it.
  expect(pass({ greet: 'stream' })).toBe(false);
  clock.pass(hours(5));
  expect(pass({ wave: 'day' })).toBe(true);
  await host.stop();
  rmSync(folder, { recursive: true });
});
