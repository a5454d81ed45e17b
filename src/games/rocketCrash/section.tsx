/*
 * Builds the rocket's card for the streamer from the live game state. The selector takes the
 * rocket out of the games' state, and the section derives from it the round to show, or null when
 * idle. That one value decides the pill and the live panel, and goes to the form too. The live
 * panel and the form share one `game` handle, through which they reach the host.
 */
import { GameCard } from '@/core/games/GameCard';
import { gameSection } from '@/core/games/gameSection';
import { useGameOp } from '@/core/games/useGameOp';
import { AddToStudioButton } from '@/core/kit/AddToStudioButton';
import { StatusPill } from '@/core/kit/StatusPill';
import type { AppData } from '@/core/model/data/appData';
import { translate } from '@/core/model/text/translate';
import { PartyPreview } from '@/overlay/party/PartyPreview';
import { RocketForm } from './card/RocketForm';
import { RocketLivePanel } from './card/RocketLivePanel';
import type { RocketState } from './rules';

/**
 * `rocket` is null or undefined when the host has no state for it; the card then looks the same as
 * when idle.
 */
interface RocketSectionProps {
  data: AppData;
  rocket: RocketState | null | undefined;
}

/** The rocket's card on the games page. */
export default gameSection(({ play }) => ({ rocket: play?.rocketCrash }), RocketSection);

/**
 * A function declaration, since `gameSection` above uses it before this line runs; a `const` would
 * not be ready there.
 */
function RocketSection({ data, rocket }: RocketSectionProps) {
  const game = useGameOp('rocket');
  // An idle state is no round, yet its `setup` still reaches the form below through `rocket`.
  const round = rocket && rocket.phase !== 'idle' ? rocket : null;
  return (
    <GameCard
      id="game-rocket"
      icon="zap"
      title={translate('טיל המכפיל')}
      description={translate(
        'הצופים עולים לטיל עם הימור, המכפיל עולה כל שנייה, ומי שקופץ לפני הפיצוץ זוכה בהימור כפול המכפיל. מתנה נותנת מצנח שמחזיר את ההימור.',
      )}
      state={<RocketPill round={round} />}
      link="rocketCrash"
      studio={<AddToStudioButton data={data} kind="rocketCrash" what={translate('הטיל')} />}
      live={
        <>
          <PartyPreview data={data} kind="rocketCrash" state={rocket} />
          {round ? (
            <RocketLivePanel round={round} game={game} />
          ) : (
            <p className="muted">{translate('בחר חוקים והתחל.')}</p>
          )}
        </>
      }
      settingsTitle={translate('הסיבובים הבאים')}
      settings={<RocketForm stored={rocket?.setup} round={round} game={game} />}
    />
  );
}

/**
 * Idle never gets here as a round, so after betting and flying only "crashed" remains. There
 * `nextAt` tells a pause from the end: above 0 another round follows.
 */
function RocketPill({ round }: { round: RocketState | null }) {
  if (!round) return <StatusPill kind="idle">{translate('לא פעיל')}</StatusPill>;
  if (round.phase === 'betting') return <StatusPill kind="live">{translate('עולים לטיל')}</StatusPill>;
  if (round.phase === 'flying') return <StatusPill kind="live">{translate('בטיסה')}</StatusPill>;
  return round.nextAt > 0 ? (
    <StatusPill kind="live">{translate('בין סיבובים')}</StatusPill>
  ) : (
    <StatusPill kind="ok">{translate('הסתיים')}</StatusPill>
  );
}
