import type { PartyGame } from '@/overlay/party/usePartyOverlay';
import { isRocketActive, type RocketState } from './rules';
import { rocketThemes } from './themes';

/** When a round is on the stream, for its overlay and its settings panel. */
export const rocketParty: PartyGame<RocketState> = {
  themes: rocketThemes,
  transition: { in: 'fadeScale', out: 'fadeScaleOut' },
  active: isRocketActive,
  endedAt: ({ phase, crashedAt }) => (phase === 'crashed' ? crashedAt : 0),
};
