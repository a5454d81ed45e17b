/*
 * Feeds host messages into takeMessage one after another and checks the state that comes out: the
 * feed, the queues of alerts, clips and entrances, and the times of demos and stops. The states
 * are built up from emptyStage without any mocks, because the time is handed in as an argument.
 * Where nothing should change, toBe asks for the very same object, which a copy with equal
 * contents would fail.
 */
import { expect, test } from 'vitest';
import type { ActionPlay, LiveAlert, VipPlay } from '@/core/model/events/events';
import type { HostMessage } from '@/core/model/live/live';
import type { WidgetKind, WidgetRecord, WidgetSettings } from '@/core/model/widgets/widget';
import {
  acceptsAlert,
  demoAtOf,
  dropUnwatched,
  emptyStage,
  endAction,
  enterStream,
  takeMessage,
} from './stageState';

const rect = { x: 0, y: 0, w: 10, h: 10 };
const widget = (kind: WidgetKind, settings: WidgetSettings = {}, id: string = kind): WidgetRecord => ({
  id,
  kind,
  settings,
  name: '',
  visible: true,
  scale: 1,
  rect: { portrait: rect, landscape: rect },
});
const hidden = (shown: WidgetRecord): WidgetRecord => ({ ...shown, visible: false });
const user = { id: 'noa', name: 'Noa', avatar: '' };
const alert = (id: number, change: Partial<LiveAlert> = {}): LiveAlert => ({
  id,
  kind: 'gift',
  user,
  text: 'Rose',
  coins: 1,
  ...change,
});
/**
 * The clock is the place of the message, counted from 1: the fifth message is taken at 5, which
 * the tests of demos and stops read back from demoAt and stopAt.
 */
const take = (widgets: WidgetRecord[], ...messages: HostMessage[]) =>
  messages.reduce((state, message, now) => takeMessage(state, message, widgets, now + 1), emptyStage);
const alertMessages = (count: number): HostMessage[] =>
  Array.from({ length: count }, (_, i) => ({ t: 'alert', alert: alert(i + 1) }));
const ids = (queue: { id: unknown }[] | undefined) => queue?.map(({ id }) => id);

test('an overlay that stays open forgets the events of the last stream', () => {
  const first = enterStream(take([], ...alertMessages(3)), 100);
  expect(first.feed).toHaveLength(3);
  expect(enterStream(first, 100)).toBe(first);
  expect(enterStream(first, 200).feed).toEqual([]);
});

test('who was only there for a test leaves the feed again', () => {
  const test = alert(2, { user: { ...user, id: 'test_viewer' } });
  const messages: HostMessage[] = [
    { t: 'alert', alert: alert(1) },
    { t: 'alert', alert: test },
  ];
  expect(ids(take([], ...messages).feed)).toEqual([2, 1]);
  expect(ids(take([], ...messages, { t: 'testsOver' }).feed)).toEqual([1]);
});

test('an alert enters the feed, and the queue only where a widget wants it', () => {
  const full = take([widget('alerts')], ...alertMessages(50));
  expect(full.feed).toHaveLength(40);
  expect(full.feed[0]?.id).toBe(50);
  // Of 50 alerts a queue of 20 keeps the first, which is on screen, and the 19 latest, 32 to 50.
  // The feed has no such head and simply keeps the newest 40.
  expect(ids(full.alerts)).toEqual([1, ...Array.from({ length: 19 }, (_, i) => i + 32)]);
  const unwanted = take([hidden(widget('alerts')), widget('alerts', { minCoins: 2 })], ...alertMessages(3));
  expect([unwanted.feed.length, unwanted.alerts.length]).toEqual([3, 0]);
});

// Without minCoins a gift needs at least 1 coin, so one of 0 is refused. Follows, shares and
// subscriptions depend on their own switch alone, whatever their coins.
test.each<[WidgetSettings, Partial<LiveAlert>, boolean]>([
  [{}, { coins: 0 }, false],
  [{ minCoins: '100' }, { coins: 99 }, false],
  [{ minCoins: '100' }, { coins: 100 }, true],
  [{ gifts: false }, { coins: 100 }, false],
  [{ follows: false }, { kind: 'follow', coins: 0 }, false],
  [{ follows: false }, { kind: 'share', coins: 0 }, true],
  [{ subs: false }, { kind: 'subscribe', coins: 0 }, false],
])('alerts widget with %j and %j', (settings, change, accepted) => {
  expect(acceptsAlert(widget('alerts', settings), alert(1, change))).toBe(accepted);
  expect(acceptsAlert(widget('feed', settings), alert(1, change))).toBe(false);
});

const action = (id: number, screen?: number, text = '', more: Partial<ActionPlay> = {}): HostMessage => ({
  t: 'action',
  play: { id, screen, text, kind: 'media', url: '', duration: 0, volume: 1, worth: 0, ...more },
});

test('a screen holds what plays and as many waiting as its owner allows', () => {
  // Widget a comes first and owns screen 2, so its limit of 1 counts: clip 1 plays, 2 waits and 3
  // is turned away. The second clip with id 1 replaces the first in its place, and no widget shows
  // screen 3.
  const screens = [widget('screen', { screen: 2, maxQueue: 1 }, 'a'), widget('screen', { screen: 2 }, 'b')];
  const { actions } = take(
    screens,
    action(1, 2),
    action(2, 2),
    action(3, 2),
    action(1, 2, 'new'),
    action(4, 3),
  );
  expect(actions).toEqual({ 2: [expect.objectContaining({ id: 1, text: 'new' }), expect.anything()] });

  const many = Array.from({ length: 200 }, (_, i) => action(i, 0));
  const queued = (maxQueue: unknown) => take([widget('screen', { maxQueue })], ...many).actions[1]?.length;
  // Each length is the limit plus the clip on screen: undefined, '0' and 'x' fall back to 30, 500
  // is cut to 100, and -4 is raised to 1.
  expect([undefined, '0', 500, -4, 'x'].map(queued)).toEqual([31, 31, 101, 2, 31]);
});

test('where too much waits, a rose gives way to a great gift, and all gifts to what the streamer has ordered', () => {
  // An undefined worth handed over here overrides the 0 that action fills in, and so marks an
  // order of the streamer.
  const gift = (id: number, worth: number | undefined) => action(id, 1, '', { worth });
  const queued = (...plays: HostMessage[]) =>
    ids(take([widget('screen', { maxQueue: 2 })], gift(1, 1), gift(2, 5), gift(3, 5), ...plays).actions[1]);
  expect(queued(gift(4, 5))).toEqual([1, 2, 3]);
  // Clips 2 and 3 are worth 5 each: 4 with 1000 drives out the later one, 3, and then 5 with 1
  // finds nothing weaker. Clip 1 is worth little too, but it is on screen.
  expect(queued(gift(4, 1000), gift(5, 1))).toEqual([1, 2, 4]);
  const ordered = [4, 5, 6].map(id => gift(id, undefined));
  // Clip 4 drives out 3, and 5 drives out 2. For 6 no gift is left to go, so the queue grows past
  // its limit rather than lose an order.
  expect(queued(...ordered, gift(7, 1000))).toEqual([1, 4, 5, 6]);
  // A goal that was reached, or a guest who has come, waits on while roses pour in.
  const [goal, great] = [gift(4, 0), gift(5, 1000)];
  expect(queued(goal)).toEqual([1, 2, 3]);
  // Gift 3 drives out 2, and the great one drives out 3; the goal with its worth of 0 is passed
  // over both times.
  const withGoal = [gift(1, 1), goal, gift(2, 5), gift(3, 9), great];
  expect(ids(take([widget('screen', { maxQueue: 2 })], ...withGoal).actions[1])).toEqual([1, 4, 5]);
});

test('of automations that are switched off nothing begins any more', () => {
  const rule = (id: number, screen: number) => action(id, screen, '', { automatic: true });
  const widgets = [widget('screen', { screen: 1 }, 'a'), widget('screen', { screen: 2 }, 'b')];
  const plays = [rule(1, 1), rule(2, 1), action(3, 1), action(4, 2), rule(5, 2)];
  const { actions } = take(widgets, ...plays, { t: 'automationsOff' });
  // Clip 1 is automatic too but already plays, so it may finish; 2 and 5 only wait, and go.
  expect([ids(actions[1]), ids(actions[2])]).toEqual([[1, 3], [4]]);
});

test('the first visible widget of a screen alone says when a play is over', () => {
  const [a, b] = [widget('screen', { screen: 2 }, 'a'), widget('screen', { screen: 2 }, 'b')];
  const state = take([a, b], action(1, 2), action(2, 2));
  // Widget b shows the same screen but comes second, so its word doesn't count. Neither does the
  // end of clip 2, which isn't at the head of the queue.
  expect(endAction(state, [a, b], 'b', 1)).toBe(state);
  expect(endAction(state, [a, b], 'a', 2)).toBe(state);
  expect(ids(endAction(state, [a, b], 'a', 1).actions[2])).toEqual([2]);
  expect(ids(endAction(state, [hidden(a), b], 'b', 1).actions[2])).toEqual([2]);
  expect(dropUnwatched(state, [hidden(a), b])).toBe(state);
  expect(dropUnwatched(state, [hidden(a), hidden(b)]).actions).toEqual({});
});

test('entrances wait only while a VIP widget is there to show them', () => {
  const vip: HostMessage = { t: 'vip', play: { id: 1, media: '', text: '' } satisfies VipPlay };
  const state = take([widget('vip')], vip);
  expect(ids(state.vips)).toEqual([1]);
  expect(dropUnwatched(state, [hidden(widget('vip'))]).vips).toEqual([]);
  expect(take([hidden(widget('vip'))], vip)).toBe(emptyStage);
});

test('what a removed comment has brought leaves the stage, shown or waiting', () => {
  const widgets = [widget('vip'), widget('screen')];
  const says = (id: number, text: string): HostMessage => ({
    t: 'action',
    play: { id, kind: 'alert', url: '', text, duration: 5, volume: 1 },
  });
  const entrance: HostMessage = { t: 'vip', play: { id: 3, media: '', text: 'rude' } };
  const shown = take(widgets, says(1, 'rude'), says(2, 'hello'), entrance);
  const after = takeMessage(shown, { t: 'unsaid', texts: ['rude'] }, widgets, 9);
  expect([ids(after.actions[1]), after.vips]).toEqual([[2], []]);
  expect(takeMessage(after, { t: 'unsaid', texts: ['rude'] }, widgets, 9)).toBe(after);
});

test('a stop empties every queue and is known to the widgets; the feed stays', () => {
  const widgets = [widget('alerts'), widget('screen')];
  const state = take(widgets, ...alertMessages(2), action(1), { t: 'demo', target: 'alerts' }, { t: 'stop' });
  expect(state).toMatchObject({ alerts: [], vips: [], actions: {}, stopAt: 5, demoAt: { alerts: 4 } });
  expect(state.feed).toHaveLength(2);
});

test('a demo reaches a kind, one widget, or the widget of a link', () => {
  const state = take(
    [],
    { t: 'demo', target: 'top-gifts' },
    { t: 'demo', target: 'giftGallery' },
    { t: 'demo', target: 'w_1' },
  );
  const at = (kind: WidgetKind, id: string) => demoAtOf(state, widget(kind, {}, id));
  // The prefix link- is dropped before the look-up, which finds 1. Widget w_1 is reached by its
  // kind at 2 and by its id at 3, and the later time counts.
  expect([at('leaderboard', 'link-top-gifts'), at('giftGallery', 'w_2'), at('giftGallery', 'w_1')]).toEqual([
    1, 2, 3,
  ]);
  expect(at('leaderboard', 'w_3')).toBeUndefined();
});
