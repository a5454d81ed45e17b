/*
 * Shows the current multiplier as text, and a shout below it once the rocket has exploded. The
 * hook at the end works the number out from the launch time, so nothing has to be sent while the
 * rocket flies. The number also picks the heat level for the styles.
 */
import type { CSSProperties } from 'react';
import { translate } from '@/core/model/text/translate';
import { useNow } from '@/core/time/useNow';
import { type RocketState, rocketMultiplier } from '../rules';
import { rocketHeat } from './climb';

interface MultiplierProps {
  state: RocketState;
  /**
   * A fixed moment to show in place of the running clock; undefined while time passes.
   */
  stillAt: number | undefined;
}

const stepMs = 100;

/** The one thing in the sky that is drawn again and again. */
export function Multiplier({ state, stillAt }: MultiplierProps) {
  const multiplier = useRocketMultiplier(state, stillAt);
  const hasCrashed = state.phase === 'crashed';
  // Its length goes to the styles as well: "2.37×" has 5 signs, "12.50×" has 6.
  const text = `${multiplier.toFixed(2)}×`;
  return (
    <>
      <b
        className="rc-mult"
        data-heat={rocketHeat(multiplier)}
        style={{ '--rc-signs': text.length } as CSSProperties}
      >
        {text}
      </b>
      {hasCrashed && (
        <span className="rc-boom" dir="auto">
          {translate('התפוצץ!')}
        </span>
      )}
    </>
  );
}

function useRocketMultiplier(
  { phase, launchedAt, doublingMs, maxMult, crashMult }: RocketState,
  stillAt: number | undefined,
): number {
  // A launchedAt of 0 means that there was no take-off yet; counting from it would give an
  // enormous multiplier.
  const flies = phase === 'flying' && launchedAt > 0;
  // The hook has to run before the early return below. Its clock is needed only in flight and
  // without a fixed moment.
  const now = useNow(flies && stillAt === undefined, stepMs);
  if (phase === 'crashed') return crashMult;
  // An overlay that has lost its host hears of no explosion.
  return flies ? Math.min(maxMult, rocketMultiplier((stillAt ?? now) - launchedAt, doublingMs)) : 1;
}
