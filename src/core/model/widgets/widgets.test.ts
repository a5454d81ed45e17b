/*
 * Checks that the list of widget kinds, the catalogue and the presets fit together, and that a
 * newly made widget of each kind is complete and lies inside its frame. Two tables then pin down
 * which number a `screen` setting gives and which design size a kind takes with certain settings.
 * Everything runs on the model's functions directly, without a page or a host.
 */
import { expect, test } from 'vitest';
import { designSizeOf } from './designBox';
import { newWidget, widgetFromPreset } from './newWidget';
import { allWidgetKinds, screenNumberOf, type WidgetKind, type WidgetSettings } from './widget';
import { widgetCatalogue, widgetPresets } from './widgetCatalogue';

const preset = (key: string) =>
  widgetPresets()
    .flatMap(group => group.presets)
    .find(found => found.key === key)!;

test('every kind can be added, and is offered once', () => {
  // A preset group counts by the kind of its first preset. As both lists are compared with
  // duplicates kept, a kind offered in the catalogue and by a preset group as well would fail
  // here.
  const offered = [
    ...widgetCatalogue().flatMap(group => group.kinds),
    ...widgetPresets().map(group => group.presets[0]!.kind),
  ];
  expect(offered.toSorted()).toEqual([...allWidgetKinds].sort());
  expect(new Set(allWidgetKinds.map(kind => newWidget(kind).id)).size).toBe(allWidgetKinds.length);
  for (const kind of allWidgetKinds) {
    const { name, rect, settings } = newWidget(kind);
    expect(name && Object.keys(settings).length).toBeTruthy();
    for (const { x, y, w, h } of Object.values(rect)) {
      expect(x >= 0 && y >= 0 && x + w <= 100 && y + h <= 100, `${kind} stands in the frame`).toBe(true);
    }
  }
});

test("a preset's settings win over the kind's, key by key, and change no other widget", () => {
  const widget = widgetFromPreset(preset('goal-heartme'));
  expect(widget).toMatchObject({ kind: 'goal', name: 'יעד Heart Me' });
  expect(widget.settings).toMatchObject({ target: 100, design: 'heartme', font: 'Rubik' });
  // Writing into the made widget must not reach the defaults: a `goal` made afterwards still has
  // Rubik.
  widget.settings.font = 'x';
  expect(newWidget('goal').settings).toMatchObject({ target: 10_000, design: 'bar', font: 'Rubik' });
});

test('a screen without a proper number is the first', () => {
  // Text that holds a number counts, so '3' gives 3, while 0, 9 and 2.5 fall back to 1.
  const numbers = [0, 9, 2.5, '', undefined, '3', 8].map(screen => screenNumberOf({ settings: { screen } }));
  expect(numbers).toEqual([1, 1, 1, 1, 1, 3, 8]);
});

// Unusable settings must still give a size: `rows` may be text, and `constructor` is a name that
// plain objects inherit, so a careless theme lookup would find a function.
test.each<[WidgetKind, WidgetSettings, string]>([
  ['goal', { design: 'heartme' }, '180 × 240 fit'],
  ['goal', { design: 'thermo' }, '120 × 224 fit'],
  ['goal', { design: 'bar' }, '273.6 × 44.8'],
  ['goalRotator', { design: 'bar' }, '280 × 50 fit'],
  ['goalRotator', { design: 'pill' }, '180 × 240 fit'],
  ['actionsSlider', { layout: 'list', rows: 8 }, '230 × 302 fit'],
  ['actionsSlider', { layout: 'list', rows: 'x' }, '230 × 200 fit'],
  ['actionsSlider', {}, '140 × 170 fit'],
  [
    'stats',
    Object.fromEntries(['viewers', 'likes', 'follows', 'coins'].map(key => [`show.${key}`, false])),
    '200 × 46 fit',
  ],
  ['stats', { layout: 'tiles', 'show.gifts': true, 'show.shares': true }, '336 × 156 fit'],
  ['giftGallery', { theme: 'constructor' }, '170 × 225 fit'],
  ['giftCounter', { mode: 'bar' }, '360 × 90'],
  ['gifters', {}, '165.6 × 128'],
  ['coinJar', {}, '79.2 × 140.8'],
  ['giftFeed', {}, '223.2 × 166.4'],
])('the natural size of %s with %o is %s', (kind, settings, size) => {
  const box = designSizeOf({ kind, settings });
  expect(`${box.w} × ${box.h}${box.fit ? ' fit' : ''}`).toBe(size);
});
