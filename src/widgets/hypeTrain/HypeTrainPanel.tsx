/*
 * Lets the streamer set up the hype train: theme, levels, the worth of each kind of support, and
 * the display. The fields write through `setSetting`, while the figures in the texts are worked
 * out anew from the widget's settings on every render, so they follow each change. Buttons for a
 * demo run and tools for the live train sit beside the settings.
 */
import { stringOr } from '@/core/model/text/format';
import { formatNumber } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { ButtonRow } from '@/overlay/editing/ButtonRow';
import { TransitionSettings } from '@/overlay/editing/look/TransitionSettings';
import { SettingsSection } from '@/overlay/editing/SettingsSection';
import { settingFields } from '@/overlay/editing/settingFields';
import { TestButton } from '@/overlay/editing/TestButton';
import { ThemePicker } from '@/overlay/editing/ThemePicker';
import { tableFields } from '@/overlay/editing/tableFields';
import { sendDemo } from '@/overlay/editing/testRequests';
import { HypeTools } from '@/overlay/meters/controls/HypeTools';
import { LiveControlBox } from '@/overlay/meters/controls/LiveControlBox';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { hypeTransition } from './hypeTransition';
import { hypeLadder, hypeRules, hypeSettings } from './rules';
import { hypeTrainThemes } from './themes';

export default function HypeTrainPanel(panel: SettingsPanelProps) {
  const { widget, setSetting } = panel;
  // For settings that are not taken from the `hypeSettings` table, such as the title and what
  // happens without hype.
  const { seg, text, toggle } = settingFields(widget, setSetting, stringOr);
  // These fields take their definitions from the same table that `hypeRules` belongs to, so a key
  // has to exist there.
  const { number, seg: choose } = tableFields(hypeSettings, panel);
  // The figures below use these rules and not the raw settings, which may be out of range: a
  // stored 12 for the levels is read as 8.
  const rules = hypeRules(widget.settings);
  // The first entry belongs to level 1, which needs no figure, so the list starts with level 2. A
  // cost of 150 gives 150, then 150 + 285 = 435, then about 977. The last one is also the total
  // named in the sentence for the top level, so the ladder needs at least two levels.
  const thresholds = hypeLadder(rules)
    .slice(1)
    .map(points => formatNumber(Math.round(points)));
  // Only then does a like make half as many points as a coin.
  const isUsual = rules.wCoin === hypeSettings.wCoin.usual && rules.wLike === hypeSettings.wLike.usual;
  // The sentence about coins and likes shows only with the usual weights, and the transition
  // settings only when an idle train hides, since it stays in place otherwise. The title's
  // placeholder is the same text that the widget falls back to, so both should change together.
  return (
    <>
      <ThemePicker widget={widget} setSetting={setSetting} themes={hypeTrainThemes()} />
      <ButtonRow>
        <TestButton label={translate('נסה עלייה וירידה')} onClick={() => void sendDemo('hypeTrain')} />
      </ButtonRow>
      <SettingsSection open title={translate('רמות')}>
        {number('levels', translate('כמה רמות'))}
        {number('cost', translate('נקודות לרמה 2'), {
          hint: translate('כל רמה רחוקה פי 1.9 מהקודמת'),
          whenLeft: true,
        })}
        <p className="small muted ltr">{thresholds.join(' · ')}</p>
        {isUsual && (
          <p className="small muted">
            {translate('לרמה העליונה צריך {0} מטבעות, או פי 2 לייקים, בלי הפסקה.', thresholds.at(-1)!)}
          </p>
        )}
        {choose(
          'decay',
          translate('כמה מהר יורד כשהחדר שקט'),
          [
            ['slow', translate('לאט')],
            ['normal', translate('רגיל')],
            ['fast', translate('מהר')],
          ],
          translate('ברגיל, כל רמה נעלמת אחרי כ-15 שניות בלי מתנות'),
        )}
      </SettingsSection>
      <SettingsSection title={translate('כמה שווה כל דבר')}>
        {number('wCoin', translate('נקודות לכל מטבע'))}
        {number('wLike', translate('נקודות לכל לייק'), {
          step: 0.1,
          hint: translate('קצת, בכוונה: לייקים לבד לא אמורים להגיע לפסגה'),
        })}
        {number('wShare', translate('נקודות לשיתוף'))}
        {number('wFollow', translate('נקודות לעוקב חדש'))}
        {number('wSub', translate('נקודות למנוי'))}
        {number('wChat', translate('נקודות להודעה בצ׳אט'), {
          hint: translate('כבוי כברירת מחדל, כדי שבוטים לא ידחפו את הרכבת'),
        })}
        {number('freeCap', translate('תקרה לצופה'), {
          hint: translate(
            'כמה נקודות צופה אחד יכול להוסיף מלייקים, צ׳אט, שיתופים ומעקבים בכל ריצה. 0: בלי תקרה. מתנות תמיד נספרות.',
          ),
        })}
      </SettingsSection>
      <SettingsSection title={translate('תצוגה')}>
        {seg('idle', translate('כשאין התלהבות'), {
          options: [
            ['dim', translate('מוצגת בשקט')],
            ['hide', translate('נעלמת')],
          ],
        })}
        {text('title', translate('כותרת'), { placeholder: translate('רכבת התלהבות'), max: 30 })}
        {toggle('showTop', translate('הצג את המוביל'), {
          description: translate('מי שדחף הכי הרבה בריצה הזו'),
        })}
        {widget.settings.idle === 'hide' && (
          <TransitionSettings widget={widget} setSetting={setSetting} defaults={hypeTransition} />
        )}
      </SettingsSection>
      <LiveControlBox
        hint={translate('יש רכבת אחת לכל האפליקציה: ההגדרות מהלינק שלה, או מהעותק הראשון בסטודיו')}
      >
        <HypeTools levels={rules.levels} />
      </LiveControlBox>
    </>
  );
}
