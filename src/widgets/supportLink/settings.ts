import { choice, nonZero, number } from '@/core/model/widgets/settingTable';

/** In seconds. */
const supportLinkEvery = 180;
const supportLinkStay = 12;

export const supportLinkSettings = {
  design: choice('pill', 'card', 'neon', 'pop'),
  icon: choice('heart', 'coffee', 'star', 'gift', 'auto', 'none'),
  /** How often a link that comes and goes is seen, and for how long; in seconds. */
  every: nonZero(number(supportLinkEvery, 0, 86_400)),
  stay: nonZero(number(supportLinkStay, 0, 86_400)),
};
