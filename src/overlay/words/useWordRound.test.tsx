// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { WordChainState } from '@/core/model/games/words/wordStates';
import { useWordRound } from './useWordRound';

let root: Root;
let shown: WordChainState | null;

beforeEach(() => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  // The fake clock also drives `Date.now()`, which the hook compares with `demoAt`.
  vi.useFakeTimers({ now: 1_000_000 });
  root = createRoot(document.createElement('div'));
});
afterEach(() => {
  // Unmount while the timers are still fake, so that what the board has started is cleared on the
  // same clock.
  act(() => root.unmount());
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

const round = (phase: string, lang = 'he') => ({ phase, lang }) as WordChainState;
/**
 * Declared once out here, since the hook needs the same function at each drawing. The elapsed time
 * in the phase shows which moment was asked for.
 */
const sample = (lang: string, elapsed: number) =>
  ({ phase: `sample ${elapsed}`, lang }) as unknown as WordChainState;

interface BoardProps {
  live?: WordChainState;
  preview?: boolean;
  demoAt?: number;
}

/**
 * Draws nothing and only hands the result of the hook out to the tests.
 */
function Board({ live, preview = false, demoAt }: BoardProps) {
  shown = useWordRound(live, { preview, demoAt }, sample);
  return null;
}

const draw = (props: BoardProps) => {
  act(() => root.render(<Board {...props} />));
  return shown;
};

test('a board shows the live round, an empty one too; editors show a sample in its place', () => {
  const idle = round('idle', 'en');
  const live = round('playing');
  expect(draw({ live: idle })).toBe(idle);
  expect(draw({})).toBeNull();
  // An idle round gives way to the sample but still lends it its language.
  expect(draw({ live: idle, preview: true })).toEqual({ phase: 'sample 4200', lang: 'en' });
  expect(draw({ live, preview: true })).toBe(live);
});

test('a sample that was asked for plays for eleven seconds in place of the round', () => {
  const live = round('playing');
  draw({ live, demoAt: Date.now() });
  // 10,800 is still below the 11,000 of a sample; 400 more end it, and the ticking with it.
  act(() => void vi.advanceTimersByTime(10_800));
  expect(shown!.phase).toBe('sample 10800');
  act(() => void vi.advanceTimersByTime(400));
  expect(shown).toBe(live);
  expect(vi.getTimerCount()).toBe(0);
});
