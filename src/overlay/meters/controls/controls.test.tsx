// @vitest-environment happy-dom
import { act } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { pendingConfirm } from '@/core/kit/windows/confirm';
import { toasts } from '@/core/kit/windows/toast';
import { hostPanel } from '@/overlay/editing/testing/hostPanel';
import { HealthTools } from './HealthTools';
import { HypeTools } from './HypeTools';
import { LikeCountReset } from './LikeCountReset';

/**
 * Each write as a pair of operation and parsed body, in the order of sending.
 */
let sent: unknown[];
/**
 * What `/api/state` answers with; null makes it answer with a network error.
 */
let state: object | null;
beforeEach(() => {
  sent = [];
  // Every path other than `/api/state` counts as a write and is confirmed with `ok: true`, without
  // which `sendMeterOp` returns false. The base address only lets `URL` parse a relative path.
  vi.stubGlobal('fetch', async (url: string, { body }: RequestInit = {}) => {
    const { pathname } = new URL(url, 'http://x');
    if (pathname === '/api/state') return state ? Response.json(state) : Response.error();
    sent.push([pathname.replace('/api/games/meters/', ''), JSON.parse(String(body))]);
    return Response.json({ ok: true });
  });
});
// The toasts live in a store outside the panel, so they would otherwise carry over into the next
// test.
afterEach(() => {
  vi.unstubAllGlobals();
  toasts.set([]);
});
const told = () => toasts.get().map(({ text }) => text);

test('the train gets points, jumps to a level as often as it is chosen, and the health bar what was typed', async () => {
  const panel = await hostPanel(() => (
    <>
      <HypeTools levels={4} />
      <HealthTools />
    </>
  ));
  const levels = panel.find<HTMLSelectElement>('קפיצה לרמה')!;
  // Four levels and the disabled prompt entry.
  expect(levels.options).toHaveLength(5);
  // Picking level 3 twice must send twice; the select's value is held at the empty entry.
  for (const _ of [1, 2])
    await act(async () => {
      levels.value = '3';
      levels.dispatchEvent(new Event('change', { bubbles: true }));
    });
  await panel.fill('כמה', 250);
  await panel.press('פגיעה');
  expect(sent).toEqual([
    ['hype-level', { level: 3 }],
    ['hype-level', { level: 3 }],
    ['hp-damage', { amount: 250 }],
  ]);
});

test('likes count from the number that the host has when the streamer agrees', async () => {
  state = { stats: { likes: 500.5, startedAt: 7 } };
  const panel = await hostPanel(() => <LikeCountReset which="tap-reset" />);
  const reset = async () => {
    await panel.press('אפס');
    await act(async () => pendingConfirm.get()!.answer(true));
  };
  await reset();
  // `splice(0)` hands over the record and empties it, so the second reset starts from an empty
  // list. The 500.5 likes are floored to 500.
  expect([sent.splice(0), told()]).toEqual([
    [['tap-reset', { likes: 500, stream: 7 }]],
    ['הספירה התחילה מאפס'],
  ]);
  // Without readable figures no reset may be sent, and only the error is told.
  state = null;
  await reset();
  expect([sent, told().at(-1)]).toEqual([[], 'הפעולה לא נשלחה. ודא ש-TAVRO פתוח ונסה שוב.']);
});
