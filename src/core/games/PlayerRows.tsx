import type { ReactNode } from 'react';
import { ViewerName } from '@/core/kit/ViewerName';
import { Avatar } from '../kit/drawings/Avatar';
import '../kit/RankList.css';
import './PlayerRows.css';

interface PlayerRowsProps {
  rows: readonly { user: { id: string; name: string; avatar: string }; text: ReactNode }[];
  /** Numbers the rows from 1, the first one in gold. */
  ranked?: boolean;
  /** What is listed, for those who hear it. */
  label?: string;
  /** Stands for a name that is hidden. */
  nameless?: string;
  faceSize?: number;
}

/** Who plays in a game, and how each of them stands. */
export function PlayerRows({ rows, ranked = false, label, nameless = '', faceSize = 24 }: PlayerRowsProps) {
  if (rows.length === 0) return null;
  return (
    <ol className={ranked ? 'player-rows rank-list' : 'player-rows'} aria-label={label}>
      {rows.map(({ user, text }, place) => (
        <li key={user.id || user.name}>
          {ranked && <span className="rank-place">{place + 1}</span>}
          <Avatar src={user.avatar} name={user.name} size={faceSize} />
          <ViewerName name={user.name.trim() || nameless} />
          <span className="small muted tabular">{text}</span>
        </li>
      ))}
    </ol>
  );
}
