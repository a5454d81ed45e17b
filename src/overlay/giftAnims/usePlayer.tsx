import { type CSSProperties, type SyntheticEvent, useRef } from 'react';
import { type Playback, usePlayback } from './usePlayback';

export interface PlayerProps extends Playback {
  /** There is something to see. */
  onSeen?: () => void;
  /** The animation has been played, or can't be; never called for a loop. */
  onEnd?: () => void;
  /** A loop can't be played. */
  onFail?: () => void;
  className?: string;
  style?: CSSProperties;
}

export interface Sources {
  src: string;
  /** The sound, where it has a file of its own and is to be heard. */
  soundSrc?: string | null;
  /** The video's own sound is to be heard. */
  ownSound?: boolean;
}

/** What a video element needs to be played, and the sound that goes with it. */
export function usePlayer(
  { src, soundSrc, ownSound = false }: Sources,
  { onSeen, onEnd, onFail, ...playback }: Omit<PlayerProps, 'className' | 'style'>,
) {
  const videoRef = useRef<HTMLVideoElement>(null);
  const audioRef = useRef<HTMLAudioElement>(null);
  const end = playback.loop ? undefined : onEnd;
  const fail = playback.loop ? onFail : onEnd;
  const sound = { withFile: Boolean(soundSrc), own: ownSound };
  usePlayback(videoRef, audioRef, sound, { ...playback, onRefused: fail });
  return {
    video: {
      ref: videoRef,
      src,
      preload: 'auto',
      muted: true,
      playsInline: true,
      // A film of a kind that the browser doesn't know can still have a sound that it does.
      onLoadedData: ({ currentTarget }: SyntheticEvent<HTMLVideoElement>) =>
        currentTarget.videoWidth === 0 ? fail?.() : onSeen?.(),
      onEnded: end,
      onError: fail,
    },
    audio: soundSrc && <audio ref={audioRef} src={soundSrc} preload="auto" />,
  };
}
