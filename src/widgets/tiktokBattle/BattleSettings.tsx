import { postBattleOp } from '@/core/battles/postBattleOp';
import { translate } from '@/core/model/text/translate';
import { ButtonRow } from '@/overlay/editing/ButtonRow';
import { feedFields } from '@/overlay/editing/feedFields';
import { SettingsSection } from '@/overlay/editing/SettingsSection';
import { TestButton } from '@/overlay/editing/TestButton';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { sideColors } from './rules';

/** How a battle is shown on the stream. */
export default function BattleSettings({ widget, setSetting }: SettingsPanelProps) {
  const { toggle, seg, color, slider } = feedFields(widget, setSetting);
  return (
    <>
      <ButtonRow>
        <TestButton
          label={translate('הדגמה: ערפל שמסתיר')}
          onClick={() => void postBattleOp('demo', { fog: 'withheld' })}
        />
        <TestButton
          label={translate('הדגמה: ערפל שנחשף')}
          onClick={() => void postBattleOp('demo', { fog: 'sent' })}
        />
      </ButtonRow>

      <SettingsSection open title={translate('מראה')}>
        {seg('layout', translate('תצוגה¦view'), {
          options: [
            ['bar', translate('בר מלא')],
            ['rival', translate('רק הניקוד של היריב')],
          ],
          fallback: 'bar',
        })}
        {seg('theme', translate('עיצוב'), {
          options: [
            ['tiktok', translate('טיקטוק')],
            ['neon', translate('ניאון')],
            ['glass', translate('זכוכית')],
          ],
          fallback: 'tiktok',
        })}
        {color('oursColor', translate('הצבע שלך'), { fallback: sideColors.ours })}
        {color('theirsColor', translate('הצבע של היריב'), { fallback: sideColors.theirs })}
        {toggle('oursLeft', translate('הצד שלך משמאל'), {
          description: translate('כמו בטיקטוק: המצלמה שלך משמאל. כבוי: מימין.'),
        })}
        {slider('size', translate('גודל'), {
          fallback: 100,
          min: 60,
          max: 160,
          show: value => `${value}%`,
        })}
      </SettingsSection>

      <SettingsSection open title={translate('מה מוצג')}>
        {toggle('showTimer', translate('טיימר הסבב'))}
        {toggle('showTop', translate('3 התומכים המובילים בכל צד'))}
        {toggle('showFog', translate('סימון ערפל'), {
          description: translate('מראה מתי יש ערפל, ואם המספר הוא של טיקטוק או הערכה'),
        })}
        {toggle('showBoosts', translate('בוסטים פעילים'), {
          description: translate('כפפה, מכפיל, אתגר מהירות וזמן נוסף'),
        })}
        {toggle('flash', translate('הבזק ניצחון או הפסד בסוף'))}
        {toggle('hideIdle', translate('מוסתר כשאין קרב'), {
          description: translate('כבוי: הקרב האחרון נשאר על המסך'),
        })}
      </SettingsSection>
    </>
  );
}
