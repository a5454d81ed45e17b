import type { TikTokAnim } from '@/core/model/gifts/giftAnims';

/** They fill the phone's screen, or lie across it. */
export type AnimKind = 'full' | 'banner';
export type AnimShow = 'free' | 'all';

interface Filter {
  kind: AnimKind;
  show: AnimShow;
  free?: ReadonlySet<string>;
  /** Stays in the list of those that are free: it is this gift's own. */
  current: string | null;
}

export const pickableAnims = (
  anims: ReadonlyMap<string, TikTokAnim>,
  { kind, show, free, current }: Filter,
): TikTokAnim[] =>
  [...anims.values()].filter(
    ({ id, w, h }) =>
      h >= w === (kind === 'full') && (!free || show === 'all' || free.has(id) || id === current),
  );
