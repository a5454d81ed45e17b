import { clampNumber } from '@/core/model/text/format';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import type { ReactionGlow } from '@/overlay/reactions';
import { type CannonLook, cannonTheme } from './looks';

export interface CannonConfig {
  theme: CannonLook;
  maxBalls: number;
  /** A factor. */
  ballSize: number;
  /** From 0 to 1. */
  power: number;
  /** How far a ball may stray from the aim, in degrees. */
  spread: number;
  /** In seconds; 0 for as long as there is room. */
  lifetime: number;
  giftIcons: boolean;
  sizeByValue: boolean;
  showNames: boolean;
  /** The most balls for one gift. */
  comboBalls: number;
  glow: ReactionGlow;
}

export function cannonConfig(settings: WidgetSettings, glow: ReactionGlow): CannonConfig {
  const { maxBalls, ballSize, power, spread, lifetime, comboBalls } = settings;
  return {
    theme: cannonTheme(settings),
    maxBalls: Math.round(clampNumber(maxBalls, 40, 2, 150)),
    ballSize: clampNumber(ballSize, 100, 40, 250) / 100,
    power: clampNumber(power, 60, 10, 100) / 100,
    spread: clampNumber(spread, 20, 0, 60),
    lifetime: clampNumber(lifetime, 90, 0, 3600),
    giftIcons: settings.giftIcons !== false,
    sizeByValue: settings.sizeByValue !== false,
    showNames: settings.showNames !== false,
    comboBalls: Math.round(clampNumber(comboBalls, 10, 1, 30)),
    glow,
  };
}

/** In coins. */
export const leastGift = ({ minCoins }: WidgetSettings): number => clampNumber(minCoins, 1, 0, 1_000_000);
