/*
 * Checks the pure rules of the slider: how stored settings are read, how items fall into pages,
 * how long a ticker's round lasts and when the design's own glow shows.
 */
import { expect, test } from 'vitest';
import type { GlowSpec } from '@/overlay/looks';
import { ownGlow, sliderPages, sliderSettings, tickerSeconds } from './rules';

// Unknown choices and zeros fall back to the usual value, while numbers out of range go to the
// nearest limit: 99 rows become 10 and 1 second becomes 2. An empty title is kept. toMatchObject
// compares only the fields listed.
test.each([
  [
    {},
    { layout: 'cards', title: 'מה כל מתנה עושה', seconds: 4, speed: 'slow', rows: 5, textColor: '#ffffff' },
  ],
  [
    { layout: 'pile', title: '', seconds: 0, rows: 99, textColor: 'red' },
    { layout: 'cards', title: '', seconds: 4, rows: 10, textColor: '#ffffff' },
  ],
  [
    { layout: 'grid', seconds: 1, speed: 'quick' },
    { layout: 'grid', seconds: 2, speed: 'slow' },
  ],
])('%j is read as %j', (settings, read) => expect(sliderSettings(settings)).toMatchObject(read));

test('pages hold as many gifts as their layout shows', () => {
  const sizes = (count: number, layout: 'grid' | 'line' | 'list') =>
    sliderPages(Array(count).fill(0), layout).map(page => page.length);
  expect(sizes(7, 'grid')).toEqual([6, 1]);
  expect(sizes(2, 'line')).toEqual([1, 1]);
  expect(sizes(7, 'list')).toEqual([7]);
  // Here 0 / 0 is NaN, which sliderPages turns into no pages.
  expect(sizes(0, 'list')).toEqual([]);
});

test('the ticker takes its time for every gift, and never races round with a single one', () => {
  // 2.8 is raised to 8; 4 × 4.5 = 18 and 2 × 7 = 14.
  expect([tickerSeconds(1, 'fast'), tickerSeconds(4, 'medium'), tickerSeconds(2, 'slow')]).toEqual([
    8, 18, 14,
  ]);
});

test('the light of the design goes out once the streamer has chosen another glow', () => {
  const glow = { on: true, style: 'theme', target: 'art', amt: 30 } as GlowSpec;
  const others: Partial<GlowSpec>[] = [{}, { on: false }, { style: 'neon' }, { target: 'text' }];
  // Unchanged, 30 / 60 gives 0.5; each other change alone is enough for 0.
  expect(others.map(change => ownGlow({ ...glow, ...change }))).toEqual([0.5, 0, 0, 0]);
});
