/*
 * Makes up a running round of two teams, 120 points against 95, for previews and tests. It is
 * spread over the empty challenge, so fields not named here keep their empty values. Each team has
 * a gift worth 10 and one worth -5, which gives boards a chip of either sign.
 */
import {
  type ChallengeState,
  emptyTeamChallenge,
  type TeamGift,
} from '@/core/model/challenges/teamChallenge';
import { translate, translatedOnce } from '@/core/model/text/translate';

const gift = (name: string, points: number): TeamGift => ({ name, image: '', points });

/** What an editor shows while there are no teams. */
export const sampleTeams = translatedOnce(
  (): ChallengeState => ({
    ...emptyTeamChallenge,
    status: 'running',
    teams: [
      {
        name: translate('אדומים'),
        color: '#ff2d55',
        score: 120,
        members: 14,
        gifts: [gift('Rose', 10), gift('Finger Heart', -5)],
        mvp: null,
      },
      {
        name: translate('כחולים'),
        color: '#2f6bff',
        score: 95,
        members: 11,
        gifts: [gift('TikTok', 10), gift('Ice Cream Cone', -5)],
        mvp: null,
      },
    ],
  }),
);
