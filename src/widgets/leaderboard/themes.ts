/*
 * Holds the table of leaderboard designs and the helpers that turn a widget's stored settings into
 * what a board draws with. A stored id is looked up in the table, and the design found supplies
 * the accent, the layout, the place colours and the starting state of the effects. What the
 * streamer has set wins over the design for the effects, the glow colour and the first three
 * places. Older ids such as `card` are listed apart and have no entry in the table, so callers
 * must expect the lookup to find nothing. Importing the module also registers the glow defaults of
 * the leaderboard.
 */
import { colorOr, nonEmptyOr } from '@/core/model/text/format';
import { translate, translatedOnce } from '@/core/model/text/translate';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { registerGlow } from '@/overlay/looks';

/** What a board makes of a change; each can be switched by the streamer, and begins as the design has it. */
export type LeaderboardFx = 'gain' | 'shake' | 'leader' | 'trend' | 'bar';

/**
 * The settings key under which the streamer's switch for each effect is stored. The keys follow no
 * single pattern: `bar` is kept under `relBar`, so a key can't be built as `fx` plus the effect's
 * name. Changing a value here would leave switches that are already saved unread.
 */
export const leaderboardFxKeys: Record<LeaderboardFx, string> = {
  gain: 'fxGain',
  shake: 'fxShake',
  leader: 'fxLeader',
  trend: 'fxTrend',
  bar: 'relBar',
};

/**
 * What `leaderboardDesign` finds by id. The `id` is compared with the stored `design` setting, so
 * renaming one cuts off the boards that were saved with it.
 */
export interface LeaderboardDesign {
  id: string;
  name: string;
  description: string;
  /** The accent, as `#rrggbb`. */
  color: string;
  /** The first places on a stand, or all of them one below the other; `inferno` is a list among flames. */
  layout: 'list' | 'podium' | 'grandstand' | 'inferno';
  /** Of the places 1 to 10, as `#rrggbb`. */
  ranks: readonly string[];
  /**
   * Used for an effect only while its setting is unset or empty, see `leaderboardFxOn`.
   */
  fx: Record<LeaderboardFx, boolean>;
}

/**
 * Several designs hold this very object as their `fx`, while others spread it into a new one and
 * switch a few effects on. Changing a property at run time would therefore change all the designs
 * that share it.
 */
export const leaderboardFxOff: LeaderboardDesign['fx'] = {
  gain: false,
  shake: false,
  leader: false,
  trend: false,
  bar: false,
};

/** Gold, silver, bronze, and a colour for everyone behind them. */
export const defaultRankColors: readonly string[] = [
  '#ffd700',
  '#c0c0c0',
  '#cd7f32',
  '#47b8ff',
  '#2ee6a0',
  '#a88bff',
  '#ff6bd6',
  '#ffb648',
  '#7cf0ff',
  '#c6ff6b',
];

/** Each place burns in the colour of its flame. */
const infernoRanks = [
  ...['#ffc934', '#d6e6ff', '#ff4a3d', '#5fd0ff', '#a0ff5c'],
  ...['#d38aff', '#ff9bd0', '#79ffe9', '#ffd98a', '#efff7a'],
];
const neonRanks = [
  ...['#00f0ff', '#ff2bd6', '#b6ff3b', '#ffe14d', '#8f6bff'],
  ...['#ff7a2f', '#2bffb0', '#4da6ff', '#ff5c8a', '#c9f7ff'],
];
const foilRanks = [
  ...['#ffe37a', '#dfe9ff', '#ffb38a', '#9fe8ff', '#c5a6ff'],
  ...['#a6ffd8', '#ffa6d9', '#fff0a6', '#a6b8ff', '#d9ffa6'],
];
const velvetRanks = [
  ...['#f4c542', '#d7dbe4', '#d08a4e', '#c9a66b', '#b9a48c'],
  ...['#c58f7a', '#a9a38f', '#bfa07a', '#a8958f', '#b8ab8a'],
];
/**
 * Own colours for the first three places, then the defaults from the fourth on: `slice(3)` leaves
 * seven of the ten, which makes ten again.
 */
const standRanks = ['#ffb500', '#c0c0c0', '#cd7f32', ...defaultRankColors.slice(3)];
/**
 * Five separate colours, then the same grey for places 6 to 10.
 */
const pillRanks = ['#f5c518', '#b8bcc4', '#cd7f32', '#4a90d9', '#6c7a89', ...Array(5).fill('#55606d')];

/**
 * Wrapped in a function because the names and descriptions go through `translate`, which must not
 * run while the module is still loading. Read it by calling it, as `leaderboardDesign` does.
 */
export const leaderboardDesigns = translatedOnce((): readonly LeaderboardDesign[] => [
  {
    id: 'inferno',
    name: translate('אש'),
    description: translate('להבה בצבע אחר לכל מקום, מדרגות של אש'),
    color: '#ff6a00',
    layout: 'inferno',
    ranks: infernoRanks,
    fx: { ...leaderboardFxOff, gain: true, leader: true },
  },
  {
    id: 'neon-shards',
    name: translate('רסיסי ניאון'),
    description: translate('ניקוד שרץ, גל הדף ו־+N על כל עלייה, חצי מגמה ופס יחסי למוביל'),
    color: '#00f0ff',
    layout: 'list',
    ranks: neonRanks,
    fx: { gain: true, shake: true, leader: true, trend: true, bar: true },
  },
  {
    id: 'holo-foil',
    name: translate('הולוגרמה'),
    description: translate('מסגרת פויל צבעונית שמסתובבת סביב שלושת הראשונים'),
    color: '#c5a6ff',
    layout: 'list',
    ranks: foilRanks,
    fx: { ...leaderboardFxOff, gain: true, leader: true, trend: true },
  },
  {
    id: 'royal-wreath',
    name: translate('זר מלכותי'),
    description: translate('זר דפנה סביב כל תמונה, סרט עם המקום, קטיפה וזהב'),
    color: '#f4c542',
    layout: 'list',
    ranks: velvetRanks,
    fx: { ...leaderboardFxOff, leader: true },
  },
  {
    id: 'hearts',
    name: translate('קלאסי'),
    description: translate('שקוף, לבבות, כתר למקום הראשון'),
    color: '#fe2c55',
    layout: 'list',
    ranks: defaultRankColors,
    fx: leaderboardFxOff,
  },
  {
    id: 'podium-glow',
    name: translate('פודיום זוהר'),
    description: translate('שלושת הראשונים במרכז עם טבעת זוהר מסתובבת'),
    color: '#ffb800',
    layout: 'podium',
    ranks: defaultRankColors,
    fx: { ...leaderboardFxOff, leader: true },
  },
  {
    id: 'grandstand',
    name: translate('יציע'),
    description: translate('חמישה בקשת, המוביל במרכז עם כתר'),
    color: '#ffb500',
    layout: 'grandstand',
    ranks: standRanks,
    fx: leaderboardFxOff,
  },
  {
    id: 'glass',
    name: translate('זכוכית'),
    description: translate('זכוכית חלבית נקייה'),
    color: '#ffffff',
    layout: 'list',
    ranks: defaultRankColors,
    fx: leaderboardFxOff,
  },
  {
    id: 'gold',
    name: translate('גביע זהב'),
    description: translate('זהב יוקרתי עם דרגות'),
    color: '#ffd700',
    layout: 'list',
    ranks: defaultRankColors,
    fx: leaderboardFxOff,
  },
  {
    id: 'gaming',
    name: translate('גיימינג'),
    description: translate('סגנון ספורט אלקטרוני עם מסגרות זוהרות'),
    color: '#ff6b00',
    layout: 'list',
    ranks: defaultRankColors,
    fx: { ...leaderboardFxOff, trend: true },
  },
  {
    id: 'pills',
    name: translate('גלולות'),
    description: translate('צבעים מלאים, בלי זוהר, הכי קריא'),
    color: '#f5c518',
    layout: 'list',
    ranks: pillRanks,
    fx: leaderboardFxOff,
  },
  {
    id: 'roster',
    name: translate('רשימה צפופה'),
    description: translate('שורות דקות, מתאים להרבה מקומות'),
    color: '#00eaff',
    layout: 'list',
    ranks: defaultRankColors,
    fx: leaderboardFxOff,
  },
  {
    id: 'minimal',
    name: translate('מינימלי'),
    description: translate('נקי לגמרי'),
    color: '#ffffff',
    layout: 'list',
    ranks: defaultRankColors,
    fx: leaderboardFxOff,
  },
]);

/**
 * Takes the raw setting, whatever its type. An unset design, an unknown id and the older ids all
 * give undefined, and the caller has to supply its own fallback, as the glow below does with its
 * colour.
 */
export const leaderboardDesign = (id: unknown): LeaderboardDesign | undefined =>
  leaderboardDesigns().find(design => design.id === id);

/** The designs of older versions, which boards may still have. */
export const legacyLeaderboardDesigns = translatedOnce((): readonly [id: string, name: string][] => [
  ['card', translate('כרטיס')],
  ['classic', translate('פסים')],
  ['neon', translate('ניאון')],
  ['rings', translate('טבעות')],
]);

/**
 * A board without a stored design counts as `card`. That is one of the older ids, so passing this
 * result on to `leaderboardDesign` gives undefined for such a board.
 */
export const leaderboardDesignId = ({ design }: WidgetSettings): string => nonEmptyOr(design, 'card');

/** Their gold, silver and bronze. */
export const classicMedalColors: readonly string[] = ['#ffcb45', '#d9dde6', '#e0905a'];

/**
 * The streamer's switch comes first, and the design decides only where there is none. With
 * `neon-shards` and no `fxShake` stored, `shake` is on; with `fxShake: false` it is off, although
 * the design has it.
 */
export function leaderboardFxOn(
  design: LeaderboardDesign,
  settings: WidgetSettings,
  effect: LeaderboardFx,
): boolean {
  // Undefined and the empty string both mean that nothing was chosen. Anything else counts as a
  // choice, and just the boolean true switches the effect on: a stored text 'true' would switch it
  // off.
  const chosen = settings[leaderboardFxKeys[effect]];
  return chosen === undefined || chosen === '' ? design.fx[effect] : chosen === true;
}

/**
 * The position in this list is the place: index 0 belongs to the first one. Its length is also the
 * least number of colours that `rankColors` returns, so 0 rows still give three and 12 rows give
 * twelve.
 */
export const rankColorKeys = ['rank1Color', 'rank2Color', 'rank3Color'] as const;

/** A colour for each place, and always for the first three. */
export const rankColors = (
  { ranks }: Pick<LeaderboardDesign, 'ranks'>,
  settings: WidgetSettings,
  rows: number,
): string[] =>
  Array.from({ length: Math.max(rows, rankColorKeys.length) }, (_, index) => {
    // Places beyond the list begin again at its start: with ten colours, the eleventh place (index
    // 10) gets the colour of the first. White is for an empty list, where the remainder is NaN and
    // nothing is found.
    const ofDesign = ranks[index % ranks.length] ?? '#ffffff';
    // Undefined from the fourth place on, where the streamer has no colour of their own to set and
    // the design's is taken.
    const key = rankColorKeys[index];
    return key ? colorOr(settings[key], ofDesign) : ofDesign;
  });

// Runs once on import. `intrinsic` is true just for designs from the table, so the older ids and
// an unset design get false, and their glow falls back to `#ffcb45` when no accent is set.
registerGlow('leaderboard', settings => {
  const design = leaderboardDesign(settings.design);
  return {
    on: false,
    intrinsic: design !== undefined,
    target: 'art',
    amt: 50,
    color: colorOr(settings.accentColor, design?.color ?? '#ffcb45'),
  };
});
