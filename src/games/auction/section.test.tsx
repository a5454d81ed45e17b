// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { pendingConfirm } from '@/core/kit/windows/confirm';
import { toasts } from '@/core/kit/windows/toast';
import { initialLiveState } from '@/core/live/liveState';
import { defaultAppData } from '@/core/model/data/defaultAppData';
import type { AuctionState } from './rules';
import AuctionSection from './section';

/**
 * Made anew for each test and shared by the helpers below.
 */
let root: Root;
/**
 * The paths that were fetched, in their order.
 */
let asked: string[];

beforeEach(() => {
  // Tells React that updates are wrapped in act, so it does not warn about them.
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  // An observer that never reports: nothing here depends on measured sizes.
  vi.stubGlobal(
    'ResizeObserver',
    class {
      observe() {}
      disconnect() {}
    },
  );
  asked = [];
  // Stands in for the host: it notes the path and agrees to everything.
  vi.stubGlobal('fetch', async (path: string) => {
    asked.push(path);
    return Response.json({ ok: true });
  });
  root = createRoot(document.body.appendChild(document.createElement('main')));
});
// Unmounts while the page and the stubs are still there. The toasts live outside React, so they
// would otherwise reach the next test.
afterEach(() => {
  act(() => root.unmount());
  document.body.replaceChildren();
  toasts.set([]);
  vi.unstubAllGlobals();
});

const bid = (name: string, value: number) => ({ user: { id: name, name, avatar: '' }, value });
/**
 * Renders into the same root, so a second call updates the card as new live data would, and does
 * not mount it again.
 */
const show = (change: Partial<AuctionState>) => {
  const auction = { running: false, endsAt: 0, bids: [], winner: null, ...change };
  const games = { ...initialLiveState.games, auction };
  return act(async () => root.render(<AuctionSection data={defaultAppData()} games={games} />));
};
/**
 * Matches the whole text of a button. A missing one makes the press fail.
 */
const button = (text: string) =>
  [...document.querySelectorAll('button')].find(({ textContent }) => textContent === text)!;
const press = (text: string) => act(async () => button(text).click());
/**
 * Answers the open question directly, without its window being rendered.
 */
const answer = (yes: boolean) => act(async () => pendingConfirm.get()!.answer(yes));
const lastToast = () => toasts.get().at(-1)?.text;

test('whoever leads when the streamer agrees to the end is named as the winner', async () => {
  const endsAt = Date.now() + 30_000;
  await show({ running: true, endsAt, bids: [bid('Noa', 50)] });
  await press('סיים עכשיו');
  expect(pendingConfirm.get()?.body).toBe('\u2068Noa\u2069 מוביל עם 50 מטבעות ויוכרז כזוכה.');
  // Dan overtakes while the question about Noa is still open. The toast has to name him, so the
  // leader must be read after the answer and not when the button was pressed.
  await show({ running: true, endsAt, bids: [bid('Dan', 60), bid('Noa', 50)] });
  await answer(true);
  expect([asked, lastToast()]).toEqual([['/api/games/auction/end'], 'המכירה הסתיימה. זכה \u2068Dan\u2069']);
});

test('only bids are asked about before they are cleared', async () => {
  await show({});
  // Without bids and winner there is nothing to clear.
  expect(button('אפס').disabled).toBe(true);
  await press('התחל מכירה');
  expect(lastToast()).toBe('המכירה התחילה ל-1 דק׳');
  await show({ bids: [bid('Noa', 50)], winner: bid('Noa', 50) });
  await press('אפס');
  await answer(false);
  // The refused question has sent nothing; the start is still the one request.
  expect(asked).toEqual(['/api/games/auction/start']);
  await press('אפס');
  await answer(true);
  expect([asked.at(-1), lastToast()]).toEqual(['/api/games/auction/reset', 'המכירה אופסה']);
});
