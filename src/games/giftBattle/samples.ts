import type { ChallengeState } from '@/core/model/challenges/teamChallenge';
import { translate, translatedOnce } from '@/core/model/text/translate';

/** What an editor shows while there is no battle. */
export const sampleGiftBattle = translatedOnce(
  (): ChallengeState => ({
    status: 'running',
    endsAt: 0,
    remainingMs: 74_000,
    durationMs: 120_000,
    endedAt: 0,
    resultMs: 0,
    rev: 1,
    winner: null,
    draw: false,
    overtime: 0,
    target: 0,
    last: null,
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
