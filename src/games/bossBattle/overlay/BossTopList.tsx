import type { CSSProperties } from 'react';
import { formatCompact } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { Face } from '@/overlay/art';
import { NameLine } from '@/overlay/text/NameLine';
import type { BossFighter } from '../rules';

interface BossTopListProps {
  fighters: readonly BossFighter[];
  showAvatars: boolean;
}

/** With more of them side by side there would be no room for names. */
const mostColumns = 3;

/** Who hits hardest in this wave. */
export function BossTopList({ fighters, showAvatars }: BossTopListProps) {
  const best = Math.max(1, fighters[0]?.damage ?? 1);
  return (
    <ol
      className="bo-top"
      aria-label={translate('הפוגעים המובילים')}
      style={{ '--columns': Math.min(mostColumns, fighters.length) } as CSSProperties}
    >
      {fighters.map(({ id, name, avatar, damage, crits }, index) => (
        <li
          key={id}
          data-first={index === 0 ? '' : undefined}
          data-glow-part="card"
          data-own-color=""
          style={{ '--share': damage / best } as CSSProperties}
        >
          <b className="bo-rank" data-crit={crits > 0 ? '' : undefined}>
            {index + 1}
          </b>
          {showAvatars && name && <Face user={{ name, avatar }} size={14} glow={false} />}
          {/* One below the other: side by side there would be room for half a name. */}
          <div className="bo-who">
            <NameLine name={name || translate('לוחם')} className="bo-fighter" />
            <span dir="ltr">{formatCompact(damage)}</span>
          </div>
        </li>
      ))}
    </ol>
  );
}
