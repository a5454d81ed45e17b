import { type RefObject, useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { startFrameLoop } from '@/core/time/frameLoop';
import { prefersReducedMotion } from '@/overlay/art';
import { easeOutQuart, passedOf, type WheelRun } from './drawing';

/** How often the options stand on the track, one row after another. */
export const repetitions = 8;

/** In frame units: a tile, and the way from one to the next. */
const tileSize = 58;
const pitch = 66;

/** Where the track stands when the middle of a tile is under the caret. */
const offsetOf = (tile: number): number => -(pitch * tile + tileSize / 2);

/** The caret stops a little beside the middle of a tile, by as much on every overlay. */
const jitterOf = (key: number): number => (((key * 9301 + 49297) % 233280) / 233280 - 0.5) * tileSize * 0.6;

/** Slides a track of tiles to the option that wins. */
export function useSlidingTrack(
  run: WheelRun | null,
  count: number,
  onTick: () => void,
): { track: RefObject<HTMLDivElement | null>; winner: number | null } {
  const track = useRef<HTMLDivElement>(null);
  const offset = useRef(0);
  const [winner, setWinner] = useState<number | null>(null);

  const slideTo = (units: number) => {
    offset.current = units;
    // The last frame may come when the track has just gone.
    if (track.current) track.current.style.transform = `translateX(calc(var(--wh-u) * ${units.toFixed(2)}))`;
  };

  const start = useEffectEvent((spin: WheelRun) => {
    const target = 6 * count + spin.index;
    const to = offsetOf(target) + jitterOf(spin.key);
    // From the second row, which shows the same tiles as the one where the track stands: it would run out otherwise.
    const row = pitch * count;
    const from = -((-offset.current % row) + row);
    setWinner(null);
    const end = () => {
      slideTo(to);
      setWinner(target);
    };
    if (prefersReducedMotion() || passedOf(spin, performance.now()) === 1) return end();

    const passingAt = (units: number) => Math.floor((-units - tileSize / 2) / pitch);
    let passing = passingAt(from);
    const loop = startFrameLoop(track.current!, now => {
      const passed = passedOf(spin, now);
      slideTo(from + (to - from) * easeOutQuart(passed));
      const reached = passingAt(offset.current);
      if (reached !== passing) {
        passing = reached;
        onTick();
      }
      if (passed === 1) end();
      return passed < 1;
    });
    return loop.stop;
  });

  // Before the paint, or the track would be seen to jump there. With other options it has another length.
  const stand = useEffectEvent(() => {
    slideTo(offsetOf(count));
    setWinner(null);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: the track stands still until the number changes
  useLayoutEffect(() => stand(), [count]);
  const key = run?.key;
  // biome-ignore lint/correctness/useExhaustiveDependencies: another key is another spin; the rest of it never changes
  useEffect(() => (run ? start(run) : undefined), [key]);

  return { track, winner };
}
