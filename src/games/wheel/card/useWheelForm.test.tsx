// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { expect, test, vi } from 'vitest';
import { plainSlice } from '../rules';
import { useWheelForm } from './useWheelForm';

let form: ReturnType<typeof useWheelForm>;
function Card({ segments }: { segments: string[] }) {
  // Hands the latest result out of the component, so that the test can read and edit it between
  // renders.
  form = useWheelForm({ segments, command: '', minCoins: 0 });
  return null;
}

test('payouts stay with their options when another page saves other options meanwhile', () => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  const root = createRoot(document.createElement('main'));
  act(() => root.render(<Card segments={['a', 'b', 'c']} />));
  const { options } = form.value;
  act(() => form.edit({ options: options.with(1, { text: 'b', slice: { ...plainSlice, payout: 3 } }) }));
  // The host's list has lost 'a', so its index 1 is now 'c'. If payouts were held by index apart
  // from the texts, the 3 would move from 'b' to 'c'.
  act(() => root.render(<Card segments={['b', 'c']} />));
  expect(form.value.options.map(({ text, slice }) => `${text} ${slice.payout}`)).toEqual([
    'a 0',
    'b 3',
    'c 0',
  ]);
  act(() => root.unmount());
  vi.unstubAllGlobals();
});
