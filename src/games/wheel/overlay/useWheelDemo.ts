import { type RefObject, useEffect, useRef, useState } from 'react';
import { isPaused, watchPaused } from '@/core/frameLoop';
import { translate } from '@/core/model/text/translate';
import type { ShownSpin } from './useWheelRun';

const firstAfterMs = 600;
const everyMs = 9000;

/** In previews the wheel spins by itself. While its stage is a still picture it stands. */
export function useWheelDemo(
  active: boolean,
  optionCount: number,
  element: RefObject<HTMLElement | null>,
): ShownSpin | null {
  const [spin, setSpin] = useState<ShownSpin | null>(null);
  const lastId = useRef(0);
  const plays = active && optionCount >= 2;

  useEffect(() => {
    if (!plays || !element.current) return;
    let timer: ReturnType<typeof setTimeout>;
    const next = () => {
      const id = ++lastId.current;
      setSpin({
        id,
        resultIndex: (3 * id) % optionCount,
        by: translate('צופה לדוגמה'),
        durationMs: 4200,
        startedAt: Date.now(),
      });
      timer = setTimeout(next, everyMs);
    };
    const follow = (paused: boolean) => {
      clearTimeout(timer);
      if (!paused) timer = setTimeout(next, firstAfterMs);
    };
    follow(isPaused(element.current));
    const unwatch = watchPaused(element.current, follow);
    return () => {
      unwatch();
      clearTimeout(timer);
    };
  }, [plays, optionCount, element]);

  return plays ? spin : null;
}
