/*
 * Chains withSettings calls on a goal widget and compares places: returning to the bar design
 * restores the first place, and a widget moved by hand becomes the new starting point.
 */
import { expect, test } from 'vitest';
import { newWidget } from '@/core/model/widgets/newWidget';
import type { WidgetRecord } from '@/core/model/widgets/widget';
import { withSettings } from './withSettings';

test('whoever clicks through the designs finds the first one as it was, until the widget is moved', () => {
  const goal = newWidget('goal');
  // So large that upright designs have no room at that size.
  const first = { ...goal, rect: { ...goal.rect, landscape: { x: 10, y: 5, w: 80, h: 25 } } };
  const choose = (widget: WidgetRecord, design: string) =>
    withSettings(widget, { ...widget.settings, design });
  const heart = choose(first, 'heart');
  expect(heart.rect.landscape.h).toBe(100);
  expect(choose(choose(choose(heart, 'thermo'), 'maze'), 'bar').rect).toEqual(first.rect);
  // With the last steps undone.
  expect(choose(heart, 'bar').rect).toEqual(first.rect);

  // A changed x no longer matches the place made from first, so moved is what bar is shaped from.
  const moved = { ...heart, rect: { ...heart.rect, portrait: { ...heart.rect.portrait, x: 50 } } };
  const { x, w } = choose(moved, 'bar').rect.portrait;
  expect(x + w).toBe(100);
});
