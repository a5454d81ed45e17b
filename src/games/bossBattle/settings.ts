/*
 * Declares the widget's settings with their defaults and ranges, and reads stored ones into what
 * the view uses. Percentages become factors on the way: a figureSize of 150 gives a figureScale of
 * 1.5.
 */
import { clampNumber } from '@/core/model/text/format';
import { flag, number, readSettings } from '@/core/model/widgets/settingTable';
import type { WidgetSettings } from '@/core/model/widgets/widget';

/** What the streamer sets up for the widget. */
export const bossTable = {
  showHeader: flag(),
  showBar: flag(),
  showNumbers: flag(),
  showDamage: flag(),
  showCallout: flag(),
  showAvatars: flag(),
  showHint: flag(),
  topCount: {
    ...number(3, 0, 5),
    // Replaces any read that number() brings. Only undefined becomes 3; a stored 0 is kept.
    read: (stored: unknown = 3) => clampNumber(stored, 0, 0, 5),
  },
  /** Both in percent. */
  figureSize: number(100, 50, 150),
  cardOpacity: number(0, 0, 100),
};

export function bossSettings(settings: WidgetSettings) {
  const { figureSize, cardOpacity, ...shows } = readSettings(bossTable, settings);
  return { ...shows, figureScale: figureSize / 100, plateOpacity: cardOpacity / 100 };
}
