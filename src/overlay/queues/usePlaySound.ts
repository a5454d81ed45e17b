import { useEffect, useRef } from 'react';
import { playSoundFile } from '@/overlay/stage/stageAudio';

/**
 * Plays the sound whenever the key changes to a new one. What was there at the start stays silent. The sound is one
 * of the page's, so it falls silent when the streamer stops everything, and
 * in previews there is none.
 */
export function usePlaySound(
  url: string,
  volume: number,
  key: string | number | null | undefined,
  muted: boolean,
): void {
  const last = useRef(key);
  // Only a new key plays: turning the volume up or unmuting must not play the last sound again.
  const sound = useRef({ url, volume, muted });
  useEffect(() => {
    sound.current = { url, volume, muted };
  });
  useEffect(() => {
    if (key === null || key === undefined || key === last.current) return;
    last.current = key;
    const { url, volume, muted } = sound.current;
    if (!url || muted) return;
    playSoundFile({ url, volume });
  }, [key]);
}
