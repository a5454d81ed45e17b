import { clampNumber } from '@/core/model/text/format';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import type { ReactionGlow } from '@/overlay/reactions';
import { type BombLook, bombTheme } from './themes';

export interface BombConfig {
  theme: BombLook;
  maxBombs: number;
  /** A factor. */
  size: number;
  /** Seconds from the ground to the explosion; 0 for a bomb that waits. */
  fuse: number;
  /** A gift of so many coins sets off all bombs; 0 for none. */
  detonateAt: number;
  glow: ReactionGlow;
}

export function bombConfig(settings: WidgetSettings, glow: ReactionGlow): BombConfig {
  const { maxBombs, bombSize, fuse, detonateCoins } = settings;
  return {
    theme: bombTheme(settings),
    maxBombs: Math.round(clampNumber(maxBombs, 20, 1, 100)),
    size: clampNumber(bombSize, 100, 40, 250) / 100,
    fuse: clampNumber(fuse, 12, 0, 600),
    detonateAt: clampNumber(detonateCoins, 1000, 0, 1_000_000),
    glow,
  };
}

/** In coins. */
export const leastGift = ({ minCoins }: WidgetSettings): number => clampNumber(minCoins, 1, 0, 1_000_000);
