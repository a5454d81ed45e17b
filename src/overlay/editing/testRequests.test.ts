/*
 * Sends a test event, a demo and a pinned message to a host whose answer is faked at `fetch`, and
 * compares the toasts that follow. Only the event passes on the host's own words or tells an
 * absent host apart; the others fall back to one general message.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { toasts } from '@/core/kit/windows/toast';
import { testViewer } from '@/core/model/viewers/testViewer';
import { sendDemo, sendFeedAction, simulateEvent } from './testRequests';

const notSent = 'הבדיקה לא נשלחה. ודא שהאפליקציה פועלת.';
const away = 'האפליקציה לא עונה. ודא ש-TAVRO פתוח ונסה שוב.';

const follow = () => simulateEvent({ type: 'follow', user: testViewer() });
const demo = () => sendDemo('alerts');
const pin = () => sendFeedAction('pin', { text: 'שלום' });

// The toasts are a store shared by all cases, so one case's message would count in the next.
afterEach(() => {
  vi.unstubAllGlobals();
  toasts.set([]);
});

it.each([
  ['a test event', follow, '{"ok":true}', []],
  ['a test event', follow, '{"ok":false,"message":"no"}', ['no']],
  ['a test event', follow, '{"ok":false}', [notSent]],
  ['a test event', follow, null, [away]],
  ['a demo', demo, '{"ok":false,"message":"no"}', [notSent]],
  ['a demo', demo, null, [notSent]],
  ['a pinned message', pin, '{"ok":true}', []],
  ['a pinned message', pin, '<html>', [notSent]],
  ['a pinned message', pin, '{}', [notSent]],
])('tells when %s fails: %s %s', async (_, send, answer, told) => {
  // A `null` answer stands for a host that cannot be reached: `fetch` rejects with a `TypeError`
  // then.
  vi.stubGlobal('fetch', async () => {
    if (answer === null) throw new TypeError('away');
    return new Response(answer);
  });
  const result = await send();
  expect(toasts.get().map(({ text }) => text)).toEqual(told);
  if (send === pin) expect(result).toBe(told.length === 0);
});
