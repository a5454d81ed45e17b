/*
 * Turns the streamer's list of gift goals and the gallery's state into rows, and the rows into
 * what is shown. parseGiftGoals reads the saved list, giftGoalProgress joins it with the week's
 * senders and the gift catalogue, and the functions for order, completion and texts work on the
 * resulting rows. Gifts are matched by normalizeGiftName throughout, so the keys of the state and
 * of the catalogue must have that form. Nothing here keeps state or reads the clock: callers pass
 * the time in and get new arrays back.
 */
import type { ChatUser, LiveUser } from '../events/events';
import { twoDigits } from '../text/format';
import { formatNumber } from '../text/numbers';
import type { GalleryGift, GalleryState, GiftGoal } from './gallery';

/** The weekly gift gallery: a gift lights up when one viewer has sent it as often as its goal says. */

export const maxGiftGoal = 9999;

/**
 * parseGiftGoals hands out copies of these entries, so a caller may edit its list without changing
 * the defaults.
 */
export const defaultGiftGoals: readonly GiftGoal[] = [
  { gift: 'Rose', goal: 30 },
  { gift: 'Finger Heart', goal: 20 },
  { gift: 'Doughnut', goal: 20 },
  { gift: 'Hand Heart', goal: 8 },
  { gift: 'Corgi', goal: 8 },
  { gift: 'Money Gun', goal: 6 },
  { gift: 'Galaxy', goal: 5 },
  { gift: 'Fireworks', goal: 3 },
  { gift: 'Whale diving', goal: 2 },
];

export interface GoalProgress {
  /**
   * The normalized name; litGoalsNotSeen compares it with the keys already seen.
   */
  key: string;
  gift: string;
  image: string;
  /** The value of one gift. */
  coins: number;
  goal: number;
  leader: GalleryGift['leaders'][number] | null;
  runnerUp: GalleryGift['leaders'][number] | null;
  /** How many the leader has sent. */
  sent: number;
  /**
   * Decides most of the row: a lit one has progress 1 and remaining 0, and only a lit one can have
   * a sponsor or a takeover above 0.
   */
  lit: boolean;
  /** Who lit it. */
  sponsor: ChatUser | null;
  /** From 0 to 1. */
  progress: number;
  remaining: number;
  /**
   * The price of all gifts still missing; also 0 when the price of the gift is unknown.
   */
  coinsToLight: number;
  /** How many another viewer must send to take a lit gift over. */
  takeover: number;
  unlitImage: string;
}

const pricePickModes = ['closest', 'cheapest', 'price', 'custom', 'random'] as const;
export type PricePickMode = (typeof pricePickModes)[number];

/**
 * Any unknown value falls back to "closest", so saved settings can be passed in unchecked.
 */
export const pricePickMode = (value: unknown): PricePickMode =>
  pricePickModes.find(mode => mode === value) ?? 'closest';

/** What gifts are matched by: names come with odd blanks and in any letter case. */
export const normalizeGiftName = (name: string): string => name.trim().replace(/\s+/g, ' ').toLowerCase();

/** An empty or unreadable text stands for the default list; a list without a usable entry stays empty. */
export function parseGiftGoals(value: unknown): GiftGoal[] {
  // Null means unreadable and brings the defaults, while an empty array is a choice that must
  // survive. Testing the length here would bring the defaults back to a streamer who removed every
  // goal.
  const list = readList(value);
  if (!list) return defaultGiftGoals.map(goal => ({ ...goal }));
  const goals = new Map<string, GiftGoal>();
  for (const entry of list) {
    if (typeof entry !== 'object' || entry === null) continue;
    const { gift: name, goal: count } = entry as { gift?: unknown; goal?: unknown };
    const gift = typeof name === 'string' ? name.trim() : '';
    // Takes numbers typed as text, too. A missing count becomes NaN and drops the entry below,
    // whereas null becomes 0 and is raised to 1.
    const goal = Math.round(Number(count));
    const key = normalizeGiftName(gift);
    // The first entry of a name wins, which also keeps the keys of the rows unique.
    if (!gift || goals.has(key) || !Number.isFinite(goal)) continue;
    goals.set(key, { gift, goal: Math.min(maxGiftGoal, Math.max(1, goal)) });
  }
  return [...goals.values()];
}

/**
 * JSON that parses but holds no array counts as unreadable, just like broken JSON.
 */
function readList(value: unknown): unknown[] | null {
  if (typeof value !== 'string' || !value.trim()) return null;
  try {
    const list: unknown = JSON.parse(value);
    return Array.isArray(list) ? list : null;
  } catch {
    return null;
  }
}

export const serializeGiftGoals = (goals: readonly GiftGoal[]): string =>
  JSON.stringify(goals.map(({ gift, goal }) => ({ gift, goal })));

export function giftGoalProgress(
  goals: readonly GiftGoal[],
  state: Pick<GalleryState, 'periodEnd' | 'gifts'> | null | undefined,
  catalogue: ReadonlyMap<string, { image: string; coins: number }>,
  now: number,
): GoalProgress[] {
  // Once the period has ended its numbers no longer count, so every goal starts from nothing even
  // before a new state arrives. The end itself already belongs to the next period.
  const gifts = state && now < state.periodEnd ? state.gifts : {};
  return goals.map(({ gift, goal }) => {
    const key = normalizeGiftName(gift);
    // Looks at own keys only: a gift named "constructor" would otherwise find what every object
    // inherits.
    const known = Object.hasOwn(gifts, key) ? gifts[key] : undefined;
    const listed = catalogue.get(key);
    // Takes the first two as they stand, so the leaders must already be sorted with the highest
    // count first, as sortByCountThenTime does.
    const [leader = null, runnerUp = null] = known?.leaders ?? [];
    const sent = leader?.count ?? 0;
    // An explicit flag in the state wins, even when it is false. Without one, a gift is lit by
    // TikTok's own mark or by a leader who has reached the goal.
    const lit = known?.lit ?? (known?.tiktokLit !== undefined || sent >= goal);
    // A price of 0 counts as unknown here and gives way to the catalogue's, which `??` would not
    // do.
    const coins = known?.coins || listed?.coins || 0;
    const remaining = lit ? 0 : Math.max(0, goal - sent);
    return {
      key,
      gift,
      image: known?.image || listed?.image || '',
      coins,
      goal,
      leader,
      runnerUp,
      sent,
      lit,
      sponsor: lit ? (known?.tiktokLit?.user ?? leader?.user ?? null) : null,
      progress: lit ? 1 : Math.min(1, sent / goal),
      remaining,
      coinsToLight: remaining * coins,
      takeover: lit ? Math.max(0, known?.takeover ?? 0) : 0,
      unlitImage: known?.unlitImage || known?.image || listed?.image || '',
    };
  });
}

/** The rows in the order in which the widget shows them, without those that it leaves out. */
export function orderGalleryRows(
  rows: readonly GoalProgress[],
  order: PricePickMode,
  showLit: boolean,
  withTakeovers = false,
): GoalProgress[] {
  const unlit = rows.filter(row => !row.lit);
  // With every gift lit there is nothing left to hide them behind, so all rows show whatever
  // showLit says.
  if (unlit.length === 0) return [...rows];
  // Sorting in place is fine because filter made a new array. Equal rows keep the order of the
  // goals, and so do all rows in the modes without a sort here.
  if (order === 'closest') unlit.sort((a, b) => b.progress - a.progress);
  if (order === 'cheapest') unlit.sort((a, b) => a.coinsToLight - b.coinsToLight);
  if (order === 'price') unlit.sort((a, b) => a.coins - b.coins);
  const lit = rows.filter(row => row.lit);
  if (showLit) return [...unlit, ...lit];
  if (!withTakeovers) return unlit;
  // What taking the gift over costs: 31 gifts of 1 coin come before 2 gifts of 299.
  const price = (row: GoalProgress) => row.takeover * row.coins;
  return [...unlit, ...lit.filter(row => row.takeover > 0).sort((a, b) => price(a) - price(b))];
}

export function isGoalPeriodDone(
  rows: readonly GoalProgress[],
  state: Pick<GalleryState, 'periodEnd' | 'completeAt'> | null | undefined,
  now: number,
): boolean {
  // `every` is true for an empty list, so without this a gallery with no goals would count as
  // done.
  if (rows.length === 0) return false;
  // A recorded completion holds until the period ends, even if a goal that is added or raised
  // later leaves a row unlit.
  if (state && now < state.periodEnd && state.completeAt > 0) return true;
  return rows.every(row => row.lit);
}

export const litGoalsNotSeen = (seen: ReadonlySet<string>, rows: readonly GoalProgress[]): GoalProgress[] =>
  rows.filter(row => row.lit && !seen.has(row.key));

/** All at once, so that a viewer may be called "{count}". */
const fill = (
  template: string,
  values: Readonly<Record<'gift' | 'count' | 'coins' | 'name', string>>,
): string => template.replace(/\{(gift|count|coins|name)\}/g, (_, key: keyof typeof values) => values[key]);

export const fillTakeoverText = (template: string, gift: string, row: GoalProgress): string =>
  fill(template, {
    gift,
    count: formatNumber(row.takeover),
    coins: formatNumber(row.takeover * row.coins),
    name: row.sponsor?.name ?? '',
  });

export function fillRemainingText(
  templates: { one: string; many: string },
  gift: string,
  row: GoalProgress,
): string {
  // A lit row has 0 remaining, but the sentence still asks for at least one gift.
  const count = Math.max(1, row.remaining);
  // No viewer belongs to this text, so "{name}" is replaced by itself and stays as typed.
  return fill(count === 1 ? templates.one : templates.many, {
    gift,
    count: formatNumber(count),
    coins: formatNumber(row.coinsToLight),
    name: '{name}',
  });
}

const dayMs = 86_400_000;
export const weekMs = 7 * dayMs;

/** The gallery's week begins on Monday at 00:00 UTC. */
export function weekStartUtc(time: number): number {
  const date = new Date(time);
  const midnight = Date.UTC(date.getUTCFullYear(), date.getUTCMonth(), date.getUTCDate());
  // getUTCDay counts from Sunday as 0. Adding 6 modulo 7 gives the days since Monday: 0 for
  // Monday, 6 for Sunday.
  return midnight - ((date.getUTCDay() + 6) % 7) * dayMs;
}

/**
 * The first of the three that isn't empty identifies the viewer; `||` is needed so that empty
 * strings are passed over.
 */
export const viewerKey = (user: LiveUser): string => user.uid || user.id || user.name;

/**
 * With equal counts the smaller `at` goes first. The list is copied, so the caller's order stays.
 */
export const sortByCountThenTime = <Leader extends { count: number; at: number }>(
  leaders: readonly Leader[],
): Leader[] => [...leaders].sort((a, b) => b.count - a.count || a.at - b.at);

/** `daysTemplate` holds "{0}" for the number of days. */
export function formatCountdown(msLeft: number, daysTemplate: string): string {
  // Part of a second is cut off, and time that has run out shows as zero instead of going
  // negative.
  const seconds = Math.max(0, Math.floor(msLeft / 1000));
  const days = Math.floor(seconds / 86_400);
  const [h, m, s] = [Math.floor(seconds / 3600) % 24, Math.floor(seconds / 60) % 60, seconds % 60].map(
    twoDigits,
  );
  return days > 0 ? `${daysTemplate.replace('{0}', String(days))} ${h}:${m}` : `${h}:${m}:${s}`;
}

/** How long the text stays as it is, and a moment more. */
export function countdownStepMs(msLeft: number): number {
  if (msLeft <= 0) return 0;
  // Above a day formatCountdown shows no seconds, so waking once a minute is enough.
  const step = msLeft > dayMs ? 60_000 : 1000;
  // The remainder is the time until the shown unit changes: 1500 ms gives 500, plus 5 to land just
  // past the change. On an exact multiple the remainder is 0, and a whole step stands in so that
  // the caller doesn't wake after only 5 ms.
  return (msLeft % step || step) + 5;
}
