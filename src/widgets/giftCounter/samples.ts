/*
 * Builds ready-made challenges from a few figures each, filling in the fields that they have in
 * common. The tests for titles and stages also start from the first of them.
 */
import type { GiftChallengeView } from '@/core/model/challenges/giftChallenges';
import { sampleGift } from '@/overlay/reactions/samples';

/**
 * The picture is looked up by a name of its own, apart from the gift: the coin challenge has no
 * gift but still shows a rose. A picture that is not found leaves the image empty. The shared
 * movedAt of 0 means that no sample is called to the front of a rotator.
 */
const sample = (
  id: string,
  name: string,
  [gift, giftId, picture]: [gift: string, giftId: number, picture: string],
  more: Pick<GiftChallengeView, 'countBy' | 'target' | 'onReached' | 'value' | 'completions'>,
): GiftChallengeView => ({
  id,
  name,
  gift,
  giftId,
  // Drawn by ourselves: a picker of designs waits for no server.
  image: sampleGift(picture)?.image ?? '',
  baseTarget: more.target,
  done: false,
  movedAt: 0,
  enabled: true,
  inBar: true,
  ...more,
});

/** What editors show as long as the streamer has no challenge. */
export const demoChallenges: readonly [GiftChallengeView, ...GiftChallengeView[]] = [
  sample('demo1', 'Galaxy Challenge', ['Galaxy', 11046, 'Galaxy'], {
    countBy: 'quantity',
    target: 50,
    onReached: 'keep',
    value: 20,
    completions: 0,
  }),
  sample('demo2', 'Heart Challenge', ['Heart', 6247, 'Finger Heart'], {
    countBy: 'quantity',
    target: 200,
    onReached: 'raise',
    value: 145,
    completions: 2,
  }),
  sample('demo3', 'Coin Rush', ['', 0, 'Rose'], {
    countBy: 'coins',
    target: 5000,
    onReached: 'double',
    value: 3200,
    completions: 0,
  }),
];
