// @vitest-environment happy-dom
import { act } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { pendingConfirm } from '@/core/kit/windows/confirm';
import { toasts } from '@/core/kit/windows/toast';
import { hostPanel } from '@/overlay/editing/testing/hostPanel';
import CoinJarPanel from './CoinJarPanel';

// The list of toasts outlives a test, and so would the replaced fetch.
afterEach(() => {
  vi.unstubAllGlobals();
  toasts.set([]);
});

// Without a stored theme the panel shows the jar, so the field for eruptions must be missing at
// first.
test('a volcano erupts where other vessels break', async () => {
  const panel = await hostPanel(props => <CoinJarPanel {...props} />, 'coinJar', { shatter: false });
  expect(panel.find('התפרצות כל')).toBeNull();
  const volcano = [...panel.page.querySelectorAll('label')].find(tile => tile.textContent === 'הר געש')!;
  await act(async () => volcano.querySelector('input')!.click());
  expect(panel.find('צנצנת מלאה מתנפצת')).toBeNull();
  // Nothing is stored for this field, so it shows the default.
  expect(panel.find('התפרצות כל')!.value).toBe('1000');
  // Changing the vessel writes the theme and leaves the stored `shatter` alone.
  expect(panel.writes).toEqual(['theme=volcano']);
});

test('the jar is emptied only once the streamer has agreed, and a failure is told', async () => {
  // A body can be read once, hence a new response for each call.
  const asked = vi.fn(async () => Response.json({ ok: false }));
  vi.stubGlobal('fetch', asked);
  const panel = await hostPanel(props => <CoinJarPanel {...props} />, 'coinJar');
  // The press opens the question, which waits in `pendingConfirm` until it is answered here.
  const empty = async (agrees: boolean) => {
    await panel.press('רוקן את הצנצנת');
    await act(async () => pendingConfirm.get()!.answer(agrees));
  };
  await empty(false);
  expect(asked).not.toHaveBeenCalled();
  await empty(true);
  asked.mockResolvedValue(Response.json({ ok: true }));
  await empty(true);
  // Two toasts from three rounds: the refused one leaves none.
  expect(toasts.get().map(({ text }) => text)).toEqual(['האיפוס נכשל. נסה שוב.', 'הצנצנת רוקנה']);
});
