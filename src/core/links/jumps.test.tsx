// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { GameJumpButton } from './GameJumpButton';
import { jumpDetail, jumpTo, readJumpTarget, useJumpTarget } from './jumpTarget';

let root: Root;
let scrolls: string[];

beforeEach(() => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  vi.useFakeTimers();
  sessionStorage.clear();
  // Makes a jump to games a change of page, and one to overlays a jump within the page.
  location.hash = '#/overlays';
  scrolls = [];
  // Notes which element was scrolled to, in order, and moves nothing.
  vi.spyOn(Element.prototype, 'scrollIntoView').mockImplementation(function (this: Element) {
    scrolls.push(this.id);
  });
  root = createRoot(document.body.appendChild(document.createElement('main')));
});
afterEach(() => {
  act(() => root.unmount());
  document.body.replaceChildren();
  vi.useRealTimers();
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

/**
 * Mounting it starts the wait for a stored target, and unmounting ends the wait.
 */
function Page() {
  useJumpTarget();
  return null;
}

/** A card of the page, so far from the top of the view. */
function addCard(id: string, top = 0): HTMLElement {
  const card = document.body.appendChild(document.createElement('section'));
  card.id = id;
  // The place is fixed, so a scroll never brings the card nearer.
  card.getBoundingClientRect = () => new DOMRect(0, top, 10, 10);
  return card;
}

test('a link card leads to its game on the other page, whose card may still be on its way', () => {
  act(() =>
    root.render(
      <>
        <GameJumpButton kind="hangman" />
        <GameJumpButton kind="alerts" />
      </>,
    ),
  );
  const buttons = document.querySelectorAll('button');
  // Only hangman has a card to lead to; alerts draws no button.
  expect(buttons).toHaveLength(1);
  act(() => buttons[0]!.click());
  expect([location.hash, jumpDetail('game-words'), jumpDetail('game-wheel')]).toEqual([
    '#/games',
    'hangman',
    undefined,
  ]);

  act(() => root.render(<Page />));
  // The search runs every 80 ms and has failed six times by now, but 3000 ms aren't over, so the
  // target is kept.
  vi.advanceTimersByTime(500);
  expect(readJumpTarget()).not.toBeNull();
  const card = addCard('game-words');
  // The next look, at 560 ms, finds the card and forgets the target.
  vi.advanceTimersByTime(100);
  expect([scrolls, card.className, readJumpTarget()]).toEqual([['game-words'], 'jump-flash', null]);
  // The card lies at 0, within the tolerance of 24 pixels, so no later look scrolls again. The
  // flash is over after 1600 ms.
  vi.advanceTimersByTime(2000);
  expect([scrolls, card.className]).toEqual([['game-words'], '']);
});

test('a card of the page itself is shown at once, and again where late content pushes it away', () => {
  addCard('lc-wheel', 300);
  jumpTo('overlays', 'lc-wheel');
  expect([scrolls.length, readJumpTarget()]).toEqual([1, null]);
  // At 300 pixels the card is too far off at both looks, after 350 and 800 ms: with the first that
  // makes three scrolls.
  vi.advanceTimersByTime(900);
  expect(scrolls).toHaveLength(3);
  // Whoever scrolls on is not pulled back.
  window.dispatchEvent(new Event('wheel'));
  // Passes the look at 1500 ms, which the wheel has cancelled.
  vi.advanceTimersByTime(2000);
  expect(scrolls).toHaveLength(3);
});

test('a target that never comes is forgotten, and a broken one is none', () => {
  jumpTo('games', 'game-gone');
  act(() => root.render(<Page />));
  // Longer than the 3000 ms after which the search gives up.
  vi.advanceTimersByTime(4000);
  expect([scrolls, readJumpTarget()]).toEqual([[], null]);

  // A wrong id or a text that is no record voids the target; a wrong detail is merely left out.
  for (const [text, target] of [
    ['{"id":5}', null],
    ['"game-wheel"', null],
    ['{', null],
    ['{"id":"game-wheel","detail":7}', { id: 'game-wheel' }],
  ] as const) {
    sessionStorage.setItem('tavro.jump', text);
    expect(readJumpTarget()).toEqual(target);
  }
});
