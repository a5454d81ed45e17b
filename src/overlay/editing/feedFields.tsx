/*
 * Takes the setting fields bound to one widget and replaces two of them with variants that carry
 * defaults, handing the others on untouched.
 */
import { translate } from '@/core/model/text/translate';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { type ColorOptions, settingFields, type TextOptions } from './settingFields';

/** The fields of panels for chats, feeds and cards. */
export function feedFields(
  widget: SettingsPanelProps['widget'],
  setSetting: SettingsPanelProps['setSetting'],
) {
  const fields = settingFields(widget, setSetting);
  return {
    ...fields,
    // The caller's options are spread last and win: passing only a `max` of 200 gives 3 rows and
    // 200 characters.
    area: (key: string, label: string, options?: TextOptions) =>
      fields.text(key, label, { rows: 3, max: 500, ...options }),
    color: (key: string, label: string, options: ColorOptions) =>
      fields.color(key, label, { ofDesign: translate('כמו בעיצוב'), ...options }),
  };
}
