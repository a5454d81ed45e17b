/*
 * Lays the tiles in one row and lets it run when useStripFit says that it has to scroll. A running
 * row is drawn twice, the second time as a still copy hidden from screen readers, so that the box
 * isn't left empty behind the first.
 */
import { type CSSProperties, useRef } from 'react';
import type { SharedProps } from '../ChallengeItem';
import './strip.css';
import { useAwayTiles } from './useAwayTiles';
import { useGradually } from './useGradually';
import { useStripFit } from './useStripFit';

/** All challenges side by side. A row too long to be read in its box passes by. */
export function ChallengeStrip({ items, look, render, demoAt }: SharedProps) {
  const views = useGradually(items);
  const box = useRef<HTMLDivElement>(null);
  const row = useRef<HTMLDivElement>(null);
  const { scrolls, seconds } = useStripFit(box, row, look);
  // The ids are joined because a string is compared by its content. A new array at each render
  // would set up the observer again every time.
  useAwayTiles(box, scrolls, views.map(({ id }) => id).join());
  const gap = { '--gap': look.gap } as CSSProperties;
  return (
    <div ref={box} className="gc-strip" data-scrolls={scrolls ? '' : undefined} style={gap}>
      <div
        className="gc-strip-run"
        data-tells={scrolls ? '' : undefined}
        style={scrolls ? { animationDuration: `${seconds}s` } : undefined}
      >
        <div ref={row} className="gc-strip-row">
          {views.map(view => render(view, { demoAt }))}
        </div>
        {scrolls && (
          <div className="gc-strip-row" aria-hidden="true">
            {views.map(view => render(view, { still: true }))}
          </div>
        )}
      </div>
    </div>
  );
}
