/*
 * Offers a single setting, the title, with the same fallback caption that the card uses, and
 * returns that field as the whole form.
 */
import { stringOr } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';
import { settingFields } from '@/overlay/editing/settingFields';
import type { SettingsPanelProps } from '@/overlay/widgetContract';

export default function GiveawayPanel({ widget, setSetting }: SettingsPanelProps) {
  const { text } = settingFields(widget, setSetting, stringOr);
  return text('title', translate('כותרת'), { fallback: translate('הגרלה'), max: 500 });
}
