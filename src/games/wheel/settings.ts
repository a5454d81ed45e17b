import { clampNumber } from '@/core/model/text/format';
import { flag, number } from '@/core/model/widgets/settingTable';

export const wheelSettings = {
  showIdle: flag(false),
  showSpinner: flag(),
  showOdds: flag(false),
  sound: flag(),
  /** In percent. What is no number at all keeps the wheel silent. */
  volume: { ...number(50, 0, 100), read: (stored: unknown) => clampNumber(stored ?? 50, 0, 0, 100) },
};
