// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { initialLiveState } from '@/core/live/liveState';
import { setDictionary } from '@/core/model/text/translate';
import { hostView } from '@/overlay/testing/hostView';
import { royaleDemo } from '../demo';
import { type RoyaleSetup, type RoyaleState, royaleDefaults } from '../rules';
import Royale from './Royale';

// Answers each request with an empty object, so the view can load without a network.
Object.assign(globalThis, { fetch: async () => Response.json({}) });

const open = (change: Partial<RoyaleState>) => {
  // The start lies 5600 ms back, so the sample's moments fit the real clock: its second storm
  // struck 1100 ms ago. Changes come last and replace whole fields.
  const battleRoyale = { ...royaleDemo(5600, Date.now() - 5600), ...change };
  const games = { ...initialLiveState.games, play: { battleRoyale } };
  return hostView(Royale, 'battleRoyale', { games }).page;
};

test.each<[Partial<RoyaleSetup>, string]>([
  [{}, 'מתנה = מגן · מתנה גדולה = חזרה לחיים · לייקים = מזל'],
  [{ shieldCoins: 0, maxRevives: 0 }, 'לייקים = מזל'],
])('it asks viewers for nothing that does not help them: %j', (change, hint) => {
  const page = open({ setup: { ...royaleDefaults, ...change } });
  expect(page.querySelector('.pk-hint')?.textContent?.trim()).toBe(hint);
});

test('viewers of a stream in another language read commands that they can type, and the streamer’s own stay', () => {
  const hintOf = (change: Partial<RoyaleState>) =>
    open({ phase: 'joining', join: '!בפנים', shield: '!מגן', ...change }).querySelector('.pk-hint')
      ?.textContent;
  expect(hintOf({})).toContain('!בפנים');
  // A full arena no longer invites anybody to join.
  expect(hintOf({ total: 10, setup: { ...royaleDefaults, maxPlayers: 10 } })).not.toContain('!בפנים');
  setDictionary('ru', {});
  expect(hintOf({})).toMatch(/!in\b.*!shield\b/);
  // A command of the streamer's own is kept in any language, and without a shield command no
  // second one may follow.
  expect(hintOf({ join: '!арена', shield: '' })).toMatch(/!арена(?!.*!)/);
  // The dictionary is shared by the tests, and the next one expects Hebrew again.
  setDictionary('he', {});
});

test('after a storm it names whom it can, until somebody comes back to life', () => {
  // The second name is a single Hangul filler, a character that shows as nothing though the text
  // is not empty.
  const [noa, blank] = [royaleDemo(5600, 0).roster[0]!.user, { id: '1', name: '\u3164', avatar: '' }];
  const storm = { round: 2, at: Date.now(), fallen: [blank, noa, blank], saved: [blank], count: 3 };
  const comeback = { kind: 'revive', user: noa, at: Date.now() } as const;
  const newsOf = (change: Partial<RoyaleState>) => open(change).querySelector('.br-news')?.textContent;
  // The count still says 3, though just one of the fallen has a name that can be read.
  expect(newsOf({ storm })).toBe(`הסערה העיפה 3: ${noa.name}`);
  expect(newsOf({ storm: { ...storm, fallen: [blank] } })).toBe('הסערה העיפה 3');
  expect(newsOf({ storm, comeback })).toContain(`${noa.name} חזר לחיים!`);
});
