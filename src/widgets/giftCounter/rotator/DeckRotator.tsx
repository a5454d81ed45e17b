/*
 * Draws the rotation as a pile: the shown challenge in front, the titles of the next ones behind
 * it, and the leaving one last in the document. The order of the pile comes from the same round
 * that the rotator follows, so the nearest card behind is the one that a timed turn brings
 * forward.
 */
import { TextLine } from '@/overlay/text/TextLine';
import { nextItems, shownChallengeTitle, tugTitle } from '../rules';
import type { RotatorProps } from './ChallengeRotator';
import './deck.css';

const peeking = 2;

/** A deck of cards; the first one flies off, and the next comes forward. */
export function DeckRotator({ items, look, render, demoAt, rotation }: RotatorProps) {
  const { shown, leaving, turn, from } = rotation;
  // With a, b, c, d and c shown this gives d and a; a list of two has one card behind, a single
  // challenge none.
  const behind = nextItems(items, shown.id, peeking);
  // The cards behind are drawn in reverse, so the farthest comes first: of two, index 0 gets
  // data-behind 2 and index 1 gets 1.
  return (
    <div className="gc-deck">
      <div className="gc-deck-cards">
        {behind.toReversed().map((view, index) => (
          <div
            key={view.id}
            className="gc-deck-card gc-peek"
            data-behind={behind.length - index}
            aria-hidden="true"
          >
            {look.showTitle && (
              <TextLine
                className="gc-title"
                text={view.mechanic === 'tug' ? tugTitle(view) : shownChallengeTitle(view)}
              />
            )}
          </div>
        ))}
        <div key={`${turn} ${shown.id}`} className="gc-deck-card" data-way={turn ? 'in' : undefined}>
          {render(shown, { from, demoAt })}
        </div>
        {leaving && (
          <div key={`${turn - 1} ${leaving.id}`} className="gc-deck-card" data-way="out" aria-hidden="true">
            {render(leaving, { still: true })}
          </div>
        )}
      </div>
      {look.pager && items.length > 1 && (
        <span className="gc-deck-count gc-no-card" dir="ltr">
          {items.indexOf(shown) + 1} / {items.length}
        </span>
      )}
    </div>
  );
}
