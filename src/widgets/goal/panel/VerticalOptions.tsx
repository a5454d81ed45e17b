import { stringOr } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';
import { settingFields } from '@/overlay/editing/settingFields';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { markLabel } from '../captions';

/** The word under the number, and when the title of an upright meter shows. */
export function VerticalOptions({ widget, setSetting }: Pick<SettingsPanelProps, 'widget' | 'setSetting'>) {
  const { settings } = widget;
  const { text, seg, number } = settingFields(widget, setSetting, stringOr);
  const periodic = stringOr(settings.reveal, 'periodic') === 'periodic';
  const seconds = { unit: translate('שנ׳') };
  return (
    <>
      {text('markLabel', translate('המילה מתחת למספר'), {
        fallback: markLabel({ ...settings, markLabel: undefined }),
        hint: translate('ריק: בלי מילה'),
        ltr: true,
        max: 20,
      })}
      {seg('reveal', translate('הכותרת והיעד'), {
        options: [
          ['periodic', translate('מחליקים החוצה מדי פעם')],
          ['always', translate('תמיד מתחת למד')],
        ],
        fallback: 'periodic',
      })}
      {periodic && (
        <div className="row">
          {number('revealEvery', translate('כל כמה זמן'), { ...seconds, fallback: 60, min: 10, max: 3600 })}
          {number('revealFor', translate('לכמה זמן'), { ...seconds, fallback: 5, min: 1, max: 60 })}
        </div>
      )}
    </>
  );
}
