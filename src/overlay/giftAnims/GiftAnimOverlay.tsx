import { useEffect, useEffectEvent, useState } from 'react';
import { useGiftAnimId } from './animLookup';
import { useGiftAnimState } from './animStates';
import { GiftAnimVideo } from './GiftAnimVideo';

interface GiftAnimOverlayProps {
  gift: string;
  /** Another number plays the animation once more; 0 plays nothing. */
  play: number;
  /** Lets a running play go on to its end, whatever comes meanwhile: thirty gifts would start thirty videos. */
  goOn?: boolean;
  /** Told when there is a picture to see, and when there is none any more. */
  onPlaying?: (playing: boolean) => void;
  className?: string;
  /** The animation as large as it is made, in place of its part for cards. */
  wholeFrame?: boolean;
}

const longestPlayMs = 9000;

/** Plays a gift's own animation once over whatever it stands in; nothing when there is none. */
export function GiftAnimOverlay({ gift, play, goOn = false, ...view }: GiftAnimOverlayProps) {
  const [running, setRunning] = useState<{ gift: string; play: number } | null>(null);
  /** The newest play when the last one ended: what came while that ran is over with it. */
  const [over, setOver] = useState(0);
  const shown = goOn && running?.gift === gift ? running.play : play;
  if (shown <= 0 || shown === over) return null;
  return (
    // Each play looks for the animation anew: it may have been learned from this very gift since the last one.
    <OnePlay
      key={shown}
      {...view}
      gift={gift}
      onRunning={runs => setRunning(runs ? { gift, play: shown } : null)}
      onEnd={() => {
        setRunning(null);
        setOver(play);
      }}
    />
  );
}

interface OnePlayProps extends Omit<GiftAnimOverlayProps, 'play' | 'goOn'> {
  onRunning: (running: boolean) => void;
  onEnd: () => void;
}

function OnePlay({ gift, className, wholeFrame = false, onPlaying, onRunning, onEnd }: OnePlayProps) {
  const id = useGiftAnimId(gift, true);
  const state = useGiftAnimState(id);
  const [seen, setSeen] = useState(false);
  const running = id !== null && state === 'ready';

  const tellRunning = useEffectEvent(onRunning);
  const end = useEffectEvent(onEnd);
  useEffect(() => {
    if (!running) return;
    tellRunning(true);
    const timer = setTimeout(() => end(), longestPlayMs);
    return () => {
      clearTimeout(timer);
      tellRunning(false);
    };
  }, [running]);

  const tellPlaying = useEffectEvent((playing: boolean) => onPlaying?.(playing));
  useEffect(() => {
    if (!seen) return;
    tellPlaying(true);
    return () => tellPlaying(false);
  }, [seen]);

  if (!running) return null;
  return (
    <GiftAnimVideo
      id={id}
      card={!wholeFrame}
      className={className}
      onSeen={() => setSeen(true)}
      onEnd={onEnd}
    />
  );
}
