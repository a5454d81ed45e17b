/** What a gift challenge may be: its editor holds the streamer to it, and the host counts by it. */
import { cutText } from '../text/textDirection';
import type { GiftChallengeConfig } from './giftChallenges';

type EndMode = GiftChallengeConfig['onReached'];
type Mechanic = GiftChallengeConfig['mechanic'];

/** After a tug the rope goes back to the middle: there is no target that could grow. */
export const tugEndModes = ['reset', 'hide'] as const satisfies EndMode[];

/** What happens at the target of such a challenge, whatever is stored. */
export const tugEndMode = (mechanic: Mechanic, mode: EndMode): EndMode =>
  mechanic === 'tug' && mode !== 'hide' ? 'reset' : mode;

const plain = (name: string): string => name.trim().toLowerCase();

/** Gifts can share a name, so their numbers decide where both are known. */
export const isSameGift = (name: string, id: number, otherName: string, otherId: number): boolean =>
  id > 0 && otherId > 0 ? id === otherId : plain(name) === plain(otherName);

export type TugGiftError = 'no-gift' | 'no-rival' | 'same-gift';

export function tugGiftError({
  mechanic,
  gift,
  giftId,
  rival = '',
  rivalGiftId = 0,
}: Pick<GiftChallengeConfig, 'mechanic' | 'gift' | 'giftId'> &
  Partial<Pick<GiftChallengeConfig, 'rival' | 'rivalGiftId'>>): TugGiftError | null {
  if (mechanic !== 'tug') return null;
  if (!gift.trim()) return 'no-gift';
  if (!rival.trim()) return 'no-rival';
  return isSameGift(gift, giftId, rival, rivalGiftId) ? 'same-gift' : null;
}

const longestPrize = 40;

/** The prizes as they are stored: one for each stage, and no more stages than the target has steps. */
export function ladderStages(stages: readonly string[], target: number, most: number): string[] {
  const count = Math.min(most, Math.max(2, target), Math.max(2, stages.length));
  return Array.from({ length: count }, (_, stage) => cutText((stages[stage] ?? '').trim(), longestPrize));
}
