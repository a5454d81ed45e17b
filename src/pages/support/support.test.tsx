// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { TicketForm } from './tickets/TicketForm';

let page: HTMLElement;
let close = () => {};
/**
 * The parsed body of every stubbed fetch, oldest first. It is one const array that the stub pushes
 * into, so it is emptied through its length before each test.
 */
const requests: unknown[] = [];
/**
 * What the stubbed server replies. It has no starting value, so a test sets it before the first
 * send that gets as far as fetch.
 */
let answer: object;

beforeEach(async () => {
  // React looks for this global before it accepts act without warnings.
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  vi.stubGlobal('fetch', async (_: unknown, { body }: RequestInit) => {
    requests.push(JSON.parse(String(body)));
    return new Response(JSON.stringify(answer), { status: 200 });
  });
  requests.length = 0;
  page = document.body.appendChild(document.createElement('div'));
  const root = createRoot(page);
  // The screen name has capitals, which TicketForm does not let through; that is why the request
  // further down is expected to carry 'home'.
  await act(() => root.render(<TicketForm screen="GiftAnims" onSent={() => {}} />));
  close = () => act(() => root.unmount());
});
afterEach(() => {
  close();
  page.remove();
  vi.unstubAllGlobals();
});

async function type(selector: string, text: string): Promise<void> {
  const field = page.querySelector<HTMLInputElement>(selector)!;
  // React puts its own value setter on the input itself and ignores an input event whose value it
  // already knows. Calling the prototype's setter goes around it, so the event counts as a change.
  const { set } = Object.getOwnPropertyDescriptor(Object.getPrototypeOf(field), 'value')!;
  await act(() => {
    set!.call(field, text);
    field.dispatchEvent(new Event('input', { bubbles: true }));
  });
}
const send = () =>
  act(async () => {
    page.querySelector('form')!.dispatchEvent(new Event('submit', { bubbles: true, cancelable: true }));
  });
const error = () => page.querySelector('[role=alert]')?.textContent;

test('a request that cannot be sent is kept as it was typed, and a sent one is sent once', async () => {
  await type('input:not([type=email])', ' No sound ');
  await type('textarea', 'It is silent.');
  await type('input[type=email]', 'noa at home');
  await send();
  expect([error(), requests]).toEqual(['כתובת המייל לא נראית תקינה. אפשר גם להשאיר אותה ריקה.', []]);

  await type('input[type=email]', 'n@home.il');
  answer = { ok: false, error: 'offline' };
  await send();
  expect(error()).toContain('אין חיבור לשרת התמיכה');
  expect(page.querySelector('textarea')!.value).toBe('It is silent.');

  const now = Date.now();
  const ticket = { id: '1', kind: 'idea', title: 'No sound', status: 'new', created: now, updated: now };
  answer = { ok: true, ticket: { ...ticket, messages: [], lastOwnerAt: 0 } };
  // The offline answer did not start the cooldown, so this send goes out at once.
  await send();
  const sent = { kind: 'idea', title: 'No sound', text: 'It is silent.', email: 'n@home.il', screen: 'home' };
  expect(requests.at(-1)).toEqual(sent);
  expect(page.textContent).toContain('תודה! הפנייה התקבלה');

  // The second button of the thank-you panel brings the empty form back.
  await act(() => page.querySelectorAll('button')[1]!.click());
  await type('input:not([type=email])', 'Again');
  await type('textarea', 'Too soon');
  // This press falls within 5 seconds of the successful one and is dropped, so the count stays at
  // 2: the offline try and the sent one.
  await send();
  expect(requests).toHaveLength(2);
});
