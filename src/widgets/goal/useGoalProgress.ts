import { useRef } from 'react';
import type { Peak } from '@/core/model/goals/meters';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { type Celebration, useGoalCelebration } from './party/useGoalCelebration';
import {
  type GoalProgress,
  goalCelebrates,
  goalGrows,
  goalProgress,
  heldGoalValue,
  type LevelUpPhase,
} from './rules';
import { useGoalDemo } from './useGoalDemo';
import { useLevelUp } from './useLevelUp';

export interface RunningGoal extends GoalProgress {
  phase: LevelUpPhase;
  levelUp: boolean;
  celebration: Celebration | null;
  /** Whether the goal only shows what it does. */
  demo: boolean;
  /** Names what is counted and towards what, or the demo. */
  scene: string;
}

/** A goal as it stands at this moment, with whatever it plays. */
export function useGoalProgress({
  widget,
  stats,
  games,
  ...asked
}: Pick<WidgetViewProps, 'widget' | 'stats' | 'games' | 'demoAt' | 'stopAt'>): RunningGoal {
  const { settings } = widget;
  const held = useRef<Peak>(null);
  // Drawn twice in a row it comes to the same, so it may be kept while drawing.
  held.current = heldGoalValue(held.current, widget, stats, games?.goals, new Date());
  const { key, value } = held.current;
  const { counter, target, growStep, grow, countdown } = settings;
  const goal = [key, counter, target, growStep, grow, countdown].join('|');

  const demo = useGoalDemo(asked);
  const { level } = goalProgress(settings, value);
  const { phase, levelUp } = useLevelUp(level, goalGrows(settings) && demo === null, goal);
  const progress = goalProgress(settings, value, { demo, phase });
  const scene = demo === null ? goal : 'demo';
  const celebration = useGoalCelebration(goalCelebrates(settings), progress, scene, asked.stopAt);
  return { ...progress, phase, levelUp, celebration, demo: demo !== null, scene };
}
