/*
 * Lets the streamer pick a look, choose whose badge is shown, and try it with made-up events.
 * Fields write through `setSetting` or the helpers built on the panel's props, while the two test
 * buttons send an event and leave the settings alone. A gift and a subscription are both on offer
 * because the badge draws on both kinds of supporter.
 */
import type { LiveEvent } from '@/core/model/events/events';
import { translate } from '@/core/model/text/translate';
import { testViewer } from '@/core/model/viewers/testViewer';
import { ButtonRow } from '@/overlay/editing/ButtonRow';
import { feedFields } from '@/overlay/editing/feedFields';
import { TransitionSettings } from '@/overlay/editing/look/TransitionSettings';
import { SettingsSection } from '@/overlay/editing/SettingsSection';
import { inPercent, inSeconds } from '@/overlay/editing/sliderValues';
import { TestButton } from '@/overlay/editing/TestButton';
import { ThemePicker } from '@/overlay/editing/ThemePicker';
import { tableFields } from '@/overlay/editing/tableFields';
import { simulateEvent } from '@/overlay/editing/testRequests';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { supportBadgeSettings } from './settings';
import { supportBadgeTheme, supportBadgeThemes } from './themes';

export default function SupportBadgePanel(panel: SettingsPanelProps) {
  const { widget, setSetting } = panel;
  // `title` is free text with no entry in `supportBadgeSettings`, so its field is made here and
  // not from the table.
  const { text } = feedFields(widget, setSetting);
  // `who`, `seconds` and `size` get their fields by their keys in the table, the one that the view
  // reads `who` and `seconds` with.
  const { slider, seg } = tableFields(supportBadgeSettings, panel);
  // The slider for `seconds` is tied to the stored `who` itself: only a stored `rotate` brings it
  // up, since the other choices leave at most one holder and nothing to take turns. The transition
  // fields get the current theme as their defaults, so these change with the theme.
  return (
    <>
      <ThemePicker widget={widget} themes={supportBadgeThemes()} setSetting={setSetting} />
      <ButtonRow>
        <TestButton
          label={translate('נסה מתנה')}
          onClick={() => send({ type: 'gift', user: testViewer(), gift: 'Lion', coins: 29_999, count: 1 })}
        />
        <TestButton
          label={translate('נסה מנוי')}
          onClick={() => send({ type: 'subscribe', user: testViewer() })}
        />
      </ButtonRow>

      <SettingsSection open title={translate('של מי התג')}>
        {seg('who', translate('מי'), [
          ['stream', translate('תומך השידור')],
          ['alltime', translate('כל הזמנים')],
          ['subscriber', translate('מנוי אחרון')],
          ['rotate', translate('כולם בתורות')],
        ])}
        {widget.settings.who === 'rotate' &&
          slider('seconds', translate('החלפה כל'), {
            show: inSeconds,
          })}
        {text('title', translate('כותרת'), {
          placeholder: translate('לפי מי שמוצג'),
          hint: translate('ריק: הכותרת מתאימה את עצמה'),
          max: 40,
        })}
      </SettingsSection>

      <SettingsSection title={translate('מראה')}>
        {slider('size', translate('גודל'), { show: inPercent })}
        <TransitionSettings
          widget={widget}
          setSetting={setSetting}
          defaults={supportBadgeTheme(widget.settings)}
        />
      </SettingsSection>
    </>
  );
}

/**
 * `void` drops the promise, so the buttons neither wait for the event nor show how it went.
 */
const send = (event: LiveEvent) => void simulateEvent(event);
