/*
 * Builds the settings form of the battle. Two buttons start demos that differ only in how the fog
 * treats the score. Below them, one section sets the appearance and another what is shown. Most
 * fields are bound to battleTable, while the two colours go through feedFields and bring their own
 * fallbacks from sideColors.
 */
import { postBattleOp } from '@/core/battles/postBattleOp';
import { translate } from '@/core/model/text/translate';
import { ButtonRow } from '@/overlay/editing/ButtonRow';
import { feedFields } from '@/overlay/editing/feedFields';
import { SettingsSection } from '@/overlay/editing/SettingsSection';
import { inPercent } from '@/overlay/editing/sliderValues';
import { TestButton } from '@/overlay/editing/TestButton';
import { tableFields } from '@/overlay/editing/tableFields';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { battleTable, sideColors } from './rules';

/** How a battle is shown on the stream. */
export default function BattleSettings(panel: SettingsPanelProps) {
  // Without a chosen colour, each field falls back to the side's colour in sideColors.
  const { color } = feedFields(panel.widget, panel.setSetting);
  // The keys given to these fields are those in battleTable, and BattleBar gets them back through
  // battleSettings.
  const { toggle, seg, slider } = tableFields(battleTable, panel);
  // The first of each pair is the stored value and the second its label. Stored values are read
  // elsewhere: BattleBar compares the layout with 'rival' and writes the theme into data-theme, so
  // renaming one here means renaming it there. The switches for timer, supporters, fog line,
  // boosts and flash act in FullBar, while hideIdle is settled in BattleBar, before a layout is
  // chosen.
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
        {seg('layout', translate('תצוגה¦view'), [
          ['bar', translate('בר מלא')],
          ['rival', translate('רק הניקוד של היריב')],
        ])}
        {seg('theme', translate('עיצוב'), [
          ['tiktok', translate('טיקטוק')],
          ['neon', translate('ניאון')],
          ['glass', translate('זכוכית')],
        ])}
        {color('oursColor', translate('הצבע שלך'), { fallback: sideColors.ours })}
        {color('theirsColor', translate('הצבע של היריב'), { fallback: sideColors.theirs })}
        {toggle(
          'oursLeft',
          translate('הצד שלך משמאל'),
          translate('כמו בטיקטוק: המצלמה שלך משמאל. כבוי: מימין.'),
        )}
        {slider('size', translate('גודל'), { show: inPercent })}
      </SettingsSection>

      <SettingsSection open title={translate('מה מוצג')}>
        {toggle('showTimer', translate('טיימר הסבב'))}
        {toggle('showTop', translate('3 התומכים המובילים בכל צד'))}
        {toggle(
          'showFog',
          translate('סימון ערפל'),
          translate('מראה מתי יש ערפל, ואם המספר הוא של טיקטוק או הערכה'),
        )}
        {toggle('showBoosts', translate('בוסטים פעילים'), translate('כפפה, מכפיל, אתגר מהירות וזמן נוסף'))}
        {toggle('flash', translate('הבזק ניצחון או הפסד בסוף'))}
        {toggle('hideIdle', translate('מוסתר כשאין קרב'), translate('כבוי: הקרב האחרון נשאר על המסך'))}
      </SettingsSection>
    </>
  );
}
