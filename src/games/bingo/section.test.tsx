// @vitest-environment happy-dom
import { act } from 'react';
import { afterAll, expect, test } from 'vitest';
import { hostCard } from '@/core/games/testing/hostCard';
import { fetchWidgetView } from '@/overlay/stage/useWidgetComponent';
import { bingoDemo } from './demo';
import type { BingoCard } from './rules';
import BingoSection from './section';

// The card's preview asks for it, and it may come late.
afterAll(() => fetchWidgetView('bingo'));

test('cells are edited where they stand, and keep their places in a card of another size', async () => {
  const card = await hostCard(BingoSection);
  // The card in the request sent last. It is a function because every save adds another request to
  // the list.
  const sent = () => (card.asked.at(-1)![1] as { card: BingoCard }).card;
  // Nothing has been changed yet, so there is nothing to save.
  expect(card.button('שמור כרטיס')?.disabled).toBe(true);
  await card.press('5×5');
  // Writing comes after the change of size, so the label has to land in the first cell of the
  // larger card.
  await card.write('תא 1', 'ראשון');
  await card.press('מילה בצ׳אט');
  await card.write('המילה', 'יאללה');
  await card.press('שמור כרטיס');
  expect([card.asked.at(-1)![0], sent().size, sent().cells.length]).toEqual(['bingo/save', 5, 25]);
  // Only a gift has a picture.
  expect(sent().cells[0]).toMatchObject({ label: 'ראשון', kind: 'chat', word: 'יאללה', image: '' });
  // Once sent, the card counts as saved and the button is locked again.
  expect(card.button('שמור כרטיס')?.disabled).toBe(true);
});

test('a click marks a cell of the running card, and a new game asks first', async () => {
  const bingo = bingoDemo(0, 1000);
  const card = await hostCard(BingoSection, { bingo });
  // Looked up anew for each click, since a render in between may replace the buttons.
  const cells = () => card.page.querySelectorAll<HTMLButtonElement>('.game-card-live .bingo-cell');
  // The sample round starts with two marked cells, so there is a first one of both sorts to find.
  const [done, open] = [true, false].map(state => bingo.cells.findIndex(cell => cell.done === state));
  // Each click asks for the opposite of what the cell is now: the marked one is to be cleared, the
  // open one marked.
  for (const place of [done!, open!]) await act(async () => cells()[place]!.click());
  expect(card.asked).toEqual([
    ['bingo/mark', { index: done, done: false }],
    ['bingo/mark', { index: open, done: true }],
  ]);
  await card.press('משחק חדש');
  expect(card.question()).toBe('להתחיל משחק חדש?');
  await card.reply(false);
  // Still the two marks from before: declining the question sends no request.
  expect(card.asked).toHaveLength(2);
});
