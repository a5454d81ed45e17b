import { choice, number } from '@/core/model/widgets/settingTable';

export const supportBadgeSettings = {
  /** Whose badge it is; `rotate` for all of them in turn. */
  who: choice('stream', 'alltime', 'subscriber', 'rotate'),
  /** How long each has it. */
  seconds: number(10, 3, 120),
  /** In percent. */
  size: number(100, 60, 160),
};
