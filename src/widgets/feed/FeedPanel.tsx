/*
 * Renders the feed's settings form, which holds one field: `lines`, offered as 3, 5, 8 or 10.
 */
import { translate } from '@/core/model/text/translate';
import { settingFields } from '@/overlay/editing/settingFields';
import type { SettingsPanelProps } from '@/overlay/widgetContract';

export default function FeedPanel({ widget, setSetting }: SettingsPanelProps) {
  const { count } = settingFields(widget, setSetting);
  return count('lines', translate('מספר שורות'), [3, 5, 8, 10], 5);
}
