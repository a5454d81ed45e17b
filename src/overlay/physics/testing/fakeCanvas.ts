import { vi } from 'vitest';

const gradient = { addColorStop() {} };

/** Tells each element its size at once, as a browser does before it paints. */
class Sizes {
  constructor(private readonly report: (entries: object[]) => void) {}
  observe = (target: Element) =>
    queueMicrotask(() => this.report([{ target, contentRect: { width: 400, height: 400 } }]));
  unobserve() {}
}

/**
 * A canvas on the page for an engine, with a clock in the test's hands; `copied` notes each sprite that is drawn.
 * Call it before each test, and `remove` afterwards.
 */
export function fakeCanvas() {
  vi.useFakeTimers();
  const copied = vi.fn();
  const answers: Record<string, unknown> = {
    drawImage: copied,
    getTransform: () => ({ a: 1, b: 0, c: 0, d: 1, e: 0, f: 0 }),
    measureText: () => ({ width: 30 }),
  };
  const context = new Proxy(answers, { get: (set, name: string) => set[name] ?? (() => gradient) });
  vi.spyOn(HTMLCanvasElement.prototype, 'getContext').mockReturnValue(context as never);
  vi.stubGlobal(
    'Path2D',
    class {
      rect() {}
    },
  );
  vi.stubGlobal('ResizeObserver', Sizes);
  const canvas = document.body.appendChild(document.createElement('canvas'));
  return {
    canvas,
    copied,
    isSeen: () => canvas.style.visibility !== 'hidden',
    pass: (ms: number) => vi.advanceTimersByTimeAsync(ms),
    remove() {
      canvas.remove();
      vi.useRealTimers();
      vi.unstubAllGlobals();
      vi.restoreAllMocks();
    },
  };
}
