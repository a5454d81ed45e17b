import { useCallback, useEffect, useEffectEvent, useState } from 'react';
import { createPortal } from 'react-dom';
import type { TikTokAnim } from '@/core/model/gifts/giftAnims';
import { AlphaVideo, GiftAnimVideo, useGiftAnimState } from '@/overlay/giftAnims';
import { useDelayPassed } from '@/overlay/time/useDelayPassed';

interface FullAnimationProps {
  id: string;
  /** Stands in where it can't be had otherwise. */
  packed: TikTokAnim | null;
  /** From 0 to 1. */
  volume: number;
  /** It has been played, or there is nothing to play. */
  onEnd: () => void;
}

const longestWaitMs = 6000;
const longestPlayMs = 20_000;

/**
 * A gift's whole animation over everything on the stage, as TikTok shows it. Another program may still be preparing it,
 * which is waited for only so long.
 */
export function FullAnimation({ id, packed, volume, onEnd }: FullAnimationProps) {
  const state = useGiftAnimState(id);
  const waited = useDelayPassed(longestWaitMs);
  const [source, setSource] = useState<'ready' | 'packed' | null>(null);
  const isGone = state === 'missing' || state === 'failed' || waited;
  // What plays goes on, also when the better one comes meanwhile.
  if (!source && state === 'ready') setSource('ready');
  else if (!source && isGone && packed) setSource('packed');

  const end = useEffectEvent(onEnd);
  const isNothing = !source && isGone;
  useEffect(() => {
    if (isNothing) end();
  }, [isNothing]);
  useEffect(() => {
    const timer = setTimeout(() => end(), longestPlayMs);
    return () => clearTimeout(timer);
  }, []);

  const [stage, setStage] = useState<Element | null>(null);
  const findStage = useCallback(
    (place: HTMLElement | null) => setStage(place && (place.closest('.stage') ?? document.body)),
    [],
  );
  const player = { volume, onEnd, className: 'tg-full-video' };
  return (
    <i ref={findStage} hidden>
      {stage &&
        source &&
        createPortal(
          <div className="tg-full">
            {source === 'ready' ? (
              <GiftAnimVideo {...player} id={id} sound={volume > 0} />
            ) : (
              packed && <AlphaVideo {...player} anim={packed} sound={volume > 0} />
            )}
          </div>,
          stage,
        )}
    </i>
  );
}
