import type { CSSProperties } from 'react';

/** Bars that bounce with the music, each a little after the one before. */
export const EqualizerBars = ({ playing }: { playing: boolean }) => (
  <span className="mp-bars" data-playing={playing || undefined} aria-hidden="true">
    {[0, 120, 240, 360, 480].map(wait => (
      <i key={wait} style={{ '--wait': `${wait}ms` } as CSSProperties} />
    ))}
  </span>
);
