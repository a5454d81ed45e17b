/** One hype train for all overlays: the host counts it by the streamer's rules, and the widgets draw it. */
import {
  type HypeSample,
  hypeDefaults,
  hypeDisplayProgress,
  hypeLevel,
  hypeLevelCount,
  hypeNow,
  hypeProgress,
  hypeThresholds,
} from '@/core/model/goals/meters';
import { clampToUnit } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';
import { choice, number, readSettings } from '@/core/model/widgets/settingTable';
import type { WidgetSettings } from '@/core/model/widgets/widget';

export interface HypeBacker {
  name: string;
  avatar: string;
  points: number;
}

export interface HypeState extends HypeSample {
  /** 0 for no hype. */
  level: number;
  /** The points at which each level begins; the first one at 0. */
  ladder: readonly number[];
  /** What has come just now. */
  rate: number;
  /** Of this run, strongest first. */
  top: readonly HypeBacker[];
  levelUps: number;
}

declare module '@/core/model/goals/goalValue' {
  interface GoalsState {
    hypeTrain?: HypeState;
  }
}

/* ---- The streamer's rules ---- */

const { weights } = hypeDefaults;

export const hypeSettings = {
  levels: hypeLevelCount,
  /** Points to the second level. */
  cost: number(hypeDefaults.cost, 20, 100_000),
  /** What each thing that viewers do is worth. */
  wCoin: number(weights.coin, 0, 100),
  wLike: number(weights.like, 0, 100),
  wShare: number(weights.share, 0, 10_000),
  wFollow: number(weights.follow, 0, 10_000),
  wSub: number(weights.sub, 0, 100_000),
  wChat: number(weights.chat, 0, 1000),
  /** The most points that one viewer may add without gifts; 0 for any number. */
  freeCap: number(hypeDefaults.freeCap, 0, 1_000_000),
  decay: choice('normal', 'slow', 'fast'),
};

export const hypeRules = (settings: WidgetSettings) => readSettings(hypeSettings, settings);
export type HypeRules = ReturnType<typeof hypeRules>;

export const hypeLevels = ({ levels }: WidgetSettings): number => hypeSettings.levels.read(levels);

export const hypeLadder = ({ levels, cost }: Pick<HypeRules, 'levels' | 'cost'>): number[] =>
  hypeThresholds(levels, cost, hypeDefaults.scale);

/* ---- What a train shows ---- */

export interface HypeView {
  level: number;
  levels: number;
  /** Within the level. */
  fill: number;
  /** Along the whole track. */
  progress: number;
  rate: number;
  points: number;
  /** How many are missing to the next level. */
  next: number;
  top: readonly HypeBacker[];
}

/** Past the last level there is no next one to measure by. */
export const levelWidth = (level: number, ladder: readonly number[]): number => {
  const from = ladder[level - 1] ?? 0;
  return Math.max(1, (ladder[level] ?? 1.9 * from) - from);
};

type Frame = Pick<HypeView, 'level' | 'points' | 'rate' | 'top'>;

const viewOf = ({ level, points, rate, top }: Frame, ladder: readonly number[]): HypeView => ({
  level,
  levels: ladder.length,
  fill: hypeProgress(points, level, ladder),
  progress: hypeDisplayProgress(points, level, ladder),
  rate: clampToUnit(rate),
  points: Math.round(points),
  next: Math.max(0, Math.ceil((ladder[level] ?? points) - points)),
  top,
});

const usualLadder = (levels: number) => hypeLadder({ levels, cost: hypeDefaults.cost });

/** The points sink between two messages of the host, but only the host takes a level away. */
export function hypeView(state: HypeState, levels: number, now: number): HypeView {
  const ladder = state.ladder.length > 0 ? state.ladder : usualLadder(levels);
  const base = ladder[state.level - 1] ?? 0;
  const points = state.level > 0 ? Math.max(base, hypeNow(state, now)) : 0;
  const level = Math.min(state.level, hypeLevel(points, ladder) || state.level);
  const rate = state.rate / Math.max(1, levelWidth(level, ladder) / 2);
  return viewOf({ level, points, rate, top: state.top }, ladder);
}

export const idleHype = (levels: number): HypeView =>
  viewOf({ level: 0, points: 0, rate: 0, top: [] }, usualLadder(levels));

/* ---- Samples ---- */

export const demoMs = 9000;
/** The moment of the demo that shows a train at its best. */
export const bestMoment = 0.42;
const topAt = 0.55;

/** Up through every level to just past the top, and down again. */
export function demoHype(progress: number, levels: number): HypeView {
  const ladder = usualLadder(levels);
  const peak = 1.05 * ladder.at(-1)!;
  const rises = progress < topAt;
  const points = rises
    ? peak * (progress / topAt) ** 1.6
    : peak * Math.max(0, 1 - (progress - topAt) / (1 - topAt)) ** 1.4;
  const top = [
    { name: translate('נועה'), avatar: '', points: 640 },
    { name: translate('איתי'), avatar: '', points: 310 },
  ];
  return viewOf({ level: hypeLevel(points, ladder), points, rate: rises ? 0.8 : 0.1, top }, ladder);
}
