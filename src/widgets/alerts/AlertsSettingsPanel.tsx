/*
 * Draws the settings form of an alerts widget and passes what the streamer changes on through
 * setSetting. The stacking controls come from one settings table, which also decides what the
 * reset covers; each kind of alert gets its own section, and the transition controls take their
 * defaults from the current theme. The test buttons write no settings: they send simulated events,
 * or ask for the alerts demo. The form keeps no state of its own, so what it shows follows from
 * the panel props.
 */
import { translate } from '@/core/model/text/translate';
import { testViewer } from '@/core/model/viewers/testViewer';
import { usualSettings } from '@/core/model/widgets/settingTable';
import { ButtonRow } from '@/overlay/editing/ButtonRow';
import { TransitionSettings } from '@/overlay/editing/look/TransitionSettings';
import { ResetAllButton } from '@/overlay/editing/ResetAllButton';
import { SettingsSection } from '@/overlay/editing/SettingsSection';
import { resetOf } from '@/overlay/editing/settingsReset';
import { TestButton } from '@/overlay/editing/TestButton';
import { ThemePicker } from '@/overlay/editing/ThemePicker';
import { tableFields } from '@/overlay/editing/tableFields';
import { sendDemo, simulateEvent } from '@/overlay/editing/testRequests';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { AlertKindSection } from './AlertKindSection';
import { alertKinds, alertLayoutKeys } from './settings';
import { alertTheme, alertThemes } from './themes';

/** Sets up an alerts widget: its theme, how its cards stand, and what each kind of alert says and sounds like. */
export default function AlertsSettingsPanel(panel: SettingsPanelProps) {
  const { widget, setSetting } = panel;
  // Both helpers are bound to the layout table, so a control is named by its key and gets only its
  // label, and choices where it has them, here.
  const { toggle, seg } = tableFields(alertLayoutKeys, panel);
  // The stacking section and the button at the bottom share this reset. It knows the keys of
  // alertLayoutKeys only, so a setting such as minCoins is neither counted as changed nor written
  // back.
  const reset = resetOf(panel, Object.keys(alertLayoutKeys), usualSettings(alertLayoutKeys));
  return (
    <>
      <ThemePicker widget={widget} themes={alertThemes()} setSetting={setSetting} />
      <ButtonRow>
        <TestButton label={translate('נסה מתנה')} onClick={() => sendGift('Rose', 1, 5)} />
        <TestButton label={translate('מתנה ענקית')} onClick={() => sendGift('Lion', 29_999, 1)} />
        <TestButton
          label={translate('עוקב')}
          onClick={() => simulateEvent({ type: 'follow', user: testViewer() })}
        />
        <TestButton label={translate('שלוש ברצף')} onClick={() => sendDemo('alerts')} />
      </ButtonRow>

      <SettingsSection open title={translate('איך ההתראות עומדות')} reset={reset}>
        {seg('stack', translate('כמה על המסך בבת אחת'), [
          ['1', '1'],
          ['2', '2'],
          ['3', '3'],
        ])}
        {seg('layout', translate('סידור'), [
          ['deck', translate('ערימה')],
          ['list', translate('רשימה')],
        ])}
        {seg('direction', translate('הישנות זזות'), [
          ['up', translate('למעלה')],
          ['down', translate('למטה')],
        ])}
        {toggle('avatars', translate('תמונת הצופה'))}
        <p className="small muted">
          {translate('כשיש יותר התראות ממה שנכנס, הן מחכות בתור והמוצגות מתקצרות, כך שהשידור לא נשאר מאחור.')}
        </p>
      </SettingsSection>

      {alertKinds.map(kind => (
        <AlertKindSection key={kind} kind={kind} widget={widget} setSetting={setSetting} />
      ))}

      <SettingsSection title={translate('כניסה ויציאה')}>
        <TransitionSettings widget={widget} setSetting={setSetting} defaults={alertTheme(widget.settings)} />
      </SettingsSection>
      <ResetAllButton reset={reset} />
      <p className="small muted">{translate('לייקים מופיעים ברכיבים "התראת לייקים" ו"פס אירועים".')}</p>
    </>
  );
}

/**
 * The two buttons lie at opposite ends of the tiers: five roses at 1 coin come to 5, below the 10
 * of a rare gift, while 29,999 is above the 10,000 of a mythic one. Being a const below the
 * component is fine, as it is read only on a click.
 */
const sendGift = (gift: string, coins: number, count: number) =>
  simulateEvent({ type: 'gift', user: testViewer(), gift, coins, count });
