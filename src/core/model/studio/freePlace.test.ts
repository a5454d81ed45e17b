/*
 * Checks that a new widget finds a place among those already there, in both orientations. Widgets
 * are added one after another and then compared in pairs, on a canvas with room and on a crowded
 * one.
 */
import { expect, test } from 'vitest';
import { defaultAppData } from '../data/defaultAppData';
import { newWidget } from '../widgets/newWidget';
import type { WidgetKind, WidgetRecord } from '../widgets/widget';
import { rectsOverlap } from './canvasRect';
import { placeFreely } from './freePlace';

function addAll(kinds: WidgetKind[], there: WidgetRecord[] = []): WidgetRecord[] {
  const widgets = [...there];
  // Each widget is placed against the list so far, so it has to be pushed before the next one is
  // placed.
  for (const kind of kinds) widgets.push(placeFreely(newWidget(kind), widgets));
  return widgets;
}
/**
 * Starting the slice after `index` gives each pair once and keeps a widget from being compared
 * with itself.
 */
const pairs = (widgets: WidgetRecord[]) =>
  widgets.flatMap((one, index) => widgets.slice(index + 1).map(other => [one.rect, other.rect] as const));

test('a new widget lies beside those that are there, as long as there is room', () => {
  for (const [one, other] of pairs(addAll(['timer', 'timer', 'wheel', 'wheel']))) {
    expect(rectsOverlap(one.portrait, other.portrait)).toBe(false);
    expect(rectsOverlap(one.landscape, other.landscape)).toBe(false);
  }
});

test('on a full canvas no two lie in one place, and all of them within it', () => {
  const games: WidgetKind[] = ['wheel', 'auction', 'teams', 'giftBattle', 'poll', 'quiz', 'quiz', 'bingo'];
  const widgets = addAll(games, defaultAppData().profiles[0]!.widgets);
  for (const [one, other] of pairs(widgets)) expect(one).not.toEqual(other);
  for (const { rect } of widgets) {
    // The smallest of the four distances to the canvas's edges is negative as soon as one side
    // sticks out.
    for (const { x, y, w, h } of [rect.portrait, rect.landscape])
      expect(Math.min(x, y, 100 - x - w, 100 - y - h)).toBeGreaterThanOrEqual(0);
  }
});

test('effects over the whole picture, hidden widgets and those of a moment take nobody’s place', () => {
  const { rect } = newWidget('quiz');
  const there = [newWidget('fireworks'), newWidget('vip'), { ...newWidget('quiz'), visible: false }];
  expect(placeFreely(newWidget('quiz'), there).rect).toEqual(rect);
  // `vip` is among the passing kinds, so it gives way to another `vip` though the quiz above
  // ignored it.
  expect(placeFreely(newWidget('vip'), there).rect).not.toEqual(newWidget('vip').rect);
});
