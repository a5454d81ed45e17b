import { giftKey } from '../gifts/giftKey';
import { clampToUnit } from '../text/format';
import { formatNumber } from '../text/numbers';

export const challengeMechanics = ['count', 'race', 'tug', 'ladder'] as const;
type ChallengeMechanic = (typeof challengeMechanics)[number];

/** One challenge, all of them in turn, or all of them at once. */
export const challengeViews = ['single', 'rotator', 'bar'] as const;
export type ChallengeViewMode = (typeof challengeViews)[number];

export const goalTextFormats = ['of', 'count', 'percent', 'left'] as const;

export const maxChallenges = 30;
export const maxChallengeTarget = 99_999_999;
export const maxChallengeSeconds = 86_400;

export interface GiftChallengeConfig {
  id: string;
  name: string;
  gift: string;
  giftId: number;
  image: string;
  countBy: 'quantity' | 'coins';
  target: number;
  onReached: 'keep' | 'reset' | 'raise' | 'double' | 'hide';
  enabled: boolean;
  inBar: boolean;
  mechanic: ChallengeMechanic;
  mystery: boolean;
  revealAt: number;
  timeLimit: number;
  rival: string;
  rivalGiftId: number;
  rivalImage: string;
  stages: string[];
}

/** What a challenge is until the streamer says otherwise. */
export const giftChallengeDefaults: Readonly<Omit<GiftChallengeConfig, 'id'>> = {
  name: '',
  gift: '',
  giftId: 0,
  image: '',
  countBy: 'quantity',
  target: 50,
  onReached: 'keep',
  enabled: true,
  inBar: true,
  mechanic: 'count',
  mystery: false,
  revealAt: 50,
  timeLimit: 120,
  rival: '',
  rivalGiftId: 0,
  rivalImage: '',
  stages: [],
};

export interface GiftChallengeList {
  resetOnNewStream: boolean;
  items: GiftChallengeConfig[];
}

/** What the host keeps for each challenge. */
export interface GiftChallengeState {
  value: number;
  target: number;
  base: number;
  completions: number;
  done: boolean;
  movedAt: number;
  rival: number;
  startedAt: number;
  fails: number;
  winner: '' | 'a' | 'b';
}

type SentWhenSet =
  | 'giftId'
  | 'mechanic'
  | 'mystery'
  | 'revealAt'
  | 'timeLimit'
  | 'rival'
  | 'rivalGiftId'
  | 'rivalImage'
  | 'stages';

/**
 * A challenge with its live figures, as the statistics carry it; `target` is the current one. Up to thirty of them are
 * sent several times a second, so what doesn't concern a challenge stays out: a plain count has no clock, no rival and
 * no stages.
 */
export interface GiftChallengeView
  extends Omit<GiftChallengeConfig, SentWhenSet>,
    Partial<Pick<GiftChallengeConfig, SentWhenSet>> {
  value: number;
  /** The target that the streamer set. */
  baseTarget: number;
  completions: number;
  done: boolean;
  movedAt: number;
  /** Of a race, while its clock runs or has run out. */
  startedAt?: number;
  endsAt?: number;
  fails?: number;
  /** Of a tug. */
  rivalValue?: number;
  /** The side that has won the last round. */
  winner?: '' | 'a' | 'b';
}

/** An id that no other challenge has. Challenges have short ones, because their links are read and typed. */
export function newChallengeId(used: Iterable<string>, random: () => number = Math.random): string {
  const taken = new Set(used);
  for (;;) {
    const id = `c${Math.floor(random() * 36 ** 6)
      .toString(36)
      .padStart(6, '0')}`;
    if (!taken.has(id)) return id;
  }
}

type Figures = Pick<GiftChallengeView, 'mechanic' | 'value' | 'rivalValue' | 'target'>;

/** From 0 to 1. In a tug only the lead counts. */
export function challengeProgress({ mechanic, value, rivalValue = 0, target }: Figures): number {
  if (target <= 0) return 1;
  const amount = mechanic === 'tug' ? Math.abs(value - rivalValue) : value;
  return clampToUnit(amount / target);
}

/** Fractions are rarely exact: 0.29 × 100 falls just short of 29. */
const hair = 1e-9;

export const isChallengeRevealed = (
  view: Figures & Pick<GiftChallengeView, 'mystery' | 'completions' | 'revealAt'>,
): boolean =>
  !view.mystery || view.completions > 0 || challengeProgress(view) * 100 + hair >= (view.revealAt ?? 50);

/** From -1, where the rival gift has won, to 1. */
export const tugBalance = ({
  value,
  rivalValue = 0,
  target,
}: Pick<GiftChallengeView, 'value' | 'rivalValue' | 'target'>): number =>
  target <= 0 ? 0 : Math.min(1, Math.max(-1, (value - rivalValue) / target));

const maxStages = 8;

export const ladderStageCount = ({
  mechanic,
  stages = [],
}: Pick<GiftChallengeView, 'mechanic' | 'stages'>): number =>
  mechanic === 'ladder' ? Math.min(maxStages, Math.max(2, stages.length)) : 1;

export interface LadderPosition {
  /** Stages completed. */
  stage: number;
  count: number;
  /** How far the next one is, from 0 to 1. */
  into: number;
}

export function ladderPosition(value: number, target: number, stageCount: number): LadderPosition {
  const count = Math.min(maxStages, Math.max(1, Math.floor(stageCount) || 1));
  if (target <= 0) return { stage: count, count, into: 1 };
  const climbed = (Math.max(0, value) / target) * count;
  const stage = Math.min(count, Math.floor(climbed + hair));
  return { stage, count, into: stage === count ? 1 : Math.max(0, climbed - stage) };
}

/** The value at which so many stages are completed. */
export const proportionalCeil = (target: number, stageCount: number, stage: number): number =>
  Math.ceil((target * stage) / Math.max(1, stageCount));

/** Null when no clock runs. */
export const timeLeftMs = ({ endsAt = 0 }: Pick<GiftChallengeView, 'endsAt'>, now: number): number | null =>
  endsAt > 0 ? Math.max(0, endsAt - now) : null;

const isActive = (view: GiftChallengeView): boolean => view.enabled && !view.done;

/** The challenge with this id, else the first one for this gift, else the first one at all; only active ones. */
export function pickChallenge(
  views: readonly GiftChallengeView[],
  id?: string,
  gift?: string,
): GiftChallengeView | null {
  const active = views.filter(isActive);
  if (id) return active.find(view => view.id === id) ?? null;
  const wanted = giftKey(gift ?? '');
  return (wanted && active.find(view => giftKey(view.gift) === wanted)) || (active[0] ?? null);
}

export const barChallenges = (views: readonly GiftChallengeView[]): GiftChallengeView[] =>
  views.filter(view => isActive(view) && view.inBar);

/** 999 stays; 1,234 becomes 1.2K, 999,950 1M. */
export function compactKMB(value: number): string {
  if (!Number.isFinite(value)) return '0';
  const size = Math.abs(value);
  const whole = Math.round(size);
  const sign = value < 0 && whole > 0 ? '-' : '';
  if (whole < 1000) return `${sign}${whole}`;
  const inUnits = (unit: number) => Math.round((size / unit) * 10) / 10;
  const thousands = inUnits(1e3);
  if (thousands < 1000) return `${sign}${thousands}K`;
  const millions = inUnits(1e6);
  return millions < 1000 ? `${sign}${millions}M` : `${sign}${inUnits(1e9)}B`;
}

/** Adding 0 keeps a rounded -0.4 from reading "-0". */
export const formatInteger = (value: number): string => formatNumber(Math.round(value) + 0);

const percentOf = (value: number, target: number): number =>
  target <= 0 ? 100 : Math.min(100, Math.max(0, (value * 100) / target));

export const percentOneDecimal = (value: number, target: number): number =>
  Math.round(percentOf(value, target) * 10) / 10;

export interface GoalFigures {
  current: string;
  target: string;
  percent: string;
  remaining: string;
}

/** The figures of a goal, ready to be put into its text. */
export function goalFigures(value: number, target: number, compact = false): GoalFigures {
  const format = compact ? compactKMB : formatInteger;
  return {
    current: format(value),
    target: format(target),
    percent: `${Math.floor(percentOf(value, target))}%`,
    remaining: format(Math.max(0, target - value)),
  };
}
