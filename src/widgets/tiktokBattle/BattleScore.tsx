import type { BattleSideView } from '@/core/model/battles/battleView';
import { formatCompact } from '@/core/model/text/numbers';
import { CountUpNumber } from '@/overlay/text/CountUpNumber';
import { basisMark } from './rules';
import { useScorePops } from './useScorePops';

/** A side's number, marked where TikTok hasn't told it, and what it has just risen by. Another side needs another key. */
export function BattleScore({ side: { score, basis } }: { side: BattleSideView }) {
  const pops = useScorePops(score);
  const mark = basisMark(basis);
  return (
    <span className="tb-score" dir="ltr" data-guessed={mark ? '' : undefined} data-own-color="">
      {mark}
      <CountUpNumber value={score} />
      {pops.map(({ id, rise }) => (
        <i key={id} className="tb-pop">
          +{formatCompact(rise)}
        </i>
      ))}
    </span>
  );
}
