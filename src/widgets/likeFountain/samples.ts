import type { LikeBurst } from '@/core/model/events/events';
import { sampleViewers } from '@/overlay/reactions';
import type { Chance } from './rules';

/** In previews a few likes come all the time, so often. */
export const idleLikeMs = 850;

const sampleLikeViewers = sampleViewers.slice(0, 6);

/** So many likes of made-up viewers: never on a stream, but for a demonstration. */
export function sampleLikeBursts(likes: number, chance: Chance = Math.random): LikeBurst[] {
  const bursts: LikeBurst[] = [];
  let left = Math.max(1, Math.floor(likes));
  for (let next = Math.floor(chance() * sampleLikeViewers.length); left > 0; next++) {
    const { id, name, avatar } = sampleLikeViewers[next % sampleLikeViewers.length]!;
    const count = Math.min(left, 1 + Math.floor(chance() * Math.max(1, likes / 3)));
    bursts.push({ id, name, avatar, count });
    left -= count;
  }
  return bursts;
}
