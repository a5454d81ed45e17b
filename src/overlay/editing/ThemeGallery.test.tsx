// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { beforeEach, expect, it, vi } from 'vitest';
import { newWidget } from '@/core/model/widgets/newWidget';
import type { StageProps } from '@/overlay/stage/Stage';
import { cycleOption } from './cycleOption';
import { ThemeGallery } from './ThemeGallery';
import { hostPanel } from './testing/hostPanel';

/** Each stage writes what it is given, in place of drawing. */
vi.mock('@/overlay/stage/Stage', () => ({
  Stage: ({ widgets: [widget], freeze }: StageProps) => {
    // Counts renders over all tiles. The variable is declared further down, which works because
    // this runs only when a stage is drawn, after the module has been evaluated.
    drawings++;
    return <i data-still={freeze}>{JSON.stringify([widget!.visible, widget!.scale, widget!.settings])}</i>;
  },
}));

let drawings = 0;
const themes = ['gold', 'neon', 'glass'].map(id => ({ id, name: id.toUpperCase() }));
/** What the gallery wants to be told of each tile once it comes into view. */
let views: ((entries: { isIntersecting: boolean }[]) => void)[];

beforeEach(() => {
  // Emptied for each test, so that an index in `views` is the place of a tile in that test's
  // gallery.
  views = [];
  vi.stubGlobal(
    'IntersectionObserver',
    class {
      constructor(report: (typeof views)[number]) {
        // Keeps the callback instead of watching anything; a tile is in view only when a test
        // calls it.
        views.push(report);
      }
      observe() {}
      disconnect() {}
    },
  );
});

/**
 * The widget goes in hidden and at scale 2, so the tests can tell that a tile shows it visible and
 * at scale 1 regardless.
 */
const open = (settings: Record<string, unknown>) =>
  hostPanel(
    ({ widget, setSetting }) => (
      <ThemeGallery
        themes={themes}
        value={String(widget.settings.theme ?? '')}
        onPick={id => setSetting('theme', id)}
        widget={{ ...widget, visible: false, scale: 2 }}
      />
    ),
    'text',
    settings,
  );

it('steps round the designs, from the first one when the stored one is gone', async () => {
  const panel = await open({ theme: 'gone' });
  // A stored design that isn't in the list shows the first one's name, but no tile is checked for
  // it.
  expect(panel.page.querySelector('b')!.textContent).toBe('GOLD');
  expect(panel.page.querySelector(':checked')).toBeNull();
  await panel.press('העיצוב הבא');
  await panel.press('העיצוב הבא');
  await panel.press('העיצוב הבא');
  await panel.press('העיצוב הקודם');
  // Stepping on from the missing design counts from gold, so neon comes first. Then glass follows,
  // the end wraps round to gold, and one step back wraps to glass.
  expect(panel.writes).toEqual(['theme=neon', 'theme=glass', 'theme=gold', 'theme=glass']);
  // With no options there is nothing to step to, and the value comes back as it was.
  expect(cycleOption([], 'x', 1)).toBe('x');
});

it('draws the widget in a design once its tile is in view, and lets the one pointed at move', async () => {
  const panel = await open({ theme: 'gold', size: 5 });
  const stages = () => Array.from(panel.page.querySelectorAll<HTMLElement>('i'));
  expect(stages()).toEqual([]);
  // Only the second tile is reported, so neon alone is drawn.
  await act(async () => views[1]!([{ isIntersecting: true }]));
  // The design replaces `theme` in place and the other settings are kept, which is why `size` is
  // still 5.
  expect(stages().map(stage => stage.textContent)).toEqual(['[true,1,{"theme":"neon","size":5}]']);
  const still = () => stages()[0]!.dataset.still;
  expect(still()).toBe('true');
  const radio = panel.page.querySelectorAll('input')[1]!;
  // Focus counts as pointing, so keyboard users see the design move, too.
  await act(async () => radio.focus());
  expect(still()).toBe('false');
  await act(async () => radio.blur());
  expect(still()).toBe('true');
});

it('draws no tile anew when the panel is drawn with nothing changed', async () => {
  const root = createRoot(document.body.appendChild(document.createElement('div')));
  const widget = newWidget('text');
  // Each call passes new theme objects and new functions with equal contents, as a panel does when
  // it is drawn again. Only `size` changes what a tile shows.
  const render = (size: number) =>
    act(async () =>
      root.render(
        <ThemeGallery
          themes={themes.map(theme => ({ ...theme }))}
          value="gold"
          onPick={() => {}}
          widget={widget}
          tileSettings={theme => ({ theme, size })}
        />,
      ),
    );
  await render(5);
  // Brings all three tiles into view first; a tile out of view has no stage to count.
  for (const view of views) await act(async () => view([{ isIntersecting: true }]));
  drawings = 0;
  await render(5);
  expect(drawings).toBe(0);
  await render(6);
  // Another size changes the settings of each tile's widget, so all three stages are drawn once
  // more.
  expect(drawings).toBe(3);
  await act(async () => root.unmount());
});
