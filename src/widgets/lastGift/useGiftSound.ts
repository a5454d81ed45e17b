import { useEffect, useEffectEvent, useRef } from 'react';
import { playSoundFile, useStageSilent } from '@/overlay/stage/stageAudio';
import { playChime } from './chime';
import { type LastGiftCard, lastGiftTier } from './rules';
import type { LastGiftLook } from './settings';

/** Greets each new card with the sound that the streamer chose; a combo sounds once. */
export function useGiftSound(card: LastGiftCard | null, look: LastGiftLook, preview: boolean): void {
  const silent = useStageSilent();
  const heard = useRef(card?.n ?? 0);
  const greet = useEffectEvent(() => {
    if (!card || card.seen || preview || silent) return;
    const { sound, soundUrl, soundBig, soundFrom, volume } = look;
    const tier = lastGiftTier(card);
    if (tier < soundFrom) return;
    if (sound === 'chime') playChime(tier, volume);
    const url = tier >= 4 && soundBig ? soundBig : soundUrl;
    if (sound === 'file' && url) playSoundFile({ url, volume });
  });
  const n = card?.n ?? 0;
  useEffect(() => {
    // Not only later ones: a great gift passes those that wait, and they are heard after it.
    const isNew = n > 0 && n !== heard.current;
    // Without a card it forgets: the next stream begins with the same number.
    heard.current = n;
    if (isNew) greet();
  }, [n]);
}
