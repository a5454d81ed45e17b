/*
 * Checks when a goal's colour gives way to the profile's accent: only on goal widgets, only while
 * the colour is still the default, and only for an accent that differs from the default one.
 */
import { expect, test } from 'vitest';
import type { WidgetKind } from '../widgets/widget';
import { goalInAccent } from './goalInAccent';

// Each row holds the widget's kind, its colour, the accent and the colour to be drawn.
test.each<[string, WidgetKind, string, string | undefined, string]>([
  ['follows the accent', 'goal', '#ff3d2e', '#8b5cf6', '#8b5cf6'],
  ['follows it in turns, too', 'goalRotator', '#ff3d2e', '#8b5cf6', '#8b5cf6'],
  ['stays while no accent is chosen', 'goal', '#ff3d2e', '#ff2d55', '#ff3d2e'],
  ['stays outside a profile', 'goal', '#ff3d2e', undefined, '#ff3d2e'],
  ['stays when it was chosen', 'goal', '#00ff00', '#8b5cf6', '#00ff00'],
  ['stays on other widgets', 'followAlert', '#ff3d2e', '#8b5cf6', '#ff3d2e'],
])("a goal's colour %s", (_, kind, color, accent, drawn) => {
  expect(goalInAccent(kind, { color }, accent).color).toBe(drawn);
});
