/*
 * Draws the row of badges for a battle: time left, result, fog, other boosts and the number of
 * further hosts. End times are absolute and are compared with the moving time from useBattleTime,
 * so badges count down and disappear without new battle data.
 */
import { battleBoostNames } from '@/core/battles/battleBoostNames';
import { FogIcon } from '@/core/battles/FogIcon';
import { fogWords } from '@/core/battles/sideWords';
import { useBattleTime } from '@/core/battles/useBattleTime';
import { Icon } from '@/core/kit/drawings/Icon';
import type { BattleResult } from '@/core/model/battles/battleEvent';
import type { BattleView } from '@/core/model/battles/battleView';
import { formatDuration } from '@/core/model/text/format';
import { translate, translatedOnce } from '@/core/model/text/translate';

const resultTexts = translatedOnce(
  (): Record<BattleResult, string> => ({
    win: translate('ניצחת!'),
    lose: translate('הפסדת'),
    draw: translate('תיקו'),
  }),
);

/** The time left, the result and what works for a side at the moment. */
export function BattleChips({ battle }: { battle: BattleView }) {
  const { phase, endsAt, result, boosts, others } = battle;
  // In milliseconds, on the same scale as endsAt and until. With endsAt 165,000 and now 100,000,
  // the remaining 65,000 is shown as 01:05; Math.max keeps a passed end at zero.
  const now = useBattleTime(battle);
  const running = boosts.filter(({ until }) => until > now);
  // Fog gets its own badge with seconds and is left out of the general list. It is looked up among
  // all boosts, so that badge tests until itself. Seconds are rounded up: 3,500 ms left reads 4,
  // and 0 is not shown.
  const fog = boosts.find(({ kind }) => kind === 'fog');
  return (
    <div className="bt-chips">
      {phase === 'live' && endsAt > 0 && (
        <span className="badge">
          <Icon name="clock" size={14} />
          <span className="ltr tabular">{formatDuration(Math.max(0, endsAt - now))}</span>
        </span>
      )}
      {result && <span className={result === 'win' ? 'badge bt-won' : 'badge'}>{resultTexts()[result]}</span>}
      {fog && fog.until > now && (
        <span className="badge badge-info">
          <FogIcon />
          {fogWords()[fog.side]} · <span className="tabular">{Math.ceil((fog.until - now) / 1000)}</span>
        </span>
      )}
      {running
        .filter(({ kind }) => kind !== 'fog')
        .map(({ kind, side, until, multiple }, index) => (
          <span key={`${kind} ${until} ${index}`} className="badge">
            {battleBoostNames()[kind]}
            {multiple > 1 && <span className="ltr">×{multiple}</span>} ·{' '}
            {side === 'ours' ? translate('אצלך') : translate('אצל היריב')}
          </span>
        ))}
      {others > 0 && <span className="badge">{translate('ועוד {0} מארחים בקרב', others)}</span>}
    </div>
  );
}
