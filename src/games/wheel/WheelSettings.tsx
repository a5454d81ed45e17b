/*
 * Lets the streamer set how one wheel widget looks and sounds. The panel keeps no state: it reads
 * the widget's settings on each render and hands changes back by key through setSetting. Text
 * fields come from settingFields, the switches and the slider from tableFields with the wheel's
 * own table. The style and the theme are picked above them, and at the bottom are a button that
 * asks the host for a spin and a link to the games page, where the options themselves are set.
 */
import { ChoiceField } from '@/core/forms/ChoiceField';
import { api } from '@/core/host/api';
import { Button, buttonClass } from '@/core/kit/controls/Button';
import { stringOr } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';
import { ButtonRow } from '@/overlay/editing/ButtonRow';
import { SettingsSection } from '@/overlay/editing/SettingsSection';
import { settingFields } from '@/overlay/editing/settingFields';
import { inPercent } from '@/overlay/editing/sliderValues';
import { ThemePicker } from '@/overlay/editing/ThemePicker';
import { tableFields } from '@/overlay/editing/tableFields';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { wheelSettings } from './settings';
import { wheelStyle, wheelStyles, wheelThemes } from './themes';

/** Sets up how the wheel looks and sounds on the stream. What it plays for is set up on the games page. */
export default function WheelSettings({ widget, data, setSetting }: SettingsPanelProps) {
  // As stored, so a key that was never set is undefined. That is why the volume slider is hidden
  // only when sound is exactly false: a sound that hasn't been set counts as on.
  const { settings } = widget;
  // An emptied title stays empty: then the wheel has none.
  const { text } = settingFields(widget, setSetting, stringOr);
  // Both take a key of wheelSettings. A new switch needs an entry in that table before it can be
  // shown here.
  const { toggle, slider } = tableFields(wheelSettings, { widget, setSetting });
  const styles = wheelStyles();
  // Turns whatever is stored into a style that exists. The hint and the pressed choice both go by
  // this id rather than by settings.style, so an unknown one such as "roulette" still marks the
  // usual wheel. Nothing is written until the streamer picks.
  const style = wheelStyle(settings.style);
  return (
    <>
      <ChoiceField
        label={translate('איך מגרילים')}
        hint={styles.find(({ id }) => id === style)?.description}
        options={styles.map(({ id, name }) => [id, name])}
        value={style}
        onChange={picked => setSetting('style', picked)}
      />
      <ThemePicker
        widget={widget}
        themes={wheelThemes()}
        setSetting={setSetting}
        // Small pictures have no room for a title, and six wheels at once had better be silent.
        tileSettings={theme => ({ ...settings, theme, title: '', sound: false })}
      />

      <SettingsSection open title={translate('מה מוצג')}>
        {text('title', translate('כותרת'), { fallback: translate('גלגל המזל'), max: 40 })}
        {toggle(
          'showIdle',
          translate('להציג גם בין סיבובים'),
          translate('כבוי: מופיע בשידור רק כשמסובבים, ונעלם אחרי התוצאה'),
        )}
        {toggle(
          'showSpinner',
          translate('מי סובב'),
          translate('"{0}" מתחת לתוצאה', translate('סובב: {0}', translate('נועה'))),
        )}
        {toggle(
          'showOdds',
          translate('אחוזי הסיכוי על הגלגל'),
          translate('מראה לצופים את הסיכוי של כל משבצת (רק בתצוגת גלגל)'),
        )}
      </SettingsSection>

      <SettingsSection open title={translate('צלילים')}>
        {toggle(
          'sound',
          translate('תקתוק ופעמון תוצאה'),
          translate('נוצרים בזמן אמת, בלי קבצים. בדפדפן רגיל מתחילים לפעול אחרי לחיצה בעמוד'),
        )}
        {settings.sound !== false && slider('volume', translate('עוצמה'), { step: 5, show: inPercent })}
      </SettingsSection>

      <ButtonRow>
        <Button size="sm" icon="wheel" onClick={() => void api.spinWheel()}>
          {translate('סובב עכשיו')}
        </Button>
        <a className={buttonClass('ghost', 'sm')} href="#/games">
          {translate('האפשרויות, הסיכויים והפעולות ({0}) ←', data.wheel.segments.length)}
        </a>
      </ButtonRow>
    </>
  );
}
