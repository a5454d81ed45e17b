/*
 * Wraps the three requests of the auction with the questions and messages that go with them. Start
 * runs at once, end asks first, and reset asks where there is something to lose. The request
 * itself goes through one useGameOp, whose `busy` is shared by all three.
 */
import { useLatest } from '@/core/browser/useLatest';
import { useGameOp } from '@/core/games/useGameOp';
import { confirm } from '@/core/kit/windows/confirm';
import { formatDurationShort } from '@/core/model/text/formatDurationShort';
import { formatHe } from '@/core/model/text/numbers';
import { isolateText } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import type { AuctionState } from '../rules';

/** What the streamer can do with the auction, each step with its question and its words. */
export function useAuctionOps(auction: AuctionState, durationSec: number) {
  const { busy, run } = useGameOp('auction', translate('המכירה לא הגיבה. ודא שהאפליקציה פועלת ונסה שוב.'));
  // Others may bid while the question is open: the one who leads when it is answered has won.
  const newestLeader = useLatest(() => auction.bids[0]);

  return {
    busy,
    // The duration is used for the message alone; the engine takes the length from its own data.
    start: () => run('start', {}, translate('המכירה התחילה ל-{0}', formatDurationShort(durationSec))),

    async end() {
      // The question names who leads as it opens, and its text stays so while it is open.
      const leader = newestLeader();
      const agreed = await confirm({
        title: translate('לסיים את המכירה עכשיו?'),
        body: leader
          ? translate(
              '{0} מוביל עם {1} מטבעות ויוכרז כזוכה.',
              isolateText(leader.user.name),
              formatHe(leader.value),
            )
          : translate('עוד אין הצעות, אז לא יהיה זוכה.'),
        confirmLabel: translate('סיים עכשיו'),
      });
      if (!agreed) return;
      // Read again after the answer: if noa led when the question opened and dan has overtaken
      // since, the message names dan.
      const winner = newestLeader();
      await run(
        'end',
        {},
        winner
          ? translate('המכירה הסתיימה. זכה {0}', isolateText(winner.user.name))
          : translate('המכירה הסתיימה בלי הצעות'),
      );
    },

    async reset() {
      const question = {
        title: translate('לאפס את המכירה?'),
        body: translate('ההצעות והזוכה יימחקו מהמסך.'),
        confirmLabel: translate('אפס'),
        danger: true,
      };
      // True after an ended auction with bids as well, since its list and winner are still on the
      // screen. With no bids and nothing running, the reset goes through without a question.
      const losesBids = auction.running || auction.bids.length > 0;
      if (!losesBids || (await confirm(question))) await run('reset', {}, translate('המכירה אופסה'));
    },
  };
}
