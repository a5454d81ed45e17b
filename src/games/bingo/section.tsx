/*
 * Fills the bingo's place on the games page from the play state. One round value, which is null
 * while no game is on, decides between the live panel and a hint to start, sets the status pill,
 * and tells the editor whether a game is running. The live panel and the editor share the same
 * game operations.
 */
import { GameCard } from '@/core/games/GameCard';
import { gameSection } from '@/core/games/gameSection';
import { useGameOp } from '@/core/games/useGameOp';
import { AddToStudioButton } from '@/core/kit/AddToStudioButton';
import { StatusPill } from '@/core/kit/StatusPill';
import type { AppData } from '@/core/model/data/appData';
import { formatHe } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { PartyPreview } from '@/overlay/party/PartyPreview';
import { BingoLivePanel } from './card/BingoLivePanel';
import { CardEditor } from './card/CardEditor';
import type { BingoState } from './rules';

interface BingoSectionProps {
  data: AppData;
  /**
   * Missing or null when the play state has no bingo. The preview takes it as it is, and the
   * editor then gets no stored card.
   */
  bingo: BingoState | null | undefined;
}

/** The bingo's card on the games page. */
export default gameSection(({ play }) => ({ bingo: play?.bingo }), BingoSection);

/**
 * Has to stay a function declaration: the export above uses it while the module loads, and a
 * constant would not be set by then.
 */
function BingoSection({ data, bingo }: BingoSectionProps) {
  const game = useGameOp('bingo');
  // An idle state still carries the stored card, so it is not enough that bingo exists. An id of 0
  // means that no game has been played yet.
  const round = bingo && bingo.status !== 'idle' && bingo.id > 0 ? bingo : null;
  return (
    <GameCard
      id="game-bingo"
      icon="grid"
      title={translate('בינגו')}
      description={translate(
        'כרטיס אחד לכל הלייב. תאים מסומנים במתנות, במילים בצ׳אט או ידנית. מי שכותב ראשון את פקודת הבינגו אחרי ששורה נסגרת זוכה בה.',
      )}
      state={<BingoPill round={round} />}
      link="bingo"
      studio={<AddToStudioButton data={data} kind="bingo" what={translate('הבינגו')} />}
      live={
        <>
          <PartyPreview data={data} kind="bingo" state={bingo} />
          {round ? (
            <BingoLivePanel round={round} game={game} />
          ) : (
            <p className="muted">{translate('ערוך את הכרטיס והתחל משחק.')}</p>
          )}
        </>
      }
      settingsTitle={translate('הכרטיס')}
      settings={
        <CardEditor
          stored={bingo?.card}
          isRunning={round !== null}
          hasPoints={data.points.enabled}
          game={game}
        />
      }
    />
  );
}

/**
 * A full card is told before the number of closed lines, which would otherwise stay on show after
 * the last cell.
 */
function BingoPill({ round }: { round: BingoState | null }) {
  if (!round) return <StatusPill kind="idle">{translate('לא פעיל')}</StatusPill>;
  return round.status === 'full' ? (
    <StatusPill kind="ok">{translate('הכרטיס מלא')}</StatusPill>
  ) : (
    <StatusPill kind="live">{translate('{0} שורות', formatHe(round.lines.length))}</StatusPill>
  );
}
