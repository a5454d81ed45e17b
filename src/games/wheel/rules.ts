/**
 * What the wheel's parts agree on: the host that plays it, the card on the games page, and the overlay. It stands on
 * plain language alone, since all three load it.
 */

/** One spin, as the host tells the pages of it. */
export interface WheelState {
  /** Another number is another spin, also after a restart of the host. */
  id: number;
  /** The options as they were when the spin began. */
  segments: string[];
  /** The place of the option that wins. It is drawn before the wheel turns, so that it can stop there everywhere. */
  resultIndex: number;
  startedAt: number;
  durationMs: number;
  /** How many spins wait behind this one. */
  queued: number;
  /** Who spun; empty when nobody is to be named. */
  by: string;
  /** Points staked, 0 for none. */
  bet: number;
  /** Points that the stake brings. Known from the start, and in the viewer's account once the wheel has stopped. */
  won: number;
}

/** What an option is besides its text, which is kept with the streamer's other settings. */
export interface WheelSlice {
  /** 2 comes up twice as often as 1, and 0 never. */
  weight: number;
  /** Empty for the colour of the design. */
  color: string;
  /** The automation that runs when the wheel stops here; empty for none. */
  action: string;
  /** What a bet brings here, as a multiple of the stake. */
  payout: number;
}

/** The wheel's rules that the game itself keeps. */
export interface WheelExtras {
  /** The first one belongs to the first option, and so on. Options without a slice have a plain one. */
  slices: WheelSlice[];
  spinSeconds: number;
  betOn: boolean;
  betMin: number;
  betMax: number;
  /** How many may wait while the wheel turns. */
  queueMax: number;
}

// A game adds its records to those of the live state from its own folder; nobody edits a list.
declare module '@/core/model/live/live' {
  interface GamesState {
    /** Null until somebody has spun. */
    wheel: WheelState | null;
  }
}
declare module '@/core/model/games/gameGroups' {
  interface ArenaConfig {
    wheel?: WheelExtras;
  }
}

export const plainSlice: WheelSlice = { weight: 1, color: '', action: '', payout: 0 };

export const wheelExtrasDefaults: WheelExtras = {
  slices: [],
  spinSeconds: 6,
  betOn: false,
  betMin: 10,
  betMax: 1000,
  queueMax: 5,
};

export const fewestOptions = 2;
export const mostOptions = 16;

/** How long a result stays before the next spin may begin, and how long when nobody waits. */
export const shortHoldMs = 3800;
export const longHoldMs = 6500;

/** One slice for each option. */
export const paddedSlices = (slices: readonly WheelSlice[], count: number): WheelSlice[] =>
  Array.from({ length: count }, (_, index) => slices[index] ?? plainSlice);

// ---- Odds: the host draws by them, and the pages show them ------------------------------------------------------

export const sliceWeights = (count: number, slices: readonly WheelSlice[]): number[] =>
  paddedSlices(slices, count).map(({ weight }) => Math.max(0, weight));

/** Without any weight all options are alike, as in the draw. */
export function oddsPercents(weights: readonly number[]): number[] {
  const counted = weights.map(weight => Math.max(0, weight));
  const total = counted.reduce((sum, weight) => sum + weight, 0);
  return counted.map(weight => (total > 0 ? (100 * weight) / total : 100 / counted.length));
}

/** What a bet brings on average, as a multiple of the stake. */
export const expectedReturn = (weights: readonly number[], payouts: readonly number[]): number =>
  oddsPercents(weights).reduce(
    (sum, percent, index) => sum + (percent / 100) * Math.max(0, payouts[index] ?? 0),
    0,
  );

/** The size at which a text fits on its slice, in percent of the disc's width. */
export function wheelLabelSize(text: string, count: number): number {
  const ofSlice = 100 / Math.max(1, count);
  const ofText = 35 / 0.55 / Math.max(1, [...text].length);
  return Math.round(Math.min(6, ofSlice, ofText) * 100) / 100;
}

/** Where the disc stands, in degrees, when the middle of an option is under the pointer at the top. */
export const restingAngle = (index: number, count: number): number => 360 - ((index + 0.5) * 360) / count;
