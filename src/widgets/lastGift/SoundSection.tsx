/*
 * Lets the streamer choose between silence, the built-in chime and sound files, and shows the
 * fields that fit the choice. The choice is read from the finished look, while changes are written
 * to the raw settings.
 */
import { toast } from '@/core/kit/windows/toast';
import { MediaField } from '@/core/media/MediaField';
import { stringOr } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';
import { ButtonRow } from '@/overlay/editing/ButtonRow';
import { SettingsSection } from '@/overlay/editing/SettingsSection';
import { resetOf } from '@/overlay/editing/settingsReset';
import { inPercent } from '@/overlay/editing/sliderValues';
import { TestButton } from '@/overlay/editing/TestButton';
import { tableFields } from '@/overlay/editing/tableFields';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { playChime } from './chime';
import { lastGiftLook, soundSettings } from './settings';

/**
 * The two file settings are added by hand because their fields write through `setSetting` and not
 * through the table's helpers.
 */
const keys = [...Object.keys(soundSettings), 'soundUrl', 'soundBig'];

/** What each gift sounds like. */
export function SoundSection(panel: SettingsPanelProps) {
  const { widget, setSetting } = panel;
  const { seg, slider } = tableFields(soundSettings, panel);
  // Taken from the look, so both have a value even when the settings are empty.
  const { sound, volume } = lastGiftLook(widget.settings);
  // A missing address is shown as an empty field.
  const file = (key: string, label: string) => (
    <MediaField
      accept="audio"
      label={label}
      value={stringOr(widget.settings[key], '')}
      onChange={url => setSetting(key, url)}
      onError={toast.error}
    />
  );
  // The chime buttons pass a level directly, so they sound whatever `soundFrom` says. Level 2
  // strikes two notes of 700 ms; level 5 strikes five of 970 ms, the last starting after 0.28 s,
  // with the bass below them. At volume 0 both stay silent.
  return (
    <SettingsSection title={translate('צליל')} reset={resetOf(panel, keys)}>
      {seg(
        'sound',
        translate('צליל לכל מתנה'),
        [
          ['none', translate('בלי')],
          ['chime', translate('פעמון מובנה')],
          ['file', translate('צליל משלי')],
        ],
        sound === 'chime' && translate('הפעמון גדל עם המתנה: שני צלילים לוורד, חמישה ובס עמוק למתנת ענק'),
      )}
      {sound === 'chime' && (
        <ButtonRow>
          <TestButton label={translate('השמע מתנה קטנה')} onClick={() => playChime(2, volume)} />
          <TestButton label={translate('השמע מתנה גדולה')} onClick={() => playChime(5, volume)} />
        </ButtonRow>
      )}
      {sound === 'file' && file('soundUrl', translate('הצליל'))}
      {sound === 'file' && file('soundBig', translate('צליל אחר למתנות ענק (לא חובה)'))}
      {sound !== 'none' &&
        seg('soundFrom', translate('צליל רק ממתנה של'), [
          ['1', translate('כל מתנה')],
          ['2', '20+'],
          ['3', '100+'],
          ['4', '500+'],
          ['5', '3,000+'],
        ])}
      {sound !== 'none' && slider('vol', translate('עוצמת הצליל'), { show: inPercent })}
    </SettingsSection>
  );
}
