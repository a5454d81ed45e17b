// @vitest-environment happy-dom
import { expect, it } from 'vitest';
import { hostPanel } from '@/overlay/editing/testing/hostPanel';
import { type StudioDoc, setWidgetRect, updateWidgets } from '../model/studio/studioDoc';
import { newWidget } from '../model/widgets/newWidget';
import type { WidgetRecord } from '../model/widgets/widget';
import { useUnmoved } from './useUnmoved';

/**
 * One entry for each render of `List`, so the last is the newest and the first is what the others
 * are compared with.
 */
const seen: WidgetRecord[][] = [];

function List({ widgets }: { widgets: WidgetRecord[] }) {
  seen.push(useUnmoved(widgets));
  return null;
}

it('hears of everything about widgets but where they stand', async () => {
  const widgets = ['a', 'b'].map(id => ({ ...newWidget('text'), id }));
  // A plain variable that React doesn't watch: `change` replaces it and then presses the button to
  // have the panel drawn from it.
  let doc: StudioDoc = { widgets, theme: { style: 'glass', accent: '#ffffff' } };
  const { press } = await hostPanel(({ setSetting }) => (
    <>
      <List widgets={doc.widgets} />
      <button type="button" onClick={() => setSetting('drawn', 'anew')}>
        again
      </button>
    </>
  ));
  const change = async (edit: (widget: WidgetRecord) => WidgetRecord) => {
    doc = updateWidgets(doc, ['b'], edit);
    await press('again');
    return seen.at(-1)!;
  };
  const first = seen[0]!;
  // `toBe` asks for the very same array, because an equal copy would still make whatever depends
  // on it draw again.
  expect(await change(b => setWidgetRect(b, 'portrait', { x: 1, y: 2, w: 50, h: 50 }))).toBe(first);
  // The scale counts as size, so `isUnchanged` leaves it out of the comparison.
  expect(await change(b => ({ ...b, scale: 2 }))).toBe(first);
  const hidden = await change(b => ({ ...b, visible: false }));
  // Hiding `b` gives a new array, but the record of `a` in it is still the first one.
  expect([hidden[0] === first[0], hidden[1]]).toEqual([true, doc.widgets[1]]);
  // Settings are compared by reference, so a new settings object is enough to let the new record
  // through.
  expect((await change(b => ({ ...b, settings: { size: 9 } })))[1]!.settings).toEqual({ size: 9 });
});
