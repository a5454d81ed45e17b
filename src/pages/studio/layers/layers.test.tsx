// @vitest-environment happy-dom
import { act, useState } from 'react';
import { expect, it, vi } from 'vitest';
import { newWidget } from '@/core/model/widgets/newWidget';
import type { WidgetKind, WidgetRecord } from '@/core/model/widgets/widget';
import { hostPanel } from '@/overlay/editing/testing/hostPanel';
import type { LayersPanelProps } from '../contract';
import { LayersPanel } from './LayersPanel';

const widget = (id: string, kind: WidgetKind = 'viewers', change: Partial<WidgetRecord> = {}) => ({
  ...newWidget(kind),
  id,
  name: id,
  ...change,
});

interface PageProps extends Partial<LayersPanelProps> {
  widgets: WidgetRecord[];
  tell: (what: string) => (...values: unknown[]) => void;
}

/** The list as the page shows it. */
function Page({ tell, renameId = null, ...change }: PageProps) {
  // Starts with the given id and ends with onRenameDone, as in the page; both come after change
  // below, which can't replace them.
  const [renamed, setRenamed] = useState(renameId);
  return (
    <LayersPanel
      selection={[]}
      onSelect={tell('select')}
      onAction={tell('action')}
      onRename={tell('rename')}
      onReorder={tell('reorder')}
      onAdd={tell('add')}
      {...change}
      renameId={renamed}
      onRenameDone={() => setRenamed(null)}
    />
  );
}

async function show(widgets: WidgetRecord[], change: Partial<LayersPanelProps> = {}) {
  // One line per call, the name and its values joined by spaces, as in 'reorder Front b below'.
  const told: string[] = [];
  const tell: PageProps['tell'] =
    what =>
    (...values) =>
      void told.push([what, ...values].join(' '));
  let shown = widgets;
  let redraw = () => {};
  const panel = await hostPanel(({ setSetting }) => {
    redraw = () => setSetting('drawn', 'anew');
    return <Page {...change} widgets={shown} tell={tell} />;
  });
  const rows = () => Array.from(panel.page.querySelectorAll<HTMLElement>('.layer'));
  return {
    ...panel,
    told,
    rows,
    // Undefined for a row whose name is being written, as it has no name button then.
    names: () => rows().map(row => row.querySelector('.layer-name')?.textContent),
    change: (next: WidgetRecord[]) =>
      act(async () => {
        shown = next;
        redraw();
      }),
  };
}

/**
 * From back to front, the order of a document's widgets. Five is one more than the panel shows
 * without a filter field.
 */
const five = [
  widget('Back'),
  widget('b', 'goal'),
  widget('c', 'goal', { visible: false }),
  widget('d', 'text'),
  widget('Front'),
];

it('lists the front one first, and finds widgets by their name or their kind', async () => {
  const list = await show(five);
  expect(list.names()).toEqual(['Front', 'd', 'c', 'b', 'Back']);
  expect(list.page.textContent).toContain('{0} מתוך {1} מוצגים'.replace('{0}', '4').replace('{1}', '5'));

  await list.fill('סינון שכבות', ' BACK ');
  expect(list.names()).toEqual(['Back']);
  // The two goal widgets are named b and c, so only the name of their kind can match.
  await list.fill('סינון שכבות', newWidget('goal').name);
  expect(list.names()).toEqual(['c', 'b']);
  expect(list.rows()[0]!.getAttribute('draggable')).toBe('false');
  await list.fill('סינון שכבות', 'nobody');
  expect(list.page.textContent).toContain('אין רכיב בשם הזה.');

  // With the field goes what was typed in it.
  await list.change(five.slice(1));
  expect(list.find('סינון שכבות')).toBeNull();
  expect(list.names()).toHaveLength(4);
  expect(list.rows()[0]!.getAttribute('draggable')).toBe('true');
});

// Spaces at the ends go, a blank name counts as none, and 100 letters are cut to 80. Escape drops
// what was typed; leaving the field keeps it.
it.each([
  ['Enter', ' New name ', ['rename b New name']],
  ['Enter', '   ', []],
  ['Enter', 'x'.repeat(100), [`rename b ${'x'.repeat(80)}`]],
  ['Escape', 'New name', []],
  ['Tab', 'New name', ['rename b New name']],
])('ends a new name by %s', async (key, typed, expected) => {
  // Stands for the page's own key handling, which must not hear the key that ends the name.
  const elsewhere = vi.fn();
  window.addEventListener('keydown', elsewhere);
  const list = await show([widget('a'), widget('b')], { renameId: 'b' });
  const field = list.find('שם חדש לרכיב')!;
  expect(document.activeElement).toBe(field);
  await list.fill('שם חדש לרכיב', typed);
  await act(async () => {
    // A key event made by a script doesn't move the focus, so leaving by Tab is played by a blur.
    if (key === 'Tab') field.blur();
    else field.dispatchEvent(new KeyboardEvent('keydown', { key, bubbles: true, cancelable: true }));
  });
  expect(list.told).toEqual(expected);
  expect(list.find('שם חדש לרכיב')).toBeNull();
  expect(elsewhere).not.toHaveBeenCalled();
  window.removeEventListener('keydown', elsewhere);
});

it('takes a row to another place, and nothing that is dragged from elsewhere', async () => {
  const list = await show(five);
  // Gives back whether the row prevented the default, which for dragover is how a browser learns
  // that a drop is allowed.
  const drag = async (type: string, row: number, clientY = 0) => {
    const event = new MouseEvent(type, { bubbles: true, cancelable: true, clientY });
    Object.assign(event, { dataTransfer: { setData() {} } });
    const element = list.rows()[row]!;
    // happy-dom lays nothing out, so the row is given a place: from 100 to 140, with its middle at
    // 120. A clientY of 110 is above it, 130 below.
    element.getBoundingClientRect = () => new DOMRect(0, 100, 200, 40);
    await act(async () => void element.dispatchEvent(event));
    return event.defaultPrevented;
  };

  // No row has been picked up yet, as when a file is dragged in.
  expect(await drag('dragover', 1, 110)).toBe(false);
  await drag('drop', 1);
  expect(list.told).toEqual([]);

  await drag('dragstart', 0);
  expect(await drag('dragover', 0, 110)).toBe(false);
  expect(await drag('dragover', 2, 110)).toBe(true);
  expect(list.rows()[2]!.dataset.drop).toBe('above');
  await drag('dragover', 3, 130);
  await drag('drop', 3);
  expect(list.told).toEqual(['reorder Front b below']);

  // Another window deletes it in the middle of the drag, whose end nobody hears of then.
  await drag('dragstart', 0);
  await list.change(five.slice(0, 4));
  // Front was the dragged row and is gone, so the drag counts as over and the next row refuses it.
  expect(await drag('dragover', 1, 110)).toBe(false);
});
