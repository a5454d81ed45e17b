/*
 * Pins down which rectangle a widget gets when new settings change the shape of its design. The
 * table merges one change of settings into a widget and compares the stored portrait rectangle
 * exactly, at scale 1. The last test enlarges the widget and compares what is seen, within
 * rounding, and looks at landscape too.
 */
import { expect, test } from 'vitest';
import { newWidget } from '../widgets/newWidget';
import type { WidgetKind, WidgetRecord, WidgetRect } from '../widgets/widget';
import { scaleRect } from './canvasRect';
import { reshaped } from './reshape';

const widget = (kind: WidgetKind, portrait?: WidgetRect, scale = 1): WidgetRecord => {
  const fresh = newWidget(kind);
  return { ...fresh, scale, rect: portrait ? { ...fresh.rect, portrait } : fresh.rect };
};
const change = (before: WidgetRecord, settings: WidgetRecord['settings']) =>
  reshaped(before, { ...before, settings: { ...before.settings, ...settings } });

// At the lower edge the old place ends at 90 + 7 = 97, so a height of 37.5 starts at 97 - 37.5 =
// 59.5. Partly outside, the middle stays at 60 + 76 / 2 = 98, hence x = 98 - 25 = 73; nothing is
// pulled back into the frame.
test.each<[what: string, WidgetRecord, settings: WidgetRecord['settings'], portrait: WidgetRect]>([
  ['an upright goal', widget('goal'), { design: 'heart' }, { x: 19, y: 8, w: 50, h: 37.5 }],
  ['a thin one', widget('goal'), { design: 'pill' }, { x: 23.2, y: 8, w: 41.7, h: 37.5 }],
  [
    'one at the lower edge',
    widget('goal', { x: 12, y: 90, w: 76, h: 7 }),
    { design: 'heart' },
    { x: 25, y: 59.5, w: 50, h: 37.5 },
  ],
  [
    'one that is partly outside',
    widget('goal', { x: 60, y: 8, w: 76, h: 7 }),
    { design: 'heart' },
    { x: 73, y: 8, w: 50, h: 37.5 },
  ],
  [
    'one that has the whole frame',
    widget('actionsSlider', { x: 0, y: 0, w: 100, h: 100 }),
    { layout: 'ticker' },
    { x: 0, y: 0, w: 100, h: 100 },
  ],
  ['a row of challenges', widget('giftCounter'), { mode: 'bar' }, { x: 14.8, y: 28, w: 70.4, h: 9.9 }],
  [
    'challenges below each other',
    widget('giftCounter'),
    { mode: 'bar', barStyle: 'lanes' },
    { x: 17.8, y: 28, w: 64.5, h: 19.8 },
  ],
  [
    'challenges in a line of news',
    widget('giftCounter'),
    { mode: 'rotator', rotStyle: 'ticker' },
    { x: 16.8, y: 28, w: 66.5, h: 5.5 },
  ],
  [
    'a card above the comments of the TikTok app',
    widget('supportLink'),
    { design: 'card' },
    { x: 10, y: 82.2, w: 70, h: 8.8 },
  ],
  ['what fits as it is', widget('announcements'), { layout: 'toast' }, { x: 5, y: 80, w: 90, h: 9 }],
  [
    'another colour',
    widget('goal', { x: 1, y: 2, w: 9, h: 90 }),
    { color: '#000' },
    { x: 1, y: 2, w: 9, h: 90 },
  ],
])('gives a design a place of its shape: %s', (_, before, settings, portrait) => {
  expect(change(before, settings).rect.portrait).toEqual(portrait);
});

test('both orientations follow, and an enlarged widget keeps the upper edge that is seen', () => {
  const before = widget('goal', { x: 20, y: 20, w: 60, h: 5.5 }, 1.5);
  const { rect } = change(before, { design: 'vault' });
  // The scale grows a rectangle around its middle, so the stored upper edge has to differ for the
  // seen one to stay.
  const [was, is] = [scaleRect(before.rect.portrait, 1.5), scaleRect(rect.portrait, 1.5)];
  expect(is.y).toBeCloseTo(was.y, 0);
  expect(is.x + is.w / 2).toBeCloseTo(was.x + was.w / 2, 0);
  expect(rect.landscape.h).toBeGreaterThan(3 * before.rect.landscape.h);
});
