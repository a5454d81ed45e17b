/*
 * Puts the ticking bomb on the games page. gameSection picks `play.hotPotato` out of the page's
 * data, and PotatoSection spreads it over the slots of one GameCard. The preview gets the state as
 * it is, while the pill, the live panel and the form get a round that is null until a game has
 * been started. The operation handle is made once and shared by the live panel and the form.
 */
import { GameCard } from '@/core/games/GameCard';
import { gameSection } from '@/core/games/gameSection';
import { useGameOp } from '@/core/games/useGameOp';
import { AddToStudioButton } from '@/core/kit/AddToStudioButton';
import { StatusPill } from '@/core/kit/StatusPill';
import type { AppData } from '@/core/model/data/appData';
import { translate } from '@/core/model/text/translate';
import { PartyPreview } from '@/overlay/party/PartyPreview';
import { PotatoForm } from './card/PotatoForm';
import { PotatoLivePanel } from './card/PotatoLivePanel';
import type { PotatoState } from './rules';

interface PotatoSectionProps {
  data: AppData;
  potato: PotatoState | null | undefined;
}

/** The ticking bomb's card on the games page. */
export default gameSection(({ play }) => ({ potato: play?.hotPotato }), PotatoSection);

/**
 * A function declaration, because the export above uses it before this line is reached; a const
 * would not be initialized by then.
 */
function PotatoSection({ data, potato }: PotatoSectionProps) {
  const game = useGameOp('potato');
  // An idle state counts as no round, so the parts below test only for null. A game that is over
  // still counts, and its panel stays on the card.
  const round = potato && potato.phase !== 'idle' ? potato : null;
  return (
    <GameCard
      id="game-potato"
      icon="sparkle"
      title={translate('פצצה מתקתקת')}
      description={translate(
        'פצצה נוחתת על מי שכותב בצ׳אט, והוא מעביר אותה הלאה בפקודה. אף אחד לא יודע מתי היא תתפוצץ. לייקים מקצרים את הפתיל, ומתנה זורקת את הפצצה ונותנת חסינות.',
      )}
      state={<PotatoPill round={round} />}
      link="hotPotato"
      studio={<AddToStudioButton data={data} kind="hotPotato" what={translate('הפצצה')} />}
      live={
        <>
          <PartyPreview data={data} kind="hotPotato" state={potato} />
          {round ? (
            <PotatoLivePanel round={round} game={game} />
          ) : (
            <p className="muted">{translate('בחר חוקים והתחל.')}</p>
          )}
        </>
      }
      settingsTitle={translate('המשחק הבא')}
      settings={
        <PotatoForm stored={potato?.setup} round={round} hasPoints={data.points.enabled} game={game} />
      }
    />
  );
}

function PotatoPill({ round }: { round: PotatoState | null }) {
  if (!round) return <StatusPill kind="idle">{translate('לא פעיל')}</StatusPill>;
  if (round.phase === 'running')
    return <StatusPill kind="live">{translate('סיבוב {0}/{1}', round.round, round.rounds)}</StatusPill>;
  // Idle has become null before, so only boom and over get here.
  return round.phase === 'boom' ? (
    <StatusPill kind="live">{translate('בום!')}</StatusPill>
  ) : (
    <StatusPill kind="ok">{translate('הסתיים')}</StatusPill>
  );
}
