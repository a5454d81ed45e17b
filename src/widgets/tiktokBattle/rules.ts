import type { BattleBoostView, BattleView, ScoreBasis } from '@/core/model/battles/battleView';
import { clampNumber, colorOr, nonEmptyOr } from '@/core/model/text/format';
import type { WidgetSettings } from '@/core/model/widgets/widget';

export const sideColors = { ours: '#ff2d55', theirs: '#2f80ff' } as const;
export type BattleSideName = keyof typeof sideColors;

/** What the streamer set up. A switch is off only where that is stored. */
export const battleSettings = (settings: WidgetSettings) => ({
  layout: settings.layout === 'rival' ? 'rival' : 'bar',
  theme: nonEmptyOr(settings.theme, 'tiktok'),
  colors: {
    ours: colorOr(settings.oursColor, sideColors.ours),
    theirs: colorOr(settings.theirsColor, sideColors.theirs),
  },
  oursLeft: settings.oursLeft !== false,
  showTop: settings.showTop !== false,
  showTimer: settings.showTimer !== false,
  showFog: settings.showFog !== false,
  showBoosts: settings.showBoosts !== false,
  flash: settings.flash !== false,
  hideIdle: settings.hideIdle !== false,
  /** In percent. */
  size: clampNumber(settings.size, 100, 60, 160),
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
