import type { PartyGame } from '@/overlay/party/usePartyOverlay';
import { quizThemes } from './looks';
import type { QuizState } from './rules';

/** When the quiz is on the stream, for its overlay and its settings panel. */
export const quizParty: PartyGame<QuizState> = {
  themes: quizThemes,
  hold: 15,
  transition: { in: 'fadeScale', out: 'fadeScaleOut' },
  active: ({ phase }) => phase === 'question' || phase === 'locked' || phase === 'reveal',
  endedAt: ({ phase, endedAt }) => (phase === 'final' ? endedAt : 0),
};
