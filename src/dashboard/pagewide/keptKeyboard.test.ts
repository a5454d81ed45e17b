// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import { keepKeyboardPlace } from './keptKeyboard';

test('the keyboard goes on where its button was, unless somebody has put it down', async () => {
  vi.useFakeTimers();
  keepKeyboardPlace();
  // Gives the id of whatever has the focus once the field's row is gone. The body has none, so an
  // empty id means that the keyboard was left nowhere.
  const after = async (meanwhile: (field: HTMLElement) => void) => {
    document.body.innerHTML = '<p id="aside"></p><ul id="list"><li><input></li></ul>';
    const field = document.querySelector('input')!;
    field.focus();
    meanwhile(field);
    field.parentElement!.remove();
    // Lets the mutation observer report and goes well past the 50 ms of patience.
    await vi.advanceTimersByTimeAsync(1000);
    return document.activeElement!.id;
  };
  const press = (on: Element) => on.dispatchEvent(new Event('pointerdown', { bubbles: true }));
  expect(await after(() => {})).toBe('list');
  // A press on the field itself doesn't count as putting the keyboard down.
  expect(await after(press)).toBe('list');
  const putDown = (field: HTMLElement) => {
    press(document.querySelector('#aside')!);
    // A dispatched event doesn't move the focus as a real click would, so the field is blurred by
    // hand.
    field.blur();
  };
  expect(await after(putDown)).toBe('');
});
