// @vitest-environment happy-dom
import { afterEach, expect, test, vi } from 'vitest';
import { watchSize } from '@/overlay/stage/watchSize';
import { fitContent } from './fitContent';

vi.mock('@/overlay/stage/watchSize', async original => ({
  ...(await original<typeof import('@/overlay/stage/watchSize')>()),
  watchSize: vi.fn(() => () => {}),
}));
afterEach(() => void vi.restoreAllMocks());

/** A box of 300 by 200 pixels on a stage whose unit is 2, and a content that tells its size at each unit. */
function layOut(sizeAt: (unit: number) => [width: number, height: number]) {
  const [box, content] = [document.createElement('div'), document.createElement('div')];
  const unit = () => Number.parseFloat(content.style.getPropertyValue('--u') || '2');
  vi.spyOn(globalThis, 'getComputedStyle').mockImplementation(element => {
    const [width, height] = element === box ? [300, 200] : sizeAt(unit());
    const getPropertyValue = () => `${element === box ? 2 : unit()}px`;
    return { width: `${width}px`, height: `${height}px`, getPropertyValue } as unknown as CSSStyleDeclaration;
  });
  return { box, content, unit };
}

test.each<
  [
    string,
    (unit: number) => [number, number],
    shrink: boolean,
    least: number,
    most: number,
    minWidth?: number,
  ]
>([
  ['fills the box, borders of fixed width included', unit => [4 + 20 * unit, 10 * unit], false, 14.7, 14.8],
  ['never grows without end', unit => [unit, unit], false, 16, 16],
  ['leaves a short list in the unit of the stage', unit => [300, 50 * unit], true, 2, 2],
  ['shrinks a long one, whose lines get fewer', unit => [300, (unit > 1 ? 200 : 150) * unit], true, 0.94, 1],
  ['shrinks one whose rows need more width', unit => [300, 50 * unit], true, 1.5, 1.5, 200],
])('%s', (_, sizeAt, shrink, least, most, minWidth) => {
  const { box, content, unit } = layOut(sizeAt);
  fitContent(box, content, shrink, minWidth);
  expect(unit()).toBeGreaterThanOrEqual(least);
  expect(unit()).toBeLessThanOrEqual(most);

  // The observer tells of the new size; nothing may come of it.
  const written = vi.spyOn(content.style, 'setProperty');
  for (const [, report] of vi.mocked(watchSize).mock.calls.slice(-2)) report({ width: 0, height: 0 });
  expect(written).not.toHaveBeenCalled();
});

test('a long list finds its size within a few trials, and mostly keeps it: each lays out everything in it', () => {
  let [trials, rows] = [0, 17];
  const { box, content, unit } = layOut(size => {
    trials++;
    return [300, 10 + 10 * rows * size];
  });
  const trialsWith = (count: number) => {
    [trials, rows] = [0, count];
    for (const [, report] of vi.mocked(watchSize).mock.calls.slice(-1)) report({ width: 0, height: 0 });
    // Before and after them it looks at what is there.
    return trials - 2;
  };
  fitContent(box, content, true);
  expect(10 + 170 * unit()).toBeLessThanOrEqual(200);
  expect(10 + 170 * unit()).toBeGreaterThan(190);
  expect(trials - 2).toBe(2);

  const long = unit();
  expect([trialsWith(16.9), unit()]).toEqual([1, long]);
  expect([trialsWith(3), unit()]).toEqual([2, 2]);
});

test('a list is laid out once in the size that it mostly comes to', () => {
  const units = new Set<number>();
  const { box, content } = layOut(unit => {
    units.add(unit);
    return [300, 108 * unit];
  });
  fitContent(box, content, true, 0, { usual: 0.9 });
  expect([...units]).toEqual([1.8]);
});

test('what is drawn for a certain size is never laid out in another one', () => {
  const units = new Set<number>();
  const { box, content } = layOut(unit => {
    units.add(unit);
    return [30 * unit, 10 * unit];
  });
  fitContent(box, content, false, 0, { drawnFor: { w: 30, h: 10 } });
  for (const [, report] of vi.mocked(watchSize).mock.calls.slice(-2)) report({ width: 0, height: 0 });
  expect([...units]).toEqual([10]);
  expect(content.style.display).toBe('');
});
