/*
 * Draws the poll's card from the host's play state, with one command runner shared by the live
 * panel and the form. The poll goes three ways: to the preview as it came, to the pill and the
 * live panel as a round that is null while idle, and to the form as the setup stored with it. The
 * card keeps no state of its own between the two, so a new state from the host redraws the pill,
 * the preview and the panel together.
 */
import { GameCard } from '@/core/games/GameCard';
import { gameSection } from '@/core/games/gameSection';
import { useGameOp } from '@/core/games/useGameOp';
import { AddToStudioButton } from '@/core/kit/AddToStudioButton';
import { StatusPill } from '@/core/kit/StatusPill';
import type { AppData } from '@/core/model/data/appData';
import { translate } from '@/core/model/text/translate';
import { PartyPreview } from '@/overlay/party/PartyPreview';
import { PollForm } from './card/PollForm';
import { PollLivePanel } from './card/PollLivePanel';
import type { PollState } from './rules';

interface PollSectionProps {
  data: AppData;
  /**
   * Without a poll the form gets no stored setup, and the live side shows the hint to start one.
   */
  poll: PollState | null | undefined;
}

/** The card of polls and predictions on the games page. */
export default gameSection(({ play }) => ({ poll: play?.poll }), PollSection);

function PollSection({ data, poll }: PollSectionProps) {
  const game = useGameOp('poll');
  // Idle counts as no round, while resolved and cancelled ones stay on show. The form reads its
  // setup from poll and not from round, or an idle poll would lose its stored setup.
  const round = poll && poll.status !== 'idle' ? poll : null;
  return (
    <GameCard
      id="game-poll"
      icon="chart"
      title={translate('סקר ותחזית')}
      description={translate(
        'הצופים מצביעים בצ׳אט (מספר או מילה) או במתנה. בתחזית הם מהמרים בנקודות, והזוכים מתחלקים בקופה.',
      )}
      state={<PollPill round={round} />}
      link="poll"
      studio={<AddToStudioButton data={data} kind="poll" what={translate('הסקר')} />}
      live={
        <>
          <PartyPreview data={data} kind="poll" state={poll} />
          {round ? (
            <PollLivePanel round={round} game={game} />
          ) : (
            <p className="muted">{translate('מלא את הטופס והתחל. ההצבעה תופיע כאן ובשידור.')}</p>
          )}
        </>
      }
      settingsTitle={translate('הסיבוב הבא')}
      settings={
        <PollForm
          stored={poll?.setup}
          isRunning={round?.status === 'open' || round?.status === 'locked'}
          hasPoints={data.points.enabled}
          game={game}
        />
      }
    />
  );
}

function PollPill({ round }: { round: PollState | null }) {
  // A null round has no status and falls to the default. The mode changes the words only while the
  // round is open.
  switch (round?.status) {
    case 'open':
      return (
        <StatusPill kind="live">
          {round.mode === 'predict' ? translate('הימורים פתוחים') : translate('הצבעה פתוחה')}
        </StatusPill>
      );
    case 'locked':
      return <StatusPill kind="busy">{translate('נעול, מחכה לתוצאה')}</StatusPill>;
    case 'resolved':
      return <StatusPill kind="ok">{translate('הסתיים')}</StatusPill>;
    case 'cancelled':
      return <StatusPill kind="idle">{translate('בוטל')}</StatusPill>;
    default:
      return <StatusPill kind="idle">{translate('לא פעיל')}</StatusPill>;
  }
}
