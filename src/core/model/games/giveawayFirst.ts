import { matchCommand } from '../chat/chatRules';
import type { GiveawayState } from '../live/live';

/** Whether an open giveaway alone hears this command of the queue: both begin with "!join". */
export const isGiveaways = ({ open, late, keyword }: GiveawayState, command: string): boolean =>
  (open || late === true) && matchCommand(command, keyword) !== null;
