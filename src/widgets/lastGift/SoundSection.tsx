import { toast } from '@/core/kit/windows/toast';
import { MediaField } from '@/core/media/MediaField';
import { stringOr } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';
import { ButtonRow } from '@/overlay/editing/ButtonRow';
import { SettingsSection } from '@/overlay/editing/SettingsSection';
import { settingFields } from '@/overlay/editing/settingFields';
import { resetOf } from '@/overlay/editing/settingsReset';
import { TestButton } from '@/overlay/editing/TestButton';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { playChime } from './chime';
import { lastGiftDefaults, lastGiftLook } from './settings';

const keys = ['sound', 'soundUrl', 'soundBig', 'soundFrom', 'vol'];

/** What each gift sounds like. `volume` runs from 0 to 1. */
export function SoundSection({ volume, ...panel }: SettingsPanelProps & { volume: number }) {
  const { widget, setSetting } = panel;
  const { seg, slider } = settingFields(widget, setSetting);
  const { sound } = lastGiftLook(widget.settings);
  const file = (key: string, label: string) => (
    <MediaField
      accept="audio"
      label={label}
      value={stringOr(widget.settings[key], '')}
      onChange={url => setSetting(key, url)}
      onError={toast.error}
    />
  );
  return (
    <SettingsSection title={translate('צליל')} reset={resetOf(panel, keys)}>
      {seg('sound', translate('צליל לכל מתנה'), {
        options: [
          ['none', translate('בלי')],
          ['chime', translate('פעמון מובנה')],
          ['file', translate('צליל משלי')],
        ],
        fallback: 'none',
        hint:
          sound === 'chime' && translate('הפעמון גדל עם המתנה: שני צלילים לוורד, חמישה ובס עמוק למתנת ענק'),
      })}
      {sound === 'chime' && (
        <ButtonRow>
          <TestButton label={translate('השמע מתנה קטנה')} onClick={() => playChime(2, volume)} />
          <TestButton label={translate('השמע מתנה גדולה')} onClick={() => playChime(5, volume)} />
        </ButtonRow>
      )}
      {sound === 'file' && file('soundUrl', translate('הצליל'))}
      {sound === 'file' && file('soundBig', translate('צליל אחר למתנות ענק (לא חובה)'))}
      {sound !== 'none' &&
        seg('soundFrom', translate('צליל רק ממתנה של'), {
          options: [
            ['1', translate('כל מתנה')],
            ['2', '20+'],
            ['3', '100+'],
            ['4', '500+'],
            ['5', '3,000+'],
          ],
          fallback: '1',
        })}
      {sound !== 'none' &&
        slider('vol', translate('עוצמת הצליל'), {
          fallback: lastGiftDefaults.vol,
          min: 0,
          max: 100,
          show: value => `${value}%`,
        })}
    </SettingsSection>
  );
}
