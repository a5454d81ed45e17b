import { api } from '@/core/host/api';
import { sharedAnswer, useAnswer } from '@/core/host/sharedAnswer';
import type { TikTokAnim } from '@/core/model/gifts/giftAnims';

export type TikTokAnims = ReadonlyMap<string, TikTokAnim>;

const none: TikTokAnims = new Map();

/** The packed animations by id, in the host's order. The page asks once, unless it is told to ask anew. */
export const loadTiktokAnims = sharedAnswer<TikTokAnims>(
  async () => new Map((await api.tiktokAnims()).map(anim => [anim.id, anim])),
  anims => anims.size > 0,
);

export const useTiktokAnims = (enabled = true): TikTokAnims => useAnswer(loadTiktokAnims, none, enabled);

export const tiktokAnimUrl = (id: string, part: 'video' | 'audio'): string =>
  `/api/tiktok-anims/${encodeURIComponent(id)}/${part}`;
