import type { ChatUser } from '@/core/model/events/events';
import { flag, number } from '@/core/model/widgets/settingTable';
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

export const levelUpSettings = {
  /** The least level that is celebrated. */
  minLevel: number(1, 1, 50),
  /** On screen. */
  seconds: number(6, 3, 20),
  showLine: flag(),
};

export const isCelebrated = (
  { to, test }: Pick<LevelRise, 'to' | 'test'>,
  settings: WidgetSettings,
): boolean => test || to >= levelUpSettings.minLevel.read(settings.minLevel);

const longestReel = 6;

/** The floors that the lift passes: all of a short way, and the first and the last ones of a long one. */
export function reelFloors(from: number, to: number): number[] {
  if (to - from > longestReel) return [from, to - 3, to - 2, to - 1, to];
  return Array.from({ length: Math.max(1, to - from + 1) }, (_, floor) => Math.min(from, to) + floor);
}
