/*
 * Lists the running boosts of both sides as chips, each with its icon, name and seconds left. The
 * caller has already dropped those that are over.
 */
import { battleBoostNames } from '@/core/battles/battleBoostNames';
import type { BattleBoostView } from '@/core/model/battles/battleView';
import { boostEmojis } from './battleWords';
import { secondsLeft } from './rules';

/** What works for a side at the moment; a fog has a line of its own. */
export function BoostChips({ boosts, now }: { boosts: readonly BattleBoostView[]; now: number }) {
  // The index in the key keeps two boosts apart that agree in kind, side and end. A multiple shows
  // only above 1, so a plain boost has no ×1.
  return (
    <div className="tb-chips">
      {boosts
        .filter(({ kind }) => kind !== 'fog')
        .map(({ kind, side, until, multiple }, index) => (
          <span
            key={`${kind} ${side} ${until} ${index}`}
            className="tb-chip"
            data-side={side}
            data-own-color=""
          >
            <span aria-hidden="true">{boostEmojis[kind]}</span>
            <span>{battleBoostNames()[kind]}</span>
            {multiple > 1 && <b dir="ltr">×{multiple}</b>}
            <span className="tb-seconds">{secondsLeft(until, now)}</span>
          </span>
        ))}
    </div>
  );
}
