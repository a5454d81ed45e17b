/*
 * Lists viewers by place, each with a picture, a name, a bar and a value. The bars are measured
 * against the first row, so the list relies on its caller for the order and sorts nothing itself.
 */
import type { ReactNode } from 'react';
import { compactNumber, formatHe } from '../model/text/numbers';
import { translate, wordAfter } from '../model/text/translate';
import { Avatar } from './drawings/Avatar';
import { Icon } from './drawings/Icon';
import { ViewerName } from './ViewerName';
import './RankList.css';

interface RankListProps {
  /** Best first. */
  rows: readonly { user: { id?: string; name: string; avatar?: string }; value: number }[];
  /** What is counted, for the tooltip of each value. */
  unit: string;
  /** Stands in place of the list while nobody is on it. */
  empty: ReactNode;
  /**
   * Rows past this count are dropped without a sign.
   */
  max?: number;
}

export function RankList({ rows, unit, empty, max = 5 }: RankListProps) {
  if (rows.length === 0) return <p className="muted small">{empty}</p>;
  // At least 1, so a list of zeros doesn't divide by zero. With a best of 18,400, a value of 9,200
  // gets a bar of 50%, and a 0 is raised to 4%. A larger value further down would pass 100%.
  const best = Math.max(1, rows[0]!.value);
  return (
    <ol className="rank-list">
      {rows.slice(0, max).map(({ user, value }, i) => (
        <li key={user.id || user.name}>
          <span className="rank-place" role="img" aria-label={translate('מקום {0}', i + 1)}>
            {i === 0 ? <Icon name="crown" size={14} /> : i + 1}
          </span>
          <Avatar src={user.avatar} name={user.name} size={28} />
          <div className="rank-who">
            <ViewerName className="rank-name" name={user.name} />
            <span className="rank-bar own-colors bar-track">
              {/* Everybody listed shows at least a sliver. */}
              <span style={{ width: `${Math.max(4, (value / best) * 100)}%` }} />
            </span>
          </div>
          <span
            className="rank-value"
            dir="ltr"
            data-tip={`${formatHe(value)} ${wordAfter(formatHe(value), unit)}`}
          >
            {compactNumber(value)}
          </span>
        </li>
      ))}
    </ol>
  );
}
