// @vitest-environment happy-dom
import { act, type ReactNode, useRef } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { initialLiveState } from '@/core/live/liveState';
import { newWidget } from '@/core/model/widgets/newWidget';
import { pageAudio } from '@/core/sound/pageAudio';
import { useStillAt } from '@/core/time/motion';
import { useNow } from '@/core/time/useNow';
import { useTicker } from '@/core/time/useTicker';
import { type CanvasSize, useCanvasSize } from '@/overlay/reactions/canvasSize';
import type { WidgetFeature, WidgetViewProps } from '@/overlay/widgetContract';
import { Stage, type StageProps } from './Stage';
import { playSoundFile } from './stageAudio';
import { loadWidgetFeature } from './widgetFeatures';

// Checks what a view can rely on from the stage: when it is drawn again, what its clocks say,
// whether sounds play and when a canvas hears its size. Three small views, chosen by widget kind,
// write what they receive into shared arrays. The client never sends anything, so changes come
// only through the props given to draw. Fake time starts at 1,000,000, and Layout replaces the
// browser's ResizeObserver, so sizes are reported only when a test asks.
vi.mock('./widgetFeatures', () => ({ loadWidgetFeature: vi.fn() }));

/** Lays out nothing: the test says how large an element is, and when the browser reports. */
class Layout {
  /**
   * Emptied before each test, so that observers of an earlier stage are no longer told.
   */
  static all: Layout[] = [];
  /**
   * One number per element, used as width and height alike; an element without an entry measures
   * 0.
   */
  static sizes = new Map<Element, number>();
  /**
   * Elements observed since the last report. A browser reports a newly observed element once even
   * if its size never changes, and this set does the same.
   */
  due = new Set<Element>();
  constructor(private readonly tell: (entries: ResizeObserverEntry[]) => void) {
    Layout.all.push(this);
  }
  observe = (element: Element) => this.due.add(element);
  unobserve = (element: Element) => this.due.delete(element);
  disconnect = () => this.due.clear();
  /**
   * Each observer hears of the changed elements, observed by it or not, and of its own due ones.
   * The Set keeps an element that is both from appearing twice.
   */
  static report(...changed: Element[]) {
    for (const observer of Layout.all) {
      const entries = [...new Set([...changed, ...observer.due])].map(target => {
        const width = Layout.sizes.get(target) ?? 0;
        return { target, contentRect: { width, height: width } } as unknown as ResizeObserverEntry;
      });
      // Cleared before telling, so that what the callback begins to observe stays due for the next
      // report.
      observer.due.clear();
      if (entries.length) observer.tell(entries);
    }
  }
}

let root: Root;
let drawn: WidgetViewProps[];
/**
 * One row per drawing of Clock: the still's moment or null, then the two running clocks.
 */
let times: (number | null)[][];
let told: CanvasSize[];

/**
 * Of the games it reads only the timer, which decides what draws it again.
 */
function Plain(props: WidgetViewProps): ReactNode {
  drawn.push(props);
  return <b>{props.games.timer.remainingMs}</b>;
}

function Clock(): ReactNode {
  times.push([useStillAt(), useNow(true), useTicker(true, 2_000_000)]);
  return null;
}

/** Draws nothing until the timer runs. */
function Painting({ games: { timer } }: WidgetViewProps): ReactNode {
  const canvas = useRef<HTMLCanvasElement>(null);
  // Called while there may be no canvas yet, so the hook has to notice one that is mounted by a
  // later drawing.
  useCanvasSize(canvas, size => told.push(size));
  return timer.running && <canvas ref={canvas} />;
}

/**
 * A kind missing here, such as hangman, needs a loader of its own in the test.
 */
const views = { wheel: Plain, timer: Clock, giveaway: Painting };
const widgetOf = (kind: keyof typeof views) => ({ ...newWidget(kind), id: kind });
const widget = widgetOf('wheel');
const { games, stats, music } = initialLiveState;
const fixed: StageProps = {
  widgets: [widget],
  orientation: 'portrait',
  preview: false,
  client: { onMessage: () => () => {} },
  wheelSegments: [],
  automations: [],
  games,
  stats,
  music,
};
const draw = (more: Partial<StageProps> = {}) => act(async () => root.render(<Stage {...fixed} {...more} />));
const pass = (ms: number) => act(async () => vi.advanceTimersByTime(ms));

const panel = async () => ({ default: () => null });

beforeEach(() => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  // Has to be in place before the stage mounts and creates its observers.
  vi.stubGlobal('ResizeObserver', Layout);
  vi.useFakeTimers({ now: 1_000_000 });
  vi.mocked(loadWidgetFeature).mockImplementation(async kind => ({
    view: async () => ({ default: views[kind as keyof typeof views] }),
    panel,
  }));
  [drawn, times, told, Layout.all] = [[], [], [], []];
  root = createRoot(document.body.appendChild(document.createElement('div')));
});
afterEach(async () => {
  await act(async () => root.unmount());
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

test('a view is drawn for the games that it reads and for its own settings, not for others and not when it is moved', async () => {
  await draw();
  const [first] = drawn;
  await draw({ games: { ...games, giveaway: { ...games.giveaway, entries: 9 } } });
  // A new record with the same settings object, as when a widget is only moved or scaled, so the
  // view's own widget object stays the same.
  await draw({ widgets: [{ ...widget, scale: 3, visible: true }] });
  expect(drawn).toEqual([first]);
  await draw({ games: { ...games, timer: { ...games.timer, remainingMs: 7 } } });
  // The second drawing came from the timer alone; the giveaway and the scale had added none.
  expect([drawn.length, document.querySelector('b')?.textContent]).toEqual([2, '7']);
  await draw({ widgets: [{ ...widget, settings: { title: 'x' } }] });
  expect(drawn.at(-1)?.widget.settings.title).toBe('x');
});

test('a view whose code comes late shows the game as it is by then', async () => {
  let arrive: (feature: WidgetFeature) => void = () => {};
  vi.mocked(loadWidgetFeature).mockReturnValue(new Promise(resolve => (arrive = resolve)));
  const widgets = [newWidget('hangman')];
  await draw({ widgets });
  await draw({ widgets, games: { ...games, timer: { ...games.timer, remainingMs: 7 } } });
  await act(async () => arrive({ view: async () => ({ default: Plain }), panel }));
  // The timer changed while there was no view to draw, and the late view ends on 7 rather than on
  // the figure of the first drawing.
  expect(document.querySelector('b')?.textContent).toBe('7');
});

test('in a still no time passes, and afterwards the clocks are right at once', async () => {
  const widgets = [widgetOf('timer')];
  await draw({ widgets, freeze: true });
  await pass(5000);
  // 5,000 ms went by, but the clocks stay at the moment when the still began.
  expect(times.at(-1)).toEqual([1_000_000, 1_000_000, 1_000_000]);
  await draw({ widgets });
  // No time passes between drawing and looking, so the clocks are right without waiting for their
  // next tick.
  expect(times.at(-1)).toEqual([null, 1_005_000, 1_005_000]);
  await pass(3000);
  expect(times.at(-1)?.[1]).toBe(1_008_000);
  await draw({ widgets, freeze: true });
  // A second still takes the moment at which it begins, not that of the first.
  expect(times.at(-1)).toEqual([1_008_000, 1_008_000, 1_008_000]);
});

test('a preview makes no sound', async () => {
  const play = vi.spyOn(pageAudio, 'playSound').mockReturnValue();
  const sound = { url: 'a.mp3', volume: 1 };
  await draw({ preview: true });
  playSoundFile(sound);
  expect(play).not.toHaveBeenCalled();
  // Without preview the stage is no longer silent, and the cleanup of its effect lifts the
  // silence. The sound is played from outside any view, so the silence holds beyond the stage's
  // own tree.
  await draw();
  playSoundFile(sound);
  expect(play).toHaveBeenCalledOnce();
});

test('a canvas that comes late hears the unit that the stage has now, and hears it once when a window is pulled', async () => {
  const widgets = [widgetOf('giveaway')];
  await draw({ widgets });
  const stage = document.querySelector('.stage')!;
  // The test's page doesn't hand variables down.
  vi.spyOn(window, 'getComputedStyle').mockReturnValue((stage as HTMLElement).style);
  await draw({ widgets, games: { ...games, timer: { ...games.timer, running: true } } });
  const canvas = document.querySelector('canvas')!;
  const layOut = (width: number) => {
    // The canvas keeps its size throughout, so a later message to it can only come from the unit.
    Layout.sizes.set(stage, width).set(canvas, 100.5);
    Layout.report(canvas, stage);
  };
  layOut(720);
  // The stage is 720 wide and the unit is 2, so one unit is a 360th of the width; 1080 gives 3
  // below.
  expect(told).toMatchObject([{ w: 100.5, unit: 2 }]);
  // Three widths with no time between them, as when a window is pulled. The canvas hears nothing
  // until time passes, and then only the last unit.
  for (const width of [800, 900, 1080]) layOut(width);
  // Names no changed element, so only elements observed since the last report are reported.
  Layout.report();
  expect(told).toHaveLength(1);
  await pass(200);
  expect(told.slice(1)).toMatchObject([{ w: 100.5, unit: 3 }]);
});
