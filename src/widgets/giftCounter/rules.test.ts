/*
 * Pins down the pure parts of the widget: reading settings, colours, order, fitting, texts,
 * gradual drawing and arcs. The expected texts are the Hebrew source strings, and many cases build
 * on the first demo challenge, so a change to that sample can break them.
 */
import { expect, test } from 'vitest';
import type { GiftChallengeView } from '@/core/model/challenges/giftChallenges';
import { closer } from './bar/useGradually';
import {
  arcPath,
  fitStrip,
  formatClock,
  ladderStageText,
  nextItems,
  shownChallengeTitle,
  tugSideNames,
} from './rules';
import { demoChallenges } from './samples';
import { giftChallengeSettings, giftChallengeVars } from './settings';
import { readableOn, toHexColor } from './themes';

/**
 * The name is emptied so that titles fall back to the gift, Galaxy. Unless a case says otherwise,
 * the value is 20 of 50.
 */
const view = (more: Partial<GiftChallengeView>): GiftChallengeView => ({
  ...demoChallenges[0],
  name: '',
  ...more,
});

test('settings from any version are read within their bounds', () => {
  // Nearly each value is wrong in its own way: unknown choices, a number as text, one above its
  // bound, a colour with five digits, a number for a flag and a quote inside a font name.
  const look = giftChallengeSettings({
    mode: 'bar',
    gift: 'Rose',
    theme: 'gone',
    tile: 'cube',
    interval: '45',
    giftSize: 999,
    barStart: '#12345',
    accent: '#ABCDEF',
    jump: 0,
    pager: false,
    font: "Ari'al",
  });
  // The mode is a string, so the gift is not taken for a legacy one; 999 stops at the upper bound
  // of 220.
  expect(look).toMatchObject({
    legacyGift: '',
    tile: 'auto',
    interval: 45,
    giftSize: 220,
    jump: true,
    pager: false,
  });
  const vars = giftChallengeVars(look);
  // A valid accent keeps its capitals, the broken barStart gives way to the bar1 of the classic
  // theme, and 220 percent becomes the factor 2.2.
  expect([vars['--gc-accent'], vars['--gc-bar1'], vars['--gc-k-gift']]).toEqual([
    '#ABCDEF',
    '#fe2c55',
    '2.2',
  ]);
  // The quote has to go, as it would end the quoted font name in the CSS value early.
  expect(vars['--gc-font']).toMatch(/^'Arial', /);
  expect(giftChallengeSettings({ gift: 'Rose' }).legacyGift).toBe('Rose');
});

test('colours as an input takes them, and letters that can be read on any panel', () => {
  // The alpha is dropped, 300 is cut to 255, and a colour name is not understood and becomes
  // white.
  expect(['#FFaa00', 'rgba(255, 255, 255, 0.7)', 'rgb(1 2 300)', 'red'].map(toHexColor)).toEqual([
    '#FFaa00',
    '#ffffff',
    '#0102ff',
    '#ffffff',
  ]);
  expect([readableOn('dark', '#fafafa'), readableOn('light', '#201010')]).toEqual(['#fafafa', '#201010']);
});

test('what stands next in a deck', () => {
  const items = ['a', 'b', 'c', 'd'].map(id => ({ id }));
  const next = (count: number, id: string, from = items) =>
    nextItems(from, id, count)
      .map(item => item.id)
      .join('');
  // In turn: past the end and round to the start; an unknown id, which starts from the first; two
  // items, where only the other one is left; and one item, which has nothing after it.
  expect([
    next(2, 'c'),
    next(2, 'gone'),
    next(2, 'b', items.slice(0, 2)),
    next(2, 'a', items.slice(0, 1)),
  ]).toEqual(['da', 'ab', 'a', '']);
});

test('a strip shrinks to fit, and passes by where it would be too small to read', () => {
  const box = { width: 600, height: 100 };
  // A row of height 50 in a box of height 100 can grow to twice its size, and the cases below vary
  // the width against that.
  const fitted = (width: number, more = {}, measuredAt = 1) =>
    fitStrip(box, { width, height: 50 }, { marquee: true, autoFit: true, ...more }, measuredAt);
  expect(fitted(200)).toEqual({ scale: 2, scrolls: false });
  // At 70 % and at 50 % of the height.
  expect(fitted(600 / 1.4)).toEqual({ scale: expect.closeTo(1.4), scrolls: false });
  // To fit, the row would need scale 1, which is below 0.6 × 2 = 1.2, so it keeps its full height
  // and scrolls.
  expect(fitted(600)).toEqual({ scale: 2, scrolls: true });
  expect(fitted(600, { marquee: false })).toEqual({ scale: 1, scrolls: false });
  expect(fitted(600, { marquee: false, autoFit: false })).toEqual({ scale: 2, scrolls: false });
  expect(fitted(600 / 1.4, { autoFit: false })).toEqual({ scale: 2, scrolls: true });
  // The largest scale of 8 counts from the unscaled row: one measured at 4 may only grow by 2
  // more.
  expect(fitStrip(box, { width: 1, height: 1 }, { marquee: true, autoFit: true }, 4).scale).toBe(2);
});

test('what a challenge is called, and what it says', () => {
  // With a target of 50 the mystery still holds at 24 and is lifted at 25.
  expect([
    shownChallengeTitle(view({ name: ' x ' })),
    shownChallengeTitle(view({ name: ' ' })),
    shownChallengeTitle(view({ gift: '', countBy: 'coins' })),
    shownChallengeTitle(view({ mystery: true, name: 'x', value: 24 })),
    shownChallengeTitle(view({ mystery: true, value: 25 })),
  ]).toEqual(['x', 'Galaxy', 'מטבעות מכל המתנות', 'מתנה מסתורית', 'Galaxy']);
  expect(tugSideNames(view({ mechanic: 'tug', mystery: true, rivalValue: 20 }))).toEqual({ a: '?', b: '?' });
  // Seconds are rounded up, so a single millisecond still shows as 0:01.
  expect([0, 1, 60_000, 3_600_001].map(formatClock)).toEqual(['0:00', '0:01', '1:00', '1:00:01']);
  const ladder = { mechanic: 'ladder', stages: ['', '', '', ''], target: 100 } as const;
  // The stages are copied because the constant makes them read-only. At 50 of 100 two of four
  // stages are done, so the third is the current one.
  expect(
    [50, 100].map(value => ladderStageText(view({ ...ladder, stages: [...ladder.stages], value }))),
  ).toEqual(['שלב 3/4', 'כל השלבים הושלמו']);
});

test('of many challenges that change together a few are drawn at a time, and each has its turn', () => {
  const list = (value: number) => Array.from({ length: 6 }, (_, id) => view({ id: String(id), value }));
  const values = ({ views }: ReturnType<typeof closer>) => views.map(({ value }) => value).join('');
  const [first, second, third] = [list(1), list(2), list(3)];
  const one = closer(first, second, 0);
  const two = closer(one.views, third, one.next);
  // Four views change in each step. The second step goes on at the fifth view and wraps round to
  // the first two, so the last two go from 1 straight to 3.
  expect([values(one), values(two)]).toEqual(['222211', '332233']);
  const last = closer(two.views, third, two.next);
  // Once nothing is left to catch up, the target list itself comes back, not a copy of it.
  expect(last.views).toBe(third);
});

test('an arc goes the long way where it is more than half a circle', () => {
  expect(arcPath(100, 100, 50, 0, 90)).toBe('M100.00 50.00 A50 50 0 0 1 150.00 100.00');
  // From -100 to 100 is 200 degrees, more than 180, so the large-arc flag is 1.
  expect(arcPath(100, 104, 84, -100, 100)).toContain(' 0 1 1 ');
});
