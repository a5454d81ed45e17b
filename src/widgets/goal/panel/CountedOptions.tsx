/*
 * Lets the streamer choose what a goal counts, its target, title and colour. The chosen metric
 * decides which further fields appear: a currency and a starting sum for donations, a gift's name
 * for gifts. Each field writes its own setting, except that a new metric may change the design
 * along with it. The widget's id matters too, as goals made from a link don't offer the choice of
 * metric.
 */
import { SelectField } from '@/core/forms/SelectField';
import { goalDesignFor, takesGoalColor } from '@/core/model/goals/goalDesigns';
import { stringOr } from '@/core/model/text/format';
import { translate, translatedOnce } from '@/core/model/text/translate';
import { HexColorField } from '@/overlay/editing/HexColorField';
import { settingFields } from '@/overlay/editing/settingFields';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { goalColor } from '../goalGlow';

/**
 * The first of each pair is stored in the settings and compared with below, so it must not change;
 * only the second is translated. The list is a function because its texts are looked up when the
 * panel is drawn, not when the module loads.
 */
const goalMetrics = translatedOnce((): [metric: string, label: string][] => [
  ['likes', translate('לייקים')],
  ['coins', translate('מטבעות (מכל המתנות)')],
  ['follows', translate('עוקבים חדשים בשידור')],
  ['followersTotal', translate('כל העוקבים של הערוץ')],
  ['shares', translate('שיתופים')],
  ['gift', translate('מתנה מסוימת (כמה פעמים נשלחה)')],
  ['donations', translate('תרומות Streamlabs החודש')],
  ['viewers', translate('צופים עכשיו')],
  ['comments', translate('תגובות בצ׳אט')],
  ['giftsCount', translate('מתנות (כמות, לא מטבעות)')],
  ['subs', translate('מנויים בשידור')],
  ['custom', translate('מונה ידני (+/− מהלוח)')],
]);

/** What a goal counts, and towards what. The links of single goals count what their address says. */
export function CountedOptions({ widget, setSetting, setSettings }: SettingsPanelProps) {
  const { id, settings } = widget;
  const { text, number } = settingFields(widget, setSetting, stringOr);
  // The same fallback decides which fields show and what the list has selected, so a goal without
  // a stored metric appears as likes.
  const metric = stringOr(settings.metric, 'likes');

  // Stores the new metric, and with it another design if `goalDesignFor` returns one for this
  // metric.
  function count(next: string): void {
    const design = stringOr(settings.design, 'bar');
    const suited = goalDesignFor(design, next);
    // Both values go in one call, so the new metric isn't stored apart from its design. If the
    // design stays, or the panel was given no `setSettings`, the metric is set alone.
    if (suited !== design && setSettings) setSettings({ metric: next, design: suited });
    else setSetting('metric', next);
  }

  // Ids that begin with `link-goal-` hide the list of metrics, and those with `link-goal-heartme`
  // also hide the gift's name. The colour field stays even for designs with colours of their own,
  // with a note beside it, and shows the colour as `goalColor` resolves it rather than the raw
  // setting.
  return (
    <>
      {text('title', translate('כותרת'), { hint: translate('ריק: הכותרת של סוג היעד'), max: 500 })}
      {!id.startsWith('link-goal-') && (
        <SelectField label={translate('מה סופרים')} value={metric} onChange={count}>
          {goalMetrics().map(([value, label]) => (
            <option key={value} value={value}>
              {label}
            </option>
          ))}
        </SelectField>
      )}
      {metric === 'donations' && (
        <>
          {text('currency', translate('מטבע'), {
            fallback: 'USD',
            hint: translate('רק תרומות במטבע הזה נספרות'),
          })}
          {number('start', translate('סכום התחלתי'), {
            fallback: 0,
            min: 0,
            max: 100_000_000,
            hint: translate('נוסף לתרומות של החודש, למשל מה שנאסף לפני שהתחלת להשתמש באפליקציה'),
          })}
        </>
      )}
      {metric === 'gift' &&
        !id.startsWith('link-goal-heartme') &&
        text('gift', translate('שם המתנה'), {
          fallback: 'Heart Me',
          hint: translate('בדיוק כמו ב-TikTok, למשל Heart Me'),
          ltr: true,
          max: 60,
        })}
      {number('target', translate('היעד'), { fallback: 1000, min: 1, max: 100_000_000, whenLeft: true })}
      <HexColorField
        label={translate('צבע')}
        value={goalColor(settings)}
        onChange={color => setSetting('color', color, true)}
      >
        {!takesGoalColor(settings) && (
          <span className="grow small muted">{translate('לעיצוב הזה יש צבעים משלו.')}</span>
        )}
      </HexColorField>
    </>
  );
}
