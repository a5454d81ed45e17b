import { type ChallengeState, emptyTeamChallenge } from '@/core/model/challenges/teamChallenge';
import { translate, translatedOnce } from '@/core/model/text/translate';

/** What an editor shows while there is no battle. */
export const sampleGiftBattle = translatedOnce(
  (): ChallengeState => ({
    ...emptyTeamChallenge,
    status: 'running',
    durationMs: 120_000,
    remainingMs: 74_000,
    teams: [
      {
        name: translate('ורדים'),
        color: '#ff2d55',
        score: 1340,
        members: 0,
        gifts: [{ name: 'Rose', image: '', points: 0 }],
        mvp: { name: translate('נועה'), avatar: '', score: 620 },
      },
      {
        name: translate('אצבעות'),
        color: '#1e90ff',
        score: 980,
        members: 0,
        gifts: [{ name: 'TikTok', image: '', points: 0 }],
        mvp: { name: translate('איתי'), avatar: '', score: 410 },
      },
    ],
  }),
);
