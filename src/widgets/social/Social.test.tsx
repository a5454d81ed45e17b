// @vitest-environment happy-dom
import { act } from 'react';
import { expect, onTestFinished, test, vi } from 'vitest';
import { hostView } from '@/overlay/testing/hostView';
import { accountsOnAir, buttonText, socialItems, socialSettings } from './rules';
import SocialWidget from './SocialWidget';

// Instagram comes first though `x` is written first, because the platform table sets the order.
// Blank TikTok drops out after trimming, 'red' is no usable colour so X keeps its own, and `items`
// counts only when no network has an account.
test('accounts take turns in the order of the networks, those that are written', () => {
  const settings = { x: ' @noa ', tiktok: '  ', instagram: '@noa.live', c_instagram: '#123456', c_x: 'red' };
  expect(socialItems({ ...settings, items: 'ignored' })).toMatchObject([
    { key: 'instagram', label: 'Instagram', account: '@noa.live', color: '#123456', cta: 'עקבו' },
    { key: 'x', label: 'X', account: '@noa', color: '#e7e9ea' },
  ]);
});

test('a widget from before there were networks keeps its list', () => {
  const items = socialItems({ items: 'YOUTUBE: noa:live | @noa || Shop:noa.example' });
  expect(items.map(({ key, label, account }) => [key, label, account])).toEqual([
    ['youtube', 'YOUTUBE', 'noa:live'],
    ['line1', '', '@noa'],
    ['line2', 'Shop', 'noa.example'],
  ]);
  // 'YOUTUBE' finds its platform whatever the case; the others get the fallback colour and the
  // first platform's words.
  expect(items.map(({ color, cta }) => [color, cta])).toEqual([
    ['#ff0000', 'הירשמו'],
    ['#ff3d2e', 'עקבו'],
    ['#ff3d2e', 'עקבו'],
  ]);
});

test('nobody on the stream is asked to follow an example', () => {
  const settings = { tiktok: '@username', instagram: '@username', youtube: '@noa.tube' };
  const shown = (handle: string) =>
    accountsOnAir(socialItems(settings), handle).map(({ account }) => account);
  expect(shown('')).toEqual(['@noa.tube']);
  expect(shown('noa')).toEqual(['@noa', '@noa.tube']);
});

// Zero and text that is no number give the default 6, while other values are held between 2 and
// 60.
test.each([
  [0, 6],
  ['fast', 6],
  ['10', 10],
  [100, 60],
  [-1, 2],
  [undefined, 6],
])('%j seconds are %i', (seconds, shown) => {
  expect(socialSettings.seconds.read(seconds)).toBe(shown);
});

test('every account has its time, and its button says what the streamer wrote', () => {
  vi.useFakeTimers({ now: 12_000 });
  onTestFinished(() => {
    vi.useRealTimers();
  });
  const settings = { theme: 'pill', tiktok: '@one', youtube: '@two', seconds: 6, cta_youtube: 'בואו' };
  const { page } = hostView(SocialWidget, 'social', { settings });
  expect(page.textContent).toContain('@one');
  // Just over one turn of 6000 ms, so the second account is due.
  act(() => vi.advanceTimersByTime(6050));
  expect(page.textContent).toContain('@two');
  expect(page.querySelector('.so-button')?.textContent).toBe('בואו');
  expect(buttonText({ cta_youtube: '' }, socialItems(settings)[1]!)).toBe('הירשמו');
});
