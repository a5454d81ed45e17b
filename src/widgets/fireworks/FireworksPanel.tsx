import { InputField } from '@/core/forms/InputField';
import { SliderField } from '@/core/forms/SliderField';
import { colorOr, numberOr, stringOr } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';
import { settingFields } from '@/overlay/editing/settingFields';
import type { SettingsPanelProps } from '@/overlay/widgetContract';

const speedWord = (speed: number): string =>
  speed >= 0.8 ? translate('מהיר') : speed <= 0.3 ? translate('איטי') : translate('רגיל');

const percent = (value: number): string => `${value}%`;

export default function FireworksPanel({ widget, setSetting }: SettingsPanelProps) {
  const { settings } = widget;
  const { seg, number, slider, toggle, coins } = settingFields(widget, setSetting, stringOr);
  const volume = Math.round(100 * numberOr(settings.volume, 0.5));
  return (
    <>
      {seg('style', translate('סוג הזיקוק'), {
        options: [
          ['classic', translate('קלאסי')],
          ['rider', translate('טיל אווטר')],
          ['heart', translate('לב מתפוצץ')],
          ['galaxy', translate('ספירלה גלקטית')],
        ],
        fallback: 'classic',
      })}
      {settings.style === 'rider' && (
        <p className="small muted">
          {translate(
            'השולח טס בחלון של טיל קטן, המתנה נבנית בשמיים שורה אחרי שורה, והתמונה שלו קופצת מעליה עם השם.',
          )}
        </p>
      )}
      {coins('minCoins', translate('מתנה מינימלית'), {
        fallback: 100,
        hint: translate('זיקוקים רק למתנות בשווי הזה ומעלה'),
      })}
      {slider('rocketSpeed', translate('מהירות הטיל'), {
        fallback: 0.5,
        min: 0.1,
        max: 1,
        step: 0.05,
        show: speedWord,
      })}
      {number('displayDuration', translate('כמה זמן המתנה מוצגת'), {
        fallback: 5,
        min: 1,
        max: 30,
        unit: translate('שנ׳'),
      })}
      {number('maxAtOnce', translate('כמה זיקוקים בבת אחת'), {
        fallback: 2,
        min: 1,
        max: 5,
        hint: translate('מתנות נוספות מחכות בתור; אותה מתנה מאותו צופה מתאחדת לזיקוק אחד עם ×מספר'),
      })}
      {slider('giftSize', translate('גודל המתנה'), { fallback: 320, min: 100, max: 700, step: 10 })}
      {slider('fireworkScale', translate('גודל הזיקוק'), {
        fallback: 100,
        min: 20,
        max: 200,
        step: 5,
        show: percent,
      })}
      {slider('explosionSize', translate('עוצמת הפיצוץ'), {
        fallback: 100,
        min: 25,
        max: 300,
        step: 5,
        show: percent,
      })}
      {slider('trailDensity', translate('צפיפות השובל'), {
        fallback: 100,
        min: 20,
        max: 300,
        step: 5,
        show: percent,
      })}
      {toggle('showName', translate('הצג את שם השולח מתחת למתנה'))}
      {settings.showName !== false && (
        <>
          <NameColorField color={settings.textColor} setSetting={setSetting} />
          {slider('fontSize', translate('גודל השם'), { fallback: 40, min: 16, max: 90 })}
        </>
      )}
      {toggle('enableSound', translate('צליל שיגור ופיצוץ'))}
      {settings.enableSound !== false && (
        <SliderField
          label={translate('עוצמת הצליל')}
          min={0}
          max={100}
          value={volume}
          show={percent(volume)}
          onChange={next => setSetting('volume', next / 100, true)}
        />
      )}
    </>
  );
}

interface NameColorFieldProps extends Pick<SettingsPanelProps, 'setSetting'> {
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
