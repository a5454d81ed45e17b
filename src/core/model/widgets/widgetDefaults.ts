/** What a new widget of each kind stores. */
import { translatedOnce } from '../text/translate';
import { kindRows, type WidgetKind, type WidgetSettings } from './widget';

const settingsByKind = translatedOnce(
  () =>
    Object.fromEntries(Object.entries(kindRows).map(([kind, row]) => [kind, row.settings()])) as Record<
      WidgetKind,
      WidgetSettings
    >,
);

/** One shared record a kind: copy it before you change it. */
export const defaultWidgetSettings = (kind: WidgetKind): Readonly<WidgetSettings> => settingsByKind()[kind];
