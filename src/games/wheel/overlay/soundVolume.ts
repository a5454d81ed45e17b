import { clampNumber } from '@/core/model/text/format';
import type { WidgetSettings } from '@/core/model/widgets/widget';

/** How loud the wheel is, from 0 to 1. */
export function soundVolume({ sound, volume = 50 }: WidgetSettings): number {
  return sound === false ? 0 : clampNumber(volume, 0, 0, 100) / 100;
}
