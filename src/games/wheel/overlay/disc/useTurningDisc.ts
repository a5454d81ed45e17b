import { type RefObject, useEffect, useEffectEvent, useRef } from 'react';
import { startFrameLoop } from '@/core/time/frameLoop';
import { prefersReducedMotion } from '@/overlay/art';
import { restingAngle } from '../../rules';
import { easeOutQuart, passedOf, type WheelRun } from '../drawing';

const kickMs = 110;
const kickDegrees = 22;

interface TurningDisc {
  disc: RefObject<SVGSVGElement | null>;
  pointer: RefObject<SVGGElement | null>;
}

/**
 * Turns a disc to the option that wins, with the pointer snapping from one to the next. Both are moved by writing to
 * the elements: a render for every frame would be far too slow.
 */
export function useTurningDisc(run: WheelRun | null, count: number, onTick: () => void): TurningDisc {
  const disc = useRef<SVGSVGElement>(null);
  const pointer = useRef<SVGGElement>(null);
  const angle = useRef(0);

  const turnTo = (degrees: number) => {
    angle.current = degrees;
    // The last frame may come when the wheel has just gone.
    if (disc.current) disc.current.style.transform = `rotate(${degrees % 360}deg)`;
  };

  const start = useEffectEvent((spin: WheelRun) => {
    const turns = Math.max(4, Math.round(spin.durationMs / 1100));
    const from = angle.current % 360;
    const to = 360 * turns + restingAngle(spin.index, count);
    if (prefersReducedMotion() || passedOf(spin, performance.now()) === 1) {
      turnTo(to);
      return;
    }

    const slice = 360 / count;
    let passing = Math.floor(from / slice);
    let kick = 0;
    const loop = startFrameLoop(disc.current!, (now, sinceLast) => {
      const passed = passedOf(spin, now);
      turnTo(from + (to - from) * easeOutQuart(passed));
      const lastKick = kick;
      kick = Math.max(0, kick - sinceLast / kickMs);
      const reached = Math.floor(angle.current / slice);
      if (reached !== passing) {
        passing = reached;
        kick = 1;
        onTick();
      }
      if (kick !== lastKick && pointer.current)
        pointer.current.style.transform = `rotate(${-kickDegrees * kick}deg)`;
      return passed < 1 || kick > 0;
    });
    return loop.stop;
  });

  const key = run?.key;
  // biome-ignore lint/correctness/useExhaustiveDependencies: another key is another spin; the rest of it never changes
  useEffect(() => (run ? start(run) : undefined), [key]);

  return { disc, pointer };
}
