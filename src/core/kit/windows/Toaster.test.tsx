// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Toaster } from './Toaster';
import { toast, toasts } from './toast';

let root: Root;
beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  root = createRoot(document.body.appendChild(document.createElement('main')));
  act(() => root.render(<Toaster />));
});
afterEach(() => {
  // The list of toasts outlives a test, so its timers run out while they are still fake and the
  // Toaster is mounted. A toast left over would stand in the next test's list.
  act(() => vi.runAllTimers());
  act(() => root.unmount());
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

const undoKey = (target: Element) =>
  act(
    () =>
      void target.dispatchEvent(
        new KeyboardEvent('keydown', { code: 'KeyZ', ctrlKey: true, bubbles: true, cancelable: true }),
      ),
  );

// The newest, 'c', is passed over because its action undoes nothing. 'b' runs and starts to leave,
// so the next press finds 'a' and the third finds none.
test('Ctrl+Z takes back what the newest toast tells of, but not what a field holds', () => {
  const ran: string[] = [];
  const action = (name: string, undoes = true) => ({ label: name, run: () => ran.push(name), undoes });
  act(() => {
    toast('a', { action: action('first') });
    toast('b', { action: action('second') });
    toast('c', { action: action('open the studio', false) });
  });
  const field = document.body.appendChild(document.createElement('input'));
  undoKey(field);
  expect(ran).toEqual([]);
  undoKey(document.body);
  undoKey(document.body);
  undoKey(document.body);
  expect(ran).toEqual(['second', 'first']);
  field.remove();
});

test('a toast waits while its button has the focus', () => {
  act(() => toast('deleted', { action: { label: 'undo', run: () => {} } }));
  act(() => vi.advanceTimersByTime(5000));
  const button = document.querySelector('button')!;
  act(() => button.focus());
  act(() => vi.advanceTimersByTime(60_000));
  expect(toasts.get()).toMatchObject([{ leaving: false }]);
  // 5000 ms had passed before the focus came. After it goes, the toast stays for between 900 and
  // 1100 ms more: it neither leaves at once nor starts over.
  act(() => button.blur());
  act(() => vi.advanceTimersByTime(900));
  expect(toasts.get()).toMatchObject([{ leaving: false }]);
  act(() => vi.advanceTimersByTime(200));
  expect(toasts.get()).toMatchObject([{ leaving: true }]);
});

test('a bar of buttons that appears on the page under a toast stays free', async () => {
  const page = document.body.appendChild(document.createElement('div'));
  // Every element now measures alike, top 700 and bottom 750, so a bar overlaps the stack as soon
  // as it exists: 750 − 700 + 8 gives 58px.
  vi.spyOn(Element.prototype, 'getBoundingClientRect').mockReturnValue(new DOMRect(0, 700, 300, 50));
  act(() => toast('saved'));
  const room = () => document.querySelector<HTMLElement>('.toaster')!.style.marginBlockEnd;
  await act(() => vi.advanceTimersByTimeAsync(50));
  expect(room()).toBe('');
  // The bar comes inside a section, so the observer must look within added nodes. The async
  // advance lets its callback run, which then asks for a frame.
  page.innerHTML = '<section><div data-toasts-above></div></section>';
  await act(() => vi.advanceTimersByTimeAsync(50));
  expect(room()).toBe('58px');
  page.remove();
  vi.restoreAllMocks();
});
