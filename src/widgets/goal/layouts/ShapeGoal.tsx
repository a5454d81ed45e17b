/*
 * Draws the figure named by the design, filled to `pct`, then the title and the numbers if they
 * are shown. The label in the figure is rounded down, so 99.9 reads 99% and 100% appears only once
 * the fill is there.
 */
import { TextLine } from '@/overlay/text/TextLine';
import { goalNumbersText } from '../designs/kit/goalDesignProps';
import { GoalShape } from '../shapes/GoalShape';
import type { GoalDrawing } from './goalDrawing';
import './ShapeGoal.css';

/** A figure that fills, with the goal's name and numbers below. */
export function ShapeGoal(goal: GoalDrawing) {
  const { settings, title, showTitle, showNumbers, pct, color } = goal;
  return (
    <>
      <div className="x-goal-figure">
        <GoalShape kind={String(settings.design)} pct={pct} color={color} label={`${Math.floor(pct)}%`} />
      </div>
      {showTitle && <TextLine className="x-goal-title x-goal-under" text={title} />}
      {showNumbers && <TextLine whole className="x-goal-numbers" text={goalNumbersText(goal)} />}
    </>
  );
}
