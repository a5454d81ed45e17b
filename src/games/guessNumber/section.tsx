/*
 * Builds the guessing game's card on the games page. `gameSection` picks the game's state out of
 * the play state, and `GuessSection` spreads it over the status pill, the preview, the live panel
 * and the form for the next round. The live panel and the form share one `game` from `useGameOp`.
 */
import { GameCard } from '@/core/games/GameCard';
import { gameSection } from '@/core/games/gameSection';
import { useGameOp } from '@/core/games/useGameOp';
import { AddToStudioButton } from '@/core/kit/AddToStudioButton';
import { StatusPill } from '@/core/kit/StatusPill';
import type { AppData } from '@/core/model/data/appData';
import { translate } from '@/core/model/text/translate';
import { PartyPreview } from '@/overlay/party/PartyPreview';
import { GuessForm } from './card/GuessForm';
import { GuessLivePanel } from './card/GuessLivePanel';
import type { GuessState } from './rules';

interface GuessSectionProps {
  data: AppData;
  guessing: GuessState | null | undefined;
}

/** The card of the guessing game on the games page. */
export default gameSection(({ play }) => ({ guessing: play?.guessNumber }), GuessSection);

/**
 * Has to stay a function declaration: it is hoisted, and the export above uses it while the module
 * loads. A `const` would throw there.
 */
function GuessSection({ data, guessing }: GuessSectionProps) {
  const game = useGameOp('guess');
  // A won or ended round still counts, so its panel stays until another replaces it. An idle state
  // shows the prompt instead, though its setup still reaches the form through `guessing`.
  const round = guessing && guessing.status !== 'idle' ? guessing : null;
  return (
    <GameCard
      id="game-guess"
      icon="target"
      title={translate('נחש את המספר')}
      description={translate(
        'המחשב בוחר מספר והצופים מנחשים בצ׳אט, עם רמזים של גבוה ונמוך. או בגרסת המתנות: מי שמגיע בדיוק למספר המתנות זוכה.',
      )}
      state={<GuessPill status={guessing?.status} />}
      link="guessNumber"
      studio={<AddToStudioButton data={data} kind="guessNumber" what={translate('נחש את המספר')} />}
      live={
        <>
          <PartyPreview data={data} kind="guessNumber" state={guessing} />
          {round ? (
            <GuessLivePanel round={round} game={game} />
          ) : (
            <p className="muted">{translate('בחר טווח והתחל.')}</p>
          )}
        </>
      }
      settingsTitle={translate('הסיבוב הבא')}
      settings={
        <GuessForm
          stored={guessing?.setup}
          isRunning={round?.status === 'running'}
          hasPoints={data.points.enabled}
          game={game}
        />
      }
    />
  );
}

/**
 * The default covers a missing state: `guessing?.status` is undefined for null as well.
 */
function GuessPill({ status = 'idle' }: { status: GuessState['status'] | undefined }) {
  // There is no default branch, so a status added to `GuessState` needs its own case or the pill
  // stays empty.
  switch (status) {
    case 'idle':
      return <StatusPill kind="idle">{translate('לא פעיל')}</StatusPill>;
    case 'running':
      return <StatusPill kind="live">{translate('מנחשים')}</StatusPill>;
    case 'won':
      return <StatusPill kind="ok">{translate('נמצא!')}</StatusPill>;
    case 'ended':
      return <StatusPill kind="idle">{translate('הסתיים')}</StatusPill>;
  }
}
