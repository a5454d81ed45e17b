import { type RefObject, useEffect } from 'react';
import { useMotion } from '@/core/motion';
import { useStageSilent } from '@/overlay/stage/stageAudio';
import { freeMediaAfterUse } from './freeMedia';
import { restLoop } from './restLoop';

export interface Playback {
  loop?: boolean;
  /** For art that stands on screen for hours: after a while the loop rests between its plays. */
  idle?: boolean;
  paused?: boolean;
  /** From 0 to 1. */
  volume?: number;
}

/** Plays a silent video and the sound that belongs to it, while somebody can see the page. */
export function usePlayback(
  videoRef: RefObject<HTMLVideoElement | null>,
  audioRef: RefObject<HTMLAudioElement | null>,
  withSound: boolean,
  { loop = false, idle = false, paused = false, volume = 1 }: Playback,
): void {
  const motion = useMotion();
  const still = motion === 'paused' || motion === 'still' || paused;
  const silent = useStageSilent();

  // biome-ignore lint/correctness/useExhaustiveDependencies: with the sound its element comes and goes
  useEffect(() => {
    const video = videoRef.current;
    const audio = audioRef.current;
    if (!video) return;
    const media = audio ? [video, audio] : [video];
    if (audio) audio.volume = silent ? 0 : Math.min(1, Math.max(0, volume));
    if (still) {
      for (const each of media) each.pause();
      return;
    }
    // Playing what has ended would show it a second time.
    if (!loop && video.ended) return;
    for (const each of media) {
      each.loop = loop;
      each.play().catch(() => {});
    }
    return loop && idle ? restLoop(video, undefined, audio).stop : undefined;
  }, [videoRef, audioRef, withSound, still, loop, idle, volume, silent]);

  useEffect(() => freeMediaAfterUse(videoRef.current), [videoRef]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: as above
  useEffect(() => freeMediaAfterUse(audioRef.current), [audioRef, withSound]);
}
