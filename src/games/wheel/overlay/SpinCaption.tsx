import type { CSSProperties } from 'react';
import { translateRich } from '@/core/language/translator';
import { formatNumber } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import type { WheelPhase } from './drawing';
import type { ShownSpin } from './useWheelRun';

/** Long results are written smaller, so that the wheel is seen above them. */
const fitOf = (result: string): number => Math.min(1, Math.max(0.6, 13 / [...result].length));

interface SpinCaptionProps {
  spin: ShownSpin | null;
  phase: WheelPhase;
  segments: readonly string[];
  /** Whether to say who spun. */
  named: boolean;
}

/** What is said over the foot of the drawing: who spins, and then what came up. */
export function SpinCaption({ spin, phase, segments, named }: SpinCaptionProps) {
  if (!spin || phase === 'idle') return null;
  const { id, resultIndex, bet = 0, won = 0 } = spin;
  // A viewer's name has a direction of its own, which must not turn the sentence.
  const by = named && spin.by ? <bdi>{spin.by}</bdi> : null;
  if (phase === 'spinning')
    return by && <p className="wh-turning wh-by">{translateRich('{0} מסובב…', by)}</p>;
  const result = segments[resultIndex];
  if (!result) return null;
  return (
    <div key={id} className="wh-result" data-panel="own">
      <strong dir="auto" style={{ '--fit': fitOf(result) } as CSSProperties}>
        {result}
      </strong>
      {by && <span className="wh-by">{translateRich('סובב: {0}', by)}</span>}
      {bet > 0 && (
        <span className="wh-bet" data-won={won > bet ? '' : undefined} data-own-color="">
          {won > 0
            ? translate('הימר {0} · קיבל {1}', formatNumber(bet), formatNumber(won))
            : translate('הימר {0} · הפסיד', formatNumber(bet))}
        </span>
      )}
    </div>
  );
}
