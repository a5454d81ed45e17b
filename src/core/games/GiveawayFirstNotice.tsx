import { Notice } from '../kit/Notice';
import { isGiveaways } from '../model/games/giveawayFirst';
import type { GiveawayState } from '../model/live/live';
import { isolateLtr } from '../model/text/isolateLtr';
import { translate } from '../model/text/translate';

interface GiveawayFirstNoticeProps {
  giveaway: GiveawayState;
  /** Nothing while it is closed. */
  queue: { open: boolean; setup: { join: string } } | null | undefined;
}

/** Why nobody comes into the open queue: its command leads into the giveaway for now. */
export const GiveawayFirstNotice = ({ giveaway, queue }: GiveawayFirstNoticeProps) =>
  giveaway.open && queue?.open && isGiveaways(giveaway, queue.setup.join) ? (
    <Notice>
      {translate('כל עוד ההגרלה פתוחה, {0} מכניס אליה ולא לתור הצופים.', isolateLtr(queue.setup.join))}
    </Notice>
  ) : null;
