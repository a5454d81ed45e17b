/*
 * Takes one goal through two resets in the first stream and one in the second, checking the value
 * shown after each.
 */
import { expect, test } from 'vitest';
import { initialLiveState } from '@/core/live/liveState';
import { goalValue } from '@/core/model/goals/goalValue';
import { emptyLiveStats } from '@/core/model/live/stats';
import { newWidget } from '@/core/model/widgets/newWidget';
import { goalFromNow } from './resetGoal';

test('a goal counts from 0 after every reset of a stream, and everything again in the next one', () => {
  let goal = newWidget('goal');
  const live = (likes: number, startedAt = 1) => ({
    stats: { ...emptyLiveStats, startedAt, likes },
    games: initialLiveState.games,
  });
  const shown = (...now: Parameters<typeof live>) => goalValue(goal, live(...now).stats);
  goal = goalFromNow(goal, live(500));
  expect([shown(500), shown(620)]).toEqual([0, 120]);
  goal = goalFromNow(goal, live(620));
  // The second reset adds the 120 shown to the earlier offset of 500, so 650 likes show 30. Start
  // time 2 doesn't match the stored stream, so all 40 count.
  expect([shown(620), shown(650), shown(40, 2)]).toEqual([0, 30, 40]);
  goal = goalFromNow(goal, live(40, 2));
  expect([shown(45, 2), shown(45, 3)]).toEqual([5, 45]);
});
