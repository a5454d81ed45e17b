import { readSettings } from '@/core/model/widgets/settingTable';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import type { GoalDesignProps } from '../designs/kit/goalDesignProps';
import { goalThickness } from '../settings';

/** What every layout is drawn from. */
export interface GoalDrawing extends Omit<GoalDesignProps, 'design'> {
  settings: WidgetSettings;
}

/** How thick a meter is, in frame units. */
export const thicknessOf = (settings: WidgetSettings, design: keyof typeof goalThickness): number =>
  readSettings(goalThickness[design], settings).thickness;
