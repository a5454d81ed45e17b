// @vitest-environment happy-dom
import { act } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { initialLiveState } from '@/core/live/liveState';
import { pageAudio } from '@/core/sound/pageAudio';
import { hostView } from '@/overlay/testing/hostView';
import EntranceWidget from './EntranceWidget';
import type { EntranceJoin } from './rules';
import { sampleJoin } from './samples';

// Greetings end by timers, so the tests move the clock themselves; the sound is replaced by a spy
// that records its calls.
beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(pageAudio, 'playSound').mockReturnValue();
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

/**
 * Goes in steps of at most 100 ms, each in its own `act`, so that timers set by one render exist
 * before the clock moves on. `pass(250)` makes steps of 100, 100 and 50.
 */
const pass = (ms: number) => {
  for (let left = ms; left > 0; left -= 100) act(() => vi.advanceTimersByTime(Math.min(100, left)));
};
/**
 * Each id gets its own viewer, because `sampleJoin` gives the same one every time and the cooldown
 * would then hold back all but the first.
 */
const comes = (id: number, more: Partial<EntranceJoin> = {}): EntranceJoin => ({
  ...sampleJoin(id),
  user: { id: `viewer${id}`, name: `Viewer ${id}`, avatar: '' },
  ...more,
});
/**
 * Joins are told as the host's whole list, so a later call repeats the earlier ones.
 */
const told = (epoch: number, ...joins: EntranceJoin[]) => ({
  games: { ...initialLiveState.games, moments: { entrance: { epoch, joins } } },
});
/**
 * Undefined while nobody is greeted, which the tests use to see an empty screen.
 */
const nameIn = (page: HTMLElement) => page.querySelector('.en-name')?.textContent;

test('greets those who come from now on, one after another, with one sound each', () => {
  const settings = { seconds: 3, sound: '/media/ding.mp3', vol: 0.3 };
  const { page, show } = hostView(EntranceWidget, 'entrance', { settings });
  show(told(1, comes(1)));
  expect(page.textContent).toBe('');
  // Viewer 3 has no merit left that counts, so viewer 4 follows viewer 2.
  show(told(1, comes(1), comes(2), comes(3, { rank: 0, fanLevel: 0, subscriber: false }), comes(4)));
  expect(nameIn(page)).toBe('Viewer 2');
  pass(3000);
  expect(nameIn(page)).toBe('Viewer 4');
  pass(3000);
  expect(page.textContent).toBe('');
  // The host has started again, and told of somebody before this page was back.
  show(told(2, comes(2), comes(1, { test: true })));
  // The new epoch makes the whole list count as new, but viewer 2 is still within the 30 minutes
  // of cooldown, which the widget keeps across epochs.
  expect(nameIn(page)).toBe('Viewer 1');
  expect(vi.mocked(pageAudio.playSound).mock.calls).toEqual(
    Array(3).fill([{ url: '/media/ding.mp3', volume: 0.3 }]),
  );
  // A stop clears the greeting before its three seconds are over.
  show({ stopAt: 5 });
  expect(page.textContent).toBe('');
});

test('of many at once the first and the newest are greeted', () => {
  const { page, show } = hostView(EntranceWidget, 'entrance', { ...told(1), settings: { seconds: 3 } });
  show(told(1, ...[1, 2, 3, 4, 5, 6].map(id => comes(id))));
  const names = Array.from({ length: 6 }, () => {
    const name = nameIn(page);
    pass(3000);
    return name?.replace('Viewer ', '');
  });
  // Viewer 1 goes on screen at once and the newest four wait; viewer 2 is dropped.
  expect(names).toEqual(['1', '3', '4', '5', '6', undefined]);
});

test('a demo takes the place of the greeting on screen, and those who wait come after it', () => {
  const { page, show } = hostView(EntranceWidget, 'entrance', { ...told(1), settings: { seconds: 3 } });
  show(told(1, comes(1), comes(2)));
  show({ demoAt: 1 });
  expect([nameIn(page), page.querySelector('.en-badge')?.textContent]).toEqual([
    'נועה',
    expect.stringContaining('#1'),
  ]);
  // No rule holds for the sample any more, yet its greeting stays and takes the new text. Viewer
  // 2, chosen under the old rules, still gets a turn.
  show({
    settings: {
      seconds: 3,
      top: '0',
      vip: false,
      fanMin: 0,
      subscribers: false,
      badge: false,
      text: '{name}, {name}!',
    },
  });
  expect(page.querySelector('.en-badge')).toBeNull();
  expect(page.querySelector('.en-line')?.textContent).toBe('נועה, נועה!');
  pass(3000);
  expect(nameIn(page)).toBe('Viewer 2');
});

test('an editor sees a sample that stands still', () => {
  const { page } = hostView(EntranceWidget, 'entrance', { preview: true });
  expect(nameIn(page)).toBe('נועה');
  // Longer than the 20 seconds a greeting may last at most.
  pass(60_000);
  expect([nameIn(page), page.querySelector('.mo-confetti')]).toEqual(['נועה', null]);
});
