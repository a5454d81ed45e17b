import { useEffect, useState } from 'react';
import { giftKey } from '@/core/model/gifts/giftKey';
import type { TopGift } from '@/core/model/live/stats';
import { tiktokAnimId } from '@/overlay/giftAnims';
import { useOnChange } from '@/overlay/queues/useOnChange';
import { topGiftKey } from './rules';
import type { TopGiftSettings } from './settings';

interface Input {
  top: TopGift | null;
  /** The streamer is trying it out. */
  isTest: boolean;
  settings: TopGiftSettings;
  /** The figures of the stream are there. */
  known: boolean;
  stopAt: number | undefined;
}

interface Arrival {
  /** How many gifts have come to the top while the widget was there. */
  count: number;
  bursting: boolean;
  /** The animation that has to play over everything before the card comes. */
  full: string | null;
  endFull: () => void;
}

const burstMs = 1600;

/** Tells when another gift comes to the top, and what is to be played for it. */
export function useArrival({ top, isTest, settings, known, stopAt }: Input): Arrival {
  const key = topGiftKey(top);
  const [state, setState] = useState({ key, isTest, known, count: 0, full: null as string | null });
  if (key !== state.key || known !== state.known) {
    const isNew = state.known && key !== '' && key !== state.key;
    // The gift that was there before a test comes back without its animation.
    const isBack = state.isTest && !isTest;
    setState({
      key,
      isTest,
      known,
      count: state.count + Number(isNew),
      full: isNew && !isBack && settings.fullFirst ? fullAnimationOf(top, settings) : null,
    });
  }

  const { count, full } = state;
  const [over, setOver] = useState(0);
  useEffect(() => {
    if (count === 0) return;
    const timer = setTimeout(() => setOver(count), burstMs);
    return () => clearTimeout(timer);
  }, [count]);

  const endFull = () => setState(old => ({ ...old, full: null }));
  useOnChange(stopAt, endFull);
  return { count, bursting: settings.bursts && count > over, full, endFull };
}

/** The streamer's own art is shown on the card alone. */
function fullAnimationOf(top: TopGift | null, { anims }: TopGiftSettings): string | null {
  if (!top) return null;
  const own = anims.get(giftKey(top.gift));
  return own ? tiktokAnimId(own) : (top.anim ?? null);
}
