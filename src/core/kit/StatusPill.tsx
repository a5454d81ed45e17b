import type { ReactNode } from 'react';
import './StatusPill.css';

export type StatusKind = 'idle' | 'busy' | 'ok' | 'live' | 'err';

interface StatusPillProps {
  kind: StatusKind;
  children?: ReactNode;
}

/** How something stands right now; a change is read aloud. */
export function StatusPill({ kind, children }: StatusPillProps) {
  return (
    <span className={kind === 'idle' ? 'pill' : `pill ${kind}`} role="status">
      <span className="pill-dot own-colors" />
      {children}
    </span>
  );
}
