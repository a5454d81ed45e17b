/*
 * Checks the plain functions behind the card: which cells form a line, where the free cell lies,
 * how a card changes its size, and what the schema accepts. The last test runs the sample round at
 * chosen moments, from the first marks to a claimed line. Cells are counted row by row from 0
 * throughout.
 */
import { expect, test } from 'vitest';
import { bingoCardSchema } from './cardSchema';
import { defaultBingoCard } from './defaultCard';
import { bingoDemo } from './demo';
import { bingoFreeIndex, bingoLines, bingoLiveCells, resizeBingoCard } from './rules';

test('rows come first, then columns and diagonals', () => {
  const lines = Object.fromEntries(bingoLines(3).map(({ id, cells }) => [id, cells.join(' ')]));
  expect(lines).toMatchObject({ r0: '0 1 2', c0: '0 3 6', c2: '2 5 8', d0: '0 4 8', d1: '2 4 6' });
  // A card has a line for each row and each column and two diagonals: 3 + 3 + 2 = 8 for the
  // smallest.
  expect([3, 4, 5].map(size => bingoLines(size).length)).toEqual([8, 10, 12]);
});

test('the free cell is marked from the start', () => {
  // An even size has no middle cell, so 4 gives -1. For 5 it is (25 - 1) / 2 = 12.
  expect([3, 4, 5].map(size => bingoFreeIndex(size, true))).toEqual([4, -1, 12]);
  const card = defaultBingoCard();
  // Place 4 is the middle of a 3×3 card. The same cell is taken once as the free one and once as
  // an ordinary one.
  const [free, other] = [bingoLiveCells(card, 77)[4], bingoLiveCells({ ...card, free: false }, 77)[4]];
  expect(free).toMatchObject({ label: '10 אצבעות', have: 10, need: 10, done: true, at: 77 });
  expect(other).toMatchObject({ have: 0, done: false, at: 0 });
  // Without a label of its own the free cell takes the default one.
  const unnamed = { ...card, cells: card.cells.map(cell => ({ ...cell, label: '' })) };
  expect(bingoLiveCells(unnamed, 77)[4]?.label).toBe('חינם');
  // The word is taken out of each live cell, so the state of a round does not carry it.
  expect(free).not.toHaveProperty('word');
});

test('cells keep their row and column in a card of another size', () => {
  const card = defaultBingoCard(5);
  const small = resizeBingoCard(card, 3);
  // Finds a cell again by its label. Blank cells that resizing adds have an empty label and give
  // -1.
  const place = (label: string) => card.cells.findIndex(cell => cell.label === label);
  // Place 3 of the small card is row 1, column 0, which was place 5 in the card of five columns.
  expect(small.cells.map(({ label }) => place(label))).toEqual([0, 1, 2, 5, 6, 7, 10, 11, 12]);
  const large = resizeBingoCard(small, 5);
  // Columns 3 and 4 were cut off by the smaller size, so growing back fills them with blanks and
  // does not restore them.
  expect(large.cells.map(({ label }) => place(label)).slice(0, 7)).toEqual([0, 1, 2, -1, -1, 5, 6]);
  expect(bingoCardSchema.parse(large)).toEqual(large);
});

test.each([
  [{ size: 4, cells: defaultBingoCard(3).cells }, 'cells'],
  [{ size: 3, cells: Array(9).fill({ image: 'http://example.com/rose.png' }) }, 'image'],
  [{ size: 3, cells: Array(9).fill({ image: 'HTTPS://example.com/rose.png' }) }, undefined],
  [{ size: 3, cells: Array(9).fill({ image: '/media/rose.png' }), command: ' !בינגו ' }, undefined],
])('a card is checked: %#', (card, message) => {
  // Undefined stands for a card that passes. Otherwise the message of the first issue has to
  // match.
  expect(bingoCardSchema.safeParse(card).error?.issues[0]?.message).toBe(message);
});

test('the sample round fills a line, which is claimed after a while', () => {
  const at = (elapsed: number) => bingoDemo(elapsed, 1000);
  expect(at(0)).toMatchObject({ last: 0, lastAt: 1000, lines: [] });
  expect(at(0).cells.filter(({ done }) => done)).toHaveLength(2);
  // The line closes exactly 6600 ms into the round, one millisecond earlier it is still open. Its
  // time is 1000 + 6600 = 7600.
  expect([at(6599).lines, at(6600).lines]).toEqual([
    [],
    [{ id: 'r1', cells: [4, 5, 6, 7], at: 7600, winner: null }],
  ]);
  // A claim marks no cell, so the last place and its time stay as they were when the line closed.
  expect(at(10_500)).toMatchObject({ last: 7, lastAt: 7600, lines: [{ winner: { name: 'Dana' } }] });
});
