// @vitest-environment happy-dom
import { act, type ComponentProps, useState } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { NumberField } from './NumberField';

let root: Root;
// React expects this flag wherever act is used, and warns without it.
beforeEach(() => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  root = createRoot(document.body.appendChild(document.createElement('main')));
});
// Unmounting comes first, while the flag still stands. It also empties the old main element, which
// stays in the body, so the next test's querySelector finds its own input.
afterEach(() => {
  act(() => root.unmount());
  vi.unstubAllGlobals();
});

interface Bounds
  extends Pick<ComponentProps<typeof NumberField>, 'min' | 'max' | 'step' | 'decimals' | 'whenLeft'> {
  /** Its owner keeps whole numbers only. */
  whole?: boolean;
}

/**
 * Records the raw number before rounding: with whole set, 7.5 is reported but 8 comes back as the
 * value.
 */
function Owner({ start, reported, whole, ...bounds }: Bounds & { start: number; reported: number[] }) {
  const [value, setValue] = useState(start);
  const keep = (next: number) => {
    reported.push(next);
    setValue(whole ? Math.round(next) : next);
  };
  return <NumberField value={value} onChange={keep} {...bounds} />;
}

/** Renders a field that keeps what it reports, and gives hands to work it. */
function field(start: number, bounds: Bounds) {
  const reported: number[] = [];
  act(() => root.render(<Owner start={start} reported={reported} {...bounds} />));
  const input = document.querySelector('input')!;
  // React keeps its own watch on the value property of the input element. A plain assignment would
  // update that record too, and the input event would then look like no change and be dropped. The
  // setter of the prototype goes past it.
  const write = Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')!.set!;
  return {
    reported,
    text: () => input.value,
    type: (text: string) =>
      act(() => {
        write.call(input, text);
        input.dispatchEvent(new Event('input', { bubbles: true }));
      }),
    key: (key: string) =>
      act(() => void input.dispatchEvent(new KeyboardEvent('keydown', { key, bubbles: true }))),
    // React's onBlur listens to focusout. Sending the event doesn't move the focus, so
    // document.activeElement stays what the test made it.
    leave: () => act(() => void input.dispatchEvent(new FocusEvent('focusout', { bubbles: true }))),
  };
}

test('a number outside the bounds waits until the field is left, and then is brought inside', () => {
  const number = field(20, { min: 10 });
  number.type('5');
  expect([number.text(), number.reported]).toEqual(['5', []]);
  number.leave();
  expect([number.text(), number.reported]).toEqual(['10', [10]]);
  // No number can be read from this, so leaving falls back to the value 10; as that is no change,
  // there is no second report.
  number.type('abc');
  number.leave();
  expect([number.text(), number.reported]).toEqual(['10', [10]]);
});

test('what is kept with one decimal is shown so, also when that changes nothing', () => {
  const number = field(12.3, { decimals: 1, whenLeft: true });
  // Rounds to 12.3, the value already held. The owner hears nothing and sends no new value, so the
  // field has to rewrite its own text.
  number.type('12.34');
  number.leave();
  expect([number.text(), number.reported]).toEqual(['12.3', []]);
});

test('a look at another window leaves a half typed number as it is', () => {
  const number = field(20, { min: 10, whenLeft: true });
  // The page loses the focus, and the field remains its active element.
  document.querySelector('input')!.focus();
  // Below min, so it is neither reported nor brought up to 10 while the input is still the active
  // element. The 30 typed later is within bounds and is reported even so.
  number.type('3');
  number.leave();
  expect([number.text(), number.reported]).toEqual(['3', []]);
  number.type('30');
  number.leave();
  expect([number.text(), number.reported]).toEqual(['30', [30]]);
});

test('typing is not disturbed by the value that it makes', () => {
  const number = field(3, {});
  // "-0.50" reads as the same number as "-0.5"; writing the value back into the input would take
  // away the last zero while one types.
  for (const text of ['-', '-0', '-0.', '-0.5', '-0.50']) {
    number.type(text);
    expect(number.text()).toBe(text);
  }
  number.leave();
  expect([number.text(), number.reported.at(-1)]).toEqual(['-0.5', -0.5]);
});

test.each([
  { whenLeft: false, whole: false },
  { whenLeft: false, whole: true },
  { whenLeft: true, whole: true },
])('a comma is typed as people write it, key by key: %o', bounds => {
  const number = field(50, bounds);
  const write = (typed: string) => {
    for (let end = 1; end <= typed.length; end++) {
      number.type(typed.slice(0, end));
      expect(number.text()).toBe(typed.slice(0, end));
    }
    number.leave();
    return number.text();
  };
  expect(write('1,500')).toBe('1500');
  expect(number.reported.at(-1)).toBe(1500);
  expect(write('7,5')).toBe(bounds.whole ? '8' : '7.5');
  // By the time of leaving, the owner rounds to 8 again, so no changed value arrives to correct
  // the text. It turns to 8 because a number at rest is shown as the kept value when it rounds to
  // it.
  expect(write('7,6')).toBe(bounds.whole ? '8' : '7.6');
});

test('arrows step from what is typed, within the bounds and without crumbs', () => {
  const number = field(0.1, { step: 0.1, max: 0.3 });
  number.key('ArrowUp');
  number.key('ArrowUp');
  number.key('ArrowUp');
  // The third step makes 0.4, which max brings back to 0.3. That equals the value, so only two
  // reports are made.
  expect(number.reported).toEqual([0.2, 0.3]);
  // An emptied field steps from 0, not from the last value 0.3.
  number.type('');
  number.key('ArrowDown');
  expect(number.text()).toBe('-0.1');
});

test('a number that takes effect at once is reported when it is written to its end', () => {
  const number = field(10, { max: 100, whenLeft: true });
  number.type('2');
  number.type('25');
  number.key('ArrowUp');
  expect([number.text(), number.reported]).toEqual(['26', []]);
  // The arrow only wrote 26 into the field; Enter reports it. Leaving afterwards finds it equal to
  // the value and doesn't report it twice.
  number.key('Enter');
  number.leave();
  number.type('300');
  number.leave();
  expect([number.text(), number.reported]).toEqual(['100', [26, 100]]);
});

// Neither way out sends a focusout, so the report must come from useBeforeLeaving.
test.each([
  ['for a reload', () => void dispatchEvent(new Event('beforeunload'))],
  ['for another page', () => root.render(null)],
])('a number that is still being written is reported as its page goes %s', (_, go) => {
  const number = field(10, { max: 100, whenLeft: true });
  number.type('25');
  act(go);
  expect(number.reported).toEqual([25]);
});
