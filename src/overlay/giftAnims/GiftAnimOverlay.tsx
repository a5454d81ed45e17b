import { useEffect, useState } from 'react';
import { useGiftAnimId } from './animLookup';
import { useGiftAnimBox, useGiftAnimState } from './animStates';
import { freeMediaAfterUse } from './freeMedia';
import { giftAnimClip } from './giftAnimClip';
import { giftAnimUrl } from './giftAnimUrl';

interface GiftAnimOverlayProps {
  gift: string;
  /** Another number plays the animation once more; 0 plays nothing. */
  play: number;
  className?: string;
  /** The animation as large as it is made, in place of its part for cards. */
  wholeFrame?: boolean;
}

const longestPlayMs = 9000;

/** Plays a gift's own animation once over whatever it stands in; nothing when there is none. */
export function GiftAnimOverlay({ gift, play, className, wholeFrame = false }: GiftAnimOverlayProps) {
  const id = useGiftAnimId(gift, play > 0);
  const state = useGiftAnimState(id);
  const box = useGiftAnimBox(wholeFrame ? null : id);
  const [played, setPlayed] = useState(0);
  const playing = id !== null && state === 'ready' && play > 0 && play !== played;

  useEffect(() => {
    if (!playing) return;
    const timer = setTimeout(() => setPlayed(play), longestPlayMs);
    return () => clearTimeout(timer);
  }, [playing, play]);

  if (!playing) return null;
  const end = () => setPlayed(play);
  const video = {
    ref: freeMediaAfterUse,
    autoPlay: true,
    muted: true,
    playsInline: true,
    onEnded: end,
    onError: end,
  };
  if (wholeFrame) return <video key={play} {...video} className={className} src={giftAnimUrl(id)} />;
  const { clip, video: place } = giftAnimClip(box);
  return (
    <div className={className}>
      <div style={clip}>
        <video key={play} {...video} src={giftAnimUrl(id, 'card')} style={place} />
      </div>
    </div>
  );
}
