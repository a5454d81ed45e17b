import type { ReactNode } from 'react';
import { Icon } from '../kit/drawings/Icon';
import './MoreOptions.css';

/** What few streamers change, folded away until it is asked for. */
export function MoreOptions({ title, children }: { title: ReactNode; children?: ReactNode }) {
  return (
    <details className="more-options">
      <summary>
        <Icon name="down" size={16} />
        {title}
      </summary>
      <div className="stack">{children}</div>
    </details>
  );
}
