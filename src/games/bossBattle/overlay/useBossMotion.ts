/*
 * Keeps the moving values in a ref and writes them to the root as CSS variables, so frames cause
 * no React render. A change of HP sets the target that life eases towards, while hits raise heat,
 * flash and shake, which then fade. Either one wakes the loop, and the frame function reports
 * whether anything still moves.
 */
import { type RefObject, useCallback, useLayoutEffect, useRef } from 'react';
import { type FrameLoop, startFrameLoop } from '@/core/time/frameLoop';
import { prefersReducedMotion } from '@/overlay/art';
import type { BossHitRecord, BossState } from '../rules';

/** How long each of them takes to fade, in milliseconds. */
const fades = { heat: 3000, flash: 120, shake: 350 };
const lifeMs = 190;
const least = 0.002;

/**
 * Lets the drawing feel what happens to the boss, by variables on the root: the life that is left, rage, heat, a flash
 * for each hit and a shake for critical ones. Answers the function that takes new hits.
 */
export function useBossMotion(
  root: RefObject<HTMLElement | null>,
  { hp, maxHp }: Pick<BossState, 'hp' | 'maxHp'>,
): (hits: readonly BossHitRecord[]) => void {
  const share = maxHp > 0 ? hp / maxHp : 0;
  const moving = useRef({ life: maxHp > 0 ? share : 1, heat: 0, flash: 0, shake: 0, push: 0 });
  const target = useRef(share);
  const loop = useRef<FrameLoop>(null);

  useLayoutEffect(() => {
    const element = root.current!;
    writeMotion(element, moving.current, 0);
    if (prefersReducedMotion()) return;
    loop.current = startFrameLoop(element, (time, sinceLast) => {
      const now = moving.current;
      const missing = target.current - now.life;
      now.life =
        Math.abs(missing) < 0.0005
          ? target.current
          : now.life + missing * (1 - Math.exp(-sinceLast / lifeMs));
      for (const [name, ms] of Object.entries(fades) as [keyof typeof fades, number][]) {
        // Fading by the time passed makes the result independent of the frame rate: two steps of
        // 16 ms equal one of 32. A flash of 1 falls below the least value after about 746 ms and
        // is then set to 0, since the curve alone would hardly ever get there.
        const faded = now[name] * Math.exp(-sinceLast / ms);
        now[name] = faded < least ? 0 : faded;
      }
      // In degrees per second. At half life and a heat of at least a third it is 12 + 45 = 57;
      // with no heat it is 0.
      const speed = (12 + 90 * (1 - now.life)) * Math.min(1, 3 * now.heat);
      now.push = (now.push + (sinceLast / 1000) * speed) % 360;
      writeMotion(element, now, time);
      // The strict comparison with the target works because life is set to it exactly once they
      // are less than 0.0005 apart.
      return now.heat > 0 || now.flash > 0 || now.shake > 0 || now.life !== target.current;
    });
    return () => loop.current?.stop();
  }, [root]);

  useLayoutEffect(() => {
    target.current = share;
    // Effects run in the order they are written, so a loop started above is already here on mount.
    // Without one, life takes the new share at once.
    if (loop.current) return loop.current.wake();
    moving.current.life = share;
    writeMotion(root.current!, moving.current, 0);
  }, [root, share]);

  return useCallback(
    hits => {
      const now = moving.current;
      const damage = hits.reduce((sum, hit) => sum + hit.damage, 0);
      // Damage of 35% of the full HP heats up completely: 350 of 5000 adds 0.07 / 0.35 = 0.2.
      now.heat = Math.min(1, now.heat + damage / Math.max(1, maxHp) / 0.35);
      now.flash = 1;
      if (hits.some(({ crit }) => crit)) now.shake = 1;
      loop.current?.wake();
    },
    [maxHp],
  );
}

function writeMotion(
  { style }: HTMLElement,
  { life, heat, flash, shake, push }: Record<'life' | 'heat' | 'flash' | 'shake' | 'push', number>,
  time: number,
): void {
  style.setProperty('--rage', (1 - life).toFixed(4));
  style.setProperty('--heat', heat.toFixed(3));
  style.setProperty('--flash', flash.toFixed(3));
  style.setProperty('--push', `${push.toFixed(2)}deg`);
  style.setProperty('--shake-x', (Math.sin(time * 0.11) * shake * 3.2).toFixed(2));
  style.setProperty('--shake-y', (Math.cos(time * 0.083) * shake * 3.2 * 0.6).toFixed(2));
}
