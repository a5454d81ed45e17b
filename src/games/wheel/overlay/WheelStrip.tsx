/*
 * Lays the options out as one long row, the full list repeated `repetitions` times, so that the
 * row can slide past a narrow window. `useSlidingTrack` takes the run, the number of options and
 * the tick callback; it gives back the ref for the row and the index of the winning tile, which is
 * marked with `data-winner`.
 */
import { type CSSProperties, memo } from 'react';
import { FittedText } from '@/overlay/text/FittedText';
import { sliceInk } from '../themes';
import { truncateLabel, type WheelDrawingProps } from './drawing';
import { repetitions, useSlidingTrack } from './useSlidingTrack';
import './strip.css';

const longest = 22;

/** A row of tiles that races by and stops on the winner. */
export const WheelStrip = memo(function WheelStrip({
  segments,
  colors,
  theme,
  run,
  onTick,
}: WheelDrawingProps) {
  // An empty list still counts as one, since `tile % 0` would be NaN; the tiles are then blank.
  const count = Math.max(1, segments.length);
  const { track, winner } = useSlidingTrack(run, count, onTick);
  return (
    <div className="wh-strip">
      {/* Tiles run through the window and leave it at both ends. */}
      <div className="wh-window" data-meant="cut">
        <div ref={track} className="wh-track">
          {Array.from({ length: repetitions * count }, (_, tile) => {
            // With three options tile 7 shows option 1, as 7 % 3 is 1, and takes that option's
            // colour.
            const color = colors[tile % count] ?? theme.slices[0] ?? '#333';
            const style = { '--wh-slice': color, color: sliceInk(color) } as CSSProperties;
            return (
              <div
                key={tile}
                className="wh-tile"
                data-winner={tile === winner ? '' : undefined}
                style={style}
                data-own-color=""
              >
                <FittedText
                  text={truncateLabel(segments[tile % count] ?? '', longest)}
                  className="wh-option"
                />
              </div>
            );
          })}
        </div>
      </div>
      <i className="wh-caret" />
      <i className="wh-caret" data-bottom="" />
    </div>
  );
});
