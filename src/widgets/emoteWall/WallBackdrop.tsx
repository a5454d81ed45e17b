/*
 * Picks the scenery by theme: a board, two waves or, for any other, a floor of fixed rays with
 * lines rolling over it.
 */
import { memo } from 'react';
import { RollingLines } from './RollingLines';
import type { EmoteLook } from './themes';

/**
 * The rays end from x = -60 to 160 in steps of 11; index 10 ends at 50, straight down.
 */
const rays = Array.from({ length: 21 }, (_, index) => `M50 0L${11 * index - 60} 40`).join('');

/** What the emojis of a design fly over. */
export const WallBackdrop = memo(function WallBackdrop({ theme }: { theme: EmoteLook['id'] }) {
  if (theme === 'mosaic') return <div className="rx-ew-board" data-glow-part="frame" />;
  if (theme === 'magnet')
    return (
      <div className="rx-ew-waves">
        <i />
        <i />
      </div>
    );
  return (
    <>
      <div className="rx-ew-floor">
        <svg viewBox="0 0 100 40" preserveAspectRatio="none" aria-hidden="true">
          <path d={rays} vectorEffect="non-scaling-stroke" />
        </svg>
      </div>
      <RollingLines />
    </>
  );
});
