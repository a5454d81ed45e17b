import { useEffectEvent, useLayoutEffect, useState } from 'react';
import { prefersReducedMotion } from '@/overlay/art';
import type { WheelRun } from './drawing';

/** What a deck does on its way to the result, each from this part of the time on. */
const steps = [
  ['shuffle', 0],
  ['pull', 0.45],
  ['tension', 0.57],
  ['flip', 0.8],
] as const;
export type CardStep = (typeof steps)[number][0];

const shortestMs = 2400;
const tickEveryMs = 130;

/** Leads a deck of cards through a spin; null before the first one. */
export function useCardSteps(run: WheelRun | null, onTick: () => void): CardStep | null {
  const [step, setStep] = useState<CardStep | null>(null);

  const start = useEffectEvent((spin: WheelRun) => {
    const length = Math.max(shortestMs, spin.durationMs);
    const elapsed = performance.now() - spin.startedAt;
    if (prefersReducedMotion() || elapsed >= length) {
      setStep('flip');
      return;
    }
    const timers = steps.flatMap(([name, part]) => {
      const wait = part * length - elapsed;
      if (wait > 0) return setTimeout(() => setStep(name), wait);
      setStep(name);
      return [];
    });
    // Only while the cards are shuffled.
    const shuffledAt = spin.startedAt + 0.45 * length;
    const ticking = setInterval(() => {
      if (performance.now() >= shuffledAt) clearInterval(ticking);
      else if (!document.hidden) onTick();
    }, tickEveryMs);
    return () => {
      timers.forEach(clearTimeout);
      clearInterval(ticking);
    };
  });
  const key = run?.key;
  // Before the paint: the card that still lies open from the last spin has the next result on it already.
  // biome-ignore lint/correctness/useExhaustiveDependencies: another key is another spin; the rest of it never changes
  useLayoutEffect(() => (run ? start(run) : undefined), [key]);

  return step;
}
