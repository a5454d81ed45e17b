/** The goals that automations can wait for, by the keys of their links. */
export const awaitedGoals = [
  'goal-likes',
  'goal-follows',
  'goal-coins',
  'goal-heartme',
  'goal-followers',
  'goal-shares',
] as const;
export type AwaitedGoal = (typeof awaitedGoals)[number];

export interface GoalsService {
  /** Called once a stream for each goal that reaches its target. Answers how to end it. */
  onReached(listener: (goal: AwaitedGoal) => void): () => void;
}
