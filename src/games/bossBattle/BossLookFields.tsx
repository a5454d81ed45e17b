/*
 * Builds the fields for what the battle shows and for its size and colours. Switches and sliders
 * are tied to the boss's settings table by their key, while texts and colours get their limits and
 * fallbacks right where they are used. Every field reads from the widget and writes back through
 * the same setter, so nothing is kept here between renders.
 */
import { stringOr } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';
import { SettingsSection } from '@/overlay/editing/SettingsSection';
import { settingFields } from '@/overlay/editing/settingFields';
import { inPercent } from '@/overlay/editing/sliderValues';
import { tableFields } from '@/overlay/editing/tableFields';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { bossTable } from './settings';
import { bossTheme } from './themes';

/** What is shown of the battle, and in which size and colours. */
export function BossLookFields({ widget, setSetting }: Pick<SettingsPanelProps, 'widget' | 'setSetting'>) {
  // These two do not go through the table, so what they need, such as the length of 40 for the
  // title, is passed with each call.
  const { text, color } = settingFields(widget, setSetting, stringOr);
  // A key used with these has to stand in the boss's table. The sliders below name only a step and
  // a way to show the value, not their range.
  const { toggle, slider } = tableFields(bossTable, { widget, setSetting });
  // Worked out from the current settings on each render, so the fallback colours change along with
  // the chosen theme.
  const theme = bossTheme(widget.settings);
  return (
    <>
      <SettingsSection open title={translate('מה מוצג')}>
        {text('title', translate('כותרת'), {
          placeholder: translate('למשל: קרב הלילה'),
          hint: translate('ריק: רק שם הבוס. אחרת: "הכותרת · שם הבוס"'),
          max: 40,
        })}
        {toggle('showHeader', translate('שורת הגל ושם הבוס'))}
        {toggle('showBar', translate('פס החיים'))}
        {toggle('showNumbers', translate('מספרי החיים על הפס'), '3,420 / 5,000')}
        {toggle('showDamage', translate('מספרי נזק שעפים מהבוס'))}
        {toggle(
          'showCallout',
          translate('הכרזה על מכה קריטית'),
          translate('השם והתמונה של מי שפגע במכה קריטית'),
        )}
        {slider('topCount', translate('כמה פוגעים מובילים'), {
          // Zero is a real choice that hides the list, so it reads as a word and not as a number.
          show: count => (count ? String(count) : translate('בלי')),
        })}
        {toggle('showAvatars', translate('תמונות הצופים'))}
        {toggle(
          'showHint',
          translate('שורת הסבר לצופים'),
          translate('"מתנות ולייקים פוגעים · מתנה של 1,000 מטבעות ומעלה = קריטית"'),
        )}
      </SettingsSection>
      <SettingsSection title={translate('גודל וצבעים')}>
        {slider('figureSize', translate('גודל הבוס'), {
          step: 5,
          show: inPercent,
        })}
        {slider('cardOpacity', translate('רקע מאחורי הקרב'), {
          step: 5,
          // At 0 nothing is drawn behind the battle, which the word for transparent tells better
          // than a percentage. Any other value, such as 85, is shown in percent.
          show: opacity => (opacity ? inPercent(opacity) : translate('שקוף')),
        })}
        {color('accent', translate('צבע מוביל'), { fallback: theme.accent })}
        {color('hpColor', translate('צבע פס החיים'), { fallback: theme.life })}
      </SettingsSection>
    </>
  );
}
