/*
 * Exercises the slot functions on small pages: what is stored after a change, and what fewer rows
 * hide.
 */
import { expect, test } from 'vitest';
import {
  buttonCount,
  type DeckButton,
  type DeckPage,
  fillEmptySlots,
  hiddenButtonCount,
  setSlot,
  swapSlots,
} from './deck';

const button = (id: string): DeckButton => ({
  id,
  kind: 'stop',
  target: '',
  label: '',
  icon: '',
  color: '#e11d48',
  image: '',
  screen: 1,
  volume: 1,
  seconds: 0,
});
const empty: DeckPage = { id: 'p', name: '', buttons: [] };

test('empty slots stand between buttons, never behind the last', () => {
  // Slot 47 is the last of 6 × 8, so 47 nulls are stored before the button.
  const last = setSlot(empty, 47, button('a'));
  expect([last.buttons.length, buttonCount(last)]).toEqual([48, 1]);
  expect(setSlot(last, 47, null).buttons).toEqual([]);
  expect(swapSlots(last, 47, 2).buttons).toEqual([null, null, button('a')]);
  // An index out of range (60, 48) or a swap with itself gives back the very same page object,
  // which `toBe` checks.
  for (const unchanged of [swapSlots(last, 3, 60), swapSlots(last, 3, 3), setSlot(last, 48, null)]) {
    expect(unchanged).toBe(last);
  }
});

test('fewer rows hide buttons, and new ones go to the slots that show', () => {
  const page = [35, 45].reduce((so, index) => setSlot(so, index, button(`b${index}`)), empty);
  // Four rows show slots 0 to 31, so 35 and 45 are both hidden; five show up to 39, which hides
  // 45.
  expect([4, 5, 6].map(rows => hiddenButtonCount(page, rows))).toEqual([2, 1, 0]);
  const taken = Array.from({ length: 31 }, (_, index) => button(`t${index}`));
  // Of the 32 shown slots just the last is free: x takes it, y and z are left over.
  const filled = fillEmptySlots({ ...empty, buttons: taken }, 4, ['x', 'y', 'z'].map(button));
  expect([filled.page.buttons.length, filled.page.buttons[31]?.id, filled.left]).toEqual([32, 'x', 2]);
});
