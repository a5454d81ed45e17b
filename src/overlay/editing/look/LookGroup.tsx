import { type ReactNode, useId } from 'react';
import { useSearchHit } from '@/core/kit/search/search';
import './look.css';

interface LookGroupProps {
  title: string;
  /** What is said of the group's state, under or beside the title. */
  note?: ReactNode;
  /** At the end of the heading. */
  action?: ReactNode;
  /** What else a search finds the group by. */
  about?: readonly string[];
  /** The group that is in use stands out. */
  lit?: boolean;
  /** Where the jump link leads. */
  glow?: boolean;
  children?: ReactNode;
}

export function LookGroup({ title, note, action, about = [], lit, glow, children }: LookGroupProps) {
  const id = useId();
  const hit = useSearchHit(title, ...about);
  if (hit.hidden) return null;
  return (
    <section
      className="look-group"
      aria-labelledby={id}
      data-lit={lit ? '' : undefined}
      data-look-glow={glow ? '' : undefined}
      data-search-hit={hit.active ? '' : undefined}
    >
      <div className="look-head">
        <h3 id={id}>{title}</h3>
        <span className="look-note">{note}</span>
        {action}
      </div>
      {children}
    </section>
  );
}
