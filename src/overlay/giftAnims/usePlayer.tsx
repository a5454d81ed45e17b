import { type CSSProperties, useRef } from 'react';
import { type Playback, usePlayback } from './usePlayback';

export interface PlayerProps extends Playback {
  /** There is something to see. */
  onSeen?: () => void;
  /** The animation has been played, or can't be; never called for a loop. */
  onEnd?: () => void;
  className?: string;
  style?: CSSProperties;
}

interface Sources {
  src: string;
  /** The sound, where there is one that is to be heard. */
  soundSrc?: string | null;
}

/** What a silent video element needs to be played, and the sound that goes with it. */
export function usePlayer(
  { src, soundSrc }: Sources,
  { onSeen, onEnd, ...playback }: Omit<PlayerProps, 'className' | 'style'>,
) {
  const videoRef = useRef<HTMLVideoElement>(null);
  const audioRef = useRef<HTMLAudioElement>(null);
  usePlayback(videoRef, audioRef, Boolean(soundSrc), playback);
  const end = playback.loop ? undefined : onEnd;
  return {
    video: {
      ref: videoRef,
      src,
      preload: 'auto',
      muted: true,
      playsInline: true,
      onLoadedData: onSeen,
      onEnded: end,
      onError: end,
    },
    audio: soundSrc && <audio ref={audioRef} src={soundSrc} preload="auto" />,
  };
}
