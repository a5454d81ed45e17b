import { type CSSProperties, useRef } from 'react';
import { useUnit } from '@/overlay/stage/useUnit';
import { goalNumbersText } from '../designs/kit/goalDesignProps';
import { type GoalDrawing, thicknessOf } from './goalDrawing';
import './BarGoal.css';

/** A track that fills from the start: as a card, as a thin line, and for designs that this version doesn't know. */
export function BarGoal(goal: GoalDrawing) {
  const { settings, title, showTitle, showNumbers, pct } = goal;
  const thickness = thicknessOf(settings, settings.design === 'line' ? 3 : 10, 30);
  return (
    <div className="x-track-box">
      {(showTitle || showNumbers) && (
        <GoalHead title={showTitle ? title : ''} numbers={showNumbers ? goalNumbersText(goal) : ''} />
      )}
      <div className="x-goal-track" data-glow-part="bar" style={{ '--thick': thickness } as CSSProperties}>
        <div className="x-goal-fill">
          {/* A new one, and so a new run of the light, at every further percent. */}
          <i key={Math.floor(pct)} className="x-goal-sweep" />
        </div>
      </div>
    </div>
  );
}

/** A longer title ends early; the numbers never do. */
const titleLetters = 12;

interface GoalHeadProps {
  title: string;
  numbers: string;
}

/** Title and numbers beside each other: in a box that is too narrow for both the letters get smaller. */
function GoalHead({ title, numbers }: GoalHeadProps) {
  const head = useRef<HTMLDivElement>(null);
  const letters = Math.min(title.length, titleLetters) + numbers.length;
  useUnit(head, { width: 0.56 * letters + 1 }, '--most');
  return (
    <div ref={head} className="x-goal-head">
      <span className="x-goal-title" dir="auto">
        {title}
      </span>
      {numbers && <bdi dir="ltr">{numbers}</bdi>}
    </div>
  );
}
