/*
 * Checks which entrances a filter lets through and in what order groups of viewers stand. Each
 * filter case changes a few fields of noFilter, so it tests those alone.
 */
import { expect, test } from 'vitest';
import type { VipEntry } from '@/core/model/data/appData';
import { newVip } from '@/core/model/data/newRecords';
import { groupVipsByViewer } from '@/core/model/viewers/vipRules';
import { noFilter, sortVipGroups, type VipFilter, vipMatchesFilter } from './filter';

/**
 * Starts from newVip, so a test names only the fields it is about.
 */
const vip = (fields: Partial<VipEntry>): VipEntry => ({ ...newVip(), ...fields });

test.each<[string, Partial<VipFilter>, boolean]>([
  ['a name with its sign', { query: '@DANA.l' }, true],
  ['a phrase, marked on the other side', { query: '!דראקאריס' }, true],
  ['an account', { query: '6900' }, true],
  ['signs alone', { query: ' !? ' }, true],
  ['somebody else', { query: 'noa' }, false],
  ['its trigger and place', { trigger: 'command', place: 3, status: 'on' }, true],
  ['another trigger', { trigger: 'gift' }, false],
  ['another place', { place: 0 }, false],
  ['those that are off', { status: 'off' }, false],
  ['those that need attention', { issues: true }, false],
])('%s', (_, filter, found) => {
  const dana = { name: 'עדן', handle: '@Dana.L', uid: '6900', trigger: 'command', screen: 3 } as const;
  const entry = vip({ ...dana, command: 'דראקאריס!' });
  // needsAttention always says no here, which is why the case with issues finds nothing.
  expect(vipMatchesFilter(entry, { ...noFilter, ...filter }, () => false)).toBe(found);
});

test('a phrase that is not asked for is not found', () => {
  const entry = vip({ handle: 'a', command: 'dragon', trigger: 'gift' });
  expect(vipMatchesFilter(entry, { ...noFilter, query: 'dragon' }, () => false)).toBe(false);
});

test('viewers stand by their newest entrance, their name or how many they have', () => {
  // The empty handle makes a group of its own, shown below as '-'.
  const groups = groupVipsByViewer(
    ['', 'user10', 'user9', 'user9', 'user10', 'a'].map(handle => vip({ handle })),
  );
  const sorted = (sort: 'recent' | 'handle' | 'count') =>
    sortVipGroups(groups, sort)
      .map(({ handle }) => handle || '-')
      .join(' ');
  // By name, user9 comes before user10, as numbers are compared by value, and the nameless group
  // is last. By count, user10 and user9 have two each and keep their order from 'recent', as do
  // the two groups with one.
  expect([sorted('recent'), sorted('handle'), sorted('count')]).toEqual([
    '- user10 user9 a',
    'a user9 user10 -',
    'user10 user9 - a',
  ]);
});
