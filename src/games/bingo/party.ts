import type { PartyGame } from '@/overlay/party/usePartyOverlay';
import type { BingoState } from './rules';
import { bingoThemes } from './themes';

/** When the card is on the stream, for its overlay and its settings panel. */
export const bingoParty: PartyGame<BingoState> = {
  themes: bingoThemes,
  transition: { in: 'dropBounce', out: 'fadeScaleOut' },
  active: ({ status }) => status !== 'idle',
  // It leaves as soon as the streamer ends it.
  endedAt: () => 0,
};
