// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Dialog } from '@/core/kit/windows/Dialog';
import { CommandPalette } from './CommandPalette';
import type { PaletteCommand } from './commands';

/**
 * Made anew in beforeEach and unmounted in afterEach, so no palette or dialog of one test is left
 * listening for keys in the next.
 */
let root: Root;
const run = vi.fn<(label: string) => void>();
const onClose = vi.fn();
/**
 * Each run reports its own label through the one shared mock, so the order of its calls shows
 * which commands were chosen.
 */
const commands = ['alpha', 'beta', 'alphabet'].map(
  (label): PaletteCommand => ({ id: label, label, hint: '', group: '', icon: 'zap', run: () => run(label) }),
);

beforeEach(() => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  vi.useFakeTimers();
  root = createRoot(document.body.appendChild(document.createElement('main')));
});
afterEach(() => {
  act(() => root.unmount());
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.clearAllMocks();
});

/**
 * Keys and text go to whatever has the focus, so the tests also fail if the palette does not take
 * the focus on opening.
 */
const field = () => document.activeElement as HTMLInputElement;
const press = (...keys: string[]) => {
  for (const key of keys)
    act(() => void field().dispatchEvent(new KeyboardEvent('keydown', { key, bubbles: true })));
};
const type = (text: string) =>
  act(() => {
    // React remembers the value set through the input's own property and ignores an input event
    // that brings nothing new. The prototype's setter goes round that memory, so onChange fires.
    Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')!.set!.call(field(), text);
    field().dispatchEvent(new Event('input', { bubbles: true }));
  });

test('runs what is chosen, begins at the top again with every letter, and stays open without a match', () => {
  act(() => root.render(<CommandPalette commands={commands} onClose={onClose} />));
  type('a');
  // Three options match, so the place goes 0, 1, 2, stays at 2 on the third press, and ArrowUp
  // makes it 1, which is beta.
  press('ArrowDown', 'ArrowDown', 'ArrowDown', 'ArrowUp', 'Enter');
  press('ArrowDown');
  // The place was 2 after the last ArrowDown. Without the reset on typing it would be cut to 1 in
  // the two matches and run alphabet.
  type('alp');
  press('Enter');
  // With no match the place is -1 and there is no command there, so Enter neither closes nor runs
  // anything.
  type('alpz');
  press('Enter');
  expect(run.mock.calls.flat()).toEqual(['beta', 'alpha']);
  expect(onClose).toHaveBeenCalledTimes(2);
});

test('over a dialog it has the keys alone, and gives them back', () => {
  const closeDialog = vi.fn();
  const draw = (open: boolean) =>
    act(() =>
      root.render(
        <>
          <Dialog title="settings" onClose={closeDialog}>
            <input aria-label="name" />
          </Dialog>
          {open && <CommandPalette commands={commands} onClose={onClose} />}
        </>,
      ),
    );
  draw(false);
  draw(true);
  press('Escape');
  // The time passes before the check, so that a dialog that closes with a delay would be counted
  // too.
  vi.advanceTimersByTime(500);
  expect([onClose.mock.calls.length, closeDialog.mock.calls.length]).toEqual([1, 0]);
  draw(false);
  expect(field().getAttribute('aria-label')).toBe('name');
  press('Escape');
  act(() => void vi.advanceTimersByTime(500));
  expect(closeDialog).toHaveBeenCalledOnce();
});
