// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Button } from './Button';

let root: Root;
beforeEach(() => {
  // React expects this flag wherever `act` is used, and warns without it.
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  root = createRoot(document.body.appendChild(document.createElement('main')));
});
afterEach(() => {
  // Inside `act`, so effects are cleaned up before the globals go back.
  act(() => root.unmount());
  vi.unstubAllGlobals();
});

test('a button that goes off under the keyboard keeps the focus, and neither acts nor sends its form', () => {
  // Prevented so that the form doesn't navigate.
  const submitted = vi.fn(event => event.preventDefault());
  const clicked = vi.fn();
  // Renders into the same root, so the button element survives the change of `busy`.
  const draw = (busy: boolean) =>
    act(() =>
      root.render(
        <form onSubmit={submitted}>
          <Button type="submit" busy={busy} onClick={clicked}>
            save
          </Button>
        </form>,
      ),
    );
  draw(false);
  const button = document.querySelector('button')!;
  act(() => button.focus());
  act(() => button.click());
  draw(true);
  act(() => button.click());
  // Really disabling a focused button could lose the focus, so only the ARIA state changes.
  expect([document.activeElement, button.disabled, button.getAttribute('aria-disabled')]).toEqual([
    button,
    false,
    'true',
  ]);
  // Both counts come from the click before `busy`.
  expect([clicked.mock.calls.length, submitted.mock.calls.length]).toEqual([1, 1]);

  // Whoever writes in a field of the form can't send it by Enter either.
  act(() => button.blur());
  // Without the focus it can be disabled for real, which also blocks sending by Enter.
  expect(button.disabled).toBe(true);
  draw(false);
  act(() => button.click());
  expect(clicked).toHaveBeenCalledTimes(2);
});
