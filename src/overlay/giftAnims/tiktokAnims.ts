import { useEffect, useState } from 'react';
import { api } from '@/core/api';
import type { TikTokAnim } from '@/core/model/giftAnims';

export type TikTokAnims = ReadonlyMap<string, TikTokAnim>;

const none: TikTokAnims = new Map();
let loaded: Promise<TikTokAnims> | null = null;

/** The packed animations by id, in the host's order. The page asks once, unless it is told to ask anew. */
export function loadTiktokAnims(reload = false): Promise<TikTokAnims> {
  if (!loaded || reload) loaded = api.tiktokAnims().then(list => new Map(list.map(anim => [anim.id, anim])));
  return loaded;
}

export function useTiktokAnims(enabled = true): TikTokAnims {
  const [anims, setAnims] = useState(none);
  useEffect(() => {
    if (!enabled) return;
    let wanted = true;
    void loadTiktokAnims().then(list => {
      if (wanted) setAnims(list);
    });
    return () => {
      wanted = false;
    };
  }, [enabled]);
  return anims;
}

export const tiktokAnimUrl = (id: string, part: 'video' | 'audio'): string =>
  `/api/tiktok-anims/${encodeURIComponent(id)}/${part}`;
