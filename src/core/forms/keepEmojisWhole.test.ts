// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { keepEmojisWhole } from './keepEmojisWhole';

// Called once for all cases: it listens on the document, so each field appended below is covered,
// and a second call would add a second listener.
keepEmojisWhole();

/** What is written in place of the browser's own insertion; null when that one is right. */
function insert(data: string, value: string, selected = 0): string | null {
  const field = document.body.appendChild(document.createElement('input'));
  field.maxLength = 10;
  field.value = value;
  field.setSelectionRange(0, selected);
  let written: string | null = null;
  // Records the text, since an insertion by the browser isn't what is tested.
  document.execCommand = (_command, _ui, text) => {
    written = text!;
    return true;
  };
  const event = new InputEvent('beforeinput', { data, bubbles: true, cancelable: true });
  field.dispatchEvent(event);
  // Prevented with nothing written gives an empty string: two units of room can't hold a flag of
  // four.
  return event.defaultPrevented ? (written ?? '') : null;
}

test.each([
  ['what fits', 'a👨‍👩‍👧', '1', 0, null],
  ['letters alone', 'abcdef', '12345678', 0, null],
  ['a family that must not lose a child', 'a👨‍👩‍👧b', '12345', 0, 'a'],
  ['half a flag', '🇮🇱', '12345678', 0, ''],
  ['a text in place of a selected one', 'a👨‍👩‍👧', '12345', 4, null],
])('%s', (_, data, value, selected, written) => {
  expect(insert(data, value, selected)).toBe(written);
});
