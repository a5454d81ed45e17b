/*
 * Chooses how an animation is played: a plain video goes to PlainVideo, a packed one is played by
 * a hidden video element and drawn on a canvas. Both get the same sources and player props, and
 * the sound has a source of its own, null unless it is asked for and the animation has one.
 */
import { type CSSProperties, useRef } from 'react';
import type { TikTokAnim } from '@/core/model/gifts/giftAnims';
import { PlainVideo } from './PlainVideo';
import { isPlainVideo } from './rules';
import { tiktokAnimUrl } from './tiktokAnims';
import { usePackedVideo } from './usePackedVideo';
import { type PlayerProps, usePlayer } from './usePlayer';

interface AlphaVideoProps extends PlayerProps {
  anim: TikTokAnim;
  sound?: boolean;
}

/** Plays an animation with its transparency. Where the browser can't draw it, nothing shows. */
export function AlphaVideo({ anim, sound = false, ...player }: AlphaVideoProps) {
  const sources = {
    src: tiktokAnimUrl(anim.id, 'video'),
    soundSrc: sound && anim.sound ? tiktokAnimUrl(anim.id, 'audio') : null,
  };
  // The key mounts a new player for another animation, so nothing of the last one's state or
  // canvas carries over.
  return isPlainVideo(anim) ? (
    <PlainVideo key={anim.id} {...player} {...sources} />
  ) : (
    <PackedVideo key={anim.id} {...player} {...sources} anim={anim} />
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

interface PackedVideoProps extends PlayerProps {
  anim: TikTokAnim;
  src: string;
  soundSrc: string | null;
}

/**
 * The class and style go to the canvas, the part that is seen; the remaining props steer the
 * player.
 */
function PackedVideo({ anim, src, soundSrc, className, style, ...player }: PackedVideoProps) {
  const { video, audio } = usePlayer({ src, soundSrc }, player);
  const canvas = useRef<HTMLCanvasElement>(null);
  usePackedVideo(anim, video.ref, canvas);
  return (
    <>
      <canvas ref={canvas} className={className} style={{ objectFit: 'contain', ...style }} />
      <video {...video} style={outOfSight} />
      {audio}
    </>
  );
}
