import type { PartyGame } from '@/overlay/party/usePartyOverlay';
import { isRoyaleActive, type RoyaleState } from './rules';
import { royaleThemes } from './themes';

/** When the arena is on the stream, for its overlay and its settings panel. */
export const royaleParty: PartyGame<RoyaleState> = {
  themes: royaleThemes,
  transition: { in: 'fadeScale', out: 'fadeScaleOut' },
  active: isRoyaleActive,
  endedAt: ({ endedAt }) => endedAt,
};
