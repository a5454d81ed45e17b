import { stringOr } from '@/core/model/text/format';
import { formatNumber } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { ButtonRow } from '@/overlay/editing/ButtonRow';
import { TransitionSettings } from '@/overlay/editing/look/TransitionSettings';
import { SettingsSection } from '@/overlay/editing/SettingsSection';
import { settingFields } from '@/overlay/editing/settingFields';
import { TestButton } from '@/overlay/editing/TestButton';
import { ThemePicker } from '@/overlay/editing/ThemePicker';
import { sendDemo } from '@/overlay/editing/testRequests';
import { HypeTools } from '@/overlay/meters/controls/HypeTools';
import { LiveControlBox } from '@/overlay/meters/controls/LiveControlBox';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { hypeTransition } from './hypeTransition';
import { hypeLadder, hypeNumbers, hypeRules } from './rules';
import { hypeTrainThemes } from './themes';

export default function HypeTrainPanel({ widget, setSetting }: SettingsPanelProps) {
  const { number, seg, text, toggle } = settingFields(widget, setSetting, stringOr);
  const rules = hypeRules(widget.settings);
  const thresholds = hypeLadder(rules)
    .slice(1)
    .map(points => formatNumber(Math.round(points)));
  // Only then does a like make half as many points as a coin.
  const isUsual = rules.wCoin === hypeNumbers.wCoin.fallback && rules.wLike === hypeNumbers.wLike.fallback;
  return (
    <>
      <ThemePicker widget={widget} setSetting={setSetting} themes={hypeTrainThemes()} />
      <ButtonRow>
        <TestButton label={translate('נסה עלייה וירידה')} onClick={() => void sendDemo('hypeTrain')} />
      </ButtonRow>
      <SettingsSection open title={translate('רמות')}>
        {number('levels', translate('כמה רמות'), hypeNumbers.levels)}
        {number('cost', translate('נקודות לרמה 2'), {
          ...hypeNumbers.cost,
          hint: translate('כל רמה רחוקה פי 1.9 מהקודמת'),
        })}
        <p className="small muted ltr">{thresholds.join(' · ')}</p>
        {isUsual && (
          <p className="small muted">
            {translate('לרמה העליונה צריך {0} מטבעות, או פי 2 לייקים, בלי הפסקה.', thresholds.at(-1)!)}
          </p>
        )}
        {seg('decay', translate('כמה מהר יורד כשהחדר שקט'), {
          options: [
            ['slow', translate('לאט')],
            ['normal', translate('רגיל')],
            ['fast', translate('מהר')],
          ],
          fallback: 'normal',
          hint: translate('ברגיל, כל רמה נעלמת אחרי כ-15 שניות בלי מתנות'),
        })}
      </SettingsSection>
      <SettingsSection title={translate('כמה שווה כל דבר')}>
        {number('wCoin', translate('נקודות לכל מטבע'), hypeNumbers.wCoin)}
        {number('wLike', translate('נקודות לכל לייק'), {
          ...hypeNumbers.wLike,
          hint: translate('קצת, בכוונה: לייקים לבד לא אמורים להגיע לפסגה'),
        })}
        {number('wShare', translate('נקודות לשיתוף'), hypeNumbers.wShare)}
        {number('wFollow', translate('נקודות לעוקב חדש'), hypeNumbers.wFollow)}
        {number('wSub', translate('נקודות למנוי'), hypeNumbers.wSub)}
        {number('wChat', translate('נקודות להודעה בצ׳אט'), {
          ...hypeNumbers.wChat,
          hint: translate('כבוי כברירת מחדל, כדי שבוטים לא ידחפו את הרכבת'),
        })}
        {number('freeCap', translate('תקרה לצופה'), {
          ...hypeNumbers.freeCap,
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
          fallback: 'dim',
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
