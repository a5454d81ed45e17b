import { nonZero, number } from '@/core/model/widgets/settingTable';

export const textSettings = {
  /** Of the letters, in frame units. */
  size: nonZero(number(18, 8, 60)),
};
