/*
 * Draws names and scores side by side, and below them a line with a part for each team. Both go
 * over the same list, so the part at an index has the colour of the head at that index. The
 * pictures that every design is given are not used, as this one shows no gifts.
 */
import { unitSize } from '@/core/model/text/format';
import { AnimatedScore } from '@/overlay/boards/AnimatedScore';
import { figureSize, segmentWidths, teamColorVars } from '@/overlay/boards/rules';
import { FittedText } from '@/overlay/text/FittedText';
import { ScoreFloat } from './ScoreFloat';
import { bumpOf, type TeamsBodyProps } from './teamsBody';

/** The teams side by side, and one line on which each holds its part. */
export function TeamTug({ round }: TeamsBodyProps) {
  const { teams } = round;
  // Any number of teams but two gets 8 here, one team included.
  const widths = segmentWidths(teams, teams.length === 2 ? 14 : 8);
  // With two teams a score has 280 / 2 = 140 to fit in and its rising points 116; with four, 70
  // and 46.
  return (
    <div className="ts-tug" data-panel="own" data-glow-part="card">
      <div className="ts-heads">
        {teams.map(({ name, color, score }, team) => (
          <div key={team} className="ts-head" style={teamColorVars(color)}>
            <FittedText text={name} className="ts-name" />
            <div
              className="ts-score"
              style={{ fontSize: unitSize(figureSize(score, 280 / teams.length, 26)) }}
            >
              <AnimatedScore value={score} bumpId={bumpOf(round, team)} />
              <ScoreFloat round={round} team={team} room={280 / teams.length - 24} />
            </div>
          </div>
        ))}
      </div>
      <div className="ts-line" data-glow-part="bar">
        {teams.map(({ color }, team) => (
          <i key={team} style={{ ...teamColorVars(color), width: `${widths[team]}%` }} />
        ))}
      </div>
    </div>
  );
}
