import { type RefObject, useLayoutEffect, useState } from 'react';
import { setUnit, watchSize } from '@/overlay/stage/watchSize';
import { fitStrip, marqueeSeconds } from '../rules';
import type { ChallengeLook } from '../settings';

/** Less can't be seen, and would let a row breathe while its numbers change. */
const tolerance = 0.004;

interface Shown {
  scrolls: boolean;
  /** For one round of a row that passes by. */
  seconds: number;
}

/** Gives a strip the unit in which its row fills the box, and tells whether it has to pass by. */
export function useStripFit(
  box: RefObject<HTMLElement | null>,
  row: RefObject<HTMLElement | null>,
  { marquee, autoFit }: Pick<ChallengeLook, 'marquee' | 'autoFit'>,
): Shown {
  const [shown, setShown] = useState<Shown>({ scrolls: false, seconds: 0 });

  useLayoutEffect(() => {
    const [outer, inner] = [box.current!, row.current!];
    const run = inner.parentElement!;
    const fit = () => {
      const stageUnit = unitOf(outer);
      const unit = unitOf(run);
      const [room, size] = [sizeOf(outer), sizeOf(inner)];
      if (!(room.width > 0 && room.height > 0 && size.width > 0 && size.height > 0)) return;
      const { scale, scrolls } = fitStrip(room, size, { marquee, autoFit }, unit / stageUnit);
      if (Math.abs(scale - 1) >= tolerance) setUnit(run, '--u', unit * scale);
      const seconds = marqueeSeconds(size.width, size.height);
      // Another length would let the row jump, so a digit more or less leaves it as it is.
      setShown(now =>
        now.scrolls === scrolls && Math.abs(now.seconds - seconds) < 0.05 * seconds
          ? now
          : { scrolls, seconds },
      );
    };
    fit();
    const ends = [watchSize(outer, fit), watchSize(inner, fit)];
    return () => {
      for (const end of ends) end();
    };
  }, [box, row, marquee, autoFit]);

  return shown;
}

const unitOf = (element: HTMLElement): number =>
  Number.parseFloat(getComputedStyle(element).getPropertyValue('--u')) || 1;

/** As laid out, whatever an entrance does to the widget meanwhile. */
function sizeOf(element: HTMLElement): { width: number; height: number } {
  const { width, height } = getComputedStyle(element);
  return { width: Number.parseFloat(width), height: Number.parseFloat(height) };
}
