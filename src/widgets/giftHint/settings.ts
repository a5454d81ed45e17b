import { choice, flag, number } from '@/core/model/widgets/settingTable';

export const giftHintSettings = {
  /** Where the gifts come from: the streamer's automations, or a list. */
  source: choice('actions', 'list'),
  /** How long each gift is shown. */
  seconds: number(4, 2, 30),
  counters: flag(),
  /** Whether it says what the gift is worth. */
  value: flag(),
  /** In percent. */
  size: number(100, 60, 160),
};
