// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { useStudioKeys } from './useStudioKeys';

let root: Root;
let done: unknown[];
let hasSelection: boolean;
let zoom: number;

/**
 * Records a call as its name and arguments joined by spaces: nudge with -0.5 and 0 becomes 'nudge
 * -0.5 0'.
 */
const note =
  (name: string) =>
  (...given: unknown[]) => {
    done.push([name, ...given].join(' '));
  };

function Page() {
  useStudioKeys({
    hasSelection,
    zoom,
    onZoom: note('zoom'),
    undo: note('undo'),
    redo: note('redo'),
    selectAll: note('all'),
    deselect: note('none'),
    duplicate: note('duplicate'),
    remove: note('remove'),
    stack: note('stack'),
    nudge: note('nudge'),
  });
  // Gives press a text field to send keys from, where shortcuts must not act.
  return <input />;
}

beforeEach(() => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  done = [];
  hasSelection = true;
  zoom = 1;
  root = createRoot(document.body);
});
afterEach(() => {
  act(() => root.unmount());
  vi.unstubAllGlobals();
});

/** Presses what the text names, such as `Ctrl+Shift+KeyZ`; answers what came of it, and `page` if the key goes on. */
function press(keys: string, from: Element = document.body): string {
  // Renders again first, so that the handler sees the `hasSelection` and `zoom` that a test has
  // just set.
  act(() => root.render(<Page />));
  done = [];
  // The last part is the code of the key, and the parts before it are modifiers: 'Ctrl+Shift+KeyZ'
  // gives 'KeyZ'.
  const code = keys.split('+').at(-1)!;
  const event = new KeyboardEvent('keydown', {
    code,
    // As in a Hebrew layout, where letters and signs are others.
    key: /^(Key|Digit|Bracket|Equal|Minus)/.test(code) ? 'ז' : code,
    ctrlKey: keys.includes('Ctrl+'),
    metaKey: keys.includes('Cmd+'),
    shiftKey: keys.includes('Shift+'),
    repeat: keys.includes('held+'),
    bubbles: true,
    cancelable: true,
  });
  from.dispatchEvent(event);
  // A key that was used has its default prevented. Escape gives 'none, page' because it deselects
  // and still goes on.
  if (!event.defaultPrevented) done.push('page');
  return done.join(', ');
}

// Each row has the keys, the outcome with a selection and the outcome without one. The zoom starts
// at 1, so a step of 0.25 leads to 1.25 or 0.75. An empty outcome, as for the held Ctrl+D, means
// that the key was used up but no action ran.
test.each([
  ['Ctrl+KeyZ', 'undo', 'undo'],
  ['Cmd+KeyZ', 'undo', 'undo'],
  ['Ctrl+Shift+KeyZ', 'redo', 'redo'],
  ['Ctrl+KeyY', 'redo', 'redo'],
  ['Ctrl+Digit0', 'zoom 1', 'zoom 1'],
  ['Ctrl+Equal', 'zoom 1.25', 'zoom 1.25'],
  ['Ctrl+NumpadAdd', 'zoom 1.25', 'zoom 1.25'],
  ['Ctrl+Minus', 'zoom 0.75', 'zoom 0.75'],
  ['Ctrl+NumpadSubtract', 'zoom 0.75', 'zoom 0.75'],
  ['Ctrl+KeyA', 'all', 'all'],
  ['Escape', 'none, page', 'page'],
  ['Ctrl+KeyD', 'duplicate', 'page'],
  ['held+Ctrl+KeyD', '', 'page'],
  ['Ctrl+BracketRight', 'stack forward', 'page'],
  ['Ctrl+BracketLeft', 'stack backward', 'page'],
  ['Ctrl+Shift+BracketRight', 'stack front', 'page'],
  ['Ctrl+Shift+BracketLeft', 'stack back', 'page'],
  ['Delete', 'remove', 'page'],
  ['Backspace', 'remove', 'page'],
  ['ArrowLeft', 'nudge -0.5 0', 'page'],
  ['ArrowRight', 'nudge 0.5 0', 'page'],
  ['Shift+ArrowUp', 'nudge 0 -5', 'page'],
  ['Shift+ArrowDown', 'nudge 0 5', 'page'],
  ['Ctrl+ArrowDown', 'page', 'page'],
  ['KeyZ', 'page', 'page'],
])('%s: %s, and with nothing selected: %s', (keys, selected, nothing) => {
  expect(press(keys)).toBe(selected);
  // Still with a selection, so it is the text field alone that keeps the shortcut from acting.
  expect(press(keys, document.querySelector('input')!)).toBe('page');
  hasSelection = false;
  expect(press(keys)).toBe(nothing);
});

test('the zoom stays within its limits', () => {
  // 1.9 + 0.25 would be 2.15 and is cut to 2; below, 0.6 - 0.25 would be 0.35 and is raised to
  // 0.5.
  zoom = 1.9;
  expect(press('Ctrl+Equal')).toBe('zoom 2');
  zoom = 0.6;
  expect(press('Ctrl+Minus')).toBe('zoom 0.5');
});
