// @vitest-environment happy-dom
import { act, useRef } from 'react';
import { createRoot } from 'react-dom/client';
import { afterEach, expect, test, vi } from 'vitest';
import { useNearView } from './useNearView';

function Preview({ fetch }: { fetch?: () => Promise<void> }) {
  const place = useRef<HTMLDivElement>(null);
  const near = useNearView(place, { leaves: true, atOnce: true, fetch });
  return <div ref={place}>{near && 'x'}</div>;
}

afterEach(() => vi.unstubAllGlobals());

/** Shows previews, tells them whether they are near, and draws frames. */
async function showPreviews(count: number, fetch?: () => Promise<void>) {
  // All stubs stand before the first render, as the hook looks for an observer there and would
  // otherwise count the previews as near.
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  const frames: (() => void)[] = [];
  vi.stubGlobal('requestAnimationFrame', (draw: () => void) => frames.push(draw));
  const report: ((near: boolean) => void)[] = [];
  vi.stubGlobal(
    'IntersectionObserver',
    class {
      constructor(tell: (entries: { isIntersecting: boolean }[]) => void) {
        // Effects of siblings run in order, so `report[0]` speaks to the first preview.
        report.push(isIntersecting => tell([{ isIntersecting }]));
      }
      observe() {}
      disconnect() {}
    },
  );
  const page = document.createElement('div');
  const root = createRoot(page);
  await act(async () =>
    root.render(Array.from({ length: count }, (_, key) => <Preview key={key} fetch={fetch} />)),
  );
  const passFrame = () => {
    // The queue is emptied before the callbacks run, so a frame asked for meanwhile waits for the
    // next call.
    for (const draw of frames.splice(0)) draw();
  };
  // `act` lets React render and run its effects, which end the turn and ask for the next frame.
  // The bare `passFrame` leaves that work pending.
  const frame = () => act(async () => passFrame());
  return { page, report, frame, passFrame, end: () => act(async () => root.unmount()) };
}

test('draws one preview a frame, also after one has left before its turn', async () => {
  const { page, report, frame, end } = await showPreviews(3);
  const [first, second, third] = report;
  first!(true);
  // The frame it asked for still comes, and has to go to the second preview instead of being lost.
  first!(false);
  second!(true);
  third!(true);
  await frame();
  expect(page.textContent).toBe('x');
  await frame();
  expect(page.textContent).toBe('xx');
  await end();
});

test('previews that wait for the same code are drawn one a frame as it comes, but for those that have left', async () => {
  let come = () => {};
  const code = new Promise<void>(resolve => {
    come = resolve;
  });
  const { page, report, frame, end } = await showPreviews(3, () => code);
  for (const tell of report) tell(true);
  report[0]!(false);
  await frame();
  expect(page.textContent).toBe('');
  await act(async () => come());
  await frame();
  expect(page.textContent).toBe('x');
  // More frames than previews: the first one's code has come too, but it left before that and must
  // stay undrawn.
  for (let more = 3; more > 0; more--) await frame();
  expect(page.textContent).toBe('xx');
  await end();
});

// Near goes to true and back to false within one batch, so that state alone would change nothing.
// The hook's turn counter still makes React render, and its effect frees the queue for the turn
// that is waiting.
test('a preview that leaves and comes back before React gets to it is drawn all the same', async () => {
  const { page, report, frame, passFrame, end } = await showPreviews(1);
  await act(async () => {
    report[0]!(true);
    passFrame();
    report[0]!(false);
    report[0]!(true);
  });
  await frame();
  expect(page.textContent).toBe('x');
  await end();
});

test('while React is too busy to draw a preview, no other gets its turn', async () => {
  const { page, report, frame, passFrame, end } = await showPreviews(3);
  await act(async () => {
    for (const tell of report) tell(true);
    // Only the first of these frames finds a callback. The drawn preview holds its turn until its
    // effect has run, and that happens when `act` ends.
    for (let frames = 3; frames > 0; frames--) passFrame();
  });
  expect(page.textContent).toBe('x');
  await frame();
  expect(page.textContent).toBe('xx');
  await end();
});
