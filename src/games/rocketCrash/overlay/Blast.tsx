import type { CSSProperties } from 'react';
import { useSince } from '@/overlay/party/useSince';

interface BlastProps {
  /** When it happened. */
  at: number;
  /** How far up the sky, from 0 to 1. */
  share: number;
}

const rays = Array.from({ length: 10 }, (_, ray) => 36 * ray);

/** The explosion, where the rocket was. */
export function Blast({ at, share }: BlastProps) {
  const since = useSince(at);
  return (
    <div className="rc-craft" style={{ ...since, '--rc-share': share } as CSSProperties}>
      {/* Where the design draws a line in place of the rocket, its end stays. */}
      <span className="rc-rocket" />
      <svg className="rc-blast" viewBox="-50 -50 100 100" aria-hidden="true">
        <circle className="rc-ember" r="9" />
        {[0, 1, 2].map(ring => (
          <circle key={ring} className="rc-ring" r="30" style={{ '--ring': ring } as CSSProperties} />
        ))}
        {rays.map(angle => (
          <g key={angle} transform={`rotate(${angle})`}>
            <line className="rc-ray" x1="14" x2="34" />
          </g>
        ))}
      </svg>
    </div>
  );
}
