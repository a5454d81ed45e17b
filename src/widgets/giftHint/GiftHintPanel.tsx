/*
 * Builds the settings panel of the gift hint: the look, a test gift, which gifts are shown and
 * what is told about them. Each control writes through the setSetting or the panel it was given,
 * and the panel keeps no state of its own, so what is shown always follows from the widget's
 * settings. The choice of source decides whether the field for the streamer's own list appears.
 */
import { translate } from '@/core/model/text/translate';
import { testViewer } from '@/core/model/viewers/testViewer';
import { ButtonRow } from '@/overlay/editing/ButtonRow';
import { feedFields } from '@/overlay/editing/feedFields';
import { SettingsSection } from '@/overlay/editing/SettingsSection';
import { inPercent, inSeconds } from '@/overlay/editing/sliderValues';
import { TestButton } from '@/overlay/editing/TestButton';
import { ThemePicker } from '@/overlay/editing/ThemePicker';
import { tableFields } from '@/overlay/editing/tableFields';
import { simulateEvent } from '@/overlay/editing/testRequests';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { giftHintSettings } from './settings';
import { giftHintThemes } from './themes';

export default function GiftHintPanel(panel: SettingsPanelProps) {
  const { widget, setSetting } = panel;
  // The list of gifts is free text with no entry in giftHintSettings, so its field comes from here
  // and not from tableFields.
  const { area } = feedFields(widget, setSetting);
  // These are bound to giftHintSettings: each name used with them below is a key of that table. A
  // new control of this sort needs its entry there first.
  const { toggle, slider, seg } = tableFields(giftHintSettings, panel);
  // Read straight from the settings, with the same comparison as in useHints, so the panel and the
  // widget agree. A source that was never set counts as actions: the list field is hidden, and a
  // hint explains where the gifts come from.
  const hasOwnList = widget.settings.source === 'list';
  return (
    <>
      <ThemePicker widget={widget} themes={giftHintThemes()} setSetting={setSetting} />
      <ButtonRow>
        <TestButton
          label={translate('נסה ורד')}
          onClick={() =>
            void simulateEvent({ type: 'gift', user: testViewer(), gift: 'Rose', coins: 1, count: 1 })
          }
        />
      </ButtonRow>

      <SettingsSection open title={translate('אילו מתנות')}>
        {seg(
          'source',
          translate('המתנות'),
          [
            ['actions', translate('מהאקשנים שלי')],
            ['list', translate('רשימה משלי')],
          ],
          hasOwnList ? undefined : translate('כל מתנה שמפעילה אקשן, עם שם האקשן'),
        )}
        {hasOwnList &&
          area('gifts', translate('המתנות'), {
            placeholder: [translate('Rose = ריקוד'), translate('Lion = הפתעה גדולה')].join('\n'),
            hint: translate('שורה לכל מתנה: שם המתנה באנגלית, = ומה היא עושה'),
          })}
        {slider('seconds', translate('כל מתנה מוצגת'), {
          show: inSeconds,
        })}
      </SettingsSection>

      <SettingsSection open title={translate('תצוגה')}>
        {toggle('counters', translate('מונה חי'), translate('כמה מהמתנה הזו נשלחו בשידור, למשל ורד ×37'))}
        {toggle('value', translate('שווי במטבעות'))}
        {slider('size', translate('גודל'), { show: inPercent })}
      </SettingsSection>
    </>
  );
}
