import { AlphaVideo } from './AlphaVideo';
import { useGiftAnimBox, useGiftAnimPacked } from './animStates';
import { giftAnimClip } from './giftAnimClip';
import { giftAnimUrl } from './giftAnimUrl';
import { PlainVideo } from './PlainVideo';
import type { PlayerProps } from './usePlayer';

interface GiftAnimVideoProps extends Omit<PlayerProps, 'style'> {
  /** Of an animation whose state is `ready`. */
  id: string;
  /** Shows only the part that fits on a card, in the middle of an element that has a position of its own. */
  card?: boolean;
  /** The width of that element divided by its height. */
  aspect?: number;
  /** With the sound that TikTok gave it. */
  sound?: boolean;
}

/**
 * Plays a gift's animation, be it converted or still packed as TikTok delivers it. Use this in place of a video element
 * of your own, which can play only the converted ones.
 */
export function GiftAnimVideo({
  id,
  card = false,
  aspect,
  sound = false,
  className,
  ...player
}: GiftAnimVideoProps) {
  const packed = useGiftAnimPacked(id);
  const box = useGiftAnimBox(card ? id : null);
  const { clip, video: place } = giftAnimClip(box, aspect);
  const look = card ? { style: place } : { className };
  const video = packed ? (
    <AlphaVideo {...player} {...look} anim={packed} sound={sound} />
  ) : (
    <PlainVideo
      key={id}
      {...player}
      {...look}
      src={giftAnimUrl(id, card ? 'card' : 'full')}
      ownSound={sound}
    />
  );
  if (!card) return video;
  return (
    <div className={className}>
      <div style={clip}>{video}</div>
    </div>
  );
}
