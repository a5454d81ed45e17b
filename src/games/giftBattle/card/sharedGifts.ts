import type { GiftBattleConfig } from '@/core/model/data/appData';
import { giftKey } from '@/core/model/gifts/giftKey';

/** Gifts that score for more than one team, each once. */
export function sharedGifts(teams: GiftBattleConfig['teams']): string[] {
  const ofTeams = teams.map(({ gifts }) => new Set(gifts.map(giftKey).filter(Boolean)));
  const all = new Set(ofTeams.flatMap(gifts => [...gifts]));
  return [...all].filter(gift => ofTeams.filter(gifts => gifts.has(gift)).length > 1);
}
