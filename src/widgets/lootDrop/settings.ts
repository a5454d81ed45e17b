import { number } from '@/core/model/widgets/settingTable';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import type { ReactionGlow } from '@/overlay/reactions';
import { type LootLook, lootTheme } from './themes';

/** Of the drawing; the rules of a round stand with them. */
export const lootViewSettings = {
  /** In percent. */
  coinSize: number(100, 40, 250),
};

export interface LootConfig {
  theme: LootLook;
  /** A factor. */
  coinSize: number;
  glow: ReactionGlow;
}

export const lootConfig = (settings: WidgetSettings, glow: ReactionGlow): LootConfig => ({
  theme: lootTheme(settings),
  coinSize: lootViewSettings.coinSize.read(settings.coinSize) / 100,
  glow,
});

/** How the cards come and go while the streamer has chosen nothing else. */
export const lootTransition = { in: 'dropBounce', out: 'fadeScaleOut' } as const;
