/*
 * Pins down the rules that challenges must meet before they are stored: how a new one starts, how
 * a draft is normalized, and when the gifts of a tug are refused.
 */
import { expect, test } from 'vitest';
import { tugGiftError } from '@/core/model/challenges/challengeRules';
import { type GiftChallengeConfig, giftChallengeDefaults } from '@/core/model/challenges/giftChallenges';
import { checkSection } from '@/core/model/schemas/checkSection';
import { finishedChallenge, newGiftChallenge } from './rules';

const challenge = (fields: Partial<GiftChallengeConfig>): GiftChallengeConfig => ({
  ...giftChallengeDefaults,
  id: 'c1',
  ...fields,
});

test('a new challenge counts roses, or what there is, and can be stored as it is', () => {
  // Each gift has the same id and price, so only the name, picture and place in the list can
  // decide the choice.
  const gift = (name: string, image = '') => ({ name, image, coins: 1, id: 7 });
  const begun = [
    newGiftChallenge([], [gift('GG', 'https://x/gg.png'), gift('rose', 'http://x/rose.png')]),
    newGiftChallenge([], [gift('coldy'), gift('GG', 'https://x/gg.png')]),
    newGiftChallenge([], []),
  ];
  // Rose wins over an earlier gift whatever its case, but its http picture is dropped. Without a
  // rose, GG with a picture beats coldy without one. An empty catalogue leaves the gift empty,
  // which counts every gift.
  expect(begun.map(each => [each.gift, each.giftId, each.image])).toEqual([
    ['rose', 7, ''],
    ['GG', 7, 'https://x/gg.png'],
    ['', 0, ''],
  ]);
  expect(checkSection('giftChallenges', { resetOnNewStream: true, items: begun })).toBeNull();
});

test('what is saved keeps to its bounds and to its way to play', () => {
  const saved = (fields: Partial<GiftChallengeConfig>) => finishedChallenge(challenge(fields));
  // Raised to the minimum, rounded, and cut to the maximum.
  expect([0, 2.6, 100_000_000].map(target => saved({ target }).target)).toEqual([1, 3, 99_999_999]);
  expect(saved({ mechanic: 'tug', onReached: 'raise' }).onReached).toBe('reset');
  expect(saved({ mechanic: 'tug', onReached: 'hide' }).onReached).toBe('hide');
  expect(saved({ stages: ['x'] }).stages).toEqual(['x']);
  const stages = [' song ', '', 'dance', 'late'];
  // Prizes are trimmed, an empty one keeps its place, and a target of 3 cuts the fourth stage.
  expect(saved({ mechanic: 'ladder', stages, target: 3 }).stages).toEqual(['song', '', 'dance']);
  // Two stages remain even where the target is smaller.
  expect(saved({ mechanic: 'ladder', target: 1 }).stages).toEqual(['', '']);
});

test('a tug needs two different gifts', () => {
  const error = (fields: Partial<GiftChallengeConfig>) =>
    tugGiftError(challenge({ mechanic: 'tug', gift: 'Rose', rival: ' rose', ...fields }));
  // Ids decide when both are there: 5 and 7 differ despite equal names, 5 and 5 match despite
  // different ones. With an id missing, names are compared without regard to case or outer spaces.
  expect([
    error({ gift: ' ' }),
    error({ rival: '' }),
    error({}),
    error({ giftId: 5 }),
    error({ giftId: 5, rivalGiftId: 7 }),
    error({ rival: 'Lion', giftId: 5, rivalGiftId: 5 }),
    error({ mechanic: 'race', gift: '' }),
  ]).toEqual(['no-gift', 'no-rival', 'same-gift', 'same-gift', null, 'same-gift', null]);
});
