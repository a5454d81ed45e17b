/*
 * Pins the arithmetic of the effect rules at their edges: the values where a tier, a cooldown, a
 * jar or a slot tips over to the next.
 */
import { expect, test } from 'vitest';
import {
  clampCount,
  coinTier,
  cooldownPassed,
  eruptionState,
  extractEmojis,
  jarGeneration,
  pickFreeSlot,
  reachedCap,
  scaleByCount,
} from './reactionRules';

test('tiers, counts, sizes and thresholds', () => {
  expect([-1, 9, 10, 9999, 10_000].map(coinTier)).toEqual([
    'bronze',
    'bronze',
    'silver',
    'diamond',
    'legend',
  ]);
  // 7.9 is floored to 7 and then capped at 5; a maximum of 0 is raised to 1, and a missing count
  // is 1.
  expect([clampCount(0, 5), clampCount(7.9, 5), clampCount(3, 0), clampCount(undefined, 5)]).toEqual([
    1, 5, 1, 1,
  ]);
  expect(scaleByCount(100, 1000, false)).toBe(100);
  // For 10 the factor is 1 + 0.9 × tanh(1/3), about 1.29. It nears 1.9 but never gets there.
  expect([0, 1, 10, 100, 1000].map(count => Math.round(scaleByCount(100, count, true)))).toEqual([
    100, 100, 129, 152, 169,
  ]);
  expect([reachedCap(5, 0), reachedCap(5, 5)]).toEqual([false, true]);
  expect([cooldownPassed(0, 0, 9999), cooldownPassed(0, 2, 1999), cooldownPassed(0, 2, 2000)]).toEqual([
    false,
    false,
    true,
  ]);
});

test('emojis are found whole', () => {
  // Bare digits and # are no emojis; the 1 counts because its keycap mark makes it one grapheme
  // with it.
  expect(extractEmojis('סבא 👨‍👩‍👧 ו-🇮🇱 12 1️⃣ #')).toEqual(['👨‍👩‍👧', '🇮🇱', '1️⃣']);
  expect(extractEmojis('❤️'.repeat(10))).toHaveLength(8);
});

test('a full jar gives way to the next', () => {
  const jar = (count: number) => {
    const items = Array.from({ length: count }, (_, index) => ({ id: index + 1 }));
    const { generation, inJar } = jarGeneration(items, 10);
    return [generation, inJar.map(item => item.id).join(' ')];
  };
  // Ids start at 1, so 10 still belongs to jar 0 and 11 opens jar 1. With 25 the jar is floor(24 /
  // 10) = 2, which holds the ids above 20.
  expect([0, 3, 10, 11, 25].map(jar)).toEqual([
    [0, ''],
    [0, '1 2 3'],
    [0, '1 2 3 4 5 6 7 8 9 10'],
    [1, '11'],
    [2, '21 22 23 24 25'],
  ]);
  expect(eruptionState(2500, 1000)).toEqual({ eruptions: 2, pressure: 0.5 });
  // A negative value counts as 0 and a size of 0 as 1, so nothing is divided by zero.
  expect(eruptionState(-5, 0)).toEqual({ eruptions: 0, pressure: 0 });
});

test('chance finds a slot that is free, if there is one', () => {
  const slots = ['full', null, 'full', null];
  // The free slots are 1 and 3. 0.49 × 2 floors to the first and 0.6 × 2 to the second; 1 is held
  // at 0.9999, or it would point past the end.
  expect([0, 0.49, 0.6, 1].map(fraction => pickFreeSlot(slots, fraction))).toEqual([1, 1, 3, 3]);
  expect(pickFreeSlot(['full'], 0.5)).toBe(-1);
});
