// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { RankedRows } from './RankedRows';

let root: Root;
let slides: string[];

beforeEach(() => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  // The rows are drawn inside a stage because the second test freezes them by an attribute on it.
  document.body.innerHTML = '<div class="stage"></div>';
  root = createRoot(document.body.firstElementChild!);
  slides = [];
  // Rows of 10 pixels.
  vi.spyOn(HTMLElement.prototype, 'offsetTop', 'get').mockImplementation(function (this: HTMLElement) {
    // The test page has no layout, so the place follows from `order`: the third row, of order 2,
    // stands at 20.
    return 10 * Number(this.style.order);
  });
  vi.spyOn(HTMLElement.prototype, 'animate').mockImplementation(function (this: HTMLElement, frames) {
    // The first keyframe tells how far from its new place a row sets out.
    slides.push(`${this.textContent} ${(frames as Keyframe[])[0]!.transform}`);
    // Without a `playState` no slide counts as running, so each new one starts from where the row
    // stood; `cancel` is called when a row slides again.
    return { cancel() {} } as Animation;
  });
});
afterEach(() => {
  act(() => root.unmount());
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

function draw(...names: string[]): Element[] {
  // Emptied before each drawing, so `slides` tells of the last one alone.
  slides = [];
  act(() =>
    root.render(
      <RankedRows rows={names} keyOf={name => name}>
        {name => name}
      </RankedRows>,
    ),
  );
  return [...document.querySelector('.ranked-rows')!.children];
}
const seen = () =>
  [...document.querySelectorAll<HTMLElement>('.ranked-rows > *')]
    .sort((a, b) => Number(a.style.order) - Number(b.style.order))
    .map(({ textContent }) => textContent);

test('rows slide to their new places, and their elements stay where they are in the page', () => {
  const [noa, dana, omer] = draw('Noa', 'Dana', 'Omer');
  expect(slides).toEqual([]);
  expect(draw('Omer', 'Dana', 'Noa')).toEqual([noa, dana, omer]);
  expect(seen()).toEqual(['Omer', 'Dana', 'Noa']);
  // Noa went from 0 to 20 and so starts 20 higher, Omer the other way round; Dana stays at 10 and
  // doesn't slide. They are listed in page order.
  expect(slides).toEqual(['Noa translate(0px, -20px)', 'Omer translate(0px, 20px)']);

  expect(draw('Maya', 'Omer', 'Noa').slice(0, 2)).toEqual([noa, omer]);
  expect(seen()).toEqual(['Maya', 'Omer', 'Noa']);
  // Omer goes from 0 to 10, and Noa stays at 20. Maya had no place before, and Dana has left the
  // page.
  expect(slides).toEqual(['Omer translate(0px, -10px)']);
});

test('a still changes at once, and viewers of one name are not mixed up', () => {
  document.querySelector('.stage')!.toggleAttribute('data-freeze', true);
  draw('Noa', 'Noa', 'Dana');
  // The second Noa has the key `Noa+`. All three rows change places here, so an unfrozen stage
  // would have recorded three slides.
  draw('Dana', 'Noa', 'Noa');
  expect(seen()).toEqual(['Dana', 'Noa', 'Noa']);
  expect(slides).toEqual([]);
});
