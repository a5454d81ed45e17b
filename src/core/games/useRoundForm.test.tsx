// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { expect, test, vi } from 'vitest';
import { type RoundForm, useRoundForm } from './useRoundForm';

/**
 * Each drawing of Form puts its newest answer here, so the test must read `form` again after every
 * `act`; a copy kept from before would hold the values and functions of an older drawing.
 */
let form: RoundForm<{ entry: number; reward: number }>;

function Form({ entry }: { entry: number }) {
  form = useRoundForm('battle', { entry, reward: 5 });
  return null;
}

test('a changed form stays as the streamer has seen it until a round has begun with it', () => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  const root = createRoot(document.createElement('main'));
  const startElsewhere = (entry: number) => act(() => root.render(<Form entry={entry} />));

  startElsewhere(10);
  startElsewhere(20);
  expect(form.value).toEqual({ entry: 20, reward: 5 });
  act(() => form.edit({ reward: 77 }));
  // The form is dirty by now, so the stored 33 is not taken over and 20 stays.
  startElsewhere(33);
  expect(form.value).toEqual({ entry: 20, reward: 77 });
  // Nothing was edited since this drawing, so no change is left and the stored values show again.
  act(() => form.taken());
  expect(form.value).toEqual({ entry: 33, reward: 5 });
  act(() => root.unmount());
  vi.unstubAllGlobals();
});
