import { flag, number, readSettings, whole } from '@/core/model/widgets/settingTable';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import type { ReactionGlow } from '@/overlay/reactions';
import { cannonTheme } from './themes';

export const cannonSettings = {
  /** In coins. */
  minCoins: number(1, 0, 1_000_000),
  /** The most balls for one gift. */
  comboBalls: whole(10, 1, 30),
  /** In percent, as the power. */
  ballSize: number(100, 40, 250),
  sizeByValue: flag(),
  giftIcons: flag(),
  showNames: flag(),
  maxBalls: whole(40, 2, 150),
  /** In seconds; 0 for as long as there is room. */
  lifetime: number(90, 0, 3600),
  power: number(60, 10, 100),
  /** How far a ball may stray from the aim, in degrees. */
  spread: number(20, 0, 60),
};

export type CannonConfig = ReturnType<typeof cannonConfig>;

export function cannonConfig(settings: WidgetSettings, glow: ReactionGlow) {
  const { ballSize, power, ...read } = readSettings(cannonSettings, settings);
  return { ...read, ballSize: ballSize / 100, power: power / 100, theme: cannonTheme(settings), glow };
}
