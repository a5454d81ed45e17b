// @vitest-environment happy-dom
import { act, type ReactNode, useContext, useEffect } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { LiveAlert } from '@/core/model/events/events';
import type { GamesState, HostMessage, MusicState } from '@/core/model/live/live';
import { emptyLiveStats, type StatsRecord } from '@/core/model/live/stats';
import type { WidgetKind, WidgetRecord, WidgetSettings } from '@/core/model/widgets/widget';
import type { WidgetFeature, WidgetViewProps } from '@/overlay/widgetContract';
import { likesContext } from './likes';
import { Stage, type StageProps } from './Stage';
import { useTopGiftShow } from './topGiftShow';
import { Turns, TurnsContext } from './turns';
import { loadWidgetFeature } from './widgetFeatures';

// Mounts the real stage in a page made by happy-dom, with fake time and a replaced feature loader,
// so that by default each kind is drawn by the same Probe. Probe notes what it gets in variables
// that the tests share, and draws its widget's id as text, by which tests find its box. Data goes
// in as props through draw, or as host messages through say, which calls the listener that the
// stage left with the fake client. Each test therefore draws before it says anything. Time moves
// only through pass, and beforeEach clears all notes.
vi.mock('./widgetFeatures', () => ({ loadWidgetFeature: vi.fn() }));

/** What each widget was last given, how often it was drawn, and what it is to do. */
let given: Record<string, WidgetViewProps>;
/**
 * Counted by widget id. Drawings that throw aren't counted.
 */
let draws: Record<string, number>;
/** How many alerts there were at each drawing. */
let feeds: number[];
/**
 * The ids whose Probe throws. Probe asks at each drawing, so a test can break or mend a mounted
 * widget by changing the set in place.
 */
let broken: Set<string>;
/**
 * Entries of like batches, added up over all mounted Probes: one entry heard by two widgets makes
 * 2.
 */
let likes: number;

/**
 * Stands in for the views. Its effect subscribes once per mount, since the likes emitter stays the
 * same for the life of the stage.
 */
function Probe(props: WidgetViewProps): ReactNode {
  const { id } = props.widget;
  const { subscribe } = useContext(likesContext);
  useEffect(
    () =>
      subscribe(batch => {
        likes += batch.length;
      }),
    [subscribe],
  );
  const show = useTopGiftShow();
  // Thrown before anything is noted, so a failed drawing leaves `given`, `draws` and `feeds` as
  // they were.
  if (broken.has(id)) throw new Error('odd settings');
  given[id] = props;
  draws[id] = (draws[id] ?? 0) + 1;
  feeds.push(props.feed.length);
  // While a top gift is shown its name takes the place of the id, in each widget whatever its
  // kind.
  return <b>{show?.gift ?? id}</b>;
}

const rect = { x: 10, y: 20, w: 30, h: 40 };
/**
 * The two places differ only in x, 10 and 50, so the left edge of a box tells which orientation
 * was used.
 */
const widget = (id: string, kind: WidgetKind, settings: WidgetSettings = {}): WidgetRecord => ({
  id,
  kind,
  settings,
  name: '',
  visible: true,
  scale: 2,
  rect: { portrait: rect, landscape: { ...rect, x: 50 } },
});

let root: Root;
/**
 * Set while a stage is subscribed; afterEach relies on it being undefined again after unmounting.
 */
let listener: ((message: HostMessage) => void) | undefined;
const client: StageProps['client'] = {
  onMessage: heard => {
    listener = heard;
    return () => (listener = undefined);
  },
};
const fixed: Omit<StageProps, 'widgets' | 'stats'> = {
  orientation: 'portrait',
  client,
  preview: false,
  games: {} as GamesState,
  music: {} as MusicState,
  wheelSegments: [],
  automations: [],
};

/**
 * Renders into the same root each time, so a second call updates the mounted stage and keeps its
 * state. What is in `more` comes last and wins. The async act also lets the promised views arrive
 * before the test goes on.
 */
const draw = (widgets: WidgetRecord[], more: Partial<StageProps> = {}) =>
  act(async () => root.render(<Stage {...fixed} stats={emptyLiveStats} widgets={widgets} {...more} />));
const say = (message: HostMessage) => act(async () => listener!(message));
const pass = (ms: number) => act(async () => vi.advanceTimersByTime(ms));
/**
 * In document order, which need not be the order in which they lie over each other. Hidden and
 * failed widgets have no box; one without a view has an empty one.
 */
const boxes = () => [...document.querySelectorAll<HTMLElement>('.stage-widget')];
/**
 * Worth 5 coins, which is below the minCoins of 9 that one of the tests sets.
 */
const gift = (id: number): LiveAlert => ({
  id,
  kind: 'gift',
  user: { id: 'noa', name: 'Noa', avatar: '' },
  text: 'Rose',
  coins: 5,
});

const panel = async () => ({ default: () => null });

// Fake timers are installed before the root exists, so that what the stage schedules waits for
// pass. The loader is reset first because a test may have left it with another answer.
beforeEach(() => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  vi.useFakeTimers();
  vi.spyOn(console, 'error').mockImplementation(() => {});
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const feature: WidgetFeature = { view: async () => ({ default: Probe }), panel };
  vi.mocked(loadWidgetFeature).mockReset().mockResolvedValue(feature);
  [given, draws, feeds, broken, likes] = [{}, {}, [], new Set(), 0];
  document.body.innerHTML = '<div></div>';
  root = createRoot(document.body.firstElementChild!);
});
// Unmounts while fake timers and spies are still in place, so that cleanups meet the same
// surroundings as their effects did.
afterEach(async () => {
  await act(async () => root.unmount());
  expect(listener).toBeUndefined();
  vi.useRealTimers();
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

test('visible widgets stand in their places, in the look of the profile', async () => {
  const widgets = [
    widget('a', 'viewers', { clip: true, 'lk.font': 'bebas', 'lk.textMode': 'rainbow' }),
    { ...widget('b', 'chat'), visible: false },
    widget('c', 'fireworks', { clip: 'yes' }),
  ];
  await draw(widgets, { orientation: 'landscape', theme: { style: 'neon', accent: '22C3E6' } });
  const stage = document.querySelector<HTMLElement>('.stage')!;
  expect(stage.dataset.theme).toBe('neon');
  // The hexadecimal pairs 22, C3 and E6 are 34, 195 and 230.
  expect(stage.style.getPropertyValue('--w-accent-rgb')).toBe('34, 195, 230');
  // Three tenths of the way to white: 34 + 0.3 × 221 is about 100, 195 + 0.3 × 60 is 213, and 230
  // + 0.3 × 25 is 237.5, rounded to 238.
  expect(stage.style.getPropertyValue('--w-accent-2')).toBe('rgb(100, 213, 238)');
  // The hidden b has no box. Fireworks take no scale although theirs is 2, and a clip of 'yes'
  // cuts nothing off, since only `true` counts.
  expect(
    boxes().map(box => [box.textContent, box.style.left, box.style.transform, box.style.overflow]),
  ).toEqual([
    ['a', '50%', 'scale(2)', 'hidden'],
    ['c', '50%', '', ''],
  ]);
  expect(boxes()[0]?.dataset).toMatchObject({ lkFont: 'true', tm: 'rainbow' });
  await draw(widgets, { theme: { style: 'neon', accent: 'red' } });
  // A colour name isn't six hexadecimal digits, so the default accent is used.
  expect(stage.style.getPropertyValue('--w-accent')).toBe('rgb(255, 45, 85)');
});

test('a widget that is put behind the others moves no element, which would play its animations again', async () => {
  const [a, b, c] = [widget('a', 'text'), widget('b', 'text'), widget('c', 'text')];
  // Reads the stacking from zIndex, because the elements themselves are to stay where they are in
  // the document.
  const fromBelow = () =>
    boxes()
      .toSorted((one, other) => Number(one.style.zIndex) - Number(other.style.zIndex))
      .map(box => box.textContent);
  await draw([a, b, c]);
  const before = boxes();
  const moved = new MutationObserver(() => {});
  moved.observe(document.querySelector('.stage')!, { childList: true });
  await draw([c, a, b]);
  expect([fromBelow(), moved.takeRecords()]).toEqual([['c', 'a', 'b'], []]);
  expect(boxes()).toEqual(before);
  await draw([widget('d', 'text'), c, b]);
  expect(fromBelow()).toEqual(['d', 'c', 'b']);
});

test('clips and alerts go on where another profile shows them, too, and all else there begins anew', async () => {
  const profile = (name: string) => [
    widget(`${name} vip`, 'vip'),
    widget(`${name} alerts`, 'alerts'),
    widget(`${name} text`, 'text'),
    widget(`${name} screen`, 'screen', { screen: 3 }),
    widget(`${name} copy`, 'screen', { screen: 3 }),
  ];
  await draw(profile('a'));
  const before = boxes();
  await draw(profile('b').toReversed());
  // Boxes still in the document were kept by React, along with the state of their views; the
  // others were replaced.
  const stay = before.filter(box => box.isConnected);
  // Only the text widget, number 2, lost its box. The two widgets for screen 3 are paired in the
  // order of the new list, which is reversed, so 'b copy' gets the box of 'a screen'.
  expect(stay.map(box => [before.indexOf(box), box.textContent])).toEqual([
    [0, 'b vip'],
    [1, 'b alerts'],
    [3, 'b copy'],
    [4, 'b screen'],
  ]);
});

test('of two widgets for alerts each keeps what it plays where they change places, or one goes', async () => {
  const [gifts, follows] = [widget('gifts', 'alerts'), widget('follows', 'alerts')];
  await draw([gifts, follows]);
  const boxOf = (id: string) => boxes().find(box => box.textContent === id);
  const before = ['gifts', 'follows'].map(boxOf);
  await draw([follows, gifts]);
  // Here the ids are known from before, so each box follows its id and not its place in the list.
  expect(['gifts', 'follows'].map(boxOf)).toEqual(before);
  await draw([follows, { ...gifts, visible: false }]);
  expect(boxOf('follows')).toBe(before[1]);
  await draw([follows]);
  expect(boxOf('follows')).toBe(before[1]);
  // Whatever waits there goes on in another profile all the same.
  await draw([widget('others', 'alerts')]);
  expect(boxOf('others')).toBe(before[1]);
});

test('a new record of equal figures draws nothing again, a new figure only who reads it', async () => {
  const widgets = [widget('a', 'viewers'), widget('b', 'leaderboard')];
  // The clone shares no object with the last record, so only a comparison by value can find the
  // two equal.
  const stats = (change: Partial<StatsRecord>) => ({
    stats: structuredClone({ ...emptyLiveStats, ...change }),
  });
  await draw(widgets, stats({ viewers: 1 }));
  const before = { ...draws };
  await draw(widgets, stats({ viewers: 1 }));
  expect(draws).toEqual(before);
  await draw(widgets, stats({ viewers: 2 }));
  // The leaderboard doesn't read the number of viewers and keeps its count.
  expect(draws).toEqual({ ...before, a: before.a! + 1 });
});

test('alerts play one after the other, for the widgets that accept them, until everything is stopped', async () => {
  await draw([widget('a', 'alerts'), widget('b', 'alerts', { minCoins: 9 }), widget('c', 'alerts')]);
  await say({ t: 'alert', alert: gift(1) });
  await say({ t: 'alert', alert: gift(2) });
  const playing = () => ['a', 'b', 'c'].map(id => given[id]?.alert?.id);
  // The gift of 5 coins is too small for b, which plays nothing but still gets both alerts in its
  // feed.
  expect(playing()).toEqual([1, undefined, 1]);
  expect(given.b?.feed).toHaveLength(2);
  await pass(4500);
  expect(playing()).toEqual([2, undefined, 2]);
  expect(given.a?.stopAt).toBeUndefined();
  await say({ t: 'stop' });
  expect(playing()).toEqual([undefined, undefined, undefined]);
  // Fake time stands still between the message and this line, so the two moments are exactly
  // equal.
  expect(given.a?.stopAt).toBe(Date.now());
});

test('plays go on when their widget reports them over', async () => {
  await draw([widget('a', 'vip'), widget('b', 'screen', { screen: 3 }), widget('c', 'text')]);
  for (const id of [1, 2]) {
    await say({ t: 'vip', play: { id, media: '', text: '' } });
    const play = { id, screen: 3, kind: 'media', url: '', text: '', duration: 0, volume: 1 } as const;
    await say({ t: 'action', play });
  }
  // The stage hands the same callbacks to each widget, so those of a can also report for b; the
  // first argument of onActionDone names the widget. No time passes in this test, so the reports
  // alone move the queues on.
  const { onVipDone, onActionDone } = given.a!;
  expect([given.a?.vip?.id, given.b?.action?.id]).toEqual([1, 1]);
  await act(async () => onVipDone(1));
  await act(async () => onActionDone('b', 1));
  expect([given.a?.vip?.id, given.b?.action?.id]).toEqual([2, 2]);
  // The text widget is given neither clips nor actions, so its props stayed equal throughout.
  expect(draws.c).toBe(1);
});

test('a scene that comes on air plays the clip that called it, and not those of long ago', async () => {
  await draw([widget('a', 'screen')]);
  const hidden = vi.spyOn(document, 'hidden', 'get');
  const hide = (isHidden: boolean) => {
    hidden.mockReturnValue(isHidden);
    return act(async () => void document.dispatchEvent(new Event('visibilitychange')));
  };
  await hide(true);
  for (const id of [1, 2]) {
    const play = { id, kind: 'media', url: '', text: '', duration: 0, volume: 1 } as const;
    await say({ t: 'action', play });
    // When the page is shown again the first clip is 11,300 ms old and the second 300 ms; only the
    // second still plays.
    await pass(id === 1 ? 11_000 : 300);
  }
  await hide(false);
  expect(given.a?.action?.id).toBe(2);
});

test('on a busy canvas alerts come while the figures of others wait', async () => {
  const figures = new Turns();
  // With an empty `wait`, whoever queues for the turn of figures is never called, as if the canvas
  // stayed busy.
  vi.spyOn(figures, 'wait').mockReturnValue();
  const widgets = [widget('a', 'alerts'), widget('b', 'feed')];
  await act(async () =>
    root.render(
      <TurnsContext value={{ figures, plays: new Turns(0) }}>
        <Stage {...fixed} stats={emptyLiveStats} widgets={widgets} />
      </TurnsContext>,
    ),
  );
  await say({ t: 'alert', alert: gift(1) });
  await pass(100);
  // An alerts widget takes its feed in the turn of plays, so it has the gift already; the feed
  // widget still holds the empty list.
  expect([given.a?.feed.length, given.b?.feed.length]).toEqual([1, 0]);
});

test('likes and gifts on trial reach the views without drawing the stage again', async () => {
  await draw([widget('a', 'likeFountain'), widget('b', 'topGift')]);
  await say({ t: 'likes', likes: [{ id: 'noa', name: 'Noa', avatar: '', count: 3 }] });
  // One entry reached two Probes, which makes 2; its count of 3 plays no part.
  expect([likes, draws.a]).toEqual([2, 1]);
  await say({ t: 'topGiftShow', show: { gift: 'Lion', image: '', coins: 29_999 } });
  await pass(10_000);
  await say({ t: 'topGiftShow', show: { gift: 'Rose', image: '', coins: 1 } });
  // The second gift has its full 15,000 ms from its own start. Had the time of the first still
  // run, the show would have ended 5,000 ms after the change.
  await pass(14_999);
  expect(boxes()[1]?.textContent).toBe('Rose');
  await pass(1);
  expect(boxes()[1]?.textContent).toBe('b');
});

test('the halo flares once for each event, and not late for what came before or while nobody looked', async () => {
  await draw([widget('a', 'text')]);
  await say({ t: 'alert', alert: gift(0) });
  await draw([widget('a', 'text', { 'lk.glowOn': true, 'lk.glowAnim': 'flare' })]);
  const flares = () => document.querySelector('.gl-halo')?.hasAttribute('data-gl-flare');
  expect(flares()).toBe(false);
  await say({ t: 'alert', alert: gift(1) });
  const first = document.querySelector('.gl-halo');
  await say({ t: 'demo', target: 'text' });
  expect(flares()).toBe(true);
  // A new element starts its animation from the beginning, which an attribute that is merely set
  // again would not do.
  expect(document.querySelector('.gl-halo')).not.toBe(first);
  await pass(1200);
  const hidden = vi.spyOn(document, 'hidden', 'get').mockReturnValue(true);
  await say({ t: 'alert', alert: gift(2) });
  hidden.mockReturnValue(false);
  // Draws the widget again now that the page is visible, without a new event: the halo's key looks
  // up demos by kind, here text, and not by the id a.
  await say({ t: 'demo', target: 'a' });
  expect(flares()).toBe(false);
});

test('no halo flares because an alert is over', async () => {
  await draw([widget('a', 'alerts', { 'lk.glowOn': true, 'lk.glowAnim': 'flare' })]);
  const flares = () => document.querySelector('.gl-halo')?.hasAttribute('data-gl-flare');
  await say({ t: 'alert', alert: gift(1) });
  expect(flares()).toBe(true);
  await pass(4500);
  expect(given.a?.alert).toBeNull();
  // The key was 0|1|1 while the alert played. Once it is over the newest id in the feed takes its
  // place, which is 1 too, so the key is unchanged.
  expect(flares()).toBe(false);
});

test('a widget that fails disappears alone and comes back', async () => {
  broken.add('a');
  await draw([widget('a', 'text'), widget('b', 'text')]);
  expect(boxes().map(box => box.textContent)).toEqual(['b']);
  await pass(2000);
  expect(boxes()).toHaveLength(1);
  broken.clear();
  await pass(2000);
  // Nothing is broken since 2,000 ms, yet the widget is still away at 4,000 ms and back only by
  // 6,000 ms: tries don't come every 2,000 ms.
  expect(boxes()).toHaveLength(1);
  await pass(2000);
  expect(boxes().map(box => box.textContent)).toEqual(['a', 'b']);
});

test('a widget that new settings have broken is left alone for a while, and leaves no timer behind', async () => {
  await draw([widget('a', 'text')]);
  const timers = vi.getTimerCount();
  broken.add('a');
  // Probe asks `has` once per drawing, so the calls count the attempts, failed ones included.
  const tries = vi.spyOn(broken, 'has');
  await draw([widget('a', 'text', { text: 'odd' })]);
  // React itself draws a second time before it gives up.
  expect([boxes().length, tries.mock.calls.length, vi.getTimerCount() - timers]).toEqual([0, 2, 1]);
  broken.clear();
  // The new record is also what Failsafe retries on, so the widget returns without waiting and the
  // pending timer goes.
  await draw([widget('a', 'text', { text: 'good' })]);
  expect([boxes().length, vi.getTimerCount() - timers]).toEqual([1, 0]);
});

test('a view whose code could not be fetched is fetched again; a kind without a view draws nothing', async () => {
  vi.mocked(loadWidgetFeature).mockRejectedValueOnce(new Error('the host restarts'));
  await draw([widget('a', 'podium')]);
  // The box stands while its view is missing; only the content waits.
  expect(boxes()[0]?.textContent).toBe('');
  await pass(2000);
  expect(boxes()[0]?.textContent).toBe('a');
  vi.mocked(loadWidgetFeature).mockResolvedValue(null);
  await draw([widget('b', 'bingo')]);
  expect(boxes()[0]?.childElementCount).toBe(0);
});

test('a view whose code comes late begins where its widget began, and misses nothing', async () => {
  let arrive: (feature: WidgetFeature) => void = () => {};
  // The promise runs its function at once, so `arrive` is the real resolver before the stage is
  // drawn.
  vi.mocked(loadWidgetFeature).mockReturnValue(new Promise(resolve => (arrive = resolve)));
  await draw([widget('a', 'giftFeed')]);
  await say({ t: 'alert', alert: gift(1) });
  expect(feeds).toEqual([]);
  await act(async () => arrive({ view: async () => ({ default: Probe }), panel }));
  await say({ t: 'alert', alert: gift(2) });
  // The first drawing gets the empty feed of the widget's beginning, the next catches up with gift
  // 1, and the last brings gift 2.
  expect(feeds).toEqual([0, 1, 2]);
});

test('the timer gets its title as it is to be shown', async () => {
  await draw([widget('a', 'timer'), widget('b', 'timer', { title: '' })]);
  // Only a missing title is replaced by the default.
  expect([given.a, given.b].map(props => props?.widget.settings.title)).toEqual(['סאבאתון', '']);
});
