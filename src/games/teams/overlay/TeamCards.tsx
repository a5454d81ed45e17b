/*
 * Draws a card for each team, with its name, score, members and gifts, and marks the winner's once
 * the round has ended. A team's index in the round ties this together: it is compared with the
 * winner, and bumpOf matches it with the last hit, so only the team that was hit sees points rise.
 */
import { unitSize } from '@/core/model/text/format';
import { formatNumber } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { AnimatedScore } from '@/overlay/boards/AnimatedScore';
import { figureSize, teamColorVars } from '@/overlay/boards/rules';
import { FittedText } from '@/overlay/text/FittedText';
import { GiftChips, scoringGifts } from './GiftChips';
import { ScoreFloat } from './ScoreFloat';
import { bumpOf, type TeamsBodyProps } from './teamsBody';

export function TeamCards({ round, images }: TeamsBodyProps) {
  const { teams, status, winner } = round;
  // Gifts of zero points don't count here either, so the attribute agrees with the chips that are
  // drawn.
  const haveGifts = teams.some(({ gifts }) => scoringGifts(gifts).length > 0);
  // The teams share a width of 280. With two, a score has 280 / 2 - 8 = 132 and the points rising
  // from it 116; with four, 62 and 46.
  return (
    <div className="ts-cards" data-teams={teams.length} data-gifts={haveGifts ? '' : undefined}>
      {teams.map(({ name, color, score, members, gifts }, team) => (
        <div
          key={team}
          className="ts-card"
          style={teamColorVars(color)}
          data-panel="own"
          data-glow-part="card"
          data-won={status === 'ended' && winner === team ? '' : undefined}
        >
          <FittedText text={name} className="ts-name" />
          <div
            className="ts-score"
            style={{
              fontSize: unitSize(figureSize(score, 280 / teams.length - 8, teams.length > 2 ? 18 : 22)),
            }}
          >
            <AnimatedScore value={score} bumpId={bumpOf(round, team)} />
            <ScoreFloat round={round} team={team} room={280 / teams.length - 24} />
          </div>
          {members > 0 && (
            <span className="ts-members">{translate('{0} בקבוצה', formatNumber(members))}</span>
          )}
          <GiftChips gifts={scoringGifts(gifts)} images={images} />
        </div>
      ))}
    </div>
  );
}
