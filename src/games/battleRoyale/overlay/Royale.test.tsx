// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { initialLiveState } from '@/core/liveState';
import { hostView } from '@/overlay/testing/hostView';
import { royaleDemo } from '../demo';
import { type RoyaleSetup, royaleDefaults } from '../rules';
import Royale from './Royale';

Object.assign(globalThis, { fetch: async () => Response.json({}) });

test.each<[Partial<RoyaleSetup>, string]>([
  [{}, 'מתנה = מגן · מתנה גדולה = חזרה לחיים · לייקים = מזל'],
  [{ shieldCoins: 0, maxRevives: 0 }, 'לייקים = מזל'],
])('it asks viewers for nothing that does not help them: %j', (change, hint) => {
  const battleRoyale = { ...royaleDemo(5600, Date.now() - 5600), setup: { ...royaleDefaults, ...change } };
  const games = { ...initialLiveState.games, play: { battleRoyale } };
  const { page } = hostView(Royale, 'battleRoyale', { games });
  expect(page.querySelector('.pk-hint')?.textContent?.trim()).toBe(hint);
});
