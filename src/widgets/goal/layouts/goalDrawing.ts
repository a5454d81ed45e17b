import { numberOr } from '@/core/model/text/format';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import type { GoalDesignProps } from '../designs/kit/goalDesignProps';

/** What every layout is drawn from. */
export interface GoalDrawing extends Omit<GoalDesignProps, 'design'> {
  settings: WidgetSettings;
}

/** How thick a meter is, in frame units. */
export const thicknessOf = ({ thickness }: WidgetSettings, usual: number, most: number): number =>
  Math.min(most, Math.max(1, numberOr(thickness, 0) || usual));
