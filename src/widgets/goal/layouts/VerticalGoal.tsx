/*
 * Draws a thin upright meter, its number on a rail beside the fill, and one title block. The
 * `reveal` setting decides where that block goes: inside the meter, opened and closed by a timer,
 * or standing below it. Both places use the same `TitleBlock`, and never both at once. The
 * measured room around the meter reaches the styles through the ref on the outer element.
 */
import type { CSSProperties } from 'react';
import { goalMetricOf } from '@/core/model/goals/goalValue';
import { wordAfter } from '@/core/model/text/translate';
import { readSettings } from '@/core/model/widgets/settingTable';
import { TextLine } from '@/overlay/text/TextLine';
import { markLabel, unitWords } from '../captions';
import { goalSettings } from '../settings';
import { useRoomBeside } from './besideMeter';
import { GoalFill } from './GoalFill';
import { type GoalDrawing, thicknessOf } from './goalDrawing';
import { useTitleReveal } from './useTitleReveal';
import './VerticalGoal.css';

/** A thin upright meter with its number beside the fill; its title slides out now and then, or stands below. */
export function VerticalGoal(goal: GoalDrawing) {
  const { settings, showTitle, showNumbers, shown, pct, format } = goal;
  const { reveal, revealEvery, revealFor } = readSettings(goalSettings, settings);
  const periodic = reveal === 'periodic';
  // Called in every mode, as hooks must keep their order; without `periodic` it stays false. The
  // title closes for at least a second: with 10 for both settings it is open for 9.
  const revealed = useTitleReveal(periodic, revealEvery, revealFor);
  // May be empty; then the mark holds the number alone and its rail gets the smaller `--least`,
  // 6.6 instead of 15.4.
  const word = markLabel(settings);
  // The block also carries the numbers, so it is needed even when the title is hidden.
  const titled = showTitle || showNumbers;
  const drawing = useRoomBeside();
  return (
    <div
      ref={drawing}
      className="x-upright"
      style={{ '--thick': thicknessOf(settings, 'vertical') } as CSSProperties}
    >
      <div className="x-upright-meter">
        <div className="x-goal-upright" data-glow-part="bar">
          <GoalFill upright pct={pct} />
        </div>
        {showNumbers && (
          // At the beginning, too, number and word stand in the box.
          <div className="x-upright-rail" style={{ '--least': word ? 15.4 : 6.6 } as CSSProperties}>
            <div className="x-upright-mark x-beside">
              <b>
                <TextLine whole text={format(shown)} />
              </b>
              {word && <TextLine className="x-upright-word" text={word} />}
            </div>
          </div>
        )}
        {titled && periodic && (
          <div
            className="x-upright-reveal"
            data-open={revealed ? '' : undefined}
            data-high={pct > 50 ? undefined : ''}
          >
            <TitleBlock {...goal} />
          </div>
        )}
      </div>
      {titled && !periodic && <TitleBlock {...goal} />}
    </div>
  );
}

/**
 * Title and target in words. While counting down the number is `shown`, what is still missing,
 * instead of the target.
 */
function TitleBlock(goal: GoalDrawing) {
  const { settings, title, showTitle, showNumbers, shown, target, countdown, format } = goal;
  // A metric without a unit word gives an empty text, and the `trim` below then removes the space
  // left after the number.
  const unit = unitWords()[goalMetricOf(settings)] ?? '';
  // Under "more likes" stands how many more.
  const number = format(countdown ? shown : target);
  return (
    <div className="x-upright-title x-beside">
      {showTitle && <TextLine keep={16} className="x-goal-title" text={title} />}
      {showNumbers && (
        <TextLine whole className="x-upright-numbers" text={`${number} ${wordAfter(number, unit)}`.trim()} />
      )}
    </div>
  );
}
