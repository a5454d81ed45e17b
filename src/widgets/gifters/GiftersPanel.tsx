/*
 * Builds the settings form of the gifters card from field helpers bound to the widget and its
 * setter. The fallbacks for title and count repeat those of the card, so an untouched form tells
 * what is drawn.
 */
import { stringOr } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';
import { settingFields } from '@/overlay/editing/settingFields';
import type { SettingsPanelProps } from '@/overlay/widgetContract';

export default function GiftersPanel({ widget, setSetting }: SettingsPanelProps) {
  const { text, count, toggle } = settingFields(widget, setSetting, stringOr);
  return (
    <>
      {text('title', translate('כותרת'), { fallback: translate('טופ מתנות'), max: 500 })}
      {count('count', translate('כמה להציג'), [3, 5, 10], 3)}
      {toggle('hideWhenEmpty', translate('הסתר עד המתנה הראשונה'), {
        description: translate('כך הרשימה לא מופיעה ריקה בתחילת השידור'),
      })}
    </>
  );
}
