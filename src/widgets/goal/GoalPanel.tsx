import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { CountedOptions } from './panel/CountedOptions';
import { GoalDesignPanel } from './panel/GoalDesignPanel';
import { LiveOptions } from './panel/LiveOptions';

/**
 * Sets up a goal. A widget of another kind that shows goals, and says itself what they count, has only their design
 * to choose here.
 */
export default function GoalPanel(panel: SettingsPanelProps) {
  const isGoal = panel.widget.kind === 'goal';
  return (
    <>
      {isGoal && <CountedOptions {...panel} />}
      <GoalDesignPanel {...panel} />
      {isGoal && <LiveOptions {...panel} />}
    </>
  );
}
