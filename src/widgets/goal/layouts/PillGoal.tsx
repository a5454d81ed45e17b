import type { CSSProperties } from 'react';
import { TextLine } from '@/overlay/text/TextLine';
import { pillTitle } from '../captions';
import { useRoomBeside } from './besideMeter';
import { type GoalDrawing, thicknessOf } from './goalDrawing';
import './PillGoal.css';

/** An upright meter whose number travels with the fill, over the goal's name and target. */
export function PillGoal({ settings, showTitle, showNumbers, shown, target, format }: GoalDrawing) {
  const foot = (showTitle ? 9 : 0) + (showNumbers ? 18 : 0) + 16;
  const sizes = { '--thick': thicknessOf(settings, 3, 16), '--foot': foot } as CSSProperties;
  const drawing = useRoomBeside();
  return (
    <div ref={drawing} className="x-pill" style={sizes}>
      <div className="x-goal-upright" data-glow-part="bar">
        <div className="x-goal-fill" />
        <i className="x-pill-dot" data-glow-part="ring" />
      </div>
      {showNumbers && (
        <b className="x-pill-badge x-beside" data-glow-part="card" data-own-color="">
          <TextLine whole text={format(shown)} />
        </b>
      )}
      {(showTitle || showNumbers) && (
        <div className="x-pill-foot x-beside">
          {showTitle && <TextLine className="x-goal-title" text={pillTitle(settings)} />}
          {showNumbers && <TextLine whole className="x-pill-target" text={format(target)} />}
        </div>
      )}
    </div>
  );
}
