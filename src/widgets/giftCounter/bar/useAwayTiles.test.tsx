// @vitest-environment happy-dom
import { act, useRef } from 'react';
import { createRoot } from 'react-dom/client';
import { afterEach, expect, test, vi } from 'vitest';
import { useAwayTiles } from './useAwayTiles';

afterEach(() => vi.unstubAllGlobals());

/**
 * A bare stand for the hook: a box with one tile per id, joined into a string as the real strip
 * does.
 */
function Strip({ ids, scrolls }: { ids: string[]; scrolls: boolean }) {
  const box = useRef<HTMLDivElement>(null);
  useAwayTiles(box, scrolls, ids.join());
  return (
    <div ref={box}>
      {ids.map(id => (
        <i key={id} id={id} className="gc-tile" />
      ))}
    </div>
  );
}

test('marks tiles out of sight, also those of new challenges, and none once the row stands', () => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  // Stands for what the observer watches. disconnect empties it, so its content also shows whether
  // an earlier observer was cleaned up.
  const watched = new Set<Element>();
  // Takes the callback of the latest observer, which lets the test report what is in sight;
  // happy-dom lays nothing out.
  let tell: (changes: object[]) => void = () => {};
  vi.stubGlobal(
    'IntersectionObserver',
    class {
      constructor(onChange: typeof tell) {
        tell = onChange;
      }
      observe = (tile: Element) => watched.add(tile);
      disconnect = () => watched.clear();
    },
  );
  const page = document.createElement('div');
  const root = createRoot(page);
  const draw = (ids: string[], scrolls = true) =>
    act(() => root.render(<Strip ids={ids} scrolls={scrolls} />));
  const away = () => Array.from(page.querySelectorAll('[data-unseen]'), ({ id }) => id);

  draw(['a', 'b']);
  draw(['a', 'c']);
  // 'b' is gone and 'c' is there only if the changed ids made the effect run again.
  expect(Array.from(watched, ({ id }) => id)).toEqual(['a', 'c']);
  const [a, c] = watched;
  tell([
    { target: a, isIntersecting: true },
    { target: c, isIntersecting: false },
  ]);
  expect(away()).toEqual(['c']);
  draw(['a', 'c'], false);
  // Cleanup must both take the marks off and stop watching.
  expect([away(), watched.size]).toEqual([[], 0]);
  act(() => root.unmount());
});
