import { choice, flag, nonZero, number } from '@/core/model/widgets/settingTable';

export const followAlertSettings = {
  /** Seconds on screen. */
  seconds: nonZero(number(5, 1, 30)),
  theme: choice('ring', 'banner', 'gyro'),
  /** The picture stands on the other side. */
  reverse: flag(false),
  volume: number(0.8, 0, 1),
};
