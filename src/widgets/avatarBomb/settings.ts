import { number, readSettings, whole } from '@/core/model/widgets/settingTable';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import type { ReactionGlow } from '@/overlay/reactions';
import { bombTheme } from './themes';

export const bombSettings = {
  /** In coins. */
  minCoins: number(1, 0, 1_000_000),
  maxBombs: whole(20, 1, 100),
  /** In percent. */
  bombSize: number(100, 40, 250),
  /** Seconds from the ground to the explosion; 0 for a bomb that waits. */
  fuse: number(12, 0, 600),
  /** A gift of so many coins sets off all bombs; 0 for none. */
  detonateCoins: number(1000, 0, 1_000_000),
};

export type BombConfig = ReturnType<typeof bombConfig>;

export function bombConfig(settings: WidgetSettings, glow: ReactionGlow) {
  const { bombSize, detonateCoins, ...read } = readSettings(bombSettings, settings);
  return { ...read, size: bombSize / 100, detonateAt: detonateCoins, theme: bombTheme(settings), glow };
}
