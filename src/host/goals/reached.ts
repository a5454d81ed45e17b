import { goalMetricOf, goalValue } from '@/core/model/goals/goalValue';
import { linkWidget } from '@/core/model/widgets/widgetLinks';
import { goalTarget } from '@/widgets/goal/rules';
import type { HostContext } from '../contract';
import { tellAll } from '../server/tellAll';
import { type AwaitedGoal, awaitedGoals, type GoalsService } from './service';

interface Reached {
  /** The start of the stream in which they were. */
  stream: number;
  goals: AwaitedGoal[];
}

/** Much comes at once on a busy stream, and nobody sees the difference. */
const lookAfterMs = 200;

/**
 * Tells when a goal reaches its target: once a stream, and only by what viewers do. A goal that was full before, or
 * whose target the streamer lowers, is no news.
 */
export function watchGoals({ road, live, data, store, clock, log }: HostContext): GoalsService {
  const reached = store.section<Reached>('goals.reached', {
    version: 1,
    initial: () => ({ stream: 0, goals: [] }),
  });
  const listeners = new Set<(goal: AwaitedGoal) => void>();
  const values = new Map<AwaitedGoal, number>();
  let stream = 0;
  let due = false;

  function look(): void {
    due = false;
    const stats = live.read('stats');
    const games = live.read('games');
    if (stats.startedAt !== stream) {
      // A new stream counts from 0, but the channel has the followers that it has.
      for (const goal of values.keys()) values.set(goal, 0);
      values.delete('goal-followers');
      stream = stats.startedAt;
    }
    for (const goal of awaitedGoals) {
      const widget = linkWidget(data.current, goal)!;
      const metric = goalMetricOf(widget.settings);
      // Until the room has told, nothing is known of the channel.
      if (metric === 'followersTotal' && !stats.streamer) continue;
      const before = values.get(goal);
      const value = goalValue(widget, stats, games);
      const target = goalTarget(widget.settings);
      values.set(goal, value);
      if (before === undefined || before >= target || value < target) continue;
      // We came to a stream that had been running, and had these likes.
      const earlier = { ...stats, likes: stats.likesBefore ?? 0 };
      if (metric === 'likes' && goalValue(widget, earlier, games) >= target) continue;
      tell(goal);
    }
  }

  function tell(goal: AwaitedGoal): void {
    const known = reached.get();
    const goals = known.stream === stream ? known.goals : [];
    if (goals.includes(goal)) return;
    reached.set({ stream, goals: [...goals, goal] });
    tellAll(log, 'A goal that was reached was not taken up everywhere', listeners, goal);
  }

  const lookSoon = (ms: number) => {
    if (!due) clock.after(ms, look);
    due = true;
  };
  // What there is at the start was there before; by then all domains have given their figures.
  lookSoon(0);
  road.join('games', 'increments', () => lookSoon(lookAfterMs));

  return {
    onReached(listener) {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
  };
}
