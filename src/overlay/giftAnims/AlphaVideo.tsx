import { type CSSProperties, useRef } from 'react';
import type { TikTokAnim } from '@/core/model/gifts/giftAnims';
import { isPlainVideo } from './rules';
import { tiktokAnimUrl } from './tiktokAnims';
import { usePackedVideo } from './usePackedVideo';
import { type Playback, usePlayback } from './usePlayback';

interface AlphaVideoProps extends Playback {
  anim: TikTokAnim;
  sound?: boolean;
  /** The animation has been played, or can't be; never called for a loop. */
  onEnd?: () => void;
  className?: string;
  style?: CSSProperties;
}

/** Plays an animation with its transparency. Where the browser can't draw it, nothing shows. */
export function AlphaVideo(props: AlphaVideoProps) {
  const { anim } = props;
  const Player = isPlainVideo(anim) ? PlainVideo : PackedVideo;
  return <Player key={anim.id} {...props} />;
}

function PlainVideo({ className, style, ...player }: AlphaVideoProps) {
  const { video, audio } = usePlayer(player);
  return (
    <>
      <video {...video} className={className} style={{ objectFit: 'contain', ...style }} />
      {audio}
    </>
  );
}

/** Some browsers play no video that isn't shown at all. */
const outOfSight: CSSProperties = {
  position: 'absolute',
  width: 1,
  height: 1,
  opacity: 0,
  pointerEvents: 'none',
};

function PackedVideo({ className, style, ...player }: AlphaVideoProps) {
  const { video, audio } = usePlayer(player);
  const canvas = useRef<HTMLCanvasElement>(null);
  usePackedVideo(player.anim, video.ref, canvas);
  return (
    <>
      <canvas ref={canvas} className={className} style={{ objectFit: 'contain', ...style }} />
      <video {...video} style={outOfSight} />
      {audio}
    </>
  );
}

function usePlayer({ anim, sound = false, onEnd, ...playback }: AlphaVideoProps) {
  const videoRef = useRef<HTMLVideoElement>(null);
  const audioRef = useRef<HTMLAudioElement>(null);
  const withSound = sound && anim.sound;
  usePlayback(videoRef, audioRef, withSound, playback);
  const end = playback.loop ? undefined : onEnd;
  return {
    video: {
      ref: videoRef,
      src: tiktokAnimUrl(anim.id, 'video'),
      preload: 'auto',
      muted: true,
      playsInline: true,
      onEnded: end,
      onError: end,
    },
    audio: withSound && <audio ref={audioRef} src={tiktokAnimUrl(anim.id, 'audio')} preload="auto" />,
  };
}
