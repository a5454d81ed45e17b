/*
 * Checks which holders come out for each `who`, in what order, and how their values are written.
 */
import { expect, test } from 'vitest';
import type { ChatUser } from '@/core/model/events/events';
import { emptyLiveStats } from '@/core/model/live/stats';
import { holdersOf } from './rules';

const viewer = (id: string): ChatUser => ({ id, name: id, avatar: '' });

test('who holds the badge, as far as it is known', () => {
  // Three different people, so that each key shows which source it came from.
  const stats = {
    topGifters: [{ user: viewer('noa'), coins: 12_450 }],
    topSupporters: [{ user: viewer('dan'), value: 1_000_000 }],
    last: { ...emptyLiveStats.last, subscribe: viewer('lia') },
  };
  // A subscriber's empty value leaves the space at the end of `n-lia `.
  const keys = (who: string, known = stats) =>
    holdersOf(known, who).map(({ key, value }) => `${key} ${value}`);
  expect(keys('rotate')).toEqual(['s-noa 12,450', 'a-dan 1,000,000', 'n-lia ']);
  expect([keys('stream'), keys('alltime'), keys('subscriber'), keys('other')]).toEqual([
    ['s-noa 12,450'],
    ['a-dan 1,000,000'],
    ['n-lia '],
    [],
  ]);
  // Before anything has happened, even `rotate` finds nobody.
  expect(holdersOf(emptyLiveStats, 'rotate')).toEqual([]);
});
