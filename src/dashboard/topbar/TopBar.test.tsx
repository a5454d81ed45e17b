// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { toasts } from '@/core/kit/windows/toast';
import { LiveClient } from '@/core/live/liveClient';
import { initialLiveState } from '@/core/live/liveState';
import { defaultAppData } from '@/core/model/data/defaultAppData';
import type { LiveState } from '@/core/model/live/live';
import { ConnectBar } from './ConnectBar';
import { fitTopBar } from './fitTopBar';
import { ProfileChip } from './ProfileChip';
import { QuickToggles } from './QuickToggles';

/**
 * Made anew before each test and shared with the helpers below, so a test needs to set only what
 * differs from an empty, online dashboard.
 */
let root: Root;
let place: HTMLElement;
let state: LiveState;
const listeners = new Set<() => void>();
/**
 * Stands in for a live client with just the two methods these components use. getState reads the
 * variable at the time of the call, so giving state a new object is enough for the next read to
 * see it.
 */
const client = {
  getState: () => state,
  subscribe: (listener: () => void) => {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },
} as unknown as LiveClient;
/**
 * Takes the place of fetch. It has no standing reply: each request a test expects must have its
 * answer queued first, or the caller gets undefined instead of a promise.
 */
const host = vi.fn<typeof fetch>();

beforeEach(() => {
  // React warns about act() unless this global says that the environment supports it.
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  vi.stubGlobal('fetch', host);
  vi.useFakeTimers();
  state = { ...initialLiveState, online: true, data: defaultAppData() };
  toasts.set([]);
  place = document.body.appendChild(document.createElement('div'));
  root = createRoot(place);
});
afterEach(() => {
  // Unmounting comes first, so that cleanups of effects still run with the fake timers and the
  // stubbed globals they started with.
  act(() => root.unmount());
  place.remove();
  host.mockReset();
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

/**
 * Plays a message from the host: the state becomes a new object, so a comparison by reference sees
 * the change, and then the subscribers are told. Both happen inside act, so the page is already
 * redrawn when this returns.
 */
const live = (change: Partial<LiveState>) =>
  act(() => {
    state = { ...state, ...change };
    for (const listener of listeners) listener();
  });
/**
 * Queues the reply to one request; several calls are used up in the order they were made. Each
 * gets its own Response, as a body can be read only once.
 */
const answer = (record: unknown) => host.mockResolvedValueOnce(new Response(JSON.stringify(record)));
const click = (element: Element | null) => act(async () => (element as HTMLElement).click());
const lastToast = () => toasts.get().at(-1)?.text;
/**
 * What the host was asked, as pairs of path and parsed body. A request without a body shows up as
 * null, not as a parse error.
 */
const sent = () =>
  host.mock.calls.map(([path, options]) => [path, JSON.parse(String(options?.body ?? 'null'))]);

test('the connect field sends the plain name, keeps what was typed until it worked, and follows the host', async () => {
  act(() => root.render(<ConnectBar client={client} />));
  const input = place.querySelector('input')!;
  const button = place.querySelector('button')!;
  // React notes the last value by its own property on the input element. Assigning input.value
  // would update that note too, and the event would then look like no change, so the prototype's
  // setter is called to go around it.
  const type = (text: string) =>
    act(() => {
      Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')!.set!.call(input, text);
      input.dispatchEvent(new Event('input', { bubbles: true }));
    });

  // Nothing is left of this once the spaces and the @ signs are gone, so it counts as empty and no
  // request may go out.
  type(' @@ ');
  await click(button);
  expect(lastToast()).toBe('כתוב קודם את שם המשתמש שלך ב-TikTok');
  expect(host).not.toHaveBeenCalled();

  type(' @Dana_X ');
  answer({ ok: false, message: 'invalid username' });
  await click(button);
  expect(lastToast()).toMatch(/^שם המשתמש לא תקין/);
  // The second way to fail: here the request itself breaks, while before the host answered with a
  // refusal. Each has its own message, and neither may clear the field.
  host.mockRejectedValueOnce(new TypeError('away'));
  await click(button);
  expect(lastToast()).toMatch(/^החיבור לא התחיל/);
  expect(input.value).toBe(' @Dana_X ');
  // Both tries send the cleaned name, without spaces and @ and in lower case, while the field
  // still shows the raw text.
  expect(sent()).toEqual(Array(2).fill(['/api/connect', { username: 'dana_x' }]));

  answer({ ok: true });
  await click(button);
  // From here on the field follows the live state and not the typing: it shows the name the host
  // gives, is locked, and the button offers to leave.
  live({ conn: { status: 'waiting', username: 'dana_x', message: '' } });
  expect([input.value, input.disabled, button.textContent]).toEqual(['dana_x', true, 'התנתק']);

  // conn still says waiting, but a lost host outweighs it: the form shows an error and the button
  // offers to connect again.
  live({ online: false });
  expect([place.querySelector('form')!.dataset.state, button.textContent]).toEqual(['error', 'התחבר']);
});

test('a name that was never joined is forgotten once another room is joined, and leaving is no connecting', async () => {
  act(() => root.render(<ConnectBar client={client} />));
  const input = place.querySelector('input')!;
  const button = place.querySelector('button')!;
  // This name is typed but never sent, so the room that is joined next must replace it.
  act(() => {
    Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')!.set!.call(input, 'somebody_else');
    input.dispatchEvent(new Event('input', { bubbles: true }));
  });
  live({ conn: { status: 'connected', username: 'dana_x', message: '' } });
  // The promise runs its function at once, so left is the real resolver before the click. The test
  // can then hold the answer back and see what shows in between.
  let left = (_: Response) => {};
  host.mockReturnValueOnce(new Promise(resolve => (left = resolve)));
  await click(button);
  // The room is reported as left before the request is answered. Until the answer comes the button
  // keeps its leaving text, since idle with a request under way could otherwise pass for
  // connecting.
  live({ conn: { status: 'idle', username: 'dana_x', message: '' } });
  expect([input.value, button.textContent]).toEqual(['dana_x', 'התנתק']);
  await act(async () => left(new Response('{"ok":true}')));
  expect(button.textContent).toBe('התחבר');
});

test('a quick switch shows its change at once and tells of it only when it was stored', async () => {
  // This test uses the real client. An EventTarget accepts listeners but opens no connection, so
  // no server is needed.
  vi.stubGlobal('WebSocket', EventTarget);
  const page = new LiveClient({ t: 'hello', role: 'dashboard', audio: false });
  page.set(state);
  act(() => root.render(<QuickToggles client={page} />));
  const sounds = place.querySelectorAll('button')[2]!;
  const isOn = () => sounds.getAttribute('aria-pressed');
  answer({ ok: false, message: 'הדיסק מלא' });
  await click(sounds);
  // The refusal brings the host's own words as a toast and puts the switch back to on.
  expect([lastToast(), isOn()]).toEqual(['הדיסק מלא', 'true']);

  let store = (_: Response) => {};
  host.mockReturnValueOnce(new Promise(resolve => (store = resolve)));
  await click(sounds);
  // The one toast is still that of the refusal: the switch has already turned off, but nothing is
  // told while the request is open.
  expect([toasts.get().length, isOn()]).toEqual([1, 'false']);
  // Pressed again before the first press is stored.
  answer({ ok: true });
  await click(sounds);
  await act(async () => store(new Response('{"ok":true}')));
  // The late answer to the first press must not undo the second: the switch ends on, and the last
  // toast tells of that.
  expect([lastToast(), isOn()]).toEqual(['הצלילים פעילים', 'true']);
  // The refused press, the press that was held back, and the one that turned the sounds on again.
  expect(sent().map(([, on]) => on)).toEqual([false, false, true]);
});

test('the profile shows the streamer that the room told of only when it is the chosen one', () => {
  const data = { ...state.data!, settings: { ...state.data!.settings, tiktokUsername: 'abc' } };
  const streamer = { name: 'Abby', handle: '@ABC', avatar: '', followers: 12_345 };
  state = { ...state, data, stats: { ...state.stats, streamer } };
  act(() => root.render(<ProfileChip client={client} />));
  expect(place.querySelector('.topbar-profile-text')!.textContent).toBe('Abby 12.3K עוקבים');
  // Facts about another streamer are dropped whole, name and followers alike, and the line falls
  // back to the chosen name.
  live({ stats: { ...state.stats, streamer: { ...streamer, handle: 'other' } } });
  const line = () => place.querySelector('.topbar-profile-text')!.textContent;
  expect(line()).toBe('@abc בוא נעלה לייב');
  live({ conn: { status: 'connected', username: 'abc', message: '' } });
  expect(line()).toBe('@abc בשידור עכשיו');
  live({ online: false });
  expect(line()).toBe('@abc בוא נעלה לייב');
});

test('the bar gives up only as much as it must', () => {
  const bar = document.createElement('header');
  // A pretend layout: 1000 wide, and 100 less for each level of compact or tight. It is a getter,
  // so fitTopBar sees the effect of each step it takes. A list such as '1 2' would become NaN and
  // never fit, so the widths below stop at the first tight step.
  const needed = () => 1000 - 100 * (Number(bar.dataset.compact ?? 0) + Number(bar.dataset.tight ?? 0));
  Object.defineProperty(bar, 'scrollWidth', { get: needed });
  const fitted = (width: number) => {
    // Configurable, because it is defined again with another value for each width, which would
    // otherwise throw.
    Object.defineProperty(bar, 'clientWidth', { value: width, configurable: true });
    fitTopBar(bar);
    return [bar.dataset.compact, bar.dataset.tight];
  };
  // 1000 fits into 999 because fitTopBar allows one pixel over.
  expect(fitted(999)).toEqual([undefined, undefined]);
  // Level 1 needs 900 and is still too wide for 851; level 2 needs 800 and fits, so level 3 isn't
  // taken.
  expect(fitted(850)).toEqual(['2', undefined]);
  // All three compact levels leave 700, more than 601, so the first tight step follows and brings
  // it to 600.
  expect(fitted(600)).toEqual(['3', '1']);
  // The same element, now wide again, gets everything back, as each fitting starts by clearing
  // both attributes.
  expect(fitted(1200)).toEqual([undefined, undefined]);
});
