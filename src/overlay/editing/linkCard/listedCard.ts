import type { IconName } from '@/core/kit/drawings/iconNames';
import type { testEvents } from './testEvents';

/** A link card as pages list it. */
export interface ListedCard {
  linkKey: string;
  title: string;
  icon: IconName;
  test?: keyof ReturnType<typeof testEvents>;
  height?: number;
}
