// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { afterEach, expect, test, vi } from 'vitest';
import { useFittedText } from './useFittedText';

vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
afterEach(() => void vi.restoreAllMocks());

/** A place for lines of 100 by 40 pixels, with square letters of 10 at their largest. */
function layOut() {
  const letter = (place: HTMLElement) => 10 * Number(place.style.getPropertyValue('--fit'));
  type Measure = 'clientWidth' | 'clientHeight' | 'scrollWidth' | 'scrollHeight';
  const measure = (name: Measure, size: (place: HTMLElement) => number) =>
    vi.spyOn(HTMLElement.prototype, name, 'get').mockImplementation(function (this: HTMLElement) {
      return size(this);
    });
  const lineLength = (place: HTMLElement) => place.textContent!.length * letter(place);
  const isOneLine = (place: HTMLElement) => place.style.whiteSpace === 'nowrap';
  measure('clientWidth', () => 100);
  measure('clientHeight', () => 40);
  measure('scrollWidth', place => (isOneLine(place) ? Math.max(100, lineLength(place)) : 100));
  measure('scrollHeight', place => Math.max(40, Math.ceil(lineLength(place) / 100) * letter(place)));
}

const Text = ({ text }: { text: string }) => <p ref={useFittedText()}>{text}</p>;

test.each([
  ['short words keep their size', 8, 'nowrap', 1, 1],
  ['somewhat longer ones shrink to stay on one line', 12, 'nowrap', 0.8, 0.834],
  ['long ones take more lines', 30, '', 0.95, 1],
  ['very long ones shrink, too', 100, '', 0.55, 0.63],
])('%s', (_, length, whiteSpace, least, most) => {
  layOut();
  const root = createRoot(document.body);
  act(() => root.render(<Text text={'א'.repeat(length)} />));
  const { style } = document.querySelector('p')!;
  expect(style.whiteSpace).toBe(whiteSpace);
  expect(Number(style.getPropertyValue('--fit'))).toBeGreaterThanOrEqual(least);
  expect(Number(style.getPropertyValue('--fit'))).toBeLessThanOrEqual(most);
  act(() => root.unmount());
});
