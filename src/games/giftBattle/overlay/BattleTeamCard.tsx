/*
 * Draws one team's card with its gifts, name, score and the viewer who has brought most. It gets
 * the whole battle rather than its team alone, because being ahead depends on the other scores.
 * Sizes shrink once there are more than two teams.
 */
import type { ChallengeState } from '@/core/model/challenges/teamChallenge';
import { unitSize } from '@/core/model/text/format';
import { Face } from '@/overlay/art';
import { AnimatedScore } from '@/overlay/boards/AnimatedScore';
import { figureSize, teamColorVars } from '@/overlay/boards/rules';
import { FittedText } from '@/overlay/text/FittedText';
import { NameLine } from '@/overlay/text/NameLine';
import { GiftMosaic } from './GiftMosaic';

interface BattleTeamCardProps {
  battle: ChallengeState;
  /**
   * The position in battle.teams, which must exist. It is compared with winner and last.team too,
   * so the teams must keep their order.
   */
  index: number;
  images: ReadonlyMap<string, string>;
}

export function BattleTeamCard({ battle, index, images }: BattleTeamCardProps) {
  const { teams, status, winner, last } = battle;
  const { name, color, gifts, score, mvp } = teams[index]!;
  // Being ahead takes a score above zero and above all others: in 5, 9, 5 the second leads, while
  // 9, 9, 5 and 0, -5 have no leader.
  const leads = score > 0 && teams.every((other, team) => team === index || other.score < score);
  return (
    <div
      className="gb-card"
      style={teamColorVars(color)}
      data-panel="own"
      data-glow-part="card"
      data-lead={leads ? '' : undefined}
      data-won={status === 'ended' && winner === index ? '' : undefined}
    >
      <GiftMosaic gifts={gifts} images={images} scale={teams.length > 2 ? 0.66 : 1} />
      <FittedText text={name} className="gb-name" />
      <div
        className="gb-score"
        style={{ fontSize: unitSize(figureSize(score, 290 / teams.length - 18, teams.length > 2 ? 16 : 20)) }}
      >
        <AnimatedScore value={score} bumpId={last?.team === index ? last.id : null} />
      </div>
      <div className="gb-mvp">
        {mvp && (
          <>
            <Face user={mvp} size={13} />
            <NameLine name={mvp.name} />
          </>
        )}
      </div>
    </div>
  );
}
