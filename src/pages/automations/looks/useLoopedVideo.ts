import { type RefObject, useEffect, useEffectEvent, useRef } from 'react';
import { clampToUnit } from '@/core/model/text/format';
import { useDocumentHidden } from '@/core/time/useDocumentHidden';
import { freeMediaAfterUse } from '@/overlay/giftAnims/freeMedia';

interface LoopedVideo {
  url: string;
  /** From 0 to 1. */
  volume: number;
  sound: boolean;
  /** The page may not play with sound. */
  onRefused: () => void;
}

/** Plays the video of a preview while somebody can see it. */
export function useLoopedVideo({
  url,
  volume,
  sound,
  onRefused,
}: LoopedVideo): RefObject<HTMLVideoElement | null> {
  const element = useRef<HTMLVideoElement>(null);
  const hidden = useDocumentHidden();
  const refused = useEffectEvent(onRefused);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each file has an element of its own
  useEffect(() => {
    const video = element.current;
    if (!video) return;
    video.volume = clampToUnit(volume);
    video.muted = !sound;
    if (hidden) return video.pause();
    video.play().catch((error: Error) => {
      if (sound && error.name === 'NotAllowedError') refused();
    });
  }, [url, volume, sound, hidden]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: as above
  useEffect(() => freeMediaAfterUse(element.current), [url]);
  return element;
}
