import { type RefObject, useEffect, useEffectEvent } from 'react';
import { useMotion } from '@/core/time/motion';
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

interface Sound {
  /** It has an element of its own. */
  withFile: boolean;
  /** It is part of the video. */
  own: boolean;
}

interface Played extends Playback {
  /** The browser lets nothing play in this page, not even in silence. */
  onRefused?: () => void;
}

/** Plays a video and the sound that belongs to it, while somebody can see the page. */
export function usePlayback(
  videoRef: RefObject<HTMLVideoElement | null>,
  audioRef: RefObject<HTMLAudioElement | null>,
  { withFile, own }: Sound,
  { loop = false, idle = false, paused = false, volume = 1, onRefused }: Played,
): void {
  const motion = useMotion();
  const still = motion === 'paused' || motion === 'still' || paused;
  const silent = useStageSilent();
  const refused = useEffectEvent(() => onRefused?.());

  // biome-ignore lint/correctness/useExhaustiveDependencies: with the sound its element comes and goes
  useEffect(() => {
    const video = videoRef.current;
    const audio = audioRef.current;
    if (!video) return;
    const media = audio ? [video, audio] : [video];
    const heard = silent ? 0 : Math.min(1, Math.max(0, volume));
    if (audio) audio.volume = heard;
    video.muted = !own || heard === 0;
    if (own) video.volume = heard;
    if (still) {
      for (const each of media) each.pause();
      return;
    }
    // Playing what has ended would show it a second time.
    if (!loop && video.ended) return;
    for (const each of media) each.loop = loop;
    audio?.play().catch(() => {});
    playVideo(video, () => refused());
    return loop && idle ? restLoop(video, undefined, audio).stop : undefined;
  }, [videoRef, audioRef, withFile, own, still, loop, idle, volume, silent]);

  useEffect(() => freeMediaAfterUse(videoRef.current), [videoRef]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: as above
  useEffect(() => freeMediaAfterUse(audioRef.current), [audioRef, withFile]);
}

/** Before somebody has clicked in a page, browsers may refuse a video with sound; in silence they take it. */
async function playVideo(video: HTMLVideoElement, onRefused: () => void): Promise<void> {
  const play = () =>
    video.play().then(
      () => false,
      (error: Error) => error.name === 'NotAllowedError',
    );
  if (!(await play())) return;
  const wasHeard = !video.muted;
  video.muted = true;
  if (!wasHeard || (await play())) onRefused();
}
