import { colorOr, nonEmptyOr } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';
import { choice, flag, number, readSettings } from '@/core/model/widgets/settingTable';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import type { HoursMode } from './overlay/digits';
import { timerDesign } from './themes';

export const defaultPanelColor = '#120d18';

/** Those that are the same in every design. */
export const timerTable = {
  showTitle: flag(),
  hours: choice<HoursMode>('auto', 'always', 'never'),
  /** Words under the digits. */
  labels: flag(false),
  /** Of the digits, in percent. */
  size: number(100, 40, 160),
  showBadge: flag(),
  showWho: flag(),
  /** Below so many seconds viewers are warned. */
  lowSeconds: number(30, 0, 86_400),
  endStyle: choice('message', 'flash', 'hide'),
};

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
  const { showTitle, size, lowSeconds, ...read } = readSettings(timerTable, settings);
  return {
    ...read,
    design,
    title: showTitle ? nonEmptyOr(title, translate('סאבאתון')).trim() : '',
    fuse: asDesigned(settings.fuse, design.fuse),
    coins: asDesigned(settings.coins, design.coins),
    size: size / 100,
    isOwnFg: nonEmptyOr(color, '') !== '',
    fg: colorOr(nonEmptyOr(color, design.fg), '#ffffff'),
    accent: colorOr(nonEmptyOr(accent, design.accent), '#ff3d2e'),
    panel: colorOr(nonEmptyOr(panel, design.bg || defaultPanelColor), defaultPanelColor),
    hasPanel: hasPanel(settings),
    font: nonEmptyOr(font, design.font),
    lowMs: lowSeconds * 1000,
    endText: nonEmptyOr(endText, translate('הזמן נגמר')),
  };
}

export type TimerSettings = ReturnType<typeof timerSettings>;
