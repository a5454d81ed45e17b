/*
 * Checks how `pickableAnims` combines the shape of an animation with the set of free ones.
 */
import { expect, test } from 'vitest';
import type { TikTokAnim } from '@/core/model/gifts/giftAnims';
import { pickableAnims } from './rules';

test('offers what fills the screen or lies across it, and this gift’s own among the free ones', () => {
  // The square one has equal sides and counts as `full`, since the height need only reach the
  // width.
  const sizes = { roar: [720, 1280], banner: [1280, 720], square: [600, 600], used: [720, 1280] };
  const anims = new Map(Object.entries(sizes).map(([id, [w, h]]) => [id, { id, w, h } as TikTokAnim]));
  const offered = (filter: Partial<Parameters<typeof pickableAnims>[1]>) =>
    pickableAnims(anims, { kind: 'full', show: 'free', current: null, ...filter }).map(({ id }) => id);
  expect(offered({})).toEqual(['roar', 'square', 'used']);
  expect(offered({ kind: 'banner' })).toEqual(['banner']);
  // `banner` is free too, yet its shape keeps it out of the lists below.
  const free = new Set(['roar', 'banner']);
  expect(offered({ free })).toEqual(['roar']);
  expect(offered({ free, current: 'used' })).toEqual(['roar', 'used']);
  expect(offered({ free, show: 'all' })).toEqual(['roar', 'square', 'used']);
});
