/**
 * The queue of an alerts widget: which alerts become cards, how long each one stays, which ones are counted into one
 * card, and who has to wait. Pure: the widget keeps the state and the clock.
 */
import type { AlertKind, ChatUser, LiveAlert } from '@/core/model/events/events';
import { formatNumber } from '@/core/model/text/numbers';
import { translate, translatedOnce } from '@/core/model/text/translate';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { fillTokens, type TextPart } from '@/overlay/text/textParts';
import { alertKindSettings } from './settings';

// ---- Tiers --------------------------------------------------------------------------------------------------

/** What a gift must be worth, in coins. */
export const alertTierFloors = { common: 0, rare: 10, epic: 100, legend: 1000, mythic: 10_000 } as const;
export type AlertTier = keyof typeof alertTierFloors;

/** Seconds that a card of the tier stays longer. */
export const alertTierExtra: Record<AlertTier, number> = {
  common: 0,
  rare: 0,
  epic: 1,
  legend: 2,
  mythic: 4,
};

export const alertTierLabels = translatedOnce(
  (): Record<AlertTier, string> => ({
    common: translate('רגיל¦common'),
    rare: translate('נדיר'),
    epic: translate('אפי'),
    legend: translate('אגדי'),
    mythic: translate('מיתי'),
  }),
);

const tiersFromTheTop = (Object.keys(alertTierFloors) as AlertTier[]).reverse();

export const alertTierOf = (coins: number): AlertTier =>
  tiersFromTheTop.find(tier => alertTierFloors[tier] <= coins) ?? 'common';

// ---- Cards --------------------------------------------------------------------------------------------------

/** One alert, on screen or waiting for it. Times are in milliseconds; `shownAt` and `until` are 0 while it waits. */
export interface AlertCard {
  id: number;
  kind: AlertKind;
  user: ChatUser;
  gift: string;
  image: string;
  /** Gifts, repeats included. */
  count: number;
  coins: number;
  tier: AlertTier;
  /** How many repeats were counted into the card. */
  folds: number;
  /** Shown once more: nothing was given, so it counts into no card and none into it. */
  replayed?: true;
  shownAt: number;
  until: number;
  /** How long it stays once it is shown. */
  stay: number;
  /** Its last arrival or repeat. */
  touched: number;
}

/** Only gifts rise above the lowest tier. */
export const isBigGift = ({ tier }: AlertCard): boolean => tier === 'legend' || tier === 'mythic';

export const splitTemplate = (
  template: string,
  { name, gift, count, coins }: { name: string; gift: string; count: number; coins: number },
): TextPart[] => fillTokens(template, { name, gift, count: formatNumber(count), coins: formatNumber(coins) });

/** The text of a gift alert is the gift's name, " ×" and the count. */
export function parseGiftText(text: string, count = 1): { gift: string; count: number } {
  const [, gift, times] = /^(.+) ×(\d+)$/s.exec(text) ?? [];
  return gift === undefined ? { gift: text, count } : { gift, count: Number(times) };
}

const stayOf = (settings: WidgetSettings, kind: AlertKind, tier: AlertTier): number =>
  (alertKindSettings(settings, kind).seconds + alertTierExtra[tier]) * 1000;

/** The alert's card, or null when the streamer doesn't want one. */
export function makeAlert(alert: LiveAlert, settings: WidgetSettings): AlertCard | null {
  const { id, kind, user, coins, image = '' } = alert;
  const { on, minCoins } = alertKindSettings(settings, kind);
  if (!on || coins < minCoins) return null;
  const isGift = kind === 'gift';
  const tier = isGift ? alertTierOf(coins) : 'common';
  return {
    id,
    kind,
    user,
    image,
    ...(isGift ? parseGiftText(alert.text, alert.count) : { gift: '', count: 0 }),
    coins,
    tier,
    folds: 0,
    replayed: alert.replayed,
    shownAt: 0,
    until: 0,
    stay: stayOf(settings, kind, tier),
    touched: 0,
  };
}

// ---- The queue ----------------------------------------------------------------------------------------------

export interface AlertQueueState {
  /** On screen, oldest first. */
  shown: readonly AlertCard[];
  /** In line, oldest first. */
  waiting: readonly AlertCard[];
  /** When the last card of each kind came on screen. */
  fired: Partial<Record<AlertKind, number>>;
}

export const emptyAlertQueue: AlertQueueState = { shown: [], waiting: [], fired: {} };

export interface AlertQueueLimits {
  /** Cards on screen at once; never more than three. */
  max: number;
  /** Cards that may wait. */
  queueMax: number;
  /** A repeat within this time is counted into the card that is there. */
  foldMs: number;
  /** The least time on screen while others wait. */
  hurryMs: number;
}

export const alertQueueLimits: AlertQueueLimits = { max: 3, queueMax: 20, foldMs: 4000, hurryMs: 2200 };

const lastMomentMs = 400;

/** The same for repeats of a viewer's gift. Nobody follows twice, so the other kinds have none. */
export function alertFoldKey({ kind, user, gift, replayed }: AlertCard): string | null {
  return kind === 'gift' && !replayed ? `${user.id || user.uid || user.name}|${gift}` : null;
}

function foldAlert(card: AlertCard, repeat: AlertCard, now: number, settings: WidgetSettings): AlertCard {
  const coins = card.coins + repeat.coins;
  const tier = alertTierOf(coins);
  const stay = stayOf(settings, 'gift', tier);
  return {
    ...card,
    image: card.image || repeat.image,
    count: card.count + repeat.count,
    coins,
    tier,
    folds: card.folds + 1,
    until: card.until && Math.max(card.until, now + stay),
    stay,
    touched: now,
  };
}

/** The state after a card arrived. */
export function enqueueAlert(
  state: AlertQueueState,
  card: AlertCard,
  now: number,
  settings: WidgetSettings,
  limits: AlertQueueLimits = alertQueueLimits,
): AlertQueueState {
  const { shown, waiting, fired } = state;
  const key = alertFoldKey(card);
  const first = key
    ? [...shown, ...waiting].find(each => alertFoldKey(each) === key && now - each.touched < limits.foldMs)
    : undefined;
  if (first) {
    const folded = foldAlert(first, card, now, settings);
    const replace = (cards: readonly AlertCard[]) => cards.map(each => (each === first ? folded : each));
    return { ...state, shown: replace(shown), waiting: replace(waiting) };
  }

  const lastShown = fired[card.kind];
  const { cooldown } = alertKindSettings(settings, card.kind);
  if (lastShown !== undefined && now - lastShown < cooldown * 1000) return state;

  const line = inLine([...waiting, { ...card, touched: now }], limits);
  return pumpAlertQueue({ ...state, waiting: line }, now, limits);
}

/** Where one too many waits, the oldest is given up, but no great gift for the roses that pour in after it. */
function inLine(cards: AlertCard[], { queueMax }: AlertQueueLimits): AlertCard[] {
  if (cards.length <= queueMax) return cards;
  const givenUp = cards.find(card => !isBigGift(card)) ?? cards[0];
  return cards.filter(card => card !== givenUp);
}

/** Takes cards off the screen whose time is over and shows those that wait; the same state when nothing changed. */
export function pumpAlertQueue(
  state: AlertQueueState,
  now: number,
  limits: AlertQueueLimits = alertQueueLimits,
): AlertQueueState {
  const places = Math.min(3, Math.max(1, limits.max));
  const staying = state.shown.filter(card => card.until > now);
  const next = state.waiting.slice(0, Math.max(0, Math.ceil(places - staying.length)));
  const waiting = state.waiting.slice(next.length);
  const shown = [...staying, ...next.map(card => ({ ...card, shownAt: now, until: now + card.stay }))].map(
    card => (waiting.length > 0 ? hurried(card, now, limits) : card),
  );
  if (next.length === 0 && sameCards(shown, state.shown)) return state;
  const fired = { ...state.fired, ...Object.fromEntries(next.map(({ kind }) => [kind, now])) };
  return { shown, waiting, fired };
}

/** With others in line a card leaves early, but never before it could be read. */
function hurried(card: AlertCard, now: number, { hurryMs }: AlertQueueLimits): AlertCard {
  const until = Math.max(card.shownAt + hurryMs, now + lastMomentMs);
  return until < card.until ? { ...card, until } : card;
}

const sameCards = (cards: readonly AlertCard[], others: readonly AlertCard[]): boolean =>
  cards.length === others.length && cards.every((card, position) => card === others[position]);

/** When the next card leaves the screen, if one is there. */
export function nextAlertExpiry({ shown }: AlertQueueState): number | undefined {
  return shown.length > 0 ? Math.min(...shown.map(({ until }) => until)) : undefined;
}
