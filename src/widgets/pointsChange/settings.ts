/** What the streamer sets up for the bubbles, and how it is read. */
import { colorOr, stringOr } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';
import { flag, readSettings } from '@/core/model/widgets/settingTable';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { sharedSettings } from './rules';

export const pointsChangeSettings = {
  ...sharedSettings,
  /** Whether the number is the viewer's new balance, where it is known. */
  total: flag(),
};

export const pointsChangeColors = { plus: '#4ade80', minus: '#fb7185' } as const;

export type BubbleSettings = ReturnType<typeof bubbleSettings>;

export function bubbleSettings(settings: WidgetSettings) {
  const { duration, min, total } = readSettings(pointsChangeSettings, settings);
  return {
    riseMs: 1000 * duration,
    least: min,
    total,
    unit: stringOr(settings.unit, translate('נק׳¦stream')),
    plusColor: colorOr(settings.plusColor, pointsChangeColors.plus),
    minusColor: colorOr(settings.minusColor, pointsChangeColors.minus),
  };
}
