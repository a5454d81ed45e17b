/*
 * Puts the team scores on a game card, with the live controls apart from the teams and their
 * rules. Two sources feed it: the round gives scores and status, and the saved data gives the
 * draft that the settings edit. The draft's dirty flag also reaches the live controls, while
 * points added by hand go straight to the host and never pass through the draft.
 */
import { useSteadyDraft } from '@/core/forms/useSteadyDraft';
import { ChallengeControls } from '@/core/games/ChallengeControls';
import { ChallengeResult } from '@/core/games/ChallengeResult';
import { ChallengeStatus } from '@/core/games/ChallengeStatus';
import { GameCard } from '@/core/games/GameCard';
import { gameSection } from '@/core/games/gameSection';
import { TeamPointsAdjuster } from '@/core/games/TeamPointsAdjuster';
import { api } from '@/core/host/api';
import { AddToStudioButton } from '@/core/kit/AddToStudioButton';
import type { ChallengeState, ChallengeTeam } from '@/core/model/challenges/teamChallenge';
import type { AppData } from '@/core/model/data/appData';
import { formatHe } from '@/core/model/text/numbers';
import { isolateText } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import { RulesColumn } from './card/RulesColumn';
import { useTeamsDraft } from './card/useTeamsDraft';

/** The card of the team scores, on the games page and among the challenges. */
export default gameSection(({ teams }) => ({ teams }), TeamsSection);

function TeamsSection({ data, teams: round }: { data: AppData; teams: ChallengeState }) {
  const draft = useSteadyDraft(useTeamsDraft(data));
  const { status } = round;
  // Until the round has teams, the saved ones stand in with everything at zero, so that the
  // adjuster and the line of members have names to show.
  const shown: ChallengeTeam[] = round.teams.length
    ? round.teams
    : data.teams.teams.map(team => ({ ...team, score: 0, members: 0, gifts: [], mvp: null }));
  // A score below zero counts, and so does a team that somebody has joined while all scores are 0.
  // The saved teams that stand in never count.
  const scored = shown.some(({ score, members }) => score !== 0 || members > 0);
  const what = translate('ניקוד הקבוצות');

  // The adjuster learns from the host's ok whether its points were taken. Names are isolated, so
  // that one written in the other direction can't shuffle the number after it. A paused round is
  // under way but not running, and the rules are told both.
  return (
    <GameCard
      id="game-teams"
      icon="users"
      title={translate('ניקוד קבוצות')}
      description={translate(
        'הצופים מצטרפים לקבוצה בפקודה בצ׳אט, מתנות שבחרת מוסיפות או מורידות נקודות, ואתה יכול להוסיף ולהוריד ביד.',
      )}
      state={<ChallengeStatus c={round} />}
      link="teams"
      studio={<AddToStudioButton data={data} kind="teams" what={what} />}
      live={
        <>
          <TeamPointsAdjuster
            keepAs="teams press"
            teams={shown}
            disabled={status === 'ended'}
            onAdd={async (team, points) => (await api.teamPoints(team, points)).ok}
          />
          <p className="dim small">
            {shown
              .map(({ name, members }) => translate('{0}: {1} בקבוצה', isolateText(name), formatHe(members)))
              .join(' · ')}
          </p>
          <ChallengeResult c={round} />
          <ChallengeControls game="teams" c={round} scored={scored} dirty={draft.dirty} what={what} />
        </>
      }
      settingsTitle={translate('הקבוצות והחוקים')}
      settings={
        <RulesColumn
          draft={draft}
          isUnderWay={status === 'running' || status === 'paused'}
          isRunning={status === 'running'}
        />
      }
    />
  );
}
