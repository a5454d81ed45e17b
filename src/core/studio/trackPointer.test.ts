// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { trackPointer } from './trackPointer';

// The fake timers replace `requestAnimationFrame` as well, so a frame comes only when a test
// advances to it.
beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

/**
 * `trackPointer` listens on the window, and pointer 1 is the one that `press` starts with.
 */
const pointer = (type: string, x: number, pointerId = 1) => {
  const event = new PointerEvent(type, { clientX: x, clientY: 0, pointerId });
  window.dispatchEvent(event);
  return event;
};

/** A press at 100; what came of it. */
function press() {
  const steps: number[] = [];
  const ends: unknown[] = [];
  trackPointer(
    new PointerEvent('pointerdown', { clientX: 100, clientY: 0, pointerId: 1 }),
    dx => steps.push(dx),
    end => ends.push(end),
  );
  return { steps, ends };
}

test('a press becomes a drag past the threshold, steps once a frame, and ends where it was released', () => {
  const { steps, ends } = press();
  // Two pixels are below the threshold of 3, so no frame is even requested.
  pointer('pointermove', 102);
  vi.advanceTimersToNextFrame();
  expect(steps).toEqual([]);
  // Both moves fall into one frame and the later one wins, which gives 120 - 100 = 20. The move to
  // 500 is another pointer's and is ignored.
  pointer('pointermove', 110);
  pointer('pointermove', 120);
  pointer('pointermove', 500, 2);
  // The first frame only runs `begin`, which requests the second, and that one reports the step.
  vi.advanceTimersToNextFrame();
  vi.advanceTimersToNextFrame();
  // One pixel from the press is still a drag, since `moved` never goes back. The release cancels
  // the waiting frame and reports this last step of 1 itself.
  pointer('pointermove', 101);
  pointer('pointerup', 101);
  pointer('pointermove', 300);
  vi.advanceTimersToNextFrame();
  expect([steps, ends]).toEqual([[20, 1], [{ moved: true, cancelled: false }]]);
});

test('Escape gives the drag up, and nothing else hears of the key', () => {
  const { steps, ends } = press();
  const elsewhere = vi.fn();
  document.body.addEventListener('keydown', elsewhere);
  const pressEscape = () =>
    document.body.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape', bubbles: true }));
  pointer('pointermove', 150);
  // Escape comes before the first frame, so the waiting move is dropped, and the later release
  // finds no listener that could end the press twice.
  pressEscape();
  vi.advanceTimersToNextFrame();
  pointer('pointerup', 150);
  expect([steps, ends, elsewhere.mock.calls.length]).toEqual([[], [{ moved: true, cancelled: true }], 0]);
  // With the press over its key layer is gone, and the body hears Escape again.
  pressEscape();
  expect(elsewhere).toHaveBeenCalledOnce();
  document.body.removeEventListener('keydown', elsewhere);
});

test('the Alt of a drag opens no menu, also when it is let go last', () => {
  const letGo = () => {
    // Without `cancelable`, `preventDefault` would have no effect and `defaultPrevented` would
    // stay false.
    const event = new KeyboardEvent('keyup', { key: 'Alt', cancelable: true });
    window.dispatchEvent(event);
    return event.defaultPrevented;
  };
  press();
  window.dispatchEvent(new PointerEvent('pointermove', { clientX: 150, pointerId: 1, altKey: true }));
  pointer('pointerup', 150);
  // The first release of Alt is prevented and ends the listening, so the second goes through.
  expect([letGo(), letGo()]).toEqual([true, false]);
});
