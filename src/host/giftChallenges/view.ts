/*
 * Joins a challenge's setup with its running state into the one object that pages draw from.
 * Nothing is stored or changed here: the caller passes the time and the pictures, and endOf works
 * out the end of a race.
 */
import type {
  GiftChallengeConfig,
  GiftChallengeState,
  GiftChallengeView,
} from '@/core/model/challenges/giftChallenges';
import { endOf } from './counting';

/** How long a challenge that hides at its target stays on screen: its celebration is to be seen. */
export const farewellMs = 2500;

interface Shown {
  config: GiftChallengeConfig;
  state: GiftChallengeState;
  now: number;
  image: string;
  rivalImage: string;
}

/** A challenge as pages see it, without what says nothing of it. */
export function viewOf({ config, state, now, image, rivalImage }: Shown): GiftChallengeView {
  const { mechanic } = config;
  // At 0 no race is running, and startedAt and endsAt are then left out together.
  const endsAt = endOf(state, config);
  // Spreading false, 0 or undefined adds no key, so fields that don't apply are absent. A finished
  // challenge counts as done only from 2500 ms after movedAt.
  return {
    id: config.id,
    name: config.name,
    gift: config.gift,
    ...(config.giftId && { giftId: config.giftId }),
    image,
    countBy: config.countBy,
    value: state.value,
    target: state.target,
    baseTarget: state.base,
    onReached: config.onReached,
    completions: state.completions,
    enabled: config.enabled,
    inBar: config.inBar,
    done: state.done && now - state.movedAt >= farewellMs,
    movedAt: state.movedAt,
    ...(config.mystery && { mystery: true, revealAt: config.revealAt }),
    ...(mechanic !== 'count' && { mechanic }),
    ...(mechanic === 'race' && {
      timeLimit: config.timeLimit,
      fails: state.fails,
      ...(endsAt > 0 && { startedAt: state.startedAt, endsAt }),
    }),
    ...(mechanic === 'tug' && {
      rival: config.rival,
      ...(config.rivalGiftId && { rivalGiftId: config.rivalGiftId }),
      rivalImage,
      rivalValue: state.rival,
      winner: state.winner,
    }),
    ...(mechanic === 'ladder' && { stages: config.stages }),
  };
}
