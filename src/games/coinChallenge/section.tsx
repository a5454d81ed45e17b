/*
 * Puts the coin challenge's card into the control panel. The live state feeds the status, the
 * board and the controls, while the saved settings go through a draft into the rules form. The two
 * meet in `isUnderWay`, which tells the form that a round is going on, and in `dirty`, which tells
 * the controls of unsaved changes.
 */
import { useSectionDraft } from '@/core/forms/useSectionDraft';
import { useSteadyDraft } from '@/core/forms/useSteadyDraft';
import { ChallengeControls } from '@/core/games/ChallengeControls';
import { ChallengeStatus } from '@/core/games/ChallengeStatus';
import { GameCard } from '@/core/games/GameCard';
import { gameSection } from '@/core/games/gameSection';
import { AddToStudioButton } from '@/core/kit/AddToStudioButton';
import type { AppData } from '@/core/model/data/appData';
import { translate } from '@/core/model/text/translate';
import { LiveBoard } from './card/LiveBoard';
import { RulesColumn } from './card/RulesColumn';
import type { CoinChallengeState } from './rules';

/**
 * The first function picks this game's state out of all games. The card can be named here before
 * it is declared, because function declarations are hoisted.
 */
export default gameSection(({ coinChallenge }) => ({ state: coinChallenge }), CoinChallengeCard);

function CoinChallengeCard({ data, state }: { data: AppData; state: CoinChallengeState | undefined }) {
  const draft = useSteadyDraft(useSectionDraft(data, 'coinChallenge'));
  // As long as no state has arrived, the challenge counts as idle. The settings stay usable then,
  // but the status and the controls are left out.
  const status = state?.status ?? 'idle';
  const what = translate('אתגר המטבעות');
  return (
    <GameCard
      id="challenge-coins"
      icon="coin"
      title={translate('אתגר מטבעות')}
      description={translate(
        'הצופים מתחרים מי שולח הכי הרבה מטבעות עד שהזמן נגמר. בסוף שלושת המובילים עולים על הפודיום.',
      )}
      state={state && <ChallengeStatus c={state} />}
      studio={<AddToStudioButton data={data} kind="coinChallenge" what={what} />}
      live={
        <>
          <LiveBoard state={state} />
          {state && (
            <ChallengeControls
              game="coinChallenge"
              c={state}
              scored={state.coins > 0}
              dirty={draft.dirty}
              what={what}
            />
          )}
        </>
      }
      settings={<RulesColumn draft={draft} isUnderWay={status !== 'idle' && status !== 'ended'} />}
    />
  );
}
