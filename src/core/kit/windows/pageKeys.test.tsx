// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { expect, test, vi } from 'vitest';
import { Dialog } from './Dialog';
import { usePageKeys } from './usePageKeys';

/**
 * Filled by the page's handler and emptied before each press, so that its length tells whether
 * that one key got through.
 */
const heard: string[] = [];
function Page({ dialog = false }) {
  usePageKeys(({ key }) => {
    heard.push(key);
    // Escape is heard but declined, which must leave the event's default alone; the other keys are
    // claimed.
    return key !== 'Escape';
  });
  return (
    <>
      <p id="plain" />
      <input id="text" />
      <input id="radio" type="radio" />
      <input id="slider" type="range" />
      <button id="button" type="button" />
      <div role="menu">
        <button id="item" type="button" role="menuitem" />
      </div>
      {dialog && <Dialog title="t" onClose={() => {}} />}
    </>
  );
}

test('a shortcut acts on the page alone: never under a window, nor on a key that a field or a list needs', () => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  const root = createRoot(document.body.appendChild(document.createElement('main')));
  // Answers two things: whether the handler heard the key, and whether the default was prevented.
  const press = (id: string, key: string, ctrlKey = false) => {
    heard.length = 0;
    const event = new KeyboardEvent('keydown', { key, ctrlKey, bubbles: true, cancelable: true });
    act(() => void document.getElementById(id)!.dispatchEvent(event));
    return [heard.length > 0, event.defaultPrevented];
  };
  act(() => root.render(<Page />));
  // The same key differs by what has it: a radio needs its arrows but not Delete, a button needs
  // Space but not arrows, and an item in a menu keeps even Delete.
  for (const [id, key, acts] of [
    ['plain', 'Delete', true],
    ['text', 'Delete', false],
    ['radio', 'ArrowDown', false],
    ['radio', 'Delete', true],
    ['button', ' ', false],
    ['button', 'ArrowDown', true],
    ['item', 'Delete', false],
  ] as const) {
    // The id and key stand on both sides so that a failure names its row.
    expect([id, key, ...press(id, key)]).toEqual([id, key, acts, acts]);
  }
  expect(press('plain', 'Escape')).toEqual([true, false]);
  // What a slider has changed is undone while it still has the focus.
  expect(['text', 'slider'].map(id => press(id, 'z', true)[0])).toEqual([false, true]);
  expect(press('slider', 'ArrowDown')[0]).toBe(false);
  act(() => root.render(<Page dialog />));
  // The paragraph is still in the document beneath the dialog, so it is the open window that keeps
  // the key from the page.
  expect(press('plain', 'Delete')).toEqual([false, false]);
  act(() => root.unmount());
  vi.unstubAllGlobals();
});
