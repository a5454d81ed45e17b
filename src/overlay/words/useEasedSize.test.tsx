// @vitest-environment happy-dom
import { act, useRef } from 'react';
import { createRoot } from 'react-dom/client';
import { expect, test, vi } from 'vitest';
import { watchSize } from '@/overlay/stage/watchSize';
import { useEasedSize } from './useEasedSize';

// The watcher never reports by itself here; the test takes the callback out of the mock and calls
// it when it likes.
vi.mock('@/overlay/stage/watchSize', () => ({ watchSize: vi.fn(() => () => {}) }));

function Card() {
  const card = useRef<HTMLDivElement>(null);
  useEasedSize(card);
  return (
    <div className="fit-box">
      <div ref={card} />
    </div>
  );
}

test('a card eases from the size that was seen last, and not in a box of another size', () => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  const timeline = { currentTime: 0 };
  vi.spyOn(document, 'timeline', 'get').mockReturnValue(timeline as DocumentTimeline);
  const page = document.createElement('div');
  document.body.append(page);
  act(() => createRoot(page).render(<Card />));
  const box = page.querySelector<HTMLElement>('.fit-box')!;
  const card = box.firstElementChild as HTMLElement;
  const eased: unknown[] = [];
  // Cancelling takes the entry out again, so `eased` holds just the animations that still stand.
  card.animate = vi.fn(frames => {
    eased.push((frames as Keyframe[])[0]!.transform);
    return { cancel: () => eased.pop() } as unknown as Animation;
  });
  // The second argument of `watchSize` is the `ease` function of the hook.
  const report = vi.mocked(watchSize).mock.calls[0]![1];
  /** A card that is as high as its box, and so many units wide. */
  const lay = (frame: number, unit: number, width = 300) => {
    // A new time tells the hook that the sizes it saw last have been painted.
    timeline.currentTime = frame;
    card.style.setProperty('--u', `${unit}px`);
    vi.spyOn(card, 'offsetWidth', 'get').mockReturnValue(100 * unit);
    vi.spyOn(card, 'offsetHeight', 'get').mockReturnValue(200);
    vi.spyOn(box, 'clientWidth', 'get').mockReturnValue(width);
    report({ width, height: 0 });
  };

  // Nothing has been painted before picture 1, so neither of its two sizes has anything to ease
  // from.
  lay(1, 4);
  lay(1, 2);
  expect(eased).toEqual([]);
  // The fit takes two tries before the next picture.
  lay(2, 1.5);
  // Picture 1 ended 200 wide. The try at 150 is cancelled, and 200 / 100 gives 2 across, 200 / 200
  // gives 1 down.
  lay(2, 1);
  expect(eased).toEqual(['scale(2,1)']);
  // A line more that leaves its size as it is stops nothing.
  lay(3, 1);
  expect(eased).toEqual(['scale(2,1)']);
  // The wider box cancels the running animation and starts none.
  lay(4, 3, 900);
  expect(eased).toEqual([]);
});
