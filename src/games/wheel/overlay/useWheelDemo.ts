import { useState } from 'react';
import { translate } from '@/core/model/text/translate';
import { useRepeat } from '@/overlay/time/useRepeat';
import type { ShownSpin } from './useWheelRun';

/** In previews the wheel spins by itself. While its stage is a still picture it stands. */
export function useWheelDemo(active: boolean, optionCount: number): ShownSpin | null {
  const [spin, setSpin] = useState<ShownSpin | null>(null);
  const plays = active && optionCount >= 2;

  const next = () =>
    setSpin(last => {
      const id = (last?.id ?? 0) + 1;
      return {
        id,
        resultIndex: (3 * id) % optionCount,
        by: translate('צופה לדוגמה'),
        durationMs: 4200,
        startedAt: Date.now(),
      };
    });
  useRepeat(next, 9000, { active: plays, firstMs: 600 });

  return plays ? spin : null;
}
