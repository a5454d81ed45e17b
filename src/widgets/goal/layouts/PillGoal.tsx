/*
 * Draws an upright fill with a dot and a number badge on rails of their own, and a foot with name
 * and target. `GoalFill` gets the percent, and the badge shows the number on display. Hiding title
 * and numbers removes the foot; hiding the numbers alone also removes the badge.
 */
import type { CSSProperties } from 'react';
import { TextLine } from '@/overlay/text/TextLine';
import { pillTitle } from '../captions';
import { useRoomBeside } from './besideMeter';
import { GoalFill } from './GoalFill';
import { type GoalDrawing, thicknessOf } from './goalDrawing';
import './PillGoal.css';

/** An upright meter whose number travels with the fill, over the goal's name and target. */
export function PillGoal({ settings, showTitle, showNumbers, shown, target, pct, format }: GoalDrawing) {
  // Room for the foot, given to the badge's rail as `--least`: 9 for the title, 18 for the numbers
  // and 16 besides, so 43 with both and 34 with numbers alone. Keep it in step with what the foot
  // shows.
  const foot = (showTitle ? 9 : 0) + (showNumbers ? 18 : 0) + 16;
  // Has to sit on the outermost element, whose measured size becomes `--half` and `--high` for the
  // styles inside.
  const drawing = useRoomBeside();
  return (
    <div
      ref={drawing}
      className="x-pill"
      style={{ '--thick': thicknessOf(settings, 'pill') } as CSSProperties}
    >
      <div className="x-goal-upright" data-glow-part="bar">
        <GoalFill upright pct={pct} />
        <div className="x-upright-rail">
          <i className="x-pill-dot" data-glow-part="ring" />
        </div>
      </div>
      {showNumbers && (
        <div className="x-upright-rail" style={{ '--least': foot } as CSSProperties}>
          <b className="x-pill-badge x-beside" data-glow-part="card" data-own-color="">
            <TextLine whole text={format(shown)} />
          </b>
        </div>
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
