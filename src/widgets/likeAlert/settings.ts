/*
 * Keeps the rules for seconds and theme in one table, which the view and the panel both read.
 */
import { choice, nonZero, number } from '@/core/model/widgets/settingTable';

export const likeAlertSettings = {
  /** Seconds on screen. */
  seconds: nonZero(number(3, 1, 15)),
  theme: choice('hearts', 'butterfly'),
};
