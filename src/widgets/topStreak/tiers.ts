/** The tiers of a gift streak, from C to SSS, with their words and colours. */

/** What ranks a streak: how many gifts it has, or their worth. */
export type TierBy = 'count' | 'coins';

export interface TierColors {
  main: string;
  dark: string;
  light: string;
}

export const streakTierLabels = ['C', 'B', 'A', 'S', 'SS', 'SSS'] as const;

/** From which value each tier begins. */
export const streakThresholds: Record<TierBy, readonly number[]> = {
  count: [0, 10, 30, 60, 100, 200],
  coins: [0, 50, 200, 500, 1500, 5000],
};

export const lastTier = streakTierLabels.length - 1;

export const streakWords = ['', 'GOOD!', 'GREAT!', 'AWESOME!', 'INSANE!', 'LEGENDARY!'] as const;

const tierColors: readonly TierColors[] = [
  { main: '#6f8299', dark: '#1d2633', light: '#c4d3e6' },
  { main: '#1fc27a', dark: '#073d28', light: '#8dffc8' },
  { main: '#2f7dff', dark: '#0a2462', light: '#9cc8ff' },
  { main: '#b450ff', dark: '#350a60', light: '#e6bdff' },
  { main: '#ff8f0a', dark: '#5e2300', light: '#ffd884' },
  { main: '#ff2d55', dark: '#4d0016', light: '#ffe36b' },
];

/** For streaks that have long been in the last tier. */
const laterColors: readonly TierColors[] = [
  { main: '#ff3dd6', dark: '#4a0640', light: '#ffc2f4' },
  { main: '#22d8ff', dark: '#032f45', light: '#c8f7ff' },
  { main: '#ffc21a', dark: '#4d2c00', light: '#fff1b8' },
];

const ringColors = [...tierColors, ...laterColors];
const colorsAt = (colors: readonly TierColors[], index: number): TierColors =>
  colors[Math.min(colors.length - 1, Math.max(0, index))]!;

export const streakColors = (tier: number): TierColors => colorsAt(tierColors, tier);

/** The ring goes on changing its colour beyond the last tier. */
export const streakRingColors = (index: number): TierColors => colorsAt(ringColors, index);

/** The highest tier that a value reaches. */
export const streakTier = (value: number, by: TierBy): number =>
  Math.max(
    0,
    streakThresholds[by].findLastIndex(from => value >= from),
  );

/** Where the next tier begins; null in the last one. */
export const nextStreakTier = (value: number, by: TierBy): number | null =>
  streakThresholds[by][streakTier(value, by) + 1] ?? null;

/** The share of the way to the next tier. */
export function streakProgress(value: number, by: TierBy): number {
  const next = nextStreakTier(value, by);
  if (next === null) return 1;
  const from = streakThresholds[by][streakTier(value, by)]!;
  return Math.min(1, Math.max(0, (value - from) / (next - from)));
}
