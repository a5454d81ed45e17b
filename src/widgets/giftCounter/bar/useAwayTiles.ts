import { type RefObject, useEffect } from 'react';

/**
 * Marks the tiles that a passing row has carried out of the box: what nobody sees needn't grow little by little. It may
 * hide nothing by this, since a busy browser tells late what has come into sight.
 */
export function useAwayTiles(box: RefObject<HTMLElement | null>, scrolls: boolean, ids: string): void {
  // biome-ignore lint/correctness/useExhaustiveDependencies: other challenges have other tiles
  useEffect(() => {
    if (!scrolls) return;
    const tiles = box.current!.querySelectorAll<HTMLElement>('.gc-tile');
    const watcher = new IntersectionObserver(
      changes => {
        for (const { target, isIntersecting } of changes)
          target.toggleAttribute('data-unseen', !isIntersecting);
      },
      { root: box.current, rootMargin: '0px 10%' },
    );
    for (const tile of tiles) watcher.observe(tile);
    return () => {
      watcher.disconnect();
      for (const tile of tiles) tile.removeAttribute('data-unseen');
    };
  }, [box, scrolls, ids]);
}
