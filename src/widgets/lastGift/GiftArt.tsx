import { Picture, Sheen } from '@/overlay/art';
import { GiftLoop, useGiftAnimId, useGiftAnimState, useManualGiftAnimId } from '@/overlay/giftAnims';
import type { LastGiftCard, LastGiftTier } from './rules';
import type { LastGiftLook } from './settings';

interface GiftArtProps extends Pick<LastGiftLook, 'art'> {
  card: LastGiftCard | null;
  tier: LastGiftTier;
  still: boolean;
}

/** The gift itself: its own animation where it has one and the streamer wants it, else its picture. */
export function GiftArt({ card, tier, art, still }: GiftArtProps) {
  const animation = useAnimation(card, !still && (art === 'all' || (art === 'big' && tier >= 3)));
  const image = card?.image ?? '';
  const picture = <Picture src={image} className="lg-picture" standIn={<NoPicture />} />;
  return (
    <span className="lg-gift">
      {animation ? (
        <GiftLoop source={{ anim: animation }} picture={picture} />
      ) : (
        <>
          {picture}
          {image && !still && <Sheen key={card?.bumps} src={image} />}
        </>
      )}
    </span>
  );
}

/** The animation to play, once it is ready; nothing is asked while none is wanted. */
function useAnimation(card: LastGiftCard | null, wanted: boolean): string | null {
  const { gift = '', anim, demo } = card ?? {};
  const chosen = useManualGiftAnimId(gift, wanted);
  const found = useGiftAnimId(gift, wanted && !anim && !demo);
  const id = wanted ? (chosen ?? anim ?? found) : null;
  return useGiftAnimState(id) === 'ready' ? id : null;
}

const NoPicture = () => (
  <svg className="lg-picture lg-none" viewBox="0 0 64 64" data-glow-part="art" aria-hidden="true">
    <path d="M10 33h44v20a5 5 0 0 1-5 5H15a5 5 0 0 1-5-5zM6 21h52v10H6z" />
    <path d="M32 21v37M32 20c-3-13-18-13-17-5 1 5 9 6 17 5 8 1 16 0 17-5 1-8-14-8-17 5z" />
  </svg>
);
