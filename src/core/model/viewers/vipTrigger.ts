import { matchCommand } from '../chat/chatRules';
import type { VipEntry } from '../data/appData';
import type { LiveEvent } from '../events/events';

/** Seconds between two showings of an entrance that is shown every time. */
export const vipPauseSeconds = 20;

/** Whether an entrance answers an event of its viewer. What it answers only once is for the host to remember. */
export function vipMatchesEvent(
  { trigger, command }: Pick<VipEntry, 'trigger' | 'command'>,
  event: LiveEvent,
): boolean {
  switch (trigger) {
    case 'join':
    case 'gift':
      return event.type === trigger;
    case 'first_activity':
      return event.type !== 'join' && event.type !== 'viewers';
    case 'command':
      return event.type === 'chat' && matchCommand(event.text, command) !== null;
  }
}
