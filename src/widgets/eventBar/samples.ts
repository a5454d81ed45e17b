import { sampleUser } from '@/overlay/queues/sampleUser';
import { sampleGift } from '@/overlay/reactions/samples';
import type { LaneEntry, LaneId } from './rules';

const imageOf = (gift: string) => sampleGift(gift)?.image;

function sampleDetails(lane: LaneId): Omit<LaneEntry, 'user' | 'at'> {
  switch (lane) {
    case 'gift':
      return { gift: 'Rose', image: imageOf('Rose'), count: 5, coins: 5 };
    case 'top':
      return { gift: 'Lion', image: imageOf('Lion'), coins: 29_999 };
    case 'like':
      return { count: 120 };
    default:
      return {};
  }
}

/** What stands in the lane at this place of a bar on which something happens every 40 seconds. */
export const sampleLaneEntry = (lane: LaneId, place: number, at: number): LaneEntry => ({
  user: sampleUser(place),
  at: at - 40_000 * place,
  ...sampleDetails(lane),
});
