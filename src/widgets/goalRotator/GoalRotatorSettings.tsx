/*
 * Puts together the settings of the rotator from the choice of goals, the look of a goal and the
 * transition between them. Every change goes through the panel's `setSetting` into the one widget,
 * from which the view makes its goals. That is why the look is set once for them all, while
 * metric, target and step are filled in by the view for each goal. The import of the glow is there
 * for its effect alone: it registers the rotator's defaults.
 */
import { takesGoalColor } from '@/core/model/goals/goalDesigns';
import { colorOr } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';
import { ButtonRow } from '@/overlay/editing/ButtonRow';
import { HexColorField } from '@/overlay/editing/HexColorField';
import { KindSettingsPanel } from '@/overlay/editing/KindSettingsPanel';
import { TransitionSettings } from '@/overlay/editing/look/TransitionSettings';
import { SettingsSection } from '@/overlay/editing/SettingsSection';
import { settingFields } from '@/overlay/editing/settingFields';
import { inSeconds } from '@/overlay/editing/sliderValues';
import { TestButton } from '@/overlay/editing/TestButton';
import { sendDemo } from '@/overlay/editing/testRequests';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { LegChoice } from './LegChoice';
import './rotatorGlow';
import { rotatorTransition } from './rotatorTransition';
import { secondsRange } from './rules';

/** Sets up which goals take turns, and the one look of them all. */
export default function GoalRotatorSettings(panel: SettingsPanelProps) {
  const { widget, setSetting } = panel;
  const { toggle, slider } = settingFields(widget, setSetting);
  // The slider takes its range from the same record that limits the seconds in the view, and the
  // transition gets the same defaults as there, so panel and view agree on what holds when nothing
  // is set. The colour field stays for designs with colours of their own, with a note beside it.
  return (
    <>
      <ButtonRow>
        <TestButton label={translate('נסה מילוי')} onClick={() => void sendDemo('goalRotator')} />
      </ButtonRow>
      <SettingsSection open title={translate('אילו יעדים')}>
        <p className="small muted">{translate('כל יעד עם המטרה שלו. לפחות שניים.')}</p>
        <LegChoice {...panel} />
        {slider('seconds', translate('כמה זמן כל יעד'), {
          ...secondsRange,
          show: inSeconds,
        })}
        {toggle('showDots', translate('נקודות מתחת'), { description: translate('מראות איזה יעד מתוך כמה') })}
      </SettingsSection>
      <SettingsSection open title={translate('מראה')}>
        <HexColorField
          label={translate('צבע')}
          value={colorOr(widget.settings.color, '#ff3d2e')}
          onChange={color => setSetting('color', color, true)}
        >
          {!takesGoalColor(widget.settings) && (
            <span className="grow small muted">{translate('לעיצוב הזה יש צבעים משלו.')}</span>
          )}
        </HexColorField>
        <KindSettingsPanel {...panel} kind="goal" />
      </SettingsSection>
      <SettingsSection title={translate('מעבר בין היעדים')}>
        <TransitionSettings widget={widget} setSetting={setSetting} defaults={rotatorTransition} />
      </SettingsSection>
    </>
  );
}
