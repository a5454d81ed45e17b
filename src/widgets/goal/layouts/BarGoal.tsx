import type { CSSProperties } from 'react';
import { TextLine } from '@/overlay/text/TextLine';
import { goalNumbersText } from '../designs/kit/goalDesignProps';
import { GoalFill } from './GoalFill';
import { type GoalDrawing, thicknessOf } from './goalDrawing';
import './BarGoal.css';

/** A track that fills from the start: as a card, as a thin line, and for designs that this version doesn't know. */
export function BarGoal(goal: GoalDrawing) {
  const { settings, title, showTitle, showNumbers, pct } = goal;
  const thickness = thicknessOf(settings, settings.design === 'line' ? 'line' : 'bar');
  return (
    <div className="x-track-box">
      {(showTitle || showNumbers) && (
        <div className="x-goal-head">
          <TextLine className="x-goal-title" text={showTitle ? title : ''} />
          {showNumbers && <TextLine whole className="x-goal-count" text={goalNumbersText(goal)} />}
        </div>
      )}
      <div className="x-goal-track" data-glow-part="bar" style={{ '--thick': thickness } as CSSProperties}>
        <GoalFill pct={pct}>
          {/* A new one, and so a new run of the light, at every further percent. */}
          <i key={Math.floor(pct)} className="x-goal-sweep" />
        </GoalFill>
      </div>
    </div>
  );
}
