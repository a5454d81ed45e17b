import type { CSSProperties } from 'react';
import { FitBox } from '@/overlay/fitting/FitBox';
import type { SharedProps } from '../ChallengeItem';
import { TubeColumn } from './TubeColumn';
import './tubes.css';

/** All challenges as tubes that fill up; a tug needs its own tile. */
export const TubesBoard = ({ items, look, render, demoAt }: SharedProps) => (
  <FitBox>
    <div className="gc-tubes" style={{ '--gap': Math.max(6, look.gap) } as CSSProperties}>
      {items.map(view =>
        view.mechanic === 'tug' ? (
          render(view, { demoAt })
        ) : (
          <TubeColumn key={view.id} view={view} look={look} demoAt={demoAt} />
        ),
      )}
    </div>
  </FitBox>
);
