import { clampNumber } from '@/core/model/text/format';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import type { ReactionGlow } from '@/overlay/reactions';
import { type LootLook, lootTheme } from './themes';

export interface LootConfig {
  theme: LootLook;
  /** A factor. */
  coinSize: number;
  glow: ReactionGlow;
}

export const lootConfig = (settings: WidgetSettings, glow: ReactionGlow): LootConfig => ({
  theme: lootTheme(settings),
  coinSize: clampNumber(settings.coinSize, 100, 40, 250) / 100,
  glow,
});

/** How the cards come and go while the streamer has chosen nothing else. */
export const lootTransition = { in: 'dropBounce', out: 'fadeScaleOut' } as const;
