import type { CSSProperties } from 'react';
import './liquid.css';

const crest = 'q12.5-9 25 0t25 0';

/** What stands in a vessel, up to the progress, with bubbles at each new hit. */
export const Liquid = ({ progress, hits }: { progress: number; hits: number }) => (
  <span className="gc-liquid" style={{ '--gc-level': progress } as CSSProperties}>
    <svg viewBox="0 0 400 20" preserveAspectRatio="none" aria-hidden="true">
      <path d={`M0 12${crest.repeat(8)}V20H0z`} />
    </svg>
    {hits > 0 && (
      <span key={hits} className="gc-bubbles">
        <i />
        <i />
        <i />
      </span>
    )}
  </span>
);
