/** What the gift gallery shows: whose list it is, which gift's turn it is, and what is celebrated. */
import type { ChatUser } from '@/core/model/events/events';
import { shuffled } from '@/core/model/games/chance';
import type { GalleryState, GiftGoal } from '@/core/model/gifts/gallery';
import {
  type GoalProgress,
  litGoalsNotSeen,
  normalizeGiftName,
  sortByCountThenTime,
  viewerKey,
  weekMs,
  weekStartUtc,
} from '@/core/model/gifts/giftGoals';
import { graphemesOf } from '@/core/model/text/textDirection';
import { translate, translatedOnce } from '@/core/model/text/translate';
import type { GallerySettings } from './settings';

/** One week of the gallery, as TikTok tells it or as the host has counted it. */
export type GalleryWeek = Omit<GalleryState, 'synced'>;

// ---- Where the gifts and figures come from ------------------------------------------------------------------

export interface GallerySource {
  goals: readonly GiftGoal[];
  week: GalleryWeek | null;
  /** Read from TikTok. */
  synced: boolean;
  /** It is to be read from TikTok, and hasn't been yet. */
  waiting: boolean;
  league: string;
  leagueIcon: string;
}

export function resolveGallerySource(
  { source, goals, typed, league }: Pick<GallerySettings, 'source' | 'goals' | 'typed' | 'league'>,
  gallery: GalleryState | undefined,
  now: number,
): GallerySource {
  const synced = gallery?.synced;
  if (source === 'auto' && synced && synced.items.length > 0 && now < synced.periodEnd) {
    const { items, periodStart, periodEnd, gifts, completeAt } = synced;
    return {
      goals: items,
      week: { periodStart, periodEnd, gifts, completeAt, tiktokSignals: true },
      synced: true,
      waiting: false,
      league: league || synced.league,
      leagueIcon: league ? '' : synced.leagueIcon,
    };
  }
  // A list that the streamer has written is shown until TikTok's is there; the usual one would be invented.
  const waiting = source === 'auto' && !typed;
  return { goals, week: gallery ?? null, synced: false, waiting, league, leagueIcon: '' };
}

/** When what is shown changes by time alone: a week is over, the one that is shown or that read from TikTok. */
export function nextGalleryEnd(gallery: GalleryState | undefined, now: number): number | null {
  const ends = [gallery?.periodEnd ?? 0, gallery?.synced?.periodEnd ?? 0].filter(end => end > now);
  return ends.length > 0 ? Math.min(...ends) : null;
}

export function emptyGalleryWeek(now: number): GalleryWeek {
  const periodStart = weekStartUtc(now);
  return { periodStart, periodEnd: periodStart + weekMs, gifts: {}, completeAt: 0, tiktokSignals: false };
}

const sampleViewers = translatedOnce((): ChatUser[] =>
  Object.entries({
    noa: translate('נועה'),
    itay: translate('איתי'),
    dana: translate('דנה'),
    omer: translate('עומר'),
  }).map(([id, name]) => ({ id, name, avatar: '' })),
);

/** How much of its goal each of the first gifts has reached in a preview. */
const sampleLeadShares = [1, 0.7, 0.4, 0.15];

export function sampleGalleryWeek(goals: readonly GiftGoal[], now: number): GalleryWeek {
  const viewers = sampleViewers();
  const gifts = goals.slice(0, sampleLeadShares.length).map(({ gift, goal }, i) => {
    const count = Math.max(1, Math.round(goal * sampleLeadShares[i]!));
    // Picture and value are those of the list of gifts.
    const entry = { gift, leaders: [{ user: viewers[i]!, count, at: now - i }] };
    return [normalizeGiftName(gift), entry] as const;
  });
  return { ...emptyGalleryWeek(now), gifts: Object.fromEntries(gifts) };
}

export const galleryHasAny = (week: GalleryWeek | null, goals: readonly GiftGoal[]): boolean =>
  week !== null && goals.some(({ gift }) => Object.hasOwn(week.gifts, normalizeGiftName(gift)));

// ---- Whose turn it is ---------------------------------------------------------------------------------------

/** Gives every index of a list once before any comes again. */
export interface ShuffleBag {
  left: readonly number[];
  last: number | null;
}

export const emptyShuffleBag: ShuffleBag = { left: [], last: null };

type Chance = () => number;

export const shuffleIndices = (count: number, chance: Chance): number[] =>
  shuffled([...Array(count).keys()], { random: chance });

export function drawFromBag(
  bag: ShuffleBag,
  count: number,
  chance: Chance,
): { pick: number; bag: ShuffleBag } {
  if (count <= 1) return { pick: 0, bag: { left: [], last: 0 } };
  let left = bag.left.filter(index => index < count);
  if (left.length === 0 || left.length < bag.left.length) {
    left = shuffleIndices(count, chance);
    if (left[0] === bag.last) left.push(left.shift()!);
  }
  const [pick = 0, ...rest] = left;
  return { pick, bag: { left: rest, last: pick } };
}

/** The place of the gift that follows; never the one that is shown already, as long as there are others. */
export function drawNext(
  bag: ShuffleBag,
  count: number,
  shown: number,
  chance: Chance,
): { pick: number; bag: ShuffleBag } {
  const drawn = drawFromBag(bag, count, chance);
  return drawn.pick === shown ? drawFromBag(drawn.bag, count, chance) : drawn;
}

/** The first gift of which somebody has sent more, and how many. */
export function firstRise(
  before: ReadonlyMap<string, number>,
  rows: readonly GoalProgress[],
): { key: string; added: number } | null {
  const risen = rows.find(({ key, sent }) => sent > (before.get(key) ?? 0));
  return risen ? { key: risen.key, added: risen.sent - (before.get(risen.key) ?? 0) } : null;
}

// ---- What is celebrated -------------------------------------------------------------------------------------

export type GalleryPartyNews =
  | { kind: 'gift'; row: GoalProgress }
  | { kind: 'takeover'; row: GoalProgress; from: ChatUser }
  | { kind: 'complete' };

export type GalleryParty = GalleryPartyNews & { id: number };

/** How the gallery stood at a moment. */
export interface GalleryMoment {
  /** When its week began; nothing is celebrated that another week brings along. */
  period: number;
  /** Who holds each gift that is lit. */
  holders: ReadonlyMap<string, ChatUser | null>;
  complete: boolean;
  /** While a test plays. */
  testing: boolean;
}

export const galleryMoment = (
  rows: readonly GoalProgress[],
  moment: Omit<GalleryMoment, 'holders'>,
): GalleryMoment => ({
  ...moment,
  holders: new Map(rows.filter(({ lit }) => lit).map(({ key, sponsor }) => [key, sponsor])),
});

export function newParties(
  before: GalleryMoment | null,
  now: GalleryMoment,
  rows: readonly GoalProgress[],
): GalleryPartyNews[] {
  const testEnded = before?.testing && !now.testing;
  if (!before || before.period !== now.period || testEnded) return [];
  const parties: GalleryPartyNews[] = litGoalsNotSeen(new Set(before.holders.keys()), rows).map(row => ({
    kind: 'gift',
    row,
  }));
  for (const row of rows) {
    const from = before.holders.get(row.key);
    if (from && row.sponsor && viewerKey(from) !== viewerKey(row.sponsor))
      parties.push({ kind: 'takeover', row, from });
  }
  if (now.complete && !before.complete) parties.push({ kind: 'complete' });
  return parties;
}

/** The one that is shown counts too: on a wild evening it makes room for the newest. */
export const mostParties = 6;

// ---- A test: somebody sends a gift until it is lit ----------------------------------------------------------

export const galleryTestViewer = translatedOnce(
  (): ChatUser => ({ id: 'test_viewer', name: translate('צופה לבדיקה'), avatar: '' }),
);

export const galleryTestStepMs = 650;
/** What is shown at the end stays for a moment after its celebration. */
export const galleryTestRestMs = 1500;

/** The gift that is shown, where it can still be lit, else the first one that can. */
export const galleryTestTarget = (
  shown: GoalProgress | null,
  order: readonly GoalProgress[],
): GoalProgress | null => (shown && !shown.lit ? shown : (order.find(({ lit }) => !lit) ?? order[0] ?? null));

/** The week after each step of the test. The real one isn't touched. */
export function galleryTestWeeks(target: GoalProgress, base: GalleryWeek, now: number): GalleryWeek[] {
  const { key, gift, image, coins, goal, lit } = target;
  const start = lit ? 0 : target.sent;
  const steps = Math.max(1, Math.min(5, goal - start));
  const tester = galleryTestViewer();
  const known = Object.hasOwn(base.gifts, key) ? base.gifts[key] : undefined;
  const others = lit ? [] : (known?.leaders ?? []).filter(({ user }) => viewerKey(user) !== tester.id);
  return Array.from({ length: steps }, (_, i) => {
    const count = start + Math.round(((goal - start) * (i + 1)) / steps);
    const at = now + (i + 1) * galleryTestStepMs;
    const leaders = sortByCountThenTime([...others, { user: tester, count, at }]).slice(0, 3);
    return { ...base, completeAt: 0, gifts: { ...base.gifts, [key]: { gift, image, coins, leaders } } };
  });
}

/** A name for a narrow place. One letter too many stays, as the mark for a cut is no shorter. */
export function shortName(text: string, most = 14): string {
  const name = text.trim();
  const letters = graphemesOf(name);
  return letters.length > most + 1 ? `${letters.slice(0, most).join('')}…` : name;
}

// ---- All gifts in a row -------------------------------------------------------------------------------------

/** In frame units. The row is drawn for one size and grows with its box, so there is always room for as many. */
export const stripSizes = { width: 320, letters: 10 } as const;
/** Of one gift with the gap after it, in letters. */
export const galleryTickerCellEm = 7.4;

export const stripCapacity = Math.max(
  1,
  Math.floor(stripSizes.width / (stripSizes.letters * galleryTickerCellEm)),
);
