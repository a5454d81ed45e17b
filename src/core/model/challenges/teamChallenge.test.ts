/*
 * Checks how a team round's clock, liveness and result display follow from its stored state and a
 * time that is passed in, and what a new round takes over. States are built by changing single
 * fields of the empty round.
 */
import { expect, test } from 'vitest';
import {
  type ChallengeState,
  challengeRemainingMs,
  emptyTeamChallenge,
  isChallengeLive,
  isShowingResult,
  newTeamChallenge,
} from './teamChallenge';

const state = (change: Partial<ChallengeState>): ChallengeState => ({ ...emptyTeamChallenge, ...change });

test('reads time left, life and result from the state', () => {
  expect(emptyTeamChallenge.rev).toBe(0);
  // The clock is read at 1000, so an end at 1700 leaves 700. Leftover endsAt or remainingMs values
  // show which field each status goes by: a paused round ignores endsAt, and a running one without
  // an end ignores remainingMs.
  for (const [change, remaining, live] of [
    [{ status: 'running', endsAt: 0, remainingMs: 500 }, 0, true],
    [{ status: 'running', endsAt: 1700 }, 700, true],
    [{ status: 'running', endsAt: 900 }, 0, true],
    [{ status: 'paused', endsAt: 9000, remainingMs: 500 }, 500, false],
    [{ status: 'sudden', endsAt: 9000, remainingMs: 500 }, 0, true],
    [{ status: 'ended', remainingMs: 500 }, 0, false],
  ] as [Partial<ChallengeState>, number, boolean][]) {
    expect([challengeRemainingMs(state(change), 1000), isChallengeLive(state(change))]).toEqual([
      remaining,
      live,
    ]);
  }
  const ended = state({ status: 'ended', endedAt: 1000, resultMs: 8000 });
  // The end is exclusive: 1000 + 8000 = 9000 is the first moment without the result.
  expect([isShowingResult(ended, 8999), isShowingResult(ended, 9000)]).toEqual([true, false]);
  expect(isShowingResult({ ...ended, resultMs: 0 }, 1e12)).toBe(true);
});

test('a new round starts from zero with its whole time', () => {
  const team = { name: 'A', color: '#ff0000', gifts: [{ name: 'Rose', image: '', points: 0 }] };
  // These extra fields must not survive: newTeamChallenge copies just name, color and gifts.
  const scored = { ...team, score: 40, members: 2, mvp: { name: 'Noa', avatar: '', score: 30 } };
  const round = newTeamChallenge({ teams: [scored], durationMs: 60_000, resultMs: 0, target: 5 }, 3);
  expect(round).toMatchObject({ status: 'idle', remainingMs: 60_000, rev: 4, winner: null });
  expect(round.teams).toEqual([{ ...team, score: 0, members: 0, mvp: null }]);
});
