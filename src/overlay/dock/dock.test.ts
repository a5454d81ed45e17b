/*
 * Checks the pure rules behind the dock: how stored preferences and feeds are read, and how chat
 * lines, alerts and removals change the rows. Times are plain numbers given by hand, so no clock,
 * browser or component is needed. Most tests pass the feed from one call into the next, as the
 * hook does.
 */
import { expect, test } from 'vitest';
import type { LiveAlert } from '@/core/model/events/events';
import { dropLines, emptyFeed, readFeed, readPrefs, takeAlert, takeChat } from './rules';

const noa = { id: 'noa', name: 'Noa', avatar: '' };
const dana = { id: '', name: 'Dana', avatar: '' };
const line = (id: number) => ({ id, user: noa, text: `line ${id}` });
/**
 * What is in more comes last and so replaces any of the usual fields, even with undefined.
 */
const gift = (id: number, coins: number, more: Partial<LiveAlert> = {}): LiveAlert => ({
  id,
  kind: 'gift',
  user: noa,
  text: 'Rose ×1',
  coins,
  count: 1,
  ...more,
});

test('preferences that were stored by anything else are made sound', () => {
  const usual = readPrefs(null);
  expect(usual).toEqual({
    show: { chat: true, gift: true, follow: true, share: true, subscribe: true },
    stats: true,
    highlight: 1000,
    newestOnTop: true,
    theme: 'holo',
    max: 80,
    anims: true,
  });
  for (const stored of ['', 'null', '[]', '{"theme":"neon","highlight":null,"show":5}'])
    expect(readPrefs(stored)).toEqual(usual);
  // The 500 comes down to the upper limit of 200 and the 0 goes up to 1, while the four flags that
  // weren't stored stay on.
  const stored = { show: { chat: false }, stats: false, max: 500, highlight: 0, theme: 'mono' };
  expect(readPrefs(JSON.stringify(stored))).toEqual({
    ...usual,
    ...stored,
    show: { ...usual.show, chat: false },
    max: 200,
    highlight: 1,
  });
});

const prefs = readPrefs(null);

test('chat lines enter once, the newest first, and a cleared one never comes back', () => {
  const first = takeChat(emptyFeed, [line(1), line(2), line(3)], prefs, 0);
  expect(first.rows.map(({ key }) => key)).toEqual(['c3', 'c2', 'c1']);
  // The very same object has to come back, since React then sees no change of state.
  expect(takeChat(first, [line(2), line(3)], prefs, 1)).toBe(first);
  const cleared = readFeed(JSON.stringify({ ...first, rows: [] }));
  expect(takeChat(cleared, [line(3), line(4), line(5)], { ...prefs, max: 1 }, 1).rows).toMatchObject([
    { id: 5 },
  ]);
  for (const broken of [null, '{"rows":[]}', '{"rows":{},"chatSeen":5}'])
    expect(readFeed(broken)).toBe(emptyFeed);
});

test('lines that a moderator removes go, and nothing else with their ids', () => {
  // The chat line and the gift both have the id 1, as the two are numbered apart.
  const feed = takeAlert(takeChat(emptyFeed, [line(1), line(2)], prefs, 0), gift(1, 5), prefs, 0);
  const { rows, chatSeen } = dropLines(feed, [1]);
  expect(rows.map(({ key }) => key)).toEqual(['g1', 'c2']);
  expect(chatSeen).toBe(2);
});

test('gifts in a row are one line, for one viewer and one gift', () => {
  const take = (alerts: [at: number, alert: LiveAlert][]) =>
    alerts.reduce((feed, [at, alert]) => takeAlert(feed, alert, prefs, at), emptyFeed).rows;

  // Pauses of exactly 3500 still merge, at 3500 and at 7000, which makes 1 + 2 + 1 gifts and 500 +
  // 600 + 1 coins. The second alert 3 is a repeat and adds nothing. At 10501 the pause is 3501, so
  // a new row begins.
  const rows = take([
    [0, gift(1, 500, { image: '/rose.png' })],
    [100, { id: 2, kind: 'follow', user: dana, text: '', coins: 0 }],
    [3500, gift(3, 600, { text: 'ROSE ×2', count: 2 })],
    [3600, gift(3, 600)],
    [7000, gift(4, 1)],
    [10_501, gift(5, 1)],
  ]);
  expect(rows).toMatchObject([
    { key: 'g5', hits: 1 },
    { key: 'g1', id: 4, at: 7000, count: 4, coins: 1101, hits: 3, image: '/rose.png' },
    { key: 'f2' },
  ]);

  // Another gift or another sender opens a row of its own; an alert without a count or one that is
  // replayed opens none, so 5, 6 and 7 are missing.
  const apart = take([
    [0, gift(1, 1)],
    [1, gift(2, 1, { text: 'Lion ×1' })],
    [2, gift(3, 1, { user: dana })],
    [3, gift(4, 1, { user: { ...dana, name: 'Lior' } })],
    [4, gift(5, 1, { count: undefined })],
    // Shown again, given once.
    [5, gift(6, 1, { replayed: true })],
    [6, { id: 7, kind: 'follow', user: dana, text: '', coins: 0, replayed: true }],
  ]);
  expect(apart.map(({ id }) => id)).toEqual([4, 3, 2, 1]);
});

test('a chat that is hidden pushes no gift out', () => {
  const limits = { max: 2, show: { ...prefs.show, chat: false } };
  const withGift = takeAlert(emptyFeed, gift(1, 5), limits, 0);
  // The two limits count apart: c2 is the third hidden row and goes, while g1 is the first shown
  // one and stays.
  const { rows } = takeChat(withGift, [line(2), line(3), line(4)], limits, 0);
  expect(rows.map(({ key }) => key)).toEqual(['c4', 'c3', 'g1']);
  // With chat shown again all rows share one limit, and c5 and c4 fill it.
  expect(takeChat({ rows, chatSeen: 4 }, [line(5)], { ...prefs, max: 2 }, 0).rows).toHaveLength(2);
});
