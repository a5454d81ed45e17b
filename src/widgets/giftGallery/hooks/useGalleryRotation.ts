import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import type { GoalProgress } from '@/core/model/gifts/giftGoals';
import { useStillAt } from '@/core/time/motion';
import { whileSeen } from '@/overlay/time/whileSeen';
import { drawNext, emptyShuffleBag } from '../rules';
import type { GallerySettings } from '../settings';
import type { GalleryBump } from './useGalleryBump';

interface Turn extends Pick<GallerySettings, 'order' | 'cycleMs' | 'focusOnSend'> {
  bump: GalleryBump | null;
  /** Something is celebrated. */
  paused: boolean;
}

/** Gifts may come every moment, and each that comes to the front has to be seen. */
const leastFocusMs = 1200;

/** The gift whose turn it is. One that has just been sent comes at once, and stays as long as any other. */
export function useGalleryRotation(
  rows: readonly GoalProgress[],
  { order, cycleMs, focusOnSend, bump, paused }: Turn,
): GoalProgress | null {
  const [turn, setTurn] = useState({ key: '', count: 0 });
  const bag = useRef(emptyShuffleBag);
  const shown = rows.findIndex(({ key }) => key === turn.key);

  const next = useEffectEvent(() => {
    let place = (shown + 1) % rows.length;
    if (order === 'random') {
      const drawn = drawNext(bag.current, rows.length, Math.max(0, shown), Math.random);
      bag.current = drawn.bag;
      place = drawn.pick;
    }
    show(rows[place]!.key);
  });
  const show = (key: string) => setTurn(({ count }) => ({ key, count: count + 1 }));

  const runs = useStillAt() === null && !paused && rows.length > 1;
  // biome-ignore lint/correctness/useExhaustiveDependencies: each turn has its whole time
  useEffect(() => {
    if (!runs) return;
    return whileSeen(() => {
      const timer = setTimeout(() => next(), cycleMs);
      return () => clearTimeout(timer);
    });
  }, [runs, cycleMs, turn]);

  const focusedAt = useRef(Number.NEGATIVE_INFINITY);
  const focus = useEffectEvent((key: string) => {
    if (!focusOnSend) return;
    if (key !== turn.key) focusedAt.current = performance.now();
    show(key);
  });
  const waitFor = useEffectEvent((key: string) =>
    key === turn.key ? 0 : focusedAt.current + leastFocusMs - performance.now(),
  );
  useLayoutEffect(() => {
    if (!bump) return;
    const { key } = bump;
    const wait = waitFor(key);
    if (wait <= 0) return focus(key);
    const timer = setTimeout(() => focus(key), wait);
    return () => clearTimeout(timer);
  }, [bump]);

  return rows[shown] ?? rows[0] ?? null;
}
