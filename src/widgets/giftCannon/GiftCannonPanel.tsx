/*
 * Lays out the cannon's settings: a theme picker, three sections of fields, and buttons that put
 * settings back. The field helpers are bound once to the settings table and the panel's props, so
 * each field below needs only its key and its texts. The lists of keys tie each section to its
 * reset, and together they make up the reset of everything at the end.
 */
import { translate } from '@/core/model/text/translate';
import { GlowLookLink } from '@/overlay/editing/look/GlowLookLink';
import { ResetAllButton } from '@/overlay/editing/ResetAllButton';
import { SettingsSection } from '@/overlay/editing/SettingsSection';
import { resetOf } from '@/overlay/editing/settingsReset';
import { inPercent } from '@/overlay/editing/sliderValues';
import { ThemePicker } from '@/overlay/editing/ThemePicker';
import { tableFields } from '@/overlay/editing/tableFields';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { cannonSettings } from './settings';
import { cannonThemes } from './themes';

/**
 * Each list must name exactly the settings that its section shows. A key that is left out here
 * still gets its field, but neither the section's reset nor the one for everything is given it.
 */
const shotKeys = ['minCoins', 'comboBalls'];
/**
 * A new setting for the balls has to be added both here and as a field in the second section.
 */
const ballKeys = ['ballSize', 'sizeByValue', 'giftIcons', 'showNames', 'maxBalls', 'lifetime'];
/**
 * The theme is in none of the three lists, so it is not among the keys that the resets below are
 * given.
 */
const powerKeys = ['power', 'spread'];

export default function GiftCannonPanel(panel: SettingsPanelProps) {
  const { widget, setSetting } = panel;
  // The keys given to these helpers must exist in cannonSettings, the table they are built from.
  const { slider, toggle, number } = tableFields(cannonSettings, panel);
  return (
    <>
      <ThemePicker
        widget={widget}
        setSetting={setSetting}
        themes={cannonThemes()}
        name={translate('עיצוב התותח')}
      />

      <SettingsSection open title={translate('מתי התותח יורה')} reset={resetOf(panel, shotKeys)}>
        {number('minCoins', translate('מתנה מינימלית'), {
          min: 1,
          unit: translate('מטבעות¦unit'),
          hint: translate('רק מתנות בשווי הזה ומעלה יורות כדור'),
        })}
        {slider('comboBalls', translate('כדורים לקומבו'), {
          hint: translate('קומבו של 20 ורדים יורה עד כמה כדורים, אחד אחרי השני'),
        })}
      </SettingsSection>

      <SettingsSection title={translate('הכדורים')} reset={resetOf(panel, ballKeys)}>
        {slider('ballSize', translate('גודל'), { show: inPercent })}
        {toggle(
          'sizeByValue',
          translate('מתנה יקרה = כדור גדול יותר'),
          translate('אריה גדול בהרבה מוורד, בלי להשתלט על המסך'),
        )}
        {toggle(
          'giftIcons',
          translate('תמונת המתנה על הכדור'),
          translate('תג קטן עם המתנה, מעל התמונה של השולח'),
        )}
        {toggle('showNames', translate('שם השולח בזמן הירייה'))}
        {slider('maxBalls', translate('מקסימום כדורים על המסך'), {
          hint: translate('כשמגיעים למקסימום, הכדור הוותיק נעלם בעדינות'),
        })}
        {number('lifetime', translate('כמה זמן כדור נשאר'), {
          unit: translate('שנ׳'),
          hint: translate('0 = נשאר עד שכדורים חדשים דוחפים אותו החוצה'),
        })}
      </SettingsSection>

      <SettingsSection title={translate('הירייה')} reset={resetOf(panel, powerKeys)}>
        {slider('power', translate('עוצמה¦strength'), {
          show: inPercent,
          hint: translate('כמה גבוה הכדורים עפים'),
        })}
        {slider('spread', translate('פיזור'), {
          // The value is already in degrees and is shown as it is: 12 reads 12°.
          show: degrees => `${degrees}°`,
          hint: translate('כמה הכדורים סוטים מהכיוון שהתותח מכוון אליו'),
        })}
      </SettingsSection>
      <GlowLookLink />
      <p className="small muted">
        {translate(
          'כל מתנה בשידור יורה כדור עם התמונה של השולח. מסגרת הכדור בצבע לפי שווי המתנה: ארד, כסף, זהב, יהלום ואגדה.',
        )}
      </p>
      <ResetAllButton reset={resetOf(panel, [...shotKeys, ...ballKeys, ...powerKeys])} />
    </>
  );
}
