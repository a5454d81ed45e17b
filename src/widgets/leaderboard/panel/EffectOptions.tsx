/*
 * Gathers the switches for how the board reacts to gains, moves and a new leader. Four of them are
 * effects that a design can preset and go through EffectSwitch; the last three are plain toggles.
 * All write through the same setSetting.
 */
import { translate } from '@/core/model/text/translate';
import { SettingsSection } from '@/overlay/editing/SettingsSection';
import { settingFields } from '@/overlay/editing/settingFields';
import { resetOf } from '@/overlay/editing/settingsReset';
import { leaderboardFxKeys, leaderboardFxOn } from '../themes';
import type { DesignOptionProps } from './DesignOptionProps';
import { EffectSwitch } from './EffectSwitch';

/**
 * The setting keys under which these effects are stored. The reset needs the keys, while
 * EffectSwitch takes the effect's name and looks its key up itself.
 */
const { gain, shake, leader, trend } = leaderboardFxKeys;

/** What the board makes of a change. */
export function EffectOptions(panel: DesignOptionProps) {
  const { widget, setSetting, design } = panel;
  const { toggle, slider } = settingFields(widget, setSetting);
  // The slider for a big gain is there just while the shake is on, whether by the design or by the
  // streamer's choice, since leaderboardFxOn weighs both.
  return (
    <SettingsSection
      title={translate('תגובות ותנועה')}
      reset={resetOf(panel, [gain, shake, leader, trend], {})}
    >
      <EffectSwitch
        {...panel}
        effect="gain"
        title={translate('+N וגל הדף כשמישהו עולה')}
        description={translate('המספר שהוסיף מרחף מעל הניקוד')}
      />
      <EffectSwitch {...panel} effect="shake" title={translate('רעידה בקפיצה גדולה')} />
      {leaderboardFxOn(design, widget.settings, 'shake') &&
        slider('bigGain', translate('קפיצה גדולה מ־'), { fallback: 200, min: 10, max: 5000 })}
      <EffectSwitch {...panel} effect="leader" title={translate('פיצוץ כשמתחלף המוביל')} />
      <EffectSwitch
        {...panel}
        effect="trend"
        title={translate('חצים למי שעלה או ירד')}
        description={translate('נשארים כמה שניות')}
      />
      {toggle('animateEntries', translate('כניסה מונפשת של השורות'))}
      {toggle('animateChanges', translate('השורות מחליקות למקום החדש'))}
      {toggle('pulseMetricIcon', translate('האייקון פועם כשהניקוד עולה'))}
    </SettingsSection>
  );
}
