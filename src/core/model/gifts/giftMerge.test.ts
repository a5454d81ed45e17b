/*
 * Checks how single gift alerts are merged into growing combos, and how the gift's name is cut
 * from an alert's text. The helper `sent` makes alerts worth one coin a gift, so counts and coins
 * are equal and the thresholds are easy to follow.
 */
import { expect, test } from 'vitest';
import type { LiveAlert } from '../events/events';
import { giftNameOf, mergeGiftCombos } from './giftMerge';

const options = { minCoins: 2, windowMs: 5000, bigCoins: 15, max: 10 };

function sent(
  id: number,
  at: number,
  text: string,
  count: number,
  user = { id: 'noa', name: 'Noa', avatar: '' },
) {
  const alert: LiveAlert = { id, kind: 'gift', user, text, coins: count, count };
  return { alert, at };
}

test('the same gift of one viewer grows, until a pause', () => {
  const nameless = { id: '', name: 'Dan', avatar: '' };
  // Has the sender and name of a running combo but is no gift, so it must not count.
  const follow = sent(9, 3000, 'Rose', 50);
  follow.alert.kind = 'follow';
  const combos = mergeGiftCombos(
    [
      sent(3, 12_000, 'Rose ×4', 4),
      sent(2, 4000, 'rose ×10', 10),
      sent(1, 1000, 'Rose ×5', 5),
      sent(4, 12_000, 'Lion ×2', 2),
      sent(5, 2000, 'Rose ×3', 3, nameless),
      sent(6, 7000, 'Rose ×3', 3, nameless),
      sent(7, 4000, 'Rose', 1),
      follow,
    ],
    options,
  );
  // Noa's roses at 1000 and 4000 join to 15 and reach bigCoins; those at 12,000 come 8 seconds
  // later and begin anew. Dan's are exactly 5000 apart, which still joins. The single rose is
  // under minCoins. At equal times the higher id stands first.
  expect(combos.map(combo => [combo.key, combo.id, combo.gift, combo.count, combo.hits, combo.big])).toEqual([
    ['g4', 4, 'Lion', 2, 1, false],
    ['g3', 3, 'Rose', 4, 1, false],
    ['g5', 6, 'Rose', 6, 2, false],
    ['g1', 2, 'Rose', 15, 2, true],
  ]);
  // With a window of 0 only gifts of the same moment join, and a max of 0 still returns one combo.
  const together = [sent(1, 5, 'Rose ×2', 2), sent(2, 5, 'Rose ×2', 2)];
  expect(mergeGiftCombos(together, { ...options, windowMs: 0, max: 0 })).toMatchObject([
    { count: 4, coins: 4 },
  ]);
});

test('a combo grows on when its first gifts are forgotten', () => {
  const earlier = mergeGiftCombos([sent(1, 0, 'Rose ×14', 14), sent(2, 0, 'Lion ×2', 2)], options);
  const later = mergeGiftCombos([sent(3, 4000, 'Rose ×2', 2)], options, earlier);
  // The 2 new roses lift the remembered 14 to 16, past bigCoins, under the old key.
  expect(later.map(({ key, id, count, big }) => [key, id, count, big])).toEqual([
    ['g1', 3, 16, true],
    ['g2', 2, 2, false],
  ]);
  // The earlier combos are copied, not grown in place.
  expect(earlier[1]).toMatchObject({ key: 'g1', count: 14 });
});

test('the name of a gift in an alert', () => {
  expect(['Rose ×5', 'A ×2 ×3', ' ×3', 'Rose'].map(text => giftNameOf({ text }))).toEqual([
    'Rose',
    'A ×2',
    '×3',
    'Rose',
  ]);
});
