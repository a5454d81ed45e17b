/*
 * Checks that what the browser's font loading yields decides whether lettersReady asks for another
 * drawing: one face leads to one draw, an empty list to none.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { lettersReady } from './letters';

afterEach(() => vi.unstubAllGlobals());

test.each([
  ['anew when letters have come', [{}], 1],
  ['once where letters of the computer are never told to be ready', [], 0],
])('a canvas is drawn %s', async (_, faces, times) => {
  const load = Promise.resolve(faces);
  vi.stubGlobal('document', { fonts: { check: () => false, load: () => load } });
  const draw = vi.fn();
  lettersReady('16px sans-serif', 'Noa', draw);
  // lettersReady attached its handler first, so it has run when this goes on.
  await load;
  expect(draw).toHaveBeenCalledTimes(times);
});
