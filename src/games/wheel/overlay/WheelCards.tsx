/*
 * Draws the wheel's result as a small deck whose top card bears the option that came up. The run
 * names the winning index, from which text and colour are looked up, while useCardSteps supplies
 * the step that the styles read from data-step. When the phase is idle that attribute is left out,
 * whatever the step.
 */
import { type CSSProperties, memo } from 'react';
import { FittedText } from '@/overlay/text/FittedText';
import { sliceInk } from '../themes';
import { truncateLabel, type WheelDrawingProps } from './drawing';
import { useCardSteps } from './useCardSteps';
import './cards.css';

const cardCount = 5;
const longest = 30;

/** A deck that is shuffled; one card is pulled, and turns over. */
export const WheelCards = memo(function WheelCards({
  segments,
  colors,
  theme,
  run,
  phase,
  onTick,
}: WheelDrawingProps) {
  const step = useCardSteps(run, onTick);
  const result = truncateLabel((run && segments[run.index]) ?? '', longest);
  // Falls back to the theme's first colour, then to grey, when there is no run or no colour at its
  // index; sliceInk below needs one to work from.
  const color = (run && colors[run.index]) ?? theme.slices[0] ?? '#333';
  return (
    <div className="wh-deck" data-step={phase === 'idle' ? undefined : (step ?? undefined)}>
      {Array.from({ length: cardCount }, (_, index) => {
        // The last card alone gets a face, and it is in the page as soon as there is a run, before
        // the card has turned.
        const isTop = index === cardCount - 1;
        return (
          <div
            key={index}
            className="wh-card"
            data-top={isTop ? '' : undefined}
            style={{ '--i': index } as CSSProperties}
          >
            <div className="wh-card-back">
              <i />
            </div>
            {isTop && run && (
              <div
                className="wh-card-face"
                style={{ '--wh-slice': color, color: sliceInk(color) } as CSSProperties}
                data-own-color=""
              >
                <FittedText text={result} className="wh-option" />
              </div>
            )}
          </div>
        );
      })}
    </div>
  );
});
