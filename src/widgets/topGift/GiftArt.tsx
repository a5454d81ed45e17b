/*
 * Picks what stands for a gift on the card and falls back step by step. The streamer's table is
 * looked up first; from it useSource works out whether a TikTok animation is playable at the
 * moment. If not, the streamer's own video or picture comes next, then the gift's picture. Since
 * this is decided on each render, a picture gives way to the animation as soon as that is ready.
 */
import { giftKey } from '@/core/model/gifts/giftKey';
import { mediaKindOfUrl } from '@/core/model/media/media';
import { Picture, Sheen } from '@/overlay/art';
import {
  GiftLoop,
  type GiftLoopSource,
  type TikTokAnims,
  tiktokAnimId,
  useGiftAnimId,
  useGiftAnimState,
  useManualGiftAnimId,
} from '@/overlay/giftAnims';
import type { ShownGift } from './rules';
import type { TopGiftSettings } from './settings';

interface GiftArtProps {
  record: ShownGift;
  settings: TopGiftSettings;
  packed: TikTokAnims;
  preview: boolean;
  paused: boolean;
}

/** The best art that can be had for a gift: the streamer's own, TikTok's animation, its picture, or a plain sign. */
export function GiftArt({ record, settings, packed, preview, paused }: GiftArtProps) {
  const { anims, still, restless } = settings;
  const { gift, image, idle } = record;
  const reference = anims.get(giftKey(gift)) ?? '';
  const chosen = tiktokAnimId(reference);
  // A "tt:" reference is no address and must not reach a player or picture. Without a reference,
  // an idle card whose image is a video plays that video.
  const own = reference.startsWith('tt:') ? '' : reference || (idle && isVideo(image) ? image : '');

  // With still art, or a file of the streamer's own, nothing is looked up and the source is null,
  // so the lines below decide.
  const source = useSource({ record, chosen, packed, preview, moving: !still && !own });
  const picture = (
    <Picture
      src={isVideo(image) ? '' : image}
      className="tg-picture"
      standIn={<span className="tg-none">🎁</span>}
    />
  );
  const loop = { picture, restless, paused };
  if (source) return <GiftLoop {...loop} source={source} />;
  if (isVideo(own)) return <GiftLoop {...loop} source={{ url: own }} />;
  if (own) return <Picture src={own} className="tg-picture" standIn={picture} />;
  if (still || !image) return picture;
  return (
    <span className="tg-floating">
      {picture}
      <Sheen src={image} className="tg-shine" />
    </span>
  );
}

const isVideo = (address: string): boolean => mediaKindOfUrl(address) === 'video';

interface Wanted extends Pick<GiftArtProps, 'record' | 'packed' | 'preview'> {
  chosen: string | null;
  moving: boolean;
}

/** The animation that can be played now. */
function useSource({ record, chosen, packed, preview, moving }: Wanted): GiftLoopSource | null {
  const { gift, anim } = record;
  // Hooks have to run on every render, so a search that isn't needed is switched off by this flag,
  // not skipped.
  const asks = moving && !chosen;
  const manual = useManualGiftAnimId(gift, asks);
  const found = useGiftAnimId(gift, asks && !anim, preview);
  // The streamer's choice goes first, then a manual match for the gift, then the animation the
  // record came with, and last the one found by name.
  const id = moving ? (chosen ?? manual ?? anim ?? found) : null;
  const state = useGiftAnimState(id);
  if (id && state === 'ready') return { anim: id };
  const isGone = state === 'missing' || state === 'failed';
  const standIn = chosen && moving && isGone ? packed.get(chosen) : undefined;
  return standIn ? { packed: standIn } : null;
}
