/** One health bar for all overlays: the host counts it by the streamer's rules, and the widgets draw it. */
import { clampToUnit, stringOr } from '@/core/model/text/format';
import { choice, number, readSettings, whole } from '@/core/model/widgets/settingTable';
import type { WidgetSettings } from '@/core/model/widgets/widget';

export interface HealthHit {
  /** Rises with every hit. */
  id: number;
  /** Below 0 for damage. */
  amount: number;
  /** The viewer's name; empty for the streamer. */
  by: string;
  at: number;
}

export interface HealthState {
  hp: number;
  max: number;
  /** The latest, oldest first. */
  hits: readonly HealthHit[];
  knockouts: number;
}

declare module '@/core/model/goals/goalValue' {
  interface GoalsState {
    healthBar?: HealthState;
  }
}

/* ---- The streamer's rules ---- */

export const healthEffects = ['damage', 'heal', 'off'] as const;
export type HealthEffect = (typeof healthEffects)[number];

export const healthSettings = {
  max: whole(1000, 1, 10_000_000),
  gifts: choice<HealthEffect>('damage', 'heal', 'off'),
  perCoin: number(1, 0, 10_000),
  likes: choice<HealthEffect>('heal', 'damage', 'off'),
  likesPerPoint: number(20, 1, 100_000),
  follows: choice<HealthEffect>('heal', 'damage', 'off'),
  followPoints: number(5, 0, 1_000_000),
  shares: choice<HealthEffect>('heal', 'damage', 'off'),
  sharePoints: number(10, 0, 1_000_000),
  /** At 0: full again after a knock-out, or down until the streamer heals. */
  onEmpty: choice('refill', 'stay'),
};

export type HealthRules = ReturnType<typeof healthRules>;

export const healthRules = (settings: WidgetSettings) => ({
  ...readSettings(healthSettings, settings),
  /** The name of the gift that always heals, as TikTok writes it; empty for none. */
  healGift: stringOr(settings.healGift, ''),
});

/* ---- What a bar shows ---- */

export const healthShare = ({ hp, max }: HealthState): number => clampToUnit(hp / Math.max(1, max));

export const isLow = (share: number): boolean => share > 0 && share <= 0.2;

/** An exact share must not be pushed into the next half by the arithmetic. */
const hair = 1e-9;

export const heartCount = 10;
/** Health in half hearts, of which even the last rest still shows one. */
export const halfHearts = (share: number): number => Math.max(0, Math.ceil(2 * heartCount * share - hair));

export const cellCount = 12;
/** How much of one cell of the shield is there. */
export const cellShare = (share: number, cell: number): number => clampToUnit(share * cellCount - cell);

/** A little longer than a float rises, since the message of a hit may come late. */
export const floatMs = 1700;
const mostFloats = 4;

export const floatingHits = (hits: readonly HealthHit[], now: number): HealthHit[] =>
  hits.filter(({ at }) => now - at < floatMs).slice(-mostFloats);

/* ---- Samples ---- */

export const previewHealth = (max: number): HealthState => ({
  hp: Math.round(0.64 * max),
  max,
  hits: [],
  knockouts: 0,
});

export const demoMs = 6000;
const demoSteps = [1, 0.82, 0.6, 0.35, 0.14, 0.5, 0.9];

/** The demo `progress` of the way, which goes down and up against the real maximum. */
export function demoHealth(progress: number, max: number, startedAt: number): HealthState {
  const step = Math.min(demoSteps.length - 1, Math.floor(progress * demoSteps.length));
  const hpAt = (index: number) => Math.round(demoSteps[index]! * max);
  const at = startedAt + (step * demoMs) / demoSteps.length;
  const hit = { id: step, amount: hpAt(step) - hpAt(Math.max(0, step - 1)), by: '', at };
  return { hp: hpAt(step), max, hits: step > 0 ? [hit] : [], knockouts: 0 };
}
