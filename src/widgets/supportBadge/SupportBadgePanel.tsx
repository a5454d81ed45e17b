import type { LiveEvent } from '@/core/model/events/events';
import { translate } from '@/core/model/text/translate';
import { testViewer } from '@/core/model/viewers/testViewer';
import { ButtonRow } from '@/overlay/editing/ButtonRow';
import { feedFields } from '@/overlay/editing/feedFields';
import { TransitionSettings } from '@/overlay/editing/look/TransitionSettings';
import { SettingsSection } from '@/overlay/editing/SettingsSection';
import { TestButton } from '@/overlay/editing/TestButton';
import { ThemePicker } from '@/overlay/editing/ThemePicker';
import { simulateEvent } from '@/overlay/editing/testRequests';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { supportBadgeTheme, supportBadgeThemes } from './themes';

export default function SupportBadgePanel({ widget, setSetting }: SettingsPanelProps) {
  const { slider, seg, text } = feedFields(widget, setSetting);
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
        {seg('who', translate('מי'), {
          options: [
            ['stream', translate('תומך השידור')],
            ['alltime', translate('כל הזמנים')],
            ['subscriber', translate('מנוי אחרון')],
            ['rotate', translate('כולם בתורות')],
          ],
          fallback: 'stream',
        })}
        {widget.settings.who === 'rotate' &&
          slider('seconds', translate('החלפה כל'), {
            fallback: 10,
            min: 3,
            max: 120,
            show: seconds => translate('{0} שנ׳', seconds),
          })}
        {text('title', translate('כותרת'), {
          placeholder: translate('לפי מי שמוצג'),
          hint: translate('ריק: הכותרת מתאימה את עצמה'),
          max: 40,
        })}
      </SettingsSection>

      <SettingsSection title={translate('מראה')}>
        {slider('size', translate('גודל'), { fallback: 100, min: 60, max: 160, show: size => `${size}%` })}
        <TransitionSettings
          widget={widget}
          setSetting={setSetting}
          defaults={supportBadgeTheme(widget.settings)}
        />
      </SettingsSection>
    </>
  );
}

const send = (event: LiveEvent) => void simulateEvent(event);
