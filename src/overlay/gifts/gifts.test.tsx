// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { expect, test, vi } from 'vitest';
import type { AutomationRule } from '@/core/model/automations/automations';
import { loadImage } from '@/overlay/reactions';
import { giftActionItems, rotateHue, useGiftCatalog, useImageHue } from '.';
import { dominantColor } from './rules';

test.each([
  ['#ff0000', 120, '#00ff00'],
  ['#ff0000', 480, '#00ff00'],
  ['#00ff00', -120, '#ff0000'],
  ['#FF8040', 180, '#40bfff'],
  ['#808080', 90, '#808080'],
  ['#AbCdEf', 720, '#AbCdEf'],
  ['red', 90, 'red'],
])('%s turned by %d° is %s', (color, degrees, turned) => {
  expect(rotateHue(color, degrees)).toBe(turned);
});

test('a picture’s colour is the one that most of it shows, whatever lies around it', () => {
  const sample = (...areas: [count: number, ...rgba: number[]][]) =>
    areas.flatMap(([count, ...rgba]) => Array.from({ length: count }, () => rgba).flat());
  const white = [100, 255, 255, 255, 255] as const;
  // Where nothing is drawn the bytes may hold any colour.
  const empty = [90, 0, 0, 255, 0] as const;
  expect(dominantColor(sample([...white], [...empty], [40, 255, 90, 30, 255], [20, 40, 200, 60, 255]))).toBe(
    '#ff5a1e',
  );
  expect(dominantColor(sample([...white], [...empty], [60, 120, 118, 125, 255]))).toBe(null);
});

test('lists what gifts set off, the cheapest first', () => {
  const rule = (id: string, trigger: string, value: string, more = {}) =>
    ({ id, trigger, value, enabled: true, name: ` ${id} `, ...more }) as AutomationRule;
  const rules = [
    rule('big', 'gift_min', ' 500 '),
    rule('rose', 'gift_named', 'ROSE'),
    rule('off', 'gift_named', 'Rose', { enabled: false }),
    rule('blank', 'gift_named', ' '),
    rule('chat', 'chat', 'hello'),
    rule('unknown', 'gift_named', 'Moon', { name: ' ' }),
  ];
  const catalogue = new Map([['rose', { name: 'Rose', image: '/rose.png', coins: 1 }]]);
  expect(giftActionItems(rules, catalogue)).toEqual([
    { id: 'unknown', gift: 'Moon', image: '', coins: 0, what: 'אקשן' },
    { id: 'rose', gift: 'ROSE', image: '/rose.png', coins: 1, what: 'rose' },
    { id: 'big', gift: '500+ מטבעות', image: '', coins: 500, what: 'big' },
  ]);
});

const List = () => useGiftCatalog().map(({ name, coins, image }) => `${name} ${coins}${image} `);

test('the list of gifts is asked for by all together, and again until it is that of TikTok', async () => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  vi.useFakeTimers();
  const gifts = [{ name: 'Rose', coins: '10', image: 5 }, { name: 'Moon' }, { coins: 5 }, null];
  const listed = { gifts: [{ name: 'Rose', coins: 10, image: '.png' }], fromTikTok: true };
  const fetch = vi.fn().mockRejectedValueOnce(new TypeError('Failed to fetch'));
  fetch.mockImplementationOnce(async () => Response.json({ gifts, fromTikTok: false }));
  fetch.mockImplementation(async () => Response.json(listed));
  vi.stubGlobal('fetch', fetch);
  const page = document.createElement('div');
  await act(async () => createRoot(page).render([<List key="one" />, <List key="other" />]));
  const seen = [page.textContent];
  for (const wait of [2000, 15_000, 60_000]) {
    await act(async () => void (await vi.advanceTimersByTimeAsync(wait)));
    seen.push(page.textContent);
  }
  const last = 'Rose 10.png Rose 10.png ';
  expect(seen).toEqual(['', 'Rose 10 Moon 0 Rose 10 Moon 0 ', last, last]);
  expect(fetch).toHaveBeenCalledTimes(3);
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

const Hue = () => useImageHue('/rose.png') ?? 'none ';

test('every widget gets the colour of a picture, also of one that was there before', async () => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  vi.stubGlobal(
    'Image',
    class {
      decode = async () => {};
    },
  );
  const data = Array.from({ length: 64 }, () => [255, 0, 0, 255]).flat();
  const context = { drawImage: () => {}, getImageData: () => ({ data }) };
  vi.spyOn(HTMLCanvasElement.prototype, 'getContext').mockReturnValue(context as never);
  loadImage('/rose.png');
  await new Promise(resolve => setTimeout(resolve));
  const page = document.createElement('div');
  await act(async () => createRoot(page).render([<Hue key="one" />, <Hue key="other" />]));
  expect(page.textContent).toBe('#ff0000#ff0000');
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});
