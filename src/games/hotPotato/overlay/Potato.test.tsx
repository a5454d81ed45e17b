// @vitest-environment happy-dom
import { act } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { initialLiveState } from '@/core/live/liveState';
import { hostView } from '@/overlay/testing/hostView';
import { potatoDemo } from '../demo';
import type { PotatoState } from '../rules';
import Potato from './Potato';

// Whatever the widget fetches gets an empty object, so the tests need no network.
Object.assign(globalThis, { fetch: async () => Response.json({}) });
// Runs after a failed test too, or its fake clock would leak into the next one.
afterEach(() => vi.useRealTimers());

const live = (change: Partial<PotatoState> = {}) => ({
  games: {
    ...initialLiveState.games,
    play: { hotPotato: { ...potatoDemo(2000, Date.now() - 2000), burnt: 0, ...change } },
  },
});

test('the fuse follows the likes twice a second, however many there are', () => {
  vi.useFakeTimers({ now: 1_000_000, toFake: ['Date', 'setTimeout', 'clearTimeout', 'performance'] });
  const first = live();
  const { page, show } = hostView(Potato, 'hotPotato', first);
  // Kept for all later states: live() counts from the present, and a moved start would be another
  // bomb, mounted anew without any calming.
  const { startedAt } = first.games.play.hotPotato;
  const left = () => page.querySelector<HTMLElement>('.tk-fuse-left')!.style.getPropertyValue('--tb-ms');
  expect(left()).toBe('10000ms');
  const seen = new Set<string>();
  for (let likes = 1; likes <= 100; likes++) {
    show(live({ startedAt, burnt: 40 * likes }));
    seen.add(left());
    act(() => vi.advanceTimersByTime(10));
  }
  // A hundred changes come within one second of fake time, 10 ms apart, yet the bar may take only
  // a few lengths.
  expect(seen.size).toBeLessThanOrEqual(4);
  act(() => vi.advanceTimersByTime(500));
  // The bar keeps the length it had when last drawn, 500 ms before this check: 998,000 + 12,000 -
  // 4000 - 1,001,500 + 500 = 5000.
  expect(Number.parseInt(left(), 10)).toBe(startedAt + 12_000 - 4000 - Date.now() + 500);
});

test('it tells how the bomb came to its holder', () => {
  const { page, show } = hostView(Potato, 'hotPotato', live());
  expect(page.textContent).toContain('קיבל מ־Noa');
  const { holder } = potatoDemo(2000, Date.now() - 2000);
  show(live({ holder: { ...holder!, thrown: true } }));
  expect(page.textContent).toContain('Noa ברח עם מתנה וזרק אותה');
  // A name of one space counts as no name: neither the line about the giver nor the list of the
  // immune may show it.
  const blank = { id: '1', name: ' ', avatar: '' };
  show(live({ from: blank, safe: [blank, holder!.user, blank] }));
  expect(page.querySelector('small')).toBe(null);
  expect(page.querySelector('.tk-safe')?.textContent).toBe(`בטוחים עם מתנה: ${holder!.user.name}`);
  show(live({ holder: null, startedAt: 0, chain: [] }));
  expect(page.textContent).toContain('הפצצה מחכה למי שיכתוב ראשון בצ׳אט');
  expect(page.querySelector('.tk-heat')).toBe(null);
  // Between two games nobody gets it.
  show({ ...live({ phase: 'idle', holder: null }), settings: { showIdle: true } });
  // An empty string, not undefined: the box must be there, only without words.
  expect(page.querySelector('.tk-main')?.textContent).toBe('');
});
