/*
 * Lets the streamer edit the settings of one health bar widget. The controls come from two sets of
 * helpers and write through the panel's props, while `healthRules` turns the current settings into
 * the rules that decide which amounts are shown. The demo button and the live tools act on the bar
 * itself instead of on its settings.
 */
import type { ReactNode } from 'react';
import { stringOr } from '@/core/model/text/format';
import { isolateLtr } from '@/core/model/text/isolateLtr';
import { translate } from '@/core/model/text/translate';
import { ButtonRow } from '@/overlay/editing/ButtonRow';
import { SettingsSection } from '@/overlay/editing/SettingsSection';
import { settingFields } from '@/overlay/editing/settingFields';
import { TestButton } from '@/overlay/editing/TestButton';
import { ThemePicker } from '@/overlay/editing/ThemePicker';
import { tableFields } from '@/overlay/editing/tableFields';
import { sendDemo } from '@/overlay/editing/testRequests';
import { HealthTools } from '@/overlay/meters/controls/HealthTools';
import { LiveControlBox } from '@/overlay/meters/controls/LiveControlBox';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { type HealthEffect, healthEffects, healthRules, healthSettings } from './rules';
import { healthBarTheme, healthBarThemes } from './themes';

export default function HealthBarPanel(panel: SettingsPanelProps) {
  const { widget, setSetting } = panel;
  const { settings } = widget;
  const { color, text, toggle } = settingFields(widget, setSetting, stringOr);
  // These two take their fields from the `healthSettings` table, while the helpers above work on
  // the widget and its setter directly.
  const { number, seg } = tableFields(healthSettings, panel);
  // The engine reads its settings through the same function, so an amount is hidden just when the
  // game ignores that kind of event.
  const rules = healthRules(settings);
  // The Record makes the type check fail when an effect is added without a name.
  const names: Record<HealthEffect, string> = {
    damage: translate('פוגע'),
    heal: translate('מרפא'),
    off: translate('כלום'),
  };
  // One list serves all four kinds of events, in the order of `healthEffects`. `as const` keeps
  // each entry a pair of value and label.
  const options = healthEffects.map(effect => [effect, names[effect]] as const);
  /** What one kind of event does, and how much unless that is nothing. */
  const effect = (key: 'gifts' | 'likes' | 'follows' | 'shares', label: string, amount: ReactNode) => (
    <>
      {seg(key, label, options)}
      {rules[key] !== 'off' && amount}
    </>
  );
  // The healing gift stands outside `effect` because the engine lets it heal even when gifts are
  // off. The hint of at least 1 matches the engine too: at 0.1 per coin, a gift of 5 coins comes
  // to 0.5 and still counts as 1. In the description of the hits, each signed number is isolated,
  // so that its sign stays on the left of the digits within Hebrew text.
  return (
    <>
      <ThemePicker widget={widget} setSetting={setSetting} themes={healthBarThemes()} />
      <ButtonRow>
        <TestButton label={translate('נסה פגיעות וריפוי')} onClick={() => void sendDemo('healthBar')} />
      </ButtonRow>
      <SettingsSection open title={translate('חיים וצבע')}>
        {number('max', translate('כמה חיים'), { whenLeft: true })}
        {color('color', translate('צבע'), {
          fallback: healthBarTheme(settings).glow.color,
          ofDesign: translate('כמו בעיצוב'),
        })}
        {text('title', translate('כותרת'), { placeholder: translate('חיים'), max: 24 })}
        {toggle('showValue', translate('הצג מספרים'))}
        {toggle('showHits', translate('מספרי פגיעה וריפוי'), {
          description: translate('−30 באדום ו־+10 בירוק שעולים מהפס').replace(/[−+]\d+/g, isolateLtr),
        })}
      </SettingsSection>
      <SettingsSection open title={translate('מה פוגע ומה מרפא')}>
        {effect(
          'gifts',
          translate('מתנות'),
          number('perCoin', translate('חיים לכל מטבע'), {
            step: 0.1,
            hint: translate('כל מתנה שווה לפחות 1'),
          }),
        )}
        {text('healGift', translate('מתנה שתמיד מרפאה'), {
          ltr: true,
          max: 60,
          hint: translate('בדיוק כמו ב-TikTok, למשל Rose. ריק: אין'),
        })}
        {effect('likes', translate('לייקים'), number('likesPerPoint', translate('כמה לייקים לנקודה')))}
        {effect('follows', translate('עוקב חדש'), number('followPoints', translate('כמה חיים')))}
        {effect('shares', translate('שיתוף'), number('sharePoints', translate('כמה חיים')))}
      </SettingsSection>
      <SettingsSection title={translate('כשהחיים נגמרים')}>
        {seg('onEmpty', translate('באפס'), [
          ['refill', translate('K.O. ואז חוזר מלא')],
          ['stay', translate('נשאר באפס')],
        ])}
        {text('koText', translate('הטקסט באפס'), { placeholder: 'K.O.', max: 16 })}
      </SettingsSection>
      <LiveControlBox
        hint={translate('מד חיים אחד לכל האפליקציה: הכללים מהלינק שלו, או מהעותק הראשון בסטודיו')}
      >
        <HealthTools />
      </LiveControlBox>
    </>
  );
}
