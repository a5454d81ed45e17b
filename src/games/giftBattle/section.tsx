/*
 * Builds the battle's card on the games page, with live controls beside the settings for teams and
 * rules. The battle's state comes from the host and may be absent, while the settings are edited
 * as a draft. Both meet in the controls, which are told whether the draft has unsaved changes and
 * whether there are scores. Points by hand go to the host, and the card shows them once the state
 * comes back.
 */
import { useSectionDraft } from '@/core/forms/useSectionDraft';
import { useSteadyDraft } from '@/core/forms/useSteadyDraft';
import { ChallengeControls } from '@/core/games/ChallengeControls';
import { ChallengeResult } from '@/core/games/ChallengeResult';
import { ChallengeStatus } from '@/core/games/ChallengeStatus';
import { GameCard } from '@/core/games/GameCard';
import { gameSection } from '@/core/games/gameSection';
import { TeamPointsAdjuster } from '@/core/games/TeamPointsAdjuster';
import { api } from '@/core/host/api';
import { AddToStudioButton } from '@/core/kit/AddToStudioButton';
import { Notice } from '@/core/kit/Notice';
import type { ChallengeState, ChallengeTeam } from '@/core/model/challenges/teamChallenge';
import type { AppData } from '@/core/model/data/appData';
import { translate } from '@/core/model/text/translate';
import { RulesColumn } from './card/RulesColumn';
import './rules';

/**
 * GiftBattleCard can be passed before its definition because function declarations are hoisted. As
 * a const it would throw here when the module loads.
 */
export default gameSection(({ giftBattle }) => ({ battle: giftBattle }), GiftBattleCard);

function GiftBattleCard({ data, battle }: { data: AppData; battle: ChallengeState | undefined }) {
  const draft = useSteadyDraft(useSectionDraft(data, 'giftBattle'));
  // Until the host has told of a battle, it counts as idle, which also leaves the rules marked as
  // not under way.
  const status = battle?.status ?? 'idle';
  // Without teams from the host, the draft's teams stand in with no points, so their names show at
  // once. The adjuster stays disabled as long as there is no battle. Any score other than 0 counts
  // as scored for the controls, so a team at -5 does too.
  const teams: ChallengeTeam[] = battle?.teams.length
    ? battle.teams
    : draft.value.teams.map(team => ({ ...team, score: 0, members: 0, gifts: [], mvp: null }));
  const what = translate('אתגר המתנות');

  return (
    <GameCard
      id="challenge-gifts"
      icon="gift"
      title={translate('אתגר מתנות')}
      description={translate(
        'עד ארבע קבוצות, לכל אחת המתנות שלה. כל מתנה שנשלחת מוסיפה לקבוצה שלה, והקבוצה עם הכי הרבה כשהזמן נגמר מנצחת.',
      )}
      state={battle && <ChallengeStatus c={battle} />}
      studio={<AddToStudioButton data={data} kind="giftBattle" what={what} />}
      live={
        <>
          <TeamPointsAdjuster
            keepAs="gift battle press"
            teams={teams}
            disabled={!battle || status === 'ended'}
            onAdd={async (team, points) => (await api.battlePoints(team, points)).ok}
          />
          {battle && (
            <>
              <ChallengeResult c={battle} />
              <TieNotice battle={battle} />
              <ChallengeControls
                game="giftBattle"
                c={battle}
                scored={teams.some(({ score }) => score !== 0)}
                dirty={draft.dirty}
                what={what}
              />
            </>
          )}
        </>
      }
      settingsTitle={translate('הקבוצות והחוקים')}
      settings={<RulesColumn draft={draft} isUnderWay={status !== 'idle' && status !== 'ended'} />}
    />
  );
}

/**
 * Tells the streamer why a battle goes on after its time ran out. Sudden death comes first because
 * its status is no longer running, and the check below would hide it. Battles in their normal time
 * get no notice, nor does an overtime that is paused.
 */
function TieNotice({ battle: { status, overtime } }: { battle: ChallengeState }) {
  if (status === 'sudden')
    return <Notice>{translate('מוות פתאומי: הנקודה הבאה שמכריעה את השוויון מנצחת.')}</Notice>;
  if (status !== 'running' || overtime === 0) return null;
  return <Notice>{translate('הארכה {0}: התוצאה הייתה שוויונית כשהזמן נגמר.', overtime)}</Notice>;
}
