/*
 * Draws the queue's card on the games page. gameSection picks the queue out of the play state and
 * the giveaway beside it, and QueueSection spreads them over the card's slots: pill, preview, live
 * panel and rules. The live panel and the rules share one runner for the queue's operations. The
 * queue may be missing, so each reader here either has a fallback or takes the missing value as it
 * is.
 */
import { GameCard } from '@/core/games/GameCard';
import { GiveawayFirstNotice } from '@/core/games/GiveawayFirstNotice';
import { gameSection } from '@/core/games/gameSection';
import { useGameOp } from '@/core/games/useGameOp';
import { AddToStudioButton } from '@/core/kit/AddToStudioButton';
import { StatusPill } from '@/core/kit/StatusPill';
import type { AppData } from '@/core/model/data/appData';
import type { GiveawayState } from '@/core/model/live/live';
import { formatHe } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { PartyPreview } from '@/overlay/party/PartyPreview';
import { QueueLivePanel } from './card/QueueLivePanel';
import { QueueRules } from './card/QueueRules';
import { type QueueState, queueDefaults } from './rules';

interface QueueSectionProps {
  data: AppData;
  /**
   * Undefined when there is no play state to read it from.
   */
  queue: QueueState | null | undefined;
  giveaway: GiveawayState;
}

/** The queue's card on the games page. */
export default gameSection(({ play, giveaway }) => ({ queue: play?.queue, giveaway }), QueueSection);

function QueueSection({ data, queue, giveaway }: QueueSectionProps) {
  const game = useGameOp('queue');
  return (
    <GameCard
      id="game-queue"
      icon="list"
      title={translate('תור צופים')}
      description={translate(
        'צופים כותבים פקודה ונכנסים לתור לשחק איתך. אתה קורא לבא בתור, ואפשר לתת לדלג קדימה עם מתנה.',
      )}
      state={<QueuePill queue={queue} />}
      link="queue"
      studio={<AddToStudioButton data={data} kind="queue" what={translate('התור')} />}
      live={
        <>
          <PartyPreview data={data} kind="queue" state={queue} />
          <GiveawayFirstNotice {...{ giveaway, queue }} />
          <QueueLivePanel queue={queue} game={game} />
        </>
      }
      settings={<QueueRules stored={queue?.setup ?? queueDefaults} game={game} />}
    />
  );
}

/**
 * An open queue shows its count even at 0, while a closed one shows it only if somebody is still
 * waiting: closed with 3 has the number, closed with 0 just the word.
 */
function QueuePill({ queue }: Pick<QueueSectionProps, 'queue'>) {
  // A missing queue counts as empty, and since it is not open either, it ends up with the plain
  // closed pill.
  const total = queue?.total ?? 0;
  if (queue?.open) return <StatusPill kind="live">{translate('פתוח · {0}', formatHe(total))}</StatusPill>;
  return (
    <StatusPill kind="idle">
      {total > 0 ? translate('סגור · {0}', formatHe(total)) : translate('סגור¦closed')}
    </StatusPill>
  );
}
