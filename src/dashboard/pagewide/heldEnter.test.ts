// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { pressEnterOnce } from './heldEnter';

test('Enter that is held presses once, and writes as many lines as it likes', () => {
  pressEnterOnce();
  const heard = (kind: string) => {
    let times = 0;
    const element = document.body.appendChild(document.createElement(kind));
    element.addEventListener('keydown', event => {
      if (!event.defaultPrevented) times++;
    });
    for (const repeat of [false, true, true])
      element.dispatchEvent(
        new KeyboardEvent('keydown', { key: 'Enter', repeat, bubbles: true, cancelable: true }),
      );
    return times;
  };
  expect([heard('button'), heard('input'), heard('textarea')]).toEqual([1, 1, 3]);
});
