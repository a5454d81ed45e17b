import type { ActionPlay, LiveAlert, VipPlay } from '@/core/model/events/events';
import type { HostMessage } from '@/core/model/live/live';
import { clampNumber } from '@/core/model/text/format';
import { isTestViewer } from '@/core/model/viewers/testViewer';
import { screenNumberOf, type WidgetRecord } from '@/core/model/widgets/widget';
import { dropHead, pruneScreens, pushCapped, type ScreenQueues } from '@/overlay/queues/queue';

/** What the stage remembers of the host's messages. The head of each queue is on screen. */
export interface StageState {
  /** Names the stream that the feed tells of; 0 before the first. */
  stream: number;
  /** Newest first. */
  feed: LiveAlert[];
  alerts: LiveAlert[];
  vips: VipPlay[];
  actions: ScreenQueues<ActionPlay>;
  /** When a demo of a kind, a widget or a link was last asked for. */
  demoAt: Record<string, number>;
  /** When everything on screen was last stopped. */
  stopAt?: number;
}

export const emptyStage: StageState = { stream: 0, feed: [], alerts: [], vips: [], actions: {}, demoAt: {} };

const feedLength = 40;
const queueLength = 20;

/** The state after a message, or the same one when the message doesn't concern it. */
export function takeMessage(
  state: StageState,
  message: HostMessage,
  widgets: readonly WidgetRecord[],
  now: number,
): StageState {
  switch (message.t) {
    case 'alert': {
      const { alert } = message;
      const feed = [alert, ...state.feed.slice(0, feedLength - 1)];
      const accepted = widgets.some(widget => acceptsAlert(widget, alert));
      return {
        ...state,
        feed,
        alerts: accepted ? pushCapped(state.alerts, alert, queueLength) : state.alerts,
      };
    }
    case 'vip':
      return widgets.some(showsVips)
        ? { ...state, vips: pushCapped(state.vips, message.play, queueLength) }
        : state;
    case 'action':
      return takeAction(state, message.play, widgets);
    case 'demo':
      return { ...state, demoAt: { ...state.demoAt, [message.target]: now } };
    case 'stop':
      return { ...state, alerts: [], vips: [], actions: {}, stopAt: now };
    case 'automationsOff':
      return keepPlays(state, (play, place) => place === 0 || !('automatic' in play));
    case 'unsaid':
      return keepPlays(state, ({ text }) => !message.texts.includes(text));
    case 'testsOver': {
      // On a quiet stream they would stand among the latest for an hour.
      const feed = state.feed.filter(({ user }) => !isTestViewer(user));
      return feed.length < state.feed.length ? { ...state, feed } : state;
    }
    default:
      return state;
  }
}

/** Clips and entrances of which this isn't true end, or don't begin. */
export function keepPlays(
  state: StageState,
  isWanted: (play: ActionPlay | VipPlay, place: number) => boolean,
): StageState {
  const queues = Object.values(state.actions);
  if ([state.vips, ...queues].every(queue => queue.every(isWanted))) return state;
  const actions = Object.entries(state.actions).map(([screen, queue]) => [screen, queue.filter(isWanted)]);
  return { ...state, vips: state.vips.filter(isWanted), actions: Object.fromEntries(actions) };
}

/** An overlay may stay open from one stream to the next, on which the last one's events are no news. */
export const enterStream = (state: StageState, stream: number): StageState =>
  state.stream === stream ? state : { ...state, stream, feed: state.stream === 0 ? state.feed : [] };

/** Whether an alerts widget wants this alert, by its settings. */
export function acceptsAlert(widget: WidgetRecord, alert: LiveAlert): boolean {
  if (widget.kind !== 'alerts' || !widget.visible) return false;
  const { gifts, minCoins, follows, shares, subs } = widget.settings;
  switch (alert.kind) {
    case 'gift':
      return gifts !== false && alert.coins >= clampNumber(minCoins, 1, 0, Number.POSITIVE_INFINITY);
    case 'follow':
      return follows !== false;
    case 'share':
      return shares !== false;
    default:
      return subs !== false;
  }
}

const showsVips = (widget: WidgetRecord) => widget.kind === 'vip' && widget.visible;
const showsActions = (widget: WidgetRecord) => widget.kind === 'screen' && widget.visible;

/** Two widgets may show the same screen; the first one owns its queue and says when a play is over. */
const screenOwner = (widgets: readonly WidgetRecord[], screen: number): WidgetRecord | undefined =>
  widgets.find(widget => showsActions(widget) && screenNumberOf(widget) === screen);

function takeAction(state: StageState, play: ActionPlay, widgets: readonly WidgetRecord[]): StageState {
  const screen = play.screen || 1;
  const owner = screenOwner(widgets, screen);
  if (!owner) return state;
  const queue = state.actions[screen] ?? [];
  const same = queue.findIndex(({ id }) => id === play.id);
  if (same >= 0)
    return withScreen(
      state,
      screen,
      queue.map((waiting, index) => (index === same ? play : waiting)),
    );
  const mayWait = Math.min(100, Math.max(1, Number(owner.settings.maxQueue) || 30));
  return withScreen(state, screen, queue.length > mayWait ? makeRoom(queue, play) : [...queue, play]);
}

/**
 * Of the gifts that wait the one that is worth least gives way to a greater one, and of several the latest. What nobody has
 * paid for, such as the clip of a goal, gives way to the streamer's own orders alone. What is on screen stays.
 */
function makeRoom(queue: ActionPlay[], play: ActionPlay): ActionPlay[] {
  const isOrdered = play.worth === undefined;
  const givesWay = ({ worth }: ActionPlay) =>
    worth !== undefined && (isOrdered || (worth > 0 && worth < play.worth!));
  const weaker = queue.slice(1).filter(givesWay);
  const least = Math.min(...weaker.map(({ worth }) => worth!));
  const leaves = weaker.findLast(({ worth }) => worth === least);
  if (!leaves && !isOrdered) return queue;
  return [...queue.filter(waiting => waiting !== leaves), play];
}

const withScreen = (state: StageState, screen: number, queue: ActionPlay[]): StageState =>
  queue === state.actions[screen] ? state : { ...state, actions: { ...state.actions, [screen]: queue } };

/** Empties the queues that no visible widget plays from any more. */
export function dropUnwatched(state: StageState, widgets: readonly WidgetRecord[]): StageState {
  const screens = new Set(widgets.filter(showsActions).map(screenNumberOf));
  const actions = pruneScreens(state.actions, screens);
  const vips = state.vips.length === 0 || widgets.some(showsVips) ? state.vips : [];
  return actions === state.actions && vips === state.vips ? state : { ...state, actions, vips };
}

export function endAlert(state: StageState, id: LiveAlert['id']): StageState {
  const alerts = dropHead(state.alerts, id);
  return alerts === state.alerts ? state : { ...state, alerts };
}

export function endVip(state: StageState, id: VipPlay['id']): StageState {
  const vips = dropHead(state.vips, id);
  return vips === state.vips ? state : { ...state, vips };
}

export function endAction(
  state: StageState,
  widgets: readonly WidgetRecord[],
  widgetId: string,
  playId: ActionPlay['id'],
): StageState {
  const widget = widgets.find(({ id }) => id === widgetId);
  const screen = widget && screenNumberOf(widget);
  if (!screen || screenOwner(widgets, screen) !== widget) return state;
  return withScreen(state, screen, dropHead(state.actions[screen] ?? [], playId));
}

/** A demo may be meant for all widgets of a kind, for one widget, or for the widget of a link. */
export function demoAtOf(state: StageState, widget: WidgetRecord): number | undefined {
  const ofKind = state.demoAt[widget.kind];
  const ofWidget = state.demoAt[widget.id.replace(/^link-/, '')];
  return ofKind === undefined || ofWidget === undefined ? (ofKind ?? ofWidget) : Math.max(ofKind, ofWidget);
}
