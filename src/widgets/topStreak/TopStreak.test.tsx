// @vitest-environment happy-dom
import { act } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { GiftComboState } from '@/core/model/live/streamTracker';
import { hostView } from '@/overlay/testing/hostView';
import TopStreak from './TopStreak';

beforeEach(() => {
  // The clock stands still until a test moves it, so several `show` calls in a row happen at the
  // same moment.
  vi.useFakeTimers({ now: 1_000_000 });
  // Requests get an empty 404, so no test depends on the network.
  vi.stubGlobal('fetch', async () => new Response(null, { status: 404 }));
  // The returned animation can only be cancelled; a component that uses more of it needs more
  // here.
  vi.spyOn(Element.prototype, 'animate').mockReturnValue({ cancel() {} } as Animation);
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

/** In steps, as each drawing sets the time of the next. */
async function pass(ms: number) {
  // Rounds up to whole steps: 400 ms takes 8 of them, and 120 would pass 150.
  for (let passed = 0; passed < ms; passed += 50) await act(() => vi.advanceTimersByTimeAsync(50));
}
/**
 * Key and start are the same in each call, so two calls with different counts are one streak that
 * grew. `more` is spread last to override any of it.
 */
const streak = (count: number, more: Partial<GiftComboState> = {}): GiftComboState => ({
  key: 'noa rose',
  startedAt: 1,
  user: { id: 'noa', name: 'Noa', avatar: '' },
  gift: 'Rose',
  image: '',
  count,
  unitCoins: 1,
  done: false,
  ...more,
});
const told = (combos: GiftComboState[], best: GiftComboState | null = null) =>
  ({ stats: { topStreak: { combos, best } } }) as never;

test('a streak punches with each gift, ends with a stamp, and gives way to the best one', async () => {
  const { page, show } = hostView(TopStreak, 'topStreak', { games: told([streak(9)]) });
  // The list of gifts has come, without any.
  await pass(50);
  const tier = () => page.querySelector<HTMLElement>('.stk')?.dataset.tier;
  // The nine gifts that were there at the start are no hits, hence no sparks yet.
  expect([tier(), page.querySelector('.cb-sparks')]).toEqual(['C', null]);
  show({ games: told([streak(12)]) });
  // Three gifts that come in one update make one burst, not three.
  expect([tier(), page.querySelectorAll('.cb-sparks').length]).toEqual(['B', 1]);
  show({ games: told([streak(12, { done: true })]) });
  expect(page.querySelector('.cb-stamp')!.textContent).toBe('סוף הרצף');
  // With no running streak the best one takes the card, and its badge reads שיא in place of COMBO.
  show({ games: told([], streak(230)) });
  expect([tier(), page.querySelector('.cb-tier')!.textContent]).toEqual(['SSS', 'SSSשיא']);
  expect(page.querySelector('.cb-stamp')).toBeNull();

  show({ settings: { idle: 'hide' } });
  // Hiding isn't instant: the card is still there with its count while it fades out, and is gone
  // only after the wait below.
  expect(page.querySelector('[data-tr="fadeScaleOut"]')!.textContent).toContain('×230');
  await pass(400);
  expect(page.textContent).toBe('');
});

test('the ring stamps round numbers, and tells how much came at once', () => {
  const settings = { theme: 'ring' };
  const { page, show } = hostView(TopStreak, 'topStreak', { settings, games: told([streak(240)]) });
  const text = (part: string) => page.querySelector(part)?.textContent;
  show({ games: told([streak(255)]) });
  // From 240 to 255 the count passes 250, which is stamped, and the jump is 255 − 240 = 15.
  expect([text('.rg-stamp'), text('.rg-jump')]).toEqual(['×250!', '+15']);
  // Too soon for another jump, and never too soon for a round number.
  show({ games: told([streak(510)]) });
  // No time has passed, so the 255 new gifts get no jump of their own and the old +15 stays, while
  // passing 500 replaces the stamp.
  expect([text('.rg-stamp'), text('.rg-jump')]).toEqual(['×500!', '+15']);
  // Another `startedAt` under the same key is a new streak, so going from 510 to 900 is no growth,
  // and what the old one left is cleared.
  show({ games: told([streak(900, { startedAt: 2 })]) });
  expect([text('.rg-stamp'), text('.rg-jump')]).toEqual([undefined, undefined]);
});

test.each([
  ['combo', '.cb-bar span', 200],
  ['ring', '.rg-stamp', 6300],
])('the coin of the theme %s is drawn, as Windows 10 has none among its emojis', (theme, part, count) => {
  const settings = { theme, tierBy: 'coins' };
  // Starts 100 lower because the ring's stamp comes only when the count grows past a round number;
  // a first drawing at 6300 would have none to look at.
  const { page, show } = hostView(TopStreak, 'topStreak', { settings, games: told([streak(count - 100)]) });
  show({ games: told([streak(count)]) });
  const element = page.querySelector(part);
  expect(element?.textContent).not.toContain('🪙');
  expect(element?.querySelector('.mo-coin')).not.toBeNull();
});

test('a demo runs to its end on a stream, and then is gone', async () => {
  const { page, show } = hostView(TopStreak, 'topStreak', {});
  expect(page.textContent).toBe('');
  // The start of the demo is the present moment of the fake clock. Counted from it, the name is
  // checked at 1.5 seconds, the final ×230 at 7.5 and the empty widget at 10.5.
  show({ demoAt: Date.now() });
  await pass(1500);
  expect(page.textContent).toContain('נועה');
  await pass(6000);
  expect(page.textContent).toContain('×230');
  await pass(3000);
  expect(page.textContent).toBe('');
});
