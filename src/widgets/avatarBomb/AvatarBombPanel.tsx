/*
 * Lays out the settings of the avatar bombs: theme, which gifts drop a bomb, how large and how
 * many they are, and what makes them explode. The fields are bound to `bombSettings` and read and
 * write through the panel that is passed in. Two lists of keys follow the two sections, and the
 * reset buttons work from these lists, not from the fields drawn.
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
import { bombSettings } from './settings';
import { bombThemes } from './themes';

/**
 * A field added to the bombs section needs its key here too, or neither the section's reset nor
 * the one for everything will include it.
 */
const bombKeys = ['minCoins', 'maxBombs', 'bombSize'];
/**
 * The same for the explosion section. The theme is in neither list, so no reset here names it.
 */
const blastKeys = ['fuse', 'detonateCoins'];

export default function AvatarBombPanel(panel: SettingsPanelProps) {
  const { widget, setSetting } = panel;
  // The keys used below have to exist in `bombSettings`, and should match the lists above.
  const { slider, number, coins } = tableFields(bombSettings, panel);
  return (
    <>
      <ThemePicker
        widget={widget}
        setSetting={setSetting}
        themes={bombThemes()}
        name={translate('עיצוב הפצצות')}
      />

      <SettingsSection open title={translate('הפצצות')} reset={resetOf(panel, bombKeys)}>
        {number('minCoins', translate('מתנה מינימלית'), {
          min: 1,
          unit: translate('מטבעות¦unit'),
          hint: translate('רק מתנות בשווי הזה ומעלה מפילות פצצה'),
        })}
        {slider('bombSize', translate('גודל'), { show: inPercent })}
        {slider('maxBombs', translate('מקסימום פצצות על המסך'), {
          hint: translate('פצצה חדשה מעבר למקסימום מפוצצת את הוותיקה ביותר'),
        })}
      </SettingsSection>

      <SettingsSection open title={translate('פיצוץ')} reset={resetOf(panel, blastKeys)}>
        {slider('fuse', translate('פתיל'), {
          max: 120,
          // Zero is a choice of its own, no fuse at all, so it is shown as a word: 5 reads as five
          // seconds, 0 as 'without'.
          show: seconds => (seconds > 0 ? translate('{0} שנ׳', seconds) : translate('בלי')),
          hint: translate(
            'כמה זמן אחרי הנחיתה הפצצה מתפוצצת. בשתי השניות האחרונות היא פועמת באדום. 0 = רק במתנת פיצוץ',
          ),
        })}
        {coins(
          'detonateCoins',
          translate('מתנה שמפוצצת את כולן'),
          translate('מתנה בשווי הזה ומעלה מפוצצת את כל הפצצות בשרשרת. 0 = כבוי'),
        )}
      </SettingsSection>
      <GlowLookLink />
      <ResetAllButton reset={resetOf(panel, [...bombKeys, ...blastKeys])} />
    </>
  );
}
