import { matchCommand } from '../chat/chatRules';
import type { GiveawayState } from '../live/live';

/** Whether an open giveaway alone hears this command of the queue: both begin with "!join". */
export const isGiveaways = ({ open, keyword, late = '' }: GiveawayState, command: string): boolean =>
  matchCommand(command, open ? keyword : late) !== null;
