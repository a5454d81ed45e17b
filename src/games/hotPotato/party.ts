import type { PartyGame } from '@/overlay/party/usePartyOverlay';
import { isPotatoActive, type PotatoState } from './rules';
import { potatoThemes } from './themes';

/** When the bomb is on the stream, for its overlay and its settings panel. */
export const potatoParty: PartyGame<PotatoState> = {
  themes: potatoThemes,
  transition: { in: 'fadeScale', out: 'fadeScaleOut' },
  active: isPotatoActive,
  endedAt: ({ endedAt }) => endedAt,
};
