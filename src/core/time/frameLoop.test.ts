// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { type FrameClock, startFrameLoop } from './frameLoop';
import { setResting } from './motion';

/** A display whose frames the test draws. */
function display() {
  const waiting = new Map<number, (time: number) => void>();
  let requests = 0;
  const clock: FrameClock = {
    // The number returned is the key that `cancel` takes the frame out by.
    request: frame => {
      waiting.set(++requests, frame);
      return requests;
    },
    cancel: request => waiting.delete(request),
  };
  const draw = (time: number) => {
    // The frames are copied and cleared before they run, because a frame may request the next one,
    // which then has to wait for the next `draw`.
    const frames = [...waiting.values()];
    waiting.clear();
    for (const frame of frames) frame(time);
  };
  return { clock, draw, waiting };
}

let stage: HTMLElement;
let widget: HTMLElement;
beforeEach(() => {
  document.body.innerHTML = '<div class="stage"><canvas></canvas></div>';
  stage = document.querySelector('.stage')!;
  widget = document.querySelector('canvas')!;
});
afterEach(() => vi.restoreAllMocks());

const hide = (hidden: boolean) => {
  // `document.hidden` can't be assigned, so its getter is replaced and the event that a browser
  // would send is sent by hand.
  vi.spyOn(document, 'hidden', 'get').mockReturnValue(hidden);
  document.dispatchEvent(new Event('visibilitychange'));
};

it('draws no more on what has left the page', () => {
  const { clock, draw } = display();
  const step = vi.fn(() => true);
  const loop = startFrameLoop(widget, step, clock);
  draw(0);
  widget.remove();
  // The widget is off the page by now, so this frame must not reach `step`, and the count stays at
  // 1.
  draw(16);
  expect(step).toHaveBeenCalledTimes(1);
  loop.stop();
});

it('rests after two seconds without work and starts over when woken', () => {
  const { clock, draw } = display();
  // There is work up to the frame at 450. The one at 500 is the first without, and two seconds
  // later, at 2500, the loop rests.
  const step = vi.fn((time: number) => time < 500);
  const loop = startFrameLoop(widget, step, clock);
  let time = 0;
  for (; loop.running(); time += 50) draw(time);
  // The `for` adds 50 once more after the last frame, which is taken off again here.
  expect(time - 50).toBe(2500);
  expect(step.mock.calls.slice(0, 2)).toEqual([
    [0, 16],
    [50, 50],
  ]);

  loop.wake();
  // A second wake must not request a second frame, or `step` would be called twice at 90,000.
  loop.wake();
  draw(90_000);
  draw(95_000);
  // After the rest the first step counts as 16 ms, not as the whole pause, and the gap of 5000 ms
  // is passed on as 100.
  expect(step.mock.calls.slice(-2)).toEqual([
    [90_000, 16],
    [95_000, 100],
  ]);
  loop.stop();
  loop.wake();
  expect(loop.running()).toBe(false);
});

it('lets mere decoration stand while the page rests', () => {
  const { clock, draw } = display();
  const loop = startFrameLoop(widget, () => 'decoration', clock);
  // Five seconds are well past the two after which a loop without work rests, so decoration counts
  // as work here.
  for (let time = 0; time < 5000; time += 50) draw(time);
  expect(loop.running()).toBe(true);
  setResting(true);
  // This ends only when the loop stops by itself, which it does because the page rests. When the
  // rest is over it runs again without a call to `wake`.
  for (let time = 5000; loop.running(); time += 50) draw(time);
  setResting(false);
  expect(loop.running()).toBe(true);
  loop.stop();
});

it('draws nothing while the page is hidden or the stage is still, and goes on by itself', async () => {
  const { clock, draw, waiting } = display();
  const step = vi.fn(() => true);
  stage.setAttribute('data-freeze', '');
  const loop = startFrameLoop(widget, step, clock);
  expect(loop.running()).toBe(false);
  stage.removeAttribute('data-freeze');
  // The loop notices the removed attribute a little later and not within the same call, so the
  // test waits for it.
  await vi.waitFor(() => expect(loop.running()).toBe(true));

  hide(true);
  draw(1000);
  // While the page is hidden no step is drawn and no frame is left waiting.
  expect([step.mock.calls.length, waiting.size]).toEqual([0, 0]);
  hide(false);
  draw(2000);
  expect(step).toHaveBeenCalledOnce();

  loop.stop();
  // After `stop`, a page that is shown again must not bring the loop back.
  hide(true);
  hide(false);
  expect(waiting.size).toBe(0);
});
