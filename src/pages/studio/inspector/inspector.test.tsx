// @vitest-environment happy-dom
import { act } from 'react';
import { expect, it } from 'vitest';
import { defaultAppData } from '@/core/model/data/defaultAppData';
import type { StudioDoc } from '@/core/model/studio/studioDoc';
import { newWidget } from '@/core/model/widgets/newWidget';
import type { WidgetRecord } from '@/core/model/widgets/widget';
import { hostPanel } from '@/overlay/editing/testing/hostPanel';
import type { InspectorProps } from '../contract';
import { Inspector } from './Inspector';

const rect = { x: 10, y: 20, w: 30, h: 40 };
/**
 * A viewers widget whose name equals its id. change is spread last and replaces whole fields: a
 * rect or settings given there is not merged with the default one.
 */
const widget = (id: string, change: Partial<WidgetRecord> = {}): WidgetRecord => ({
  ...newWidget('viewers'),
  id,
  name: id,
  rect: { portrait: rect, landscape: rect },
  ...change,
});
const data = defaultAppData();

/** The inspector beside a document that follows it. */
async function show(widgets: WidgetRecord[], selection: string[], change: Partial<InspectorProps> = {}) {
  const steps: (string | undefined)[] = [];
  let doc: StudioDoc = { widgets, theme: { style: 'clean', accent: '#ff2d55' } };
  let selected = selection;
  let redraw = () => {};
  const select = (ids: string[]) => {
    selected = ids;
    redraw();
  };
  const panel = await hostPanel(({ setSetting }) => {
    // doc and selected are plain variables that React doesn't watch, so a changed setting makes
    // the panel draw and read them again.
    redraw = () => setSetting('drawn', 'anew');
    return (
      <Inspector
        doc={doc}
        selection={selected}
        orientation="portrait"
        data={data}
        profileName="Evening"
        commit={(edit, step) => {
          // Does the page's part: notes the step key, applies the edit to the newest document and
          // draws again, so that a later commit builds on it.
          steps.push(step);
          doc = edit(doc);
          redraw();
        }}
        onSelection={select}
        onDuplicate={() => {}}
        onDelete={() => {}}
        {...change}
      />
    );
  });
  return {
    ...panel,
    steps,
    // A function, since doc is reassigned by each commit; a plain property would stay at the first
    // document.
    doc: () => doc,
    first: () => doc.widgets[0]!,
    select: (...ids: string[]) => act(async () => select(ids)),
    has: (text: string) => panel.page.textContent!.includes(text),
  };
}

it('places a widget by buttons and figures, within bounds, and not while it is locked', async () => {
  const inspector = await show([widget('a')], ['a']);
  await inspector.fill('רוחב באחוזים', 150);
  // React hears blur through the bubbling focusout event, which is sent by hand here. The width of
  // 150 ends at 100, and typing and leaving make one step together.
  await act(async () =>
    inspector.find('רוחב באחוזים')!.dispatchEvent(new FocusEvent('focusout', { bubbles: true })),
  );
  await inspector.fill('מרחק משמאל באחוזים', 12.34);
  // 12.34 is rounded to one decimal. The landscape place stays as it was, as the inspector is
  // shown for portrait.
  expect(inspector.first().rect).toEqual({ portrait: { ...rect, w: 100, x: 12.3 }, landscape: rect });
  await inspector.fill('רוחב באחוזים', 30);
  await inspector.press('למטה מימין');
  // The lower right corner keeps a margin: 100 - 30 - 4 = 66 across and 100 - 40 - 10 = 50 down.
  expect(inspector.first().rect.portrait).toEqual({ x: 66, y: 50, w: 30, h: 40 });
  await inspector.fill('הגדלה באחוזים', 150);
  expect(inspector.first().scale).toBe(1.5);
  // The figures give a key made of field and widget; the corner button gives none.
  expect(inspector.steps).toEqual(['rect:a:w', 'rect:a:x', 'rect:a:w', undefined, 'scale:a']);

  await inspector.press('נעול במקום');
  expect(inspector.find('למטה מימין')!.matches(':disabled, :disabled *')).toBe(true);
  expect(inspector.has('הרכיב נעול. כבה את "נעול במקום" כדי להזיז אותו.')).toBe(true);
});

it.each([
  ['in the header', {}, 'portrait', true],
  ['below it', { rect: { portrait: { ...rect, y: 8, w: 20, h: 20 }, landscape: rect } }, 'portrait', false],
  [
    'enlarged into it',
    { scale: 3, rect: { portrait: { ...rect, w: 20, h: 20 }, landscape: rect } },
    'portrait',
    true,
  ],
  ['hidden', { visible: false }, 'portrait', false],
  ['in landscape', {}, 'landscape', false],
] as const)('warns of a widget that phones cover: %s', async (_, change, orientation, expected) => {
  // Comes before change, so a row with its own rect replaces this one. The first row starts at 6
  // and is warned of; the second starts at 8 and isn't. The enlarged one starts at 20, and only
  // its scale of 3 takes it up there.
  const top = { rect: { portrait: { ...rect, y: 6 }, landscape: { ...rect, y: 6 } } };
  const inspector = await show([widget('a', { ...top, ...change })], ['a'], { orientation });
  expect(inspector.has('חלק מהרכיב מוסתר מאחורי ממשק TikTok בטלפונים.')).toBe(expected);
});

it('gives the glow of a widget to all others, locked ones too, in one step', async () => {
  const glow = { 'lk.glowOn': true, 'lk.glowColor': '#2ee6a0' };
  const locked = widget('b', { settings: { title: 'Mine', locked: true } });
  const inspector = await show([widget('a', { settings: { title: 'A', ...glow } }), locked], ['a']);
  await inspector.press('להחיל את הזוהר הזה על כל הרכיבים');
  expect(inspector.doc().widgets[1]!.settings).toMatchObject({ title: 'Mine', locked: true, ...glow });
  expect(inspector.steps).toEqual(['glow-all']);
});

it('begins each widget with an empty search, and keeps what was folded', async () => {
  const inspector = await show([widget('a'), widget('b')], ['a']);
  await inspector.press('המראה בשידור');
  await inspector.fill('חיפוש הגדרה', 'x');
  await inspector.select('b');
  expect(inspector.find('חיפוש הגדרה')!.value).toBe('');
  const open = (title: string) => inspector.find(title)!.closest('details')!.open;
  expect([open('המראה בשידור'), open('מיקום וגודל')]).toEqual([false, true]);
});

it('puts all settings back but the lock, and nothing else', async () => {
  const settings = { title: 'Mine', 'lk.font': 'bebas', locked: true };
  const inspector = await show([widget('a', { settings, scale: 2 })], ['a']);
  await inspector.press('איפוס הגדרות');
  const { settings: defaults } = newWidget('viewers');
  // lk.font is gone and the title is the default again, while the lock and the scale of 2 stay.
  expect(inspector.first()).toEqual(widget('a', { settings: { ...defaults, locked: true }, scale: 2 }));
});

it('arranges and changes several widgets together', async () => {
  const widgets = [widget('a', { visible: false }), widget('b'), widget('c')];
  const inspector = await show(widgets, ['b', 'a']);
  expect(inspector.has('{0} רכיבים נבחרו'.replace('{0}', '2'))).toBe(true);
  expect(inspector.find<HTMLButtonElement>('ריווח לרוחב')!.disabled).toBe(true);
  await inspector.press('הצג הכל');
  await inspector.press('נעל הכל');
  expect(inspector.has('רכיבים נעולים לא זזים.')).toBe(true);
  // a was hidden and is shown now; c was not selected and keeps an unset lock.
  expect(inspector.doc().widgets.map(({ visible, settings }) => [visible, settings.locked])).toEqual([
    [true, true],
    [true, true],
    [true, undefined],
  ]);
  // Pressing one name among the selected narrows the selection to that widget, and its own fields
  // appear.
  await inspector.press('a');
  expect(inspector.find('שם הרכיב')!.value).toBe('a');
});

it('changes the look of all widgets while none is selected', async () => {
  // An id that no widget of the document has counts as no selection.
  const inspector = await show([widget('a')], ['gone']);
  await inspector.press('הסגנון הבא');
  await inspector.fill('קוד צבע', '#ABC');
  // The short #ABC stays in the field as typed but is not committed; only the six digits below
  // reach the theme, in lower case.
  expect(inspector.doc().theme).toEqual({ style: 'glass', accent: '#ff2d55' });
  expect(inspector.find('קוד צבע')!.value).toBe('#ABC');
  await inspector.fill('קוד צבע', '#ABCDEF');
  expect(inspector.doc().theme.accent).toBe('#abcdef');
  expect(inspector.find('קוד צבע')!.value).toBe('#abcdef');
  expect(inspector.steps).toEqual([undefined, 'theme:accent']);
});
