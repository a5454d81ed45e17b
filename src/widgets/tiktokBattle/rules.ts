import type { BattleBoostView, BattleView, ScoreBasis } from '@/core/model/battles/battleView';
import { colorOr } from '@/core/model/text/format';
import { choice, flag, number, readSettings } from '@/core/model/widgets/settingTable';
import type { WidgetSettings } from '@/core/model/widgets/widget';

export const sideColors = { ours: '#ff2d55', theirs: '#2f80ff' } as const;
export type BattleSideName = keyof typeof sideColors;

export const battleTable = {
  /** The whole bar, or the rival's score alone. */
  layout: choice('bar', 'rival'),
  theme: choice('tiktok', 'neon', 'glass'),
  oursLeft: flag(),
  showTop: flag(),
  showTimer: flag(),
  showFog: flag(),
  showBoosts: flag(),
  flash: flag(),
  hideIdle: flag(),
  /** In percent. */
  size: number(100, 60, 160),
};

/** What the streamer set up. */
export const battleSettings = (settings: WidgetSettings) => ({
  ...readSettings(battleTable, settings),
  colors: {
    ours: colorOr(settings.oursColor, sideColors.ours),
    theirs: colorOr(settings.theirsColor, sideColors.theirs),
  },
});
export type BattleLook = ReturnType<typeof battleSettings>;

/** A battle of which there is something to show. */
export type FullBattle = BattleView & {
  ours: NonNullable<BattleView['ours']>;
  theirs: NonNullable<BattleView['theirs']>;
};

export const isFull = (battle: BattleView | undefined): battle is FullBattle =>
  Boolean(battle?.ours && battle.theirs);

/** How much of the bar the left side has; both always keep a piece of it. */
export const leftShare = (left: number, right: number): number =>
  left + right > 0 ? Math.min(0.94, Math.max(0.06, left / (left + right))) : 0.5;

/** What a number that TikTok hasn't told is marked with. */
export const basisMark = (basis: ScoreBasis): string =>
  basis === 'estimate' ? '≈' : basis === 'held' ? '≥' : '';

export const lowTimeMs = 30_000;
export const flashMs = 5200;

export const secondsLeft = (until: number, now: number): number =>
  Math.max(0, Math.ceil((until - now) / 1000));

export const fogOn = (
  boosts: readonly BattleBoostView[],
  side: BattleSideName,
): BattleBoostView | undefined => boosts.find(boost => boost.kind === 'fog' && boost.side === side);
