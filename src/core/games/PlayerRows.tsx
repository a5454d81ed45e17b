import type { ReactNode } from 'react';
import { Avatar } from '../kit/Avatar';
import '../kit/RankList.css';
import './PlayerRows.css';

interface PlayerRowsProps {
  rows: readonly { user: { id: string; name: string; avatar: string }; text: ReactNode }[];
  /** Numbers the rows from 1, the first one in gold. */
  ranked?: boolean;
}

/** Who plays in a game, and how each of them stands. */
export function PlayerRows({ rows, ranked = false }: PlayerRowsProps) {
  if (rows.length === 0) return null;
  return (
    <ol className={ranked ? 'player-rows rank-list' : 'player-rows'}>
      {rows.map(({ user, text }, place) => (
        <li key={user.id}>
          {ranked && <span className="rank-place">{place + 1}</span>}
          <Avatar src={user.avatar} name={user.name} size={24} />
          <bdi className="cut">{user.name}</bdi>
          <span className="small muted tabular">{text}</span>
        </li>
      ))}
    </ol>
  );
}
