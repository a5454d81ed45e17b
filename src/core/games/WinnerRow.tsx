import type { ReactNode } from 'react';
import { ViewerName } from '@/core/kit/ViewerName';
import { Avatar } from '../kit/drawings/Avatar';
import { Icon } from '../kit/drawings/Icon';
import './WinnerRow.css';

interface WinnerRowProps {
  user: { name: string; avatar: string };
  /** What they are: the winner, on the throne. */
  title: string;
  /** What it took, or what they got. */
  figure?: ReactNode;
  crowned?: boolean;
  /** More about them, under the name. */
  children?: ReactNode;
}

/** Who has won a game. */
export const WinnerRow = ({ user, title, figure, crowned = false, children }: WinnerRowProps) => (
  <div className="winner-row">
    {crowned && <Icon name="crown" size={24} />}
    <Avatar src={user.avatar} name={user.name} size={40} />
    <div className="grow">
      <span className="small muted">{title}</span>
      <strong>
        <ViewerName name={user.name} />
      </strong>
      {children}
    </div>
    {figure && <b className="tabular">{figure}</b>}
  </div>
);
