import type { PartyGame } from '@/overlay/party/usePartyOverlay';
import { type GuessState, isOver } from './rules';
import { guessThemes } from './themes';

/** When the game is on the stream, for its overlay and its settings panel. */
export const guessParty: PartyGame<GuessState> = {
  themes: guessThemes,
  transition: { in: 'fadeScale', out: 'fadeScaleOut' },
  active: ({ status }) => status === 'running',
  endedAt: state => (isOver(state) ? Math.max(state.endsAt, state.last?.at ?? 0, state.startedAt) : 0),
};
