// @vitest-environment happy-dom
import { act } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { LiveAlert } from '@/core/model/events/events';
import { tellPageAway } from '@/core/time/pageHidden';
import { fakeCanvas } from '@/overlay/physics/testing/fakeCanvas';
import { hostView } from '@/overlay/testing/hostView';
import { EmoteEngine } from './EmoteEngine';
import EmoteWallWidget from './EmoteWallWidget';
import { loadStoredWall } from './storedWall';

let page: ReturnType<typeof fakeCanvas>;
// Storage is emptied so that `key(0)` and `length` further down see only what the wall of the
// running test has stored.
beforeEach(() => {
  page = fakeCanvas();
  localStorage.clear();
});
// The page's being away is kept outside the component, so a test that fails halfway would
// otherwise leave it so for the next.
afterEach(() => {
  tellPageAway(false);
  page.remove();
});

const user = { id: 'a', name: 'Ari', avatar: '/a.png' };
const line = (id: number, text: string) => ({ id, user, text });
const gift = (id: number, count?: number, image = '/rose.png'): LiveAlert => ({
  ...{ id, kind: 'gift', coins: 1, count, image, text: '', user },
});
/**
 * 20 ms is a little more than one frame at 60 a second; longer waits let a flight end.
 */
const settle = (ms = 20) => act(() => page.pass(ms));

test('sends up emojis, or the face of who wrote none, and at most five of a gift', async () => {
  const add = vi.spyOn(EmoteEngine.prototype, 'add');
  // `splice(0)` empties the spy's record while reading it, so each `sent()` tells only what was
  // added since the one before.
  const sent = () =>
    add.mock.calls
      .splice(0)
      .map(([items]) => items.map(item => ('url' in item ? item.url : item.text)).join(' '));
  const view = hostView(EmoteWallWidget, 'emoteWall', {
    settings: {},
    stats: { chat: [line(1, '🔥')] },
    feed: [gift(1)],
  });
  await settle();
  const chat = [line(1, '🔥'), line(2, 'wow 🔥❤️🔥'), line(3, 'hi'), line(4, '🔥'.repeat(12))];
  view.show({ stats: { chat } });
  expect(sent()).toEqual(['🔥 ❤️ 🔥', '/a.png', Array(8).fill('🔥').join(' ')]);

  view.show({ feed: [gift(4, 1, ''), gift(3, 10), gift(2), gift(1)] });
  // The feed has its newest first but is played oldest first: gift 2, then gift 3 with its ten
  // roses cut to five. Gift 4 has no image and sends nothing, not even a face.
  expect(sent()).toEqual(['/a.png /rose.png', `/a.png${' /rose.png'.repeat(5)}`]);

  view.show({ settings: { avatars: false, gifts: false }, stats: { chat: [...chat, line(5, 'hi')] } });
  view.show({ feed: [gift(5)] });
  // Gifts are on again here, yet gift 5 stays unsent, since it counted as seen while they were
  // off.
  view.show({ settings: { avatars: false } });
  expect(sent()).toEqual([]);
  view.show({ feed: [gift(6)] });
  expect(sent()).toEqual(['/rose.png']);
});

test('a hidden overlay plays nothing old later, but its wall can be emptied', async () => {
  const add = vi.spyOn(EmoteEngine.prototype, 'add');
  const settings = { theme: 'mosaic' };
  const view = hostView(EmoteWallWidget, 'emoteWall', { settings, stats: { chat: [] } });
  await settle();
  act(() => tellPageAway(true));
  view.show({ stats: { chat: [line(1, '🔥')] } });
  view.show({ settings: { ...settings, wallEpoch: 9 } });
  act(() => tellPageAway(false));
  await settle();
  expect(add).not.toHaveBeenCalled();
  expect(localStorage.length).toBe(1);
  view.show({ stats: { chat: [line(1, '🔥'), line(2, '❤️')] } });
  expect(add).toHaveBeenCalledOnce();
});

test('keeps the wall for the next page, but never that of a preview', async () => {
  const settings = { theme: 'mosaic', cols: 3, rows: 2, flight: 1, wallEpoch: 5 };
  const view = hostView(EmoteWallWidget, 'emoteWall', { settings, stats: { chat: [] } });
  await settle();
  view.show({ stats: { chat: [line(1, '🔥')] } });
  // With `flight: 1` a second is enough for the emoji to land and the wall to be stored.
  await settle(1000);
  const key = localStorage.key(0)!;
  const text = localStorage.getItem(key)!;
  const id = key.replace('tavro.emoteWall.', '');
  expect(loadStoredWall(id, 5)?.cells.filter(Boolean)).toEqual([{ kind: 'emoji', text: '🔥' }]);
  expect(loadStoredWall(id, 6)).toBeNull();

  const damaged = {
    ...JSON.parse(text),
    cells: [{ kind: 'gift' }, 7, { kind: 'face', url: '/a' }],
    walls: 'x',
  };
  localStorage.setItem(key, JSON.stringify(damaged));
  // Damaged cells become null rather than being removed, so the face keeps its third place.
  expect(loadStoredWall(id, 5)).toEqual({
    cells: [null, null, { kind: 'face', url: '/a', name: '' }],
    walls: 0,
    epoch: 5,
  });
  // Text that can't be parsed, a bare number and cells that aren't a list each cost the whole
  // wall.
  for (const broken of ['{', '7', '{"cells":{},"epoch":5}']) {
    localStorage.setItem(key, broken);
    expect(loadStoredWall(id, 5)).toBeNull();
  }

  localStorage.clear();
  const preview = hostView(EmoteWallWidget, 'emoteWall', { settings, preview: true });
  await settle(3000);
  expect(preview.page.textContent).toContain('משבצת');
  expect(localStorage.length).toBe(0);
});
