// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { keyboardPlace } from './keyboardPlace';

/** What has the keyboard after the change, when `#here` had it before. */
function after(page: string, change: (here: HTMLElement) => void): string {
  document.body.innerHTML = page;
  const here = document.querySelector<HTMLElement>('#here')!;
  here.focus();
  // The place is taken before the change, because a removed element no longer has parents to walk
  // up.
  const goBack = keyboardPlace(here);
  change(here);
  goBack();
  return document.activeElement!.id;
}

const button = (id: string) => Object.assign(document.createElement('button'), { id });

test('whoever works by keyboard goes on where the button was that went with what it did', () => {
  const row = '<li id="row"><button id="here"></button></li>';
  const remove = (here: HTMLElement) => here.closest('li')!.remove();
  // In turn: the button after the same earlier sibling; the first child when the earlier ones went
  // too; the next row as a whole, not its button; the list when no row follows; the parent of a
  // button that was disabled; and the button itself when nothing changed.
  expect([
    after('<form><input><button id="here"></button></form>', here => here.replaceWith(button('stop'))),
    after('<form><button></button><button id="here"></button></form>', here =>
      here.parentElement!.replaceChildren(button('start')),
    ),
    after(`<ul id="list">${row}<li id="next"><button></button></li></ul>`, remove),
    after(`<ul id="list"><li></li>${row}</ul>`, remove),
    after('<p id="line"><button id="here"></button></p>', here => here.setAttribute('disabled', '')),
    after('<button id="here"></button>', () => {}),
  ]).toEqual(['stop', 'start', 'next', 'list', 'line', 'here']);
});

// The removed button can't take the focus back, and as `#other` is reachable, nothing further up
// the trail is tried.
test('who has the keyboard by then keeps it', () => {
  const at = after('<ul><li><button id="here"></button></li></ul><input id="other">', here => {
    here.remove();
    document.querySelector<HTMLElement>('#other')!.focus();
  });
  expect(at).toBe('other');
});
