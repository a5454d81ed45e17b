import type { PartyGame } from '@/overlay/party/usePartyOverlay';
import type { QueueState } from './rules';
import { queueThemes } from './themes';

/** When the queue is on the stream, for its overlay and its settings panel. */
export const queueParty: PartyGame<QueueState> = {
  themes: queueThemes,
  transition: { in: 'slideUp', out: 'slideDown' },
  active: ({ open, total, current }) => open || total > 0 || current !== null,
  // Closed and empty, it leaves at once.
  endedAt: () => 0,
};
