// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { initialLiveState } from '@/core/live/liveState';
import { hostView } from '@/overlay/testing/hostView';
import { type QueueState, queueDefaults } from '../rules';
import Queue from './Queue';

// Answers every request with an empty JSON object, so that rendering doesn't touch the network.
Object.assign(globalThis, { fetch: async () => Response.json({}) });

const viewer = (id: string) => ({ id, name: id, avatar: '' });
const waiting = (...ids: string[]) =>
  ids.map(id => ({ user: viewer(id), at: 1, boosted: false, note: `${id} plays` }));

/**
 * The change is spread last, so a test names only what differs from an open, empty queue with the
 * default setup.
 */
function queue(change: Partial<QueueState> = {}) {
  const state: QueueState = {
    ...{ id: 1, open: true, entries: [], total: 0, current: null, calledAt: 0, ping: null },
    ...{ setup: queueDefaults, ...change },
  };
  return { games: { ...initialLiveState.games, play: { queue: state } } };
}

test('as many rows as chosen, and how many more there are', () => {
  // Eight are listed but twelve wait. The default five rows leave 12 - 5 = 7 more, counted from
  // the total and not from the list.
  const entries = waiting('a', 'b', 'c', 'd', 'e', 'f', 'g', 'h');
  const { page, show } = hostView(Queue, 'queue', queue({ entries, total: 12 }));
  const seen = () => [page.querySelectorAll('.qu-row').length, page.querySelector('.qu-more')?.textContent];
  expect([seen(), page.textContent?.includes('a plays')]).toEqual([[5, 'ועוד 7'], true]);
  // Zero rows comes out as one, which leaves 11 more.
  show({ settings: { rows: 0, showNotes: false } });
  expect([seen(), page.textContent?.includes('a plays')]).toEqual([[1, 'ועוד 11'], false]);
});

test('what has just happened shows for a while, and only who is new slides in', () => {
  const entries = waiting('noa', 'dan');
  const ping = { user: viewer('dan'), position: 2, at: Date.now(), kind: 'join' } as const;
  const { page, show } = hostView(Queue, 'queue', queue({ entries, total: 2, ping }));
  const seen = () => [
    page.querySelector('.qu-ping')?.textContent,
    page.querySelector('[data-fresh]')?.textContent?.includes('dan'),
  ];
  // The first d comes from the face, which stands ahead of the sentence; the name itself is dan.
  expect(seen()).toEqual(['ddan הצטרף · מקום 2', true]);
  // Asking for a place marks no row as fresh, since the viewer was in line before.
  show(queue({ entries, total: 2, ping: { ...ping, kind: 'where' } }));
  expect(seen()).toEqual(['ddan, אתה במקום 2', undefined]);
  // The ping is now exactly 4500 ms old, so its time is up and both the banner and the mark are
  // gone.
  show(queue({ entries, total: 2, ping: { ...ping, at: Date.now() - 4500 } }));
  expect(seen()).toEqual([undefined, undefined]);
});

test('nobody is asked into a full queue, nor by a command that an open giveaway has to itself', () => {
  // Two wait and max is 2, so joining is no longer offered; with no skip gift either, the footer
  // has nothing to say.
  const full = { entries: waiting('noa', 'dan'), total: 2, setup: { ...queueDefaults, max: 2 } };
  const { page, show } = hostView(Queue, 'queue', queue(full));
  const hint = () => page.querySelector('.qu-foot')?.textContent?.trim();
  expect(hint()).toBe('');
  // Those who wait may still get ahead.
  show(queue({ ...full, setup: { ...full.setup, skipGift: 'Rose' } }));
  expect(hint()).toBe('דילוג: Rose');
  // The default max of 0 means no limit, so the invitation returns with the same two waiting.
  show(queue({ ...full, setup: queueDefaults }));
  expect(hint()).toBe('כתבו !join כדי להיכנס');
  const { games } = queue();
  // The giveaway's keyword matches the join command despite its capitals. The queue is open and
  // empty, yet the text doesn't invite anyone to be first.
  show({ games: { ...games, giveaway: { ...games.giveaway, open: true, keyword: '!JOIN' } } });
  expect(hint()).toBe('');
  expect(page.querySelector('.qu-empty')?.textContent).toBe('אין אף אחד בתור');
});

test('closed and empty, it is off the stream unless it is to stay', () => {
  // Closed, with nobody waiting or playing, the queue isn't active and renders nothing; showIdle
  // keeps it up all the same.
  const { page, show } = hostView(Queue, 'queue', queue({ open: false }));
  expect(page.textContent).toBe('');
  show({ settings: { showIdle: true } });
  expect(page.textContent).toContain('אין אף אחד בתור');
});
