/*
 * Draws the settings form of the fireworks. Most fields come from `tableFields`, which gets the
 * same settings table that `readSettings` uses to read the current values. Those values also
 * decide what is shown: the rider's explanation, the name's colour and size, and the volume appear
 * only while their style or switch is on. Volume and name colour are built by hand and call
 * `setSetting` themselves, the one because it is stored in another scale than it is shown, the
 * other because it holds either a colour or the word `rainbow`.
 */
import { InputField } from '@/core/forms/InputField';
import { SliderField } from '@/core/forms/SliderField';
import { colorOr, stringOr } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';
import { readSettings } from '@/core/model/widgets/settingTable';
import { inPercent } from '@/overlay/editing/sliderValues';
import { tableFields } from '@/overlay/editing/tableFields';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { fireworksSettings } from './settings';

/**
 * Both limits belong to the outer words: 0.8 is fast and 0.3 is slow, while 0.35 to 0.75 is the
 * usual speed.
 */
const speedWord = (speed: number): string =>
  speed >= 0.8 ? translate('מהיר') : speed <= 0.3 ? translate('איטי') : translate('רגיל');

export default function FireworksPanel(panel: SettingsPanelProps) {
  const { setSetting } = panel;
  const { settings } = panel.widget;
  // `volume` is a share from 0 to 1 here, hence the other name; the slider below works from 0 to
  // 100.
  const { style, showName, enableSound, volume: share } = readSettings(fireworksSettings, settings);
  const { seg, number, slider, toggle, coins } = tableFields(fireworksSettings, panel);
  // Rounded because the product can miss the whole number: 100 * 0.29 gives 28.999999999999996,
  // which has to show as 29. The way back divides by 100, so 35 is stored as 0.35.
  const volume = Math.round(100 * share);
  return (
    <>
      {seg('style', translate('סוג הזיקוק'), [
        ['classic', translate('קלאסי')],
        ['rider', translate('טיל אווטר')],
        ['heart', translate('לב מתפוצץ')],
        ['galaxy', translate('ספירלה גלקטית')],
      ])}
      {style === 'rider' && (
        <p className="small muted">
          {translate(
            'השולח טס בחלון של טיל קטן, המתנה נבנית בשמיים שורה אחרי שורה, והתמונה שלו קופצת מעליה עם השם.',
          )}
        </p>
      )}
      {coins('minCoins', translate('מתנה מינימלית'), translate('זיקוקים רק למתנות בשווי הזה ומעלה'))}
      {slider('rocketSpeed', translate('מהירות הטיל'), {
        step: 0.05,
        show: speedWord,
      })}
      {number('displayDuration', translate('כמה זמן המתנה מוצגת'), {
        unit: translate('שנ׳'),
      })}
      {number('maxAtOnce', translate('כמה זיקוקים בבת אחת'), {
        hint: translate('מתנות נוספות מחכות בתור; אותה מתנה מאותו צופה מתאחדת לזיקוק אחד עם ×מספר'),
      })}
      {slider('giftSize', translate('גודל המתנה'), { step: 10 })}
      {slider('fireworkScale', translate('גודל הזיקוק'), {
        step: 5,
        show: inPercent,
      })}
      {slider('explosionSize', translate('עוצמת הפיצוץ'), {
        step: 5,
        show: inPercent,
      })}
      {slider('trailDensity', translate('צפיפות השובל'), {
        step: 5,
        show: inPercent,
      })}
      {toggle('showName', translate('הצג את שם השולח מתחת למתנה'))}
      {showName && (
        <>
          <NameColorField color={settings.textColor} setSetting={setSetting} />
          {slider('fontSize', translate('גודל השם'))}
        </>
      )}
      {toggle('enableSound', translate('צליל שיגור ופיצוץ'))}
      {enableSound && (
        <SliderField
          label={translate('עוצמת הצליל')}
          min={0}
          max={100}
          value={volume}
          show={inPercent(volume)}
          onChange={next => setSetting('volume', next / 100, true)}
        />
      )}
    </>
  );
}

interface NameColorFieldProps extends Pick<SettingsPanelProps, 'setSetting'> {
  /**
   * The value as stored, not read through the table, so it may be unset or of a wrong type. The
   * button then counts as pressed and the colour input shows white. Picking a colour overwrites
   * `rainbow`, as both controls write the same `textColor`.
   */
  color: unknown;
}

/** All colours of the rainbow, or one. */
const NameColorField = ({ color, setSetting }: NameColorFieldProps) => (
  <InputField label={translate('צבע השם')}>
    {id => (
      <div className="row">
        <button
          type="button"
          className="chip"
          aria-pressed={stringOr(color, 'rainbow') === 'rainbow'}
          onClick={() => setSetting('textColor', 'rainbow')}
        >
          {translate('קשת צבעים מונפשת')}
        </button>
        <input
          id={id}
          type="color"
          value={colorOr(color, '#ffffff')}
          onChange={event => setSetting('textColor', event.target.value, true)}
        />
      </div>
    )}
  </InputField>
);
