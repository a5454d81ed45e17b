/*
 * Takes the page's one sound context through a whole cycle on a fake clock: suspended, running, at
 * rest and woken again. The fake Device changes its state as the real one would, without any
 * sound.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { pageAudioContext, soundsNow } from './stageAudio';

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test('the sound device rests after the last tone, and the next one is heard all the same', async () => {
  vi.useFakeTimers();
  class Device {
    state = 'suspended';
    async resume() {
      await Promise.resolve();
      this.state = 'running';
    }
    async suspend() {
      this.state = 'suspended';
    }
  }
  vi.stubGlobal('AudioContext', Device);
  const ask = () => pageAudioContext()!;
  // Nobody has clicked in the page yet: tones would pile up.
  expect(soundsNow(ask())).toBe(false);
  await vi.advanceTimersByTimeAsync(15_000);
  expect(ask().state).toBe('running');
  // Each ask starts the 20 seconds anew. Those at 0 and 15 s keep the device running at 30 s; the
  // ask at 30 s lets it rest at 50 s, before the check at 55 s.
  await vi.advanceTimersByTimeAsync(15_000);
  const device = ask();
  expect(device.state).toBe('running');
  await vi.advanceTimersByTimeAsync(25_000);
  expect([device.state, vi.getTimerCount()]).toEqual(['suspended', 0]);
  expect([soundsNow(ask()), device.state]).toEqual([true, 'suspended']);
  await vi.advanceTimersByTimeAsync(1);
  expect([soundsNow(device), device.state]).toEqual([true, 'running']);
});
