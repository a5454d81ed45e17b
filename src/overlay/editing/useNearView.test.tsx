// @vitest-environment happy-dom
import { act, useRef } from 'react';
import { createRoot } from 'react-dom/client';
import { afterEach, expect, test, vi } from 'vitest';
import { useNearView } from './useNearView';

function Preview() {
  const place = useRef<HTMLDivElement>(null);
  const near = useNearView(place, { leaves: true, atOnce: true });
  return <div ref={place}>{near && 'x'}</div>;
}

afterEach(() => vi.unstubAllGlobals());

test('draws one preview a frame, also after one has left before its turn', async () => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  const frames: (() => void)[] = [];
  vi.stubGlobal('requestAnimationFrame', (draw: () => void) => frames.push(draw));
  const report: ((near: boolean) => void)[] = [];
  vi.stubGlobal(
    'IntersectionObserver',
    class {
      constructor(tell: (entries: { isIntersecting: boolean }[]) => void) {
        report.push(isIntersecting => tell([{ isIntersecting }]));
      }
      observe() {}
      disconnect() {}
    },
  );
  const page = document.createElement('div');
  const root = createRoot(page);
  await act(async () => root.render([1, 2, 3].map(key => <Preview key={key} />)));
  const [first, second, third] = report;
  first!(true);
  first!(false);
  second!(true);
  third!(true);
  const frame = () =>
    act(async () => {
      for (const draw of frames.splice(0)) draw();
    });
  await frame();
  expect(page.textContent).toBe('x');
  await frame();
  expect(page.textContent).toBe('xx');
  await act(async () => root.unmount());
});
