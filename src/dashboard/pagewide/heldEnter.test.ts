// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { pressEnterOnce } from './heldEnter';

// Installed once for both tests, so they share the one listener and its memory of the last press.
pressEnterOnce();

test('Enter that is held presses once, and writes as many lines as it likes', () => {
  // Counts the presses that get through. A swallowed one is stopped at the window, in the capture
  // phase, before it reaches the element.
  const heard = (kind: string) => {
    let times = 0;
    const element = document.body.appendChild(document.createElement(kind));
    element.addEventListener('keydown', event => {
      if (!event.defaultPrevented) times++;
    });
    // One real press, then two repeats as from a held key.
    for (const repeat of [false, true, true])
      element.dispatchEvent(
        new KeyboardEvent('keydown', { key: 'Enter', repeat, bubbles: true, cancelable: true }),
      );
    return times;
  };
  expect([heard('button'), heard('input'), heard('textarea')]).toEqual([1, 1, 3]);
});

test('the second press of a double Enter opens nothing that the first has closed', () => {
  const heard: string[] = [];
  const add = (name: string, place: Element) => {
    const button = place.appendChild(document.createElement('button'));
    button.addEventListener('keydown', event => event.defaultPrevented || heard.push(name));
    return button;
  };
  const press = (button: Element) =>
    button.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter', bubbles: true, cancelable: true }));
  const open = add('open', document.body);
  const box = document.body.appendChild(document.createElement('div'));
  // This attribute is how the listener knows that a press happened inside a window.
  box.setAttribute('aria-modal', 'true');
  const save = add('save', box);
  press(open);
  press(save);
  box.remove();
  // The box of the last press is gone from the document and less than 500 ms have passed, so this
  // press is swallowed though it isn't a repeat.
  press(open);
  expect(heard).toEqual(['open', 'save']);
});
