/*
 * Keeps one challenge of the list in front at a time and hands its turning to the drawing style
 * that the look names. The turn state lives above the styles, so a change of style keeps the place
 * in the round. A style only reads the rotation: who is shown, who is leaving, and when the next
 * one is due.
 */
import { FitBox } from '@/overlay/fitting/FitBox';
import { TimeBar } from '@/overlay/timeBar/TimeBar';
import type { SharedProps } from '../ChallengeItem';
import { DeckRotator } from './DeckRotator';
import './rotator.css';
import { TickerRotator } from './TickerRotator';
import { type Rotation, useRotator } from './useRotator';

export type RotatorProps = SharedProps & { rotation: Rotation };

/** The challenges in turn. */
export function ChallengeRotator(shared: SharedProps) {
  // The list must hold at least one challenge: the hook reads the id of the first one for its
  // starting state.
  const rotation = useRotator(shared.items, shared.look);
  const styles = { classic: CardRotator, deck: DeckRotator, ticker: TickerRotator };
  const Style = styles[shared.look.rotStyle];
  return (
    <FitBox>
      <Style {...shared} rotation={rotation} />
    </FitBox>
  );
}

/** One card that gives way to the next. */
function CardRotator({ items, look, render, demoAt, rotation }: RotatorProps) {
  const { shown, leaving, turn, from, endsAt } = rotation;
  // The leaving card has the key that it had while shown, turn - 1 and its id, so React moves the
  // same element on instead of building a new one.
  return (
    <div className="gc-rotator">
      <div className="gc-turns" data-transition={look.transition}>
        {leaving && (
          <div key={`${turn - 1} ${leaving.id}`} className="gc-turn" data-way="out" aria-hidden="true">
            {render(leaving, { still: true })}
          </div>
        )}
        <div key={`${turn} ${shown.id}`} className="gc-turn" data-way={turn ? 'in' : undefined}>
          {render(shown, { from, demoAt })}
        </div>
      </div>
      {look.pager && items.length > 1 && (
        <div className="gc-pager" data-noglow="">
          {items.map(({ id }) => (
            <i key={id} data-shown={id === shown.id ? '' : undefined}>
              {id === shown.id && <TimeBar endsAt={endsAt} totalMs={look.interval * 1000} runs fills />}
            </i>
          ))}
        </div>
      )}
    </div>
  );
}
