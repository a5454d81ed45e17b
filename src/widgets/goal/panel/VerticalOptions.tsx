/*
 * Offers what only the 'vertical' design needs: the word under its number, and whether title and
 * target stay or slide out from time to time. The two times are shown only for the second case.
 * The word comes from settingFields, the other fields from the goal's settings table.
 */
import { stringOr } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';
import { settingFields } from '@/overlay/editing/settingFields';
import { tableFields } from '@/overlay/editing/tableFields';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { markLabel } from '../captions';
import { goalSettings } from '../settings';

/** The word under the number, and when the title of an upright meter shows. */
export function VerticalOptions({ widget, setSetting }: Pick<SettingsPanelProps, 'widget' | 'setSetting'>) {
  const { settings } = widget;
  const { text } = settingFields(widget, setSetting, stringOr);
  const { seg, number } = tableFields(goalSettings, { widget, setSetting });
  // The table's read gives an unset value its default, so the two times show for a fresh widget
  // just as they would after a pick.
  const periodic = goalSettings.reveal.read(settings.reveal) === 'periodic';
  // Shared by both fields, which count in seconds.
  const seconds = { unit: translate('שנ׳') };
  return (
    <>
      {text('markLabel', translate('המילה מתחת למספר'), {
        fallback: markLabel({ ...settings, markLabel: undefined }),
        hint: translate('ריק: בלי מילה'),
        ltr: true,
        max: 20,
      })}
      {seg('reveal', translate('הכותרת והיעד'), [
        ['periodic', translate('מחליקים החוצה מדי פעם')],
        ['always', translate('תמיד מתחת למד')],
      ])}
      {periodic && (
        <div className="row">
          {number('revealEvery', translate('כל כמה זמן'), seconds)}
          {number('revealFor', translate('לכמה זמן'), seconds)}
        </div>
      )}
    </>
  );
}
