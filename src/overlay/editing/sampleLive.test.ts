/*
 * Checks which parts of a live state `withSamples` replaces and which it lets through.
 */
import { expect, test } from 'vitest';
import { initialLiveState } from '@/core/live/liveState';
import { sampleGames, sampleStats, withSamples } from './sampleLive';

test('samples take the place of figures, never of what the streamer has set up or what is running', () => {
  const { stats, games } = initialLiveState;
  // A new array, so that `toBe` proves that this very one came through and not an equal one.
  const giftChallenges = [] as typeof stats.giftChallenges;
  // `running` alone has to save it, even with no time remaining.
  const timer = { running: true, remainingMs: 0, endsAt: 9 };
  const teams = { ...games.teams };
  const shown = withSamples({
    stats: { ...stats, giftChallenges, likes: 3 },
    games: { ...games, timer, teams },
  });
  expect(shown.stats.giftChallenges).toBe(giftChallenges);
  expect(shown.stats.likes).toBe(sampleStats().likes);
  expect([shown.games.timer, shown.games.teams]).toEqual([timer, teams]);
  expect(shown.games.giveaway).toBe(sampleGames().giveaway);
});
