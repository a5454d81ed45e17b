/*
 * Makes up a running challenge, so that the board has something to draw without live data.
 */
import { translate, translatedOnce } from '@/core/model/text/translate';
import type { CoinChallengeState, CoinPlayer } from './rules';

/** What an editor shows while there is no challenge. */
export const sampleCoinChallenge = translatedOnce((): CoinChallengeState => {
  // Best first, as the board doesn't sort. These add up to 3345, the shared total below, so a
  // change here needs one there. The ids follow the order, s1 to s5, and the board's tests use
  // them.
  const players: [name: string, coins: number][] = [
    [translate('נועה'), 1480],
    [translate('איתי'), 920],
    [translate('דנה'), 640],
    [translate('עומר'), 210],
    [translate('מאיה'), 95],
  ];
  return {
    status: 'running',
    endsAt: 0,
    remainingMs: 95_000,
    durationMs: 120_000,
    endedAt: 0,
    resultMs: 0,
    rev: 1,
    title: translate('אתגר מטבעות'),
    coins: 3345,
    target: 0,
    players: 14,
    slots: 5,
    last: null,
    top: players.map(
      ([name, coins], at): CoinPlayer => ({ user: { id: `s${at + 1}`, name, avatar: '' }, coins, at }),
    ),
  };
});
