/*
 * Compares each new count and value of the ring with the last ones and turns a rise into effects:
 * a punch of the number, a pulse of the ring, a jump text, and at milestones a stamp with a shake.
 * The last values live in a ref, because changing them must not cause a render. The caller
 * attaches the three returned refs to its elements and draws the two flashes. A new key starts
 * afresh without any effect.
 */
import { type RefObject, useLayoutEffect, useRef, useState } from 'react';
import { useStillAt } from '@/core/time/motion';
import { prefersReducedMotion } from '@/overlay/art/prefersReducedMotion';
import { streakJump, streakMilestone } from './rules';
import type { TierBy } from './tiers';

/**
 * Least time between two punches, so that a fast streak does not restart them on every gift.
 */
const bumpEveryMs = 350;
/** How far the number swells at each heat; a cool one only lifts. */
const punches = [1, 1.14, 1.22, 1.3, 1.36, 1.42];
const pulsesFromHeat = 3;

interface RingStep {
  key: string;
  count: number;
  value: number;
  tierBy: TierBy;
  heat: number;
  /** The best streak of the stream stands still. */
  best: boolean;
}

/** What lies over the ring for a moment; another serial plays it again. */
interface Flash {
  text: string;
  /**
   * Grows with each flash, so the same text twice in a row can still be told apart.
   */
  serial: number;
}

export interface RingShow {
  card: RefObject<HTMLDivElement | null>;
  ring: RefObject<HTMLDivElement | null>;
  number: RefObject<HTMLElement | null>;
  stamp: Flash | null;
  jump: Flash | null;
}

/** Lets the ring answer each rise of its streak: a punch, and at round numbers an explosion. */
export function useRingShow({ key, count, value, tierBy, heat, best }: RingStep): RingShow {
  const card = useRef<HTMLDivElement>(null);
  const ring = useRef<HTMLDivElement>(null);
  const number = useRef<HTMLElement>(null);
  const [stamp, setStamp] = useState<Flash | null>(null);
  const [jump, setJump] = useState<Flash | null>(null);
  // Minus infinity lets the first rise through the time limit.
  const last = useRef({ key, count, value, bumpedAt: Number.NEGATIVE_INFINITY });
  const running = useRef(new Map<HTMLElement, Animation>());
  const isStill = useStillAt() !== null;

  useLayoutEffect(() => {
    const before = last.current;
    // Another streak is no rise: its count is only taken over, and flashes of the old one are
    // removed.
    if (before.key !== key) {
      last.current = { key, count, value, bumpedAt: Number.NEGATIVE_INFINITY };
      setStamp(null);
      setJump(null);
      return;
    }
    // Stored before the checks below, so a rise that is not animated is not made up for later.
    last.current = { ...before, count, value };
    const rises = count > before.count || value > before.value;
    if (!rises || best || isStill || prefersReducedMotion()) return;

    const play = (element: HTMLElement | null, frames: Keyframe[], duration: number) => {
      if (!element?.animate) return;
      // The element's earlier animation is cancelled, so two never run on it at once.
      running.current.get(element)?.cancel();
      running.current.set(element, element.animate(frames, { duration, easing: 'ease-out' }));
    };
    const next = (text: string) => (flash: Flash | null) => ({ text, serial: (flash?.serial ?? 0) + 1 });

    // Stands before the time limit, so a milestone is stamped even right after a punch.
    const milestone = streakMilestone(before.value, value, tierBy);
    if (milestone) {
      setStamp(next(milestone));
      play(card.current, shake, 420);
    }
    const now = performance.now();
    // Within the limit the pulse and the jump text are left out too, not only the punch.
    if (now - before.bumpedAt < bumpEveryMs) return;
    last.current.bumpedAt = now;
    // The empty last keyframe lets the number settle into its own style. The heat is the index
    // into punches, so it must stay from 0 to 5.
    if (heat === 0) play(number.current, [{ opacity: 0.6, transform: 'translateY(10%)' }, {}], 180);
    else play(number.current, [{ transform: `scale(${punches[heat]}) rotate(-4deg)` }, {}], 260);
    // At heat 3 the ring grows to 1.054 of its size, at heat 5 to 1.09.
    if (heat >= pulsesFromHeat)
      play(ring.current, [{}, { transform: `scale(${1 + 0.018 * heat})` }, {}], 300);
    // A rise from 10 to 15 shows +5; a rise by one gives 0 and shows nothing.
    const size = streakJump(before.count, count);
    if (size) setJump(next(`+${size}`));
  }, [key, count, value, tierBy, heat, best, isStill]);

  return { card, ring, number, stamp, jump };
}

/**
 * Swings to both sides, ever less, and begins and ends at 0 so that the card does not jump. The
 * second step, for example, moves it 2.4% left and 2% down and turns it by -0.8 degrees.
 */
const shake: Keyframe[] = [0, -2.4, 2.2, -1.6, 1.2, -0.6, 0].map((percent, step) => ({
  transform: `translate(${percent}%, ${step % 2 ? 2 : 0}%) rotate(${percent / 3}deg)`,
}));
