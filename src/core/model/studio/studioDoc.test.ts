/*
 * Checks the edits of a studio document, each of which takes a document and answers a new one or
 * the very same. Small documents are built from sketches, edited, and read back as joined ids or
 * portrait x positions. Many checks use toBe, because callers tell by identity whether anything
 * has changed.
 */
import { expect, test } from 'vitest';
import { newWidget } from '../widgets/newWidget';
import type { WidgetKind, WidgetRecord } from '../widgets/widget';
import {
  addWidget,
  alignWidgets,
  centerWidgets,
  distributeWidgets,
  duplicateWidgets,
  fillCanvas,
  moveWidgets,
  moveWidgetTo,
  removeWidgets,
  reorderWidget,
  restoreWidgets,
  type StudioDoc,
  stackWidgets,
} from './studioDoc';

interface Sketch {
  x?: number;
  w?: number;
  scale?: number;
  /**
   * Left unknown so that a test can store something other than a boolean, as saved settings might
   * hold.
   */
  locked?: unknown;
  kind?: WidgetKind;
  settings?: object;
}

const widget = (
  id: string,
  { x = 10, w = 20, scale = 1, locked, kind = 'text', settings }: Sketch = {},
): WidgetRecord => ({
  ...newWidget(kind),
  id,
  name: id,
  scale,
  rect: { portrait: { x, y: 10, w, h: 10 }, landscape: { x: 1, y: 2, w: 3, h: 4 } },
  settings: { ...settings, locked },
});
const docOf = (...widgets: WidgetRecord[]): StudioDoc => ({
  widgets,
  theme: { style: 'glass', accent: '#ff2d55' },
});
const ids = ({ widgets }: StudioDoc) => widgets.map(({ id }) => id).join('');
const places = ({ widgets }: StudioDoc) => widgets.map(({ rect }) => rect.portrait.x);

test('what is seen is aligned, and what is stored is unscaled', () => {
  const doc = docOf(widget('a', { scale: 1.5 }), widget('b', { x: 0 }));
  const aligned = alignWidgets(doc, ['a', 'b'], 'portrait', 'left');
  // Seen at 1.5 the widget spans 5 to 35. Aligned to 0 it is 30 wide, and its stored 20 then
  // begins at 5.
  expect(aligned.widgets[0]!.rect.portrait).toEqual({ x: 5, y: 10, w: 20, h: 10 });
  expect(aligned.widgets[0]!.rect.landscape).toBe(doc.widgets[0]!.rect.landscape);
  expect(aligned.widgets[1]).toBe(doc.widgets[1]);
});

test('locked widgets stay, and don’t count for the others', () => {
  // Only the value true locks, so 'yes' leaves c free to move.
  const doc = docOf(widget('a', { x: 30 }), widget('b', { locked: true }), widget('c', { locked: 'yes' }));
  const all = ['a', 'b', 'c'];
  expect(places(moveWidgets(doc, all, 'portrait', 5, 0))).toEqual([35, 10, 15]);
  // With b left out, a is alone and aligns to the canvas: 100 - 20 = 80.
  expect(places(alignWidgets(doc, ['a', 'b'], 'portrait', 'right'))).toEqual([80, 10, 10]);
  // The free two span 10 to 50 and move together by 20, which keeps their distance.
  expect(places(centerWidgets(doc, all, 'portrait', 'x'))).toEqual([50, 10, 30]);
  const filled = fillCanvas(
    docOf(widget('a', { scale: 0.5 }), widget('b', { locked: true })),
    all,
    'portrait',
  );
  expect(filled.widgets.map(({ scale, rect }) => [scale, rect.portrait.w])).toEqual([
    [1, 100],
    [1, 20],
  ]);
});

test('a change that changes nothing is no change', () => {
  // x = 140 is as far right as a place may be, and b is locked as well; a already lies at the left
  // edge and at the bottom of the stack.
  const doc = docOf(widget('a', { x: 0 }), widget('b', { x: 140, locked: true }));
  for (const same of [
    moveWidgets(doc, ['b'], 'portrait', 5, 0),
    moveWidgets(doc, [], 'portrait', 5, 0),
    alignWidgets(doc, ['a'], 'portrait', 'left'),
    distributeWidgets(doc, ['a', 'b'], 'portrait', 'x'),
    reorderWidget(doc, 'b', 'forward'),
    reorderWidget(doc, 'a', 'backward'),
    reorderWidget(doc, 'gone', 'front'),
    moveWidgetTo(doc, 'a', -3),
    removeWidgets(doc, ['gone']).doc,
    restoreWidgets(doc, [{ widget: doc.widgets[0]!, index: 1 }]),
  ])
    expect(same).toBe(doc);
});

// The lowest unused number from 1 to 8 is taken, and 1 again when all are in use. A stored
// 'second' counts as screen 1, so the next is 2.
test.each([
  [[1, 2, 4], 3, 'מסך פעולות 3'],
  [[], 1, 'מסך פעולות'],
  [[1, 2, 3, 4, 5, 6, 7, 8], 1, 'מסך פעולות'],
  [['second'], 2, 'מסך פעולות 2'],
])('beside the screens %j a new one is number %i', (used, screen, name) => {
  const doc = docOf(
    ...used.map((each, index) => widget(`${index}`, { kind: 'screen', settings: { screen: each } })),
  );
  const added = addWidget(doc, 'screen');
  expect(added.doc.widgets.at(-1)).toMatchObject({ id: added.id, name, settings: { screen } });
});

test('a new widget lies on no other: it stands below the one in its place, or above where there is no room', () => {
  const fill = (kind: WidgetKind, count: number) => {
    let doc = docOf();
    for (let added = 0; added < count; added++) doc = addWidget(doc, kind).doc;
    return doc.widgets.map(({ rect }) => [rect.portrait.y, rect.landscape.y]);
  };
  // Each step is the height plus a gap of 1: 7 + 1 in portrait, 11 + 1 in landscape.
  expect(fill('goal', 3)).toEqual([
    [8, 4],
    [16, 16],
    [24, 28],
  ]);
  // One step down from 84 would reach past the comments, so the search turns upwards by 5 + 1.
  expect(fill('supportLink', 4)).toEqual([
    [84, 88],
    [78, 79],
    [72, 70],
    [66, 61],
  ]);
  const standing = (['goal', 'gifters', 'screen', 'fireworks'] as const).map(kind => newWidget(kind));
  const second = addWidget(docOf(...standing), 'goal').doc.widgets.at(-1)!;
  // In portrait 16 and 24 are taken, 32 and 40 would cover the face, and 48 just touches its lower
  // edge. Landscape knows no face, so the first step is enough.
  expect([second.rect.portrait.y, second.rect.landscape.y]).toEqual([48, 16]);
  // A hidden widget takes up no room.
  const hidden = { ...newWidget('goal'), visible: false };
  expect(addWidget(docOf(hidden), 'goal').doc.widgets[1]!.rect).toEqual(hidden.rect);
});

test('copies lie right in front of what they copy, a little aside and free', () => {
  const doc = docOf(widget('#1', { x: 139, locked: true }), widget('B'), widget('C'.repeat(79)));
  const copied = duplicateWidgets(doc, ['#1', doc.widgets[2]!.id], 'portrait');
  const [a, copyOfA, b, , copyOfC] = copied.doc.widgets;
  expect([a, b]).toEqual([doc.widgets[0], doc.widgets[1]]);
  expect(copied.ids).toEqual([copyOfA!.id, copyOfC!.id]);
  expect(copyOfA).toMatchObject({ name: '#1 (עותק)', settings: { locked: false } });
  // 139 + 2 is held at 140, and only the orientation being edited is shifted.
  expect(copyOfA!.rect).toEqual({ portrait: { x: 140, y: 12, w: 20, h: 10 }, landscape: a!.rect.landscape });
  expect(copyOfC!.name).toHaveLength(80);
});

test('removed widgets return to their places', () => {
  const doc = docOf(...Array.from('ABCDE', id => widget(id)));
  const { doc: rest, removed } = removeWidgets(doc, ['D', 'B']);
  expect(ids(rest)).toBe('ACE');
  expect(ids(restoreWidgets(rest, removed))).toBe('ABCDE');
  // Places past the end append, and sorting by index first puts B before D although they come
  // reversed.
  expect(ids(restoreWidgets(docOf(), removed.toReversed()))).toBe('BD');
});

test.each([
  ['B', 'front', 'ACDB'],
  ['B', 'back', 'BACD'],
  ['B', 'forward', 'ACBD'],
  ['B', 'backward', 'BACD'],
  // The order among several stays, also at the end.
  ['AC', 'front', 'BDAC'],
  ['BD', 'back', 'BDAC'],
  ['AB', 'forward', 'CABD'],
  ['AC', 'forward', 'BADC'],
  ['CD', 'forward', 'ABCD'],
  ['BD', 'backward', 'BADC'],
  ['AB', 'backward', 'ABCD'],
] as const)('stacks %s to the %s', (chosen, mode, expected) => {
  // For AB forward, B passes C first and then A does, giving CABD; starting with A would find B in
  // its way.
  const doc = docOf(...Array.from('ABCD', id => widget(id)));
  expect(ids(stackWidgets(doc, [...chosen], mode))).toBe(expected);
});
