import type { PartyGame } from '@/overlay/party/usePartyOverlay';
import type { PollState } from './rules';
import { pollThemes } from './themes';

/** When the round is on the stream, for its overlay and its settings panel. */
export const pollParty: PartyGame<PollState> = {
  themes: pollThemes,
  transition: { in: 'dropBounce', out: 'fadeScaleOut' },
  active: ({ status }) => status === 'open' || status === 'locked',
  endedAt: ({ endedAt }) => endedAt,
};
