/*
 * Runs podiumRows and standingRows together and compares the outcome as place and name, from left
 * to right.
 */
import { expect, test } from 'vitest';
import { podiumRows, standingRows } from './rules';

const user = (name: string) => ({ id: name, name, avatar: '' });
/**
 * The coins fall from 90 to 87, so Maya is fourth and must be cut.
 */
const lists = {
  topGifters: ['Noa', 'Dana', 'Omer', 'Maya'].map((name, place) => ({ user: user(name), coins: 90 - place })),
  topLikers: [{ user: user('Itay'), value: 7 }],
};
/**
 * A smaller count leaves places empty, to show that nobody else moves.
 */
const standing = (metric: unknown, count = 3) =>
  standingRows(podiumRows(lists, metric).slice(0, count)).map(({ row, place }) => `${place} ${row.name}`);

test('the three best givers stand around the winner, or the three who like most', () => {
  expect(standing('coins')).toEqual(['2 Dana', '1 Noa', '3 Omer']);
  expect(standing('coins', 2)).toEqual(['2 Dana', '1 Noa']);
  expect(standing('likes')).toEqual(['1 Itay']);
  // Only the very word means likes.
  expect(standing('Likes', 1)).toEqual(['1 Noa']);
});
