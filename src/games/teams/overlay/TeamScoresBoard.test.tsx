// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { initialLiveState } from '@/core/live/liveState';
import type { ChallengeState } from '@/core/model/challenges/teamChallenge';
import { hostView } from '@/overlay/testing/hostView';
import { sampleTeams } from '../samples';
import TeamScoresBoard from './TeamScoresBoard';

// Whatever is fetched while the board is drawn gets an empty JSON object, so the tests need no
// host.
Object.assign(globalThis, { fetch: async () => Response.json({}) });

/**
 * A change replaces whole fields of the sample round: a new list of teams has to be complete.
 */
const round = (change: Partial<ChallengeState> = {}) => ({
  games: { ...initialLiveState.games, teams: { ...sampleTeams(), ...change } },
});

test('points rise from the score that they have changed, but for what the board finds as it opens', () => {
  const { page, show } = hostView(TeamScoresBoard, 'teams', round({ last: { id: 1, team: 0, points: 5 } }));
  // Pairs each float with the position of its parent among the siblings, which is the index of the
  // team, so the test sees from whose score it rises.
  const floats = () =>
    Array.from(page.querySelectorAll('.ts-float'), ({ textContent, parentElement }) => [
      Array.from(parentElement!.parentElement!.children).indexOf(parentElement!),
      textContent,
    ]);
  expect(floats()).toEqual([]);
  // Each hit needs an id of its own: that, not the points, is what makes it new.
  show(round({ last: { id: 2, team: 1, points: -5 } }));
  expect(floats()).toEqual([[1, '-5']]);
  show(round({ last: { id: 3, team: 0, points: 1000 } }));
  expect(floats()).toEqual([[0, '+1,000']]);
});

test('each design shows what it has room for, and three teams have no tabs', () => {
  const { page, show } = hostView(TeamScoresBoard, 'teams', round());
  const design = () => page.querySelector('.ts')?.getAttribute('data-theme');
  // The texts run together: 120 and 95 are the scores on the tabs, then come each side's name and
  // its two gifts.
  expect([design(), page.textContent]).toEqual(['tabs', '12095אדומים+10-5כחולים+10-5']);
  const [red, blue] = sampleTeams().teams;
  // The third team has no gifts and no members, so only its name and score, C and 120, may appear.
  show(round({ teams: [red!, blue!, { ...red!, name: 'C', gifts: [], members: 0 }] }));
  expect([design(), page.textContent]).toEqual([
    'cards',
    'אדומים12014 בקבוצה+10-5כחולים9511 בקבוצה+10-5C120',
  ]);
  // Tug leaves out gifts and members. A duration that isn't zero brings the clock, where 60,000 ms
  // read 01:00.
  show({ settings: { theme: 'tug' }, ...round({ target: 5000, durationMs: 1, remainingMs: 60_000 }) });
  expect([design(), page.textContent]).toEqual(['tug', 'אדומים120כחולים9501:00יעד 5,000']);
  show(round({ status: 'ended', winner: 1 }));
  expect(page.querySelector('[role=status]')!.textContent).toBe('כחולים ניצחו!');
  // A null winner is a tie, which gets its own words and no confetti.
  show(round({ status: 'ended', winner: null }));
  expect(page.querySelector('[role=status]')!.textContent).toBe('תיקו!');
  expect(page.querySelector('.bd-burst')).toBe(null);
  show({ games: initialLiveState.games });
  expect(page.textContent).toBe('');
});
