import type { PartyGame } from '@/overlay/party/usePartyOverlay';
import type { QuizState } from './rules';
import { quizThemes } from './themes';

/** When the quiz is on the stream, for its overlay and its settings panel. */
export const quizParty: PartyGame<QuizState> = {
  themes: quizThemes,
  transition: { in: 'fadeScale', out: 'fadeScaleOut' },
  active: ({ phase }) => phase === 'question' || phase === 'locked' || phase === 'reveal',
  endedAt: ({ phase, endedAt }) => (phase === 'final' ? endedAt : 0),
};
