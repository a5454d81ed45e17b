/*
 * Puts the battle on the games page as one card with a status pill, a preview, controls for the
 * running battle and a form for the next one. The selector in the default export takes the battle
 * out of the play state, and the section passes it on to the parts. One runner for the `royale`
 * operations is shared by the live panel and the form, so both work through the same `game`
 * object.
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
import { RoyaleForm } from './card/RoyaleForm';
import { RoyaleLivePanel } from './card/RoyaleLivePanel';
import type { RoyaleState } from './rules';

interface RoyaleSectionProps {
  data: AppData;
  royale: RoyaleState | null | undefined;
}

/** The battle's card on the games page. */
export default gameSection(({ play }) => ({ royale: play?.battleRoyale }), RoyaleSection);

function RoyaleSection({ data, royale }: RoyaleSectionProps) {
  const game = useGameOp('royale');
  // An idle state counts as no battle, while a won or ended one still counts and keeps its live
  // panel. The preview gets the state as it came, and the form takes its stored setup from there
  // too, so an idle state can still supply the last rules.
  const battle = royale && royale.phase !== 'idle' ? royale : null;
  return (
    <GameCard
      id="game-royale"
      icon="crown"
      title={translate('קרב רויאל')}
      description={translate(
        'הצופים נכנסים לזירה בפקודה. כל כמה שניות סערה מעיפה חלק מהם, עד שנשאר אחד. מתנה נותנת מגן, מתנה גדולה מחזירה לחיים, ולייקים נותנים מזל.',
      )}
      state={<RoyalePill battle={battle} />}
      link="battleRoyale"
      studio={<AddToStudioButton data={data} kind="battleRoyale" what={translate('הזירה')} />}
      live={
        <>
          <PartyPreview data={data} kind="battleRoyale" state={royale} />
          {battle ? (
            <RoyaleLivePanel battle={battle} game={game} />
          ) : (
            <p className="muted">{translate('בחר חוקים ופתח את השערים.')}</p>
          )}
        </>
      }
      settingsTitle={translate('הקרב הבא')}
      settings={
        <RoyaleForm stored={royale?.setup} battle={battle} hasPoints={data.points.enabled} game={game} />
      }
    />
  );
}

/**
 * While the gates are open the number is of all who entered; once storms run it is of those still
 * standing.
 */
function RoyalePill({ battle }: { battle: RoyaleState | null }) {
  if (!battle) return <StatusPill kind="idle">{translate('לא פעיל')}</StatusPill>;
  const { phase, total, alive } = battle;
  if (phase === 'joining')
    return <StatusPill kind="live">{translate('נכנסים · {0}', formatHe(total))}</StatusPill>;
  if (phase === 'fighting')
    return <StatusPill kind="live">{translate('נשארו {0}', formatHe(alive))}</StatusPill>;
  // Idle has become null before it gets here, so what remains is won or ended.
  return phase === 'won' ? (
    <StatusPill kind="ok">{translate('יש מנצח')}</StatusPill>
  ) : (
    <StatusPill kind="idle">{translate('הסתיים')}</StatusPill>
  );
}
