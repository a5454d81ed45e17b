import { flag, number } from '@/core/model/widgets/settingTable';

export const profileCardSettings = {
  /** What stands below: the call to follow and the code to scan, in turn. */
  cta: flag(),
  qr: flag(),
  /** Seconds for each. */
  rotate: number(8, 3, 60),
  /** The figures of this stream. */
  stats: flag(),
  /** Every new follower flies to the card. */
  celebrate: flag(),
};
