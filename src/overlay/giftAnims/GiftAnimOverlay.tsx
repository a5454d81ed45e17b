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
export function GiftAnimOverlay({ play, ...gift }: GiftAnimOverlayProps) {
  // Each play looks for the animation anew: it may have been learned from this very gift since the last one.
  return play > 0 && <OnePlay key={play} {...gift} />;
}

function OnePlay({ gift, className, wholeFrame = false }: Omit<GiftAnimOverlayProps, 'play'>) {
  const id = useGiftAnimId(gift, true);
  const state = useGiftAnimState(id);
  const box = useGiftAnimBox(wholeFrame ? null : id);
  const [played, setPlayed] = useState(false);
  const playing = id !== null && state === 'ready' && !played;

  useEffect(() => {
    if (!playing) return;
    const timer = setTimeout(() => setPlayed(true), longestPlayMs);
    return () => clearTimeout(timer);
  }, [playing]);

  if (!playing) return null;
  const end = () => setPlayed(true);
  const video = {
    ref: freeMediaAfterUse,
    autoPlay: true,
    muted: true,
    playsInline: true,
    onEnded: end,
    onError: end,
  };
  if (wholeFrame) return <video {...video} className={className} src={giftAnimUrl(id)} />;
  const { clip, video: place } = giftAnimClip(box);
  return (
    <div className={className}>
      <div style={clip}>
        <video {...video} src={giftAnimUrl(id, 'card')} style={place} />
      </div>
    </div>
  );
}
