/*
 * Checks which reason wins for given merits and settings, and whom `selectGreetings` lets through
 * as time passes. Settings go through `entranceRules`, so defaults and strings such as '0' are
 * covered too. The time is an argument, so no clock has to be faked.
 */
import { expect, test } from 'vitest';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { type EntranceJoin, entranceReason, entranceRules, selectGreetings } from './rules';

const join = (more: Partial<EntranceJoin> = {}): EntranceJoin => ({
  id: 1,
  user: { id: 'noa', name: 'Noa', avatar: '' },
  at: 0,
  rank: 0,
  coins: 0,
  fanLevel: 0,
  vip: false,
  moderator: false,
  subscriber: false,
  test: false,
  ...more,
});
/**
 * Holds every merit except `test`, so switching rules off one by one shows their order.
 */
const everything = { rank: 2, vip: true, fanLevel: 40, subscriber: true, moderator: true };

// Expected reason, merits, settings. With `top` at 1, rank 2 falls through to 'vip'; `fanMin` 41
// misses level 40 by one.
test.each<[string | null, Partial<EntranceJoin>, WidgetSettings]>([
  ['top', everything, {}],
  ['test', { ...everything, test: true }, { top: '0' }],
  ['vip', everything, { top: '1' }],
  ['fan', everything, { top: 0, vip: false }],
  ['subscriber', { ...everything, rank: 0 }, { vip: false, fanMin: 41 }],
  ['moderator', everything, { top: '0', vip: false, fanMin: 0, subscribers: false, moderators: true }],
  [null, everything, { top: '0', vip: false, fanMin: 0, subscribers: false }],
  [null, {}, { moderators: true }],
])('the first reason that holds is %s', (reason, merits, settings) => {
  expect(entranceReason(join(merits), entranceRules(settings))).toBe(reason);
});

test('the same viewer is greeted again after the pause, and a test at any time', () => {
  const greeted = new Map<string, number>();
  const fan = join({ fanLevel: 3 });
  const renamed = { ...fan, user: { id: 'noa_new', uid: '7', name: 'Noa', avatar: '' } };
  const greets = (joins: EntranceJoin[], minutes: number, cooldown: unknown = 30) =>
    selectGreetings(joins, entranceRules({ cooldown }), greeted, minutes * 60_000).length;
  // The first is noted at once, so its double is refused in the same call; the third has no merit.
  expect(greets([fan, fan, join()], 0)).toBe(1);
  expect(greets([fan], 29.9)).toBe(0);
  // The pause is over at exactly 30 minutes.
  expect(greets([fan], 30)).toBe(1);
  expect(greets([{ ...fan, test: true }], 31)).toBe(1);
  // The test at 31 was noted too, so `fan` is refused after 29 minutes. `renamed` passes under a
  // new key, and the last is refused because its `uid` is the same although its id differs.
  expect(greets([fan, renamed, { ...renamed, user: { ...renamed.user, id: 'noa_newer' } }], 60)).toBe(1);
  expect(greets([fan, fan], 60, 0)).toBe(2);
});
