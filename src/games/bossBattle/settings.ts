import { clampNumber } from '@/core/model/text/format';
import type { WidgetSettings } from '@/core/model/widgets/widget';

export const usualTopCount = 3;

/** What the streamer set up for the widget. Switches are on until they are switched off. */
export const bossSettings = (settings: WidgetSettings) => {
  const { topCount = usualTopCount } = settings;
  const shows = (key: string) => settings[key] !== false;
  return {
    showHeader: shows('showHeader'),
    showBar: shows('showBar'),
    showNumbers: shows('showNumbers'),
    showDamage: shows('showDamage'),
    showCallout: shows('showCallout'),
    showAvatars: shows('showAvatars'),
    showHint: shows('showHint'),
    topCount: clampNumber(topCount, 0, 0, 5),
    figureScale: clampNumber(settings.figureSize, 100, 50, 150) / 100,
    plateOpacity: clampNumber(settings.cardOpacity, 0, 0, 100) / 100,
  };
};
