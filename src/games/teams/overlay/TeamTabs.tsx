/*
 * Draws a duel in three rows: scores on tabs, the points rising below them, and a bar whose sides
 * carry names and gifts. Each row goes over the same two sides in the same order, so one index
 * finds a side's score, float and width. The bolt stands where the first side ends, and so moves
 * as the widths change.
 */
import { unitSize } from '@/core/model/text/format';
import { AnimatedScore } from '@/overlay/boards/AnimatedScore';
import { figureSize, segmentWidths, teamColorVars } from '@/overlay/boards/rules';
import { FittedText } from '@/overlay/text/FittedText';
import { BoltMark } from './BoltMark';
import { GiftChips, scoringGifts } from './GiftChips';
import { ScoreFloat } from './ScoreFloat';
import { bumpOf, type TeamsBodyProps } from './teamsBody';

/** Two teams: their scores on tabs, and the bar between which they push the bolt to and fro. */
export function TeamTabs({ round, images }: TeamsBodyProps) {
  // The board picks this design for exactly two teams; a caller that passes fewer gets nothing
  // rather than half a bar.
  if (round.teams.length < 2) return null;
  // Cut to two before the widths are worked out, so that these are shared only by the sides that
  // are drawn.
  const sides = round.teams.slice(0, 2);
  const widths = segmentWidths(sides, 24);
  return (
    <div className="ts-tabs">
      <div className="ts-tab-row">
        {sides.map(({ color, score }, team) => (
          <div
            key={team}
            className="ts-tab"
            style={{ ...teamColorVars(color), fontSize: unitSize(figureSize(score, 112, 19)) }}
            data-own-color=""
          >
            <AnimatedScore value={score} bumpId={bumpOf(round, team)} />
          </div>
        ))}
      </div>
      <div className="ts-float-row">
        {sides.map((_, team) => (
          <div key={team}>
            <ScoreFloat round={round} team={team} room={100} />
          </div>
        ))}
      </div>
      <div className="ts-bar" data-glow-part="bar" data-own-color="">
        {sides.map(({ name, color, gifts }, team) => {
          // Filtered once for both uses: a side whose gifts are all worth zero has no chips and
          // counts as plain.
          const scoring = scoringGifts(gifts);
          return (
            <div
              key={team}
              className="ts-side"
              style={{ ...teamColorVars(color), width: `${widths[team] ?? 50}%` }}
              data-plain={scoring.length === 0 ? '' : undefined}
            >
              <FittedText text={name} className="ts-name" />
              <GiftChips gifts={scoring} images={images} />
            </div>
          );
        })}
        <span className="ts-spine" style={{ insetInlineStart: `${widths[0] ?? 50}%` }}>
          <BoltMark />
        </span>
      </div>
    </div>
  );
}
