import type { GiftChallengeView } from '@/core/model/challenges/giftChallenges';

/** A challenge as it would be on air, also while it isn't. */
export const shownAnyway = (view: GiftChallengeView): GiftChallengeView => ({
  ...view,
  enabled: true,
  done: false,
});
