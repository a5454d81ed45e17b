/*
 * Checks the names given to key presses: which modifiers are added, in what order, and which
 * presses give null.
 */
import { expect, test } from 'vitest';
import { hotkeyName } from './hotkeyName';

/**
 * Each press is spread over this, so a case names only the modifiers it holds down.
 */
const none = { ctrlKey: false, altKey: false, shiftKey: false };

// The cases with 'ל' and '$' show that the place on the keyboard decides, not the character typed:
// `KeyK` gives K and `Digit4` gives 4.
test.each<[name: string | null, press: { key: string; code: string } & Partial<KeyboardEvent>]>([
  ['F5', { key: 'F5', code: 'F5' }],
  ['Shift+F12', { key: 'F12', code: 'F12', shiftKey: true }],
  ['num7', { key: '7', code: 'Numpad7' }],
  [null, { key: 'Enter', code: 'NumpadEnter' }],
  ['Ctrl+K', { key: 'ל', code: 'KeyK', ctrlKey: true }],
  ['Ctrl+Alt+Shift+4', { key: '$', code: 'Digit4', ctrlKey: true, altKey: true, shiftKey: true }],
  [null, { key: 'k', code: 'KeyK' }],
  [null, { key: 'k', code: 'KeyK', metaKey: true }],
  [null, { key: 'Shift', code: 'ShiftLeft', shiftKey: true }],
  [null, { key: 'ArrowUp', code: 'ArrowUp', ctrlKey: true }],
])('%s', (name, press) => expect(hotkeyName({ ...none, ...press })).toBe(name));
