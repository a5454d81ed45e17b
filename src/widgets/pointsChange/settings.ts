/** What the streamer sets up for the bubbles: the defaults and how the settings are read. */
import { clampNumber, colorOr, stringOr } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { leastChange } from './rules';

export const pointsChangeDefaults = {
  duration: 2.6,
  plusColor: '#4ade80',
  minusColor: '#fb7185',
} as const;

export interface BubbleSettings {
  riseMs: number;
  /** The smallest change that is shown. */
  least: number;
  /** Whether the number is the viewer's new balance, where it is known. */
  total: boolean;
  unit: string;
  plusColor: string;
  minusColor: string;
}

export function bubbleSettings(settings: WidgetSettings): BubbleSettings {
  const { duration, plusColor, minusColor } = pointsChangeDefaults;
  return {
    riseMs: 1000 * clampNumber(settings.duration, duration, 0.8, 8),
    least: leastChange(settings),
    total: settings.total !== false,
    unit: stringOr(settings.unit, translate('נק׳¦stream')),
    plusColor: colorOr(settings.plusColor, plusColor),
    minusColor: colorOr(settings.minusColor, minusColor),
  };
}
