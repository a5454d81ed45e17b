// @vitest-environment happy-dom
import { act } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { emptyLiveStats } from '@/core/model/live/stats';
import { hostView } from '@/overlay/testing/hostView';
import ProfileCardWidget from './ProfileCardWidget';

// The celebration ends by a timer, so the tests move the time themselves.
beforeEach(() => void vi.useFakeTimers({ now: 0 }));
afterEach(() => void vi.useRealTimers());

const streamer = { name: 'נועה', handle: '@noa_live', avatar: '', followers: 12_345 };
/**
 * The name serves as the id too, so another name is another follower to useFollowCelebration.
 */
const since = (name: string, follows: number) => ({
  streamer,
  follows,
  last: { ...emptyLiveStats.last, follow: { id: name, name, avatar: '' } },
});

test('every new follower is celebrated, and nobody who came before', () => {
  const { page, show } = hostView(ProfileCardWidget, 'profileCard', { stats: since('Old', 7) });
  const guest = () => page.querySelector('.pf-flight')?.textContent ?? '';
  const pass = (ms: number) => act(() => vi.advanceTimersByTime(ms));
  // The first known stats are just remembered: Old, with 7 follows, isn't celebrated.
  expect([guest(), page.querySelector('.pf-handle')!.textContent]).toEqual(['', '@noa_live']);
  show({ stats: since('Dan', 8) });
  // Dan's 2200 ms would end at 2200, but Lia comes at 2000 and restarts the timer, so she stays
  // until 4200. The checks fall at 4100 and 4300.
  pass(2000);
  show({ stats: since('Lia', 9) });
  expect(guest()).toContain('Lia');
  pass(2100);
  expect(guest()).toContain('Lia');
  pass(200);
  expect(guest()).toBe('');
  // A new stream, in which nobody has followed yet.
  show({ stats: since('Lia', 0) });
  // The count falls from 9 to 0 while the last follower stays Lia: neither a new id nor a higher
  // count.
  expect(guest()).toBe('');
  // A changed demoAt starts a celebration without any change in the stats.
  show({ demoAt: 5 });
  expect(guest()).toContain('צופה חדש');
});

test('what stands below, as far as there is something to say', () => {
  const { page, show } = hostView(ProfileCardWidget, 'profileCard', { stats: { follows: 3 } });
  // Without a streamer and outside a preview the widget draws nothing, whatever the other figures
  // are.
  expect(page.textContent).toBe('');
  const settings = { cta: false, qr: true };
  const slide = () => page.querySelector<HTMLElement>('.pf-slide')?.dataset.slide;
  show({ stats: { streamer }, settings });
  expect(slide()).toBe('qr');
  show({ settings: { ...settings, theme: 'banner' } });
  // The call is switched off, the banner leaves out the code and nobody has followed, so no slide
  // remains.
  expect(slide()).toBeUndefined();
  show({ stats: { streamer, follows: 1200 } });
  expect(page.querySelector('.pf-slide')!.textContent).toBe('+1,200 עוקבים חדשים היום');
  show({ stats: { streamer, follows: 1 } });
  expect(page.querySelector('.pf-slide')!.textContent).toBe('+1 עוקב חדש היום');
  show({ stats: { streamer }, settings: { ctaText: '  ' } });
  // A text of spaces is trimmed to nothing and gives way to the built-in sentence.
  expect(page.querySelector('.pf-slide')!.textContent).toBe('עקבו כדי לא לפספס ❤');
});
