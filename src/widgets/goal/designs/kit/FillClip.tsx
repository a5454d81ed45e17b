import type { ReactNode } from 'react';
import { type Box, useDesignBox } from './designBox';

interface FillClipProps {
  track: Box;
  /** How much of the track is filled, from 0 to 1. */
  k: number;
  children: ReactNode;
}

/** A layer of which only the filled part of a track shows. */
export function FillClip({ track, k, children }: FillClipProps) {
  const { across, down } = useDesignBox();
  const { x, y, w, h } = track;
  const share = Number.isFinite(k) ? Math.min(1, Math.max(0, k)) : 0;
  const edges = [down(y), `calc(100% - ${across(x + w * share)})`, `calc(100% - ${down(y + h)})`, across(x)];
  return (
    <div
      className="gd-layer gd-whole gd-clip"
      style={{ clipPath: `inset(${edges.join(' ')} round 999px)` }}
      aria-hidden="true"
    >
      {children}
    </div>
  );
}
