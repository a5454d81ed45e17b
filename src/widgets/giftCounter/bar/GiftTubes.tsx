/*
 * Lays out challenges as a group of tubes scaled by FitBox, with changes let through in small
 * steps by useGradually. A tug goes to the caller's `render`, anything else to TubeColumn. The gap
 * is at least 6: a setting of 2 gives 6, while 10 stays 10.
 */
import type { CSSProperties } from 'react';
import { FitBox } from '@/overlay/fitting/FitBox';
import type { SharedProps } from '../ChallengeItem';
import { TubeColumn } from './TubeColumn';
import './tubes.css';
import { useGradually } from './useGradually';

/** All challenges as tubes that fill up; a tug needs its own tile. */
export function GiftTubes({ items, look, render, demoAt }: SharedProps) {
  const views = useGradually(items);
  return (
    <FitBox>
      <div className="gc-tubes" style={{ '--gap': Math.max(6, look.gap) } as CSSProperties}>
        {views.map(view =>
          view.mechanic === 'tug' ? (
            render(view, { demoAt })
          ) : (
            <TubeColumn key={view.id} view={view} look={look} demoAt={demoAt} />
          ),
        )}
      </div>
    </FitBox>
  );
}
