import type { ChatUser } from '@/core/model/events/events';
import { clampNumber } from '@/core/model/text/format';
import type { WidgetSettings } from '@/core/model/widgets/widget';

/** A viewer whose level in the fan club rose. */
export interface LevelRise {
  id: number;
  user: ChatUser;
  from: number;
  to: number;
  at: number;
  ladder: 'fan';
  /** The streamer tries it out: shown whatever the least level is. */
  test: boolean;
}

export interface LevelUpMoments {
  ups: readonly LevelRise[];
  /** Another one says that the host has begun the list anew. */
  epoch: number;
}

declare module '@/core/model/live/live' {
  interface Moments {
    levelUp?: LevelUpMoments;
  }
}

export const isCelebrated = (
  { to, test }: Pick<LevelRise, 'to' | 'test'>,
  settings: WidgetSettings,
): boolean => test || to >= clampNumber(settings.minLevel, 1, 1, 50);

/** How long a rise stays on screen. */
export const levelUpSeconds = ({ seconds }: WidgetSettings): number => clampNumber(seconds, 6, 3, 20);

const longestReel = 6;

/** The floors that the lift passes: all of a short way, and the first and the last ones of a long one. */
export function reelFloors(from: number, to: number): number[] {
  if (to - from > longestReel) return [from, to - 3, to - 2, to - 1, to];
  return Array.from({ length: Math.max(1, to - from + 1) }, (_, floor) => Math.min(from, to) + floor);
}
