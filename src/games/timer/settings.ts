import { choiceOr, clampNumber, colorOr, nonEmptyOr } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import type { HoursMode } from './overlay/digits';
import { timerDesign } from './themes';

export const defaultPanelColor = '#120d18';
export const endStyles = ['message', 'flash', 'hide'] as const;
export const defaultLowSeconds = 30;

/** A switch that the design decides while the streamer hasn't. */
const asDesigned = (value: unknown, ofDesign: boolean): boolean =>
  value === undefined || value === '' ? ofDesign : value === true;

/** Whether there is a panel behind the clock. */
export const hasPanel = (settings: WidgetSettings): boolean =>
  typeof settings.background === 'boolean' ? settings.background : timerDesign(settings).bg !== '';

/** What the streamer has set up for a timer, with the design's values where nothing is set. */
export function timerSettings(settings: WidgetSettings) {
  const design = timerDesign(settings);
  const { color, accent, panel, font, title, endText } = settings;
  return {
    design,
    title: settings.showTitle === false ? '' : nonEmptyOr(title, translate('סאבאתון')).trim(),
    hours: choiceOr<HoursMode>(settings.hours, ['always', 'never'], 'auto'),
    labels: settings.labels === true,
    fuse: asDesigned(settings.fuse, design.fuse),
    coins: asDesigned(settings.coins, design.coins),
    size: clampNumber(settings.size, 100, 40, 160) / 100,
    isOwnFg: nonEmptyOr(color, '') !== '',
    fg: colorOr(nonEmptyOr(color, design.fg), '#ffffff'),
    accent: colorOr(nonEmptyOr(accent, design.accent), '#ff3d2e'),
    panel: colorOr(nonEmptyOr(panel, design.bg || defaultPanelColor), defaultPanelColor),
    hasPanel: hasPanel(settings),
    font: nonEmptyOr(font, design.font),
    showBadge: settings.showBadge !== false,
    showWho: settings.showWho !== false,
    lowMs: clampNumber(settings.lowSeconds, defaultLowSeconds, 0, 86_400) * 1000,
    endStyle: choiceOr(settings.endStyle, endStyles, 'message'),
    endText: nonEmptyOr(endText, translate('הזמן נגמר')),
  };
}

export type TimerSettings = ReturnType<typeof timerSettings>;
