/*
 * Builds the settings form of the like fountain: a design picker, three test buttons and four
 * sections of fields, each with its own reset. Stored settings pass through likeFountainSettings
 * first, and the resolved values decide which fields appear and what the tiles look like. Edits go
 * out through setSetting and come back as a new widget prop, so the panel keeps no state of its
 * own. The test buttons leave the settings alone and send sample likes over the studio's test bus.
 */
import { useCallback } from 'react';
import { translate } from '@/core/model/text/translate';
import { sendTestLikes } from '@/core/studio/testBus';
import { ButtonRow } from '@/overlay/editing/ButtonRow';
import { HexColorField } from '@/overlay/editing/HexColorField';
import { ResetAllButton } from '@/overlay/editing/ResetAllButton';
import { SettingsSection } from '@/overlay/editing/SettingsSection';
import { resetOf } from '@/overlay/editing/settingsReset';
import { inPercent, inSeconds } from '@/overlay/editing/sliderValues';
import { TestButton } from '@/overlay/editing/TestButton';
import { ThemePicker } from '@/overlay/editing/ThemePicker';
import { tableFields } from '@/overlay/editing/tableFields';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { HeartDesignTile } from './HeartDesignTile';
import { sampleLikeBursts } from './samples';
import { fountainSettings, likeFountainSettings } from './settings';
import { heartLooks, type LikeFountainThemeId, likeFountainThemes } from './themes';

/**
 * Each list names the settings that one section resets, and the four joined are what the button at
 * the bottom resets. A field added to a section needs its key here too, or neither reset will
 * reach it. The theme is in none of them, so resetting everything keeps the chosen design.
 */
const heartKeys = ['size', 'density', 'avatars', 'maxOnScreen'];
const motionKeys = ['spawn', 'rise', 'speed', 'spread', 'stagger'];
const colorKeys = ['colorMode', 'color1', 'color2'];
const comboKeys = ['combo', 'comboAt'];

/**
 * Returns a click handler, so the sample bursts are made anew at each click and not while
 * rendering. For example, test(60) sends nothing until its button is pressed.
 */
const test = (likes: number) => () => sendTestLikes(sampleLikeBursts(likes));

/** Sets up the hearts that rise for likes. Its tests show on the studio's canvas alone. */
export default function LikeFountainPanel(panel: SettingsPanelProps) {
  const { widget, setSetting } = panel;
  // The view reads its settings through the same function, so the panel shows what the fountain
  // really uses. The combo button takes comboAt from here even while combo is off and its slider
  // is hidden.
  const { theme, spawn, colorMode, color1, color2, combo, comboAt } = likeFountainSettings(widget.settings);
  // Puts the resolved spawn, colorMode and combo over the stored ones, so that these three
  // controls agree with the conditions below even when nothing is stored. The resets get the
  // untouched panel instead, so values filled in here do not count as changes.
  const shown = { ...widget, settings: { ...widget.settings, spawn, colorMode, combo } };
  // The field makers read from the filled-in copy but write through the panel's own setSetting.
  // Ranges are given below only where they are special to the panel: comboAt runs from 20 to 1000
  // in steps of 10.
  const { slider, seg, toggle } = tableFields(fountainSettings, { ...panel, widget: shown });
  // Keeps its identity until the theme or a colour setting changes, so moving another slider, such
  // as density, hands the picker the same function. The tile of the chosen design is live even
  // when the picker does not ask for it. The picker knows ids as plain strings, hence the cast.
  const drawTile = useCallback(
    (id: string, live: boolean) => (
      <HeartDesignTile
        theme={id as LikeFountainThemeId}
        live={live || id === theme}
        {...{ colorMode, color1, color2 }}
      />
    ),
    [theme, colorMode, color1, color2],
  );
  // Serves both colour settings. In mode 'one' only color1 is shown, and in 'two' both are, with
  // color1 under another label; 'viewer' and 'random' show neither. A hidden colour stays stored
  // and returns with its mode.
  const color = (key: 'color1' | 'color2', label: string, value: string) => (
    <HexColorField label={label} value={value} onChange={picked => setSetting(key, picked, true)} />
  );
  return (
    <>
      <ThemePicker
        widget={widget}
        setSetting={setSetting}
        themes={likeFountainThemes()}
        name={translate('עיצוב הלבבות')}
        renderTile={drawTile}
      />
      <ButtonRow>
        <TestButton label={translate('10 לייקים')} onClick={test(10)} />
        <TestButton label={translate('סערת לייקים')} onClick={test(60)} />
        <TestButton label={translate('קומבו')} onClick={test(comboAt)} />
      </ButtonRow>
      <p className="small muted">
        {translate('הבדיקה מעיפה לבבות רק בקנבס של הסטודיו. שום דבר לא נשלח לשידור.')}
      </p>

      <SettingsSection open title={translate('לבבות')} reset={resetOf(panel, heartKeys)}>
        {slider('size', translate('גודל'))}
        {slider('density', translate('כמות¦amount'), {
          hint: translate('5 = לב אחד לכל לייק. כל צופה שלוחץ לייק מקבל לפחות לב אחד.'),
        })}
        {slider('avatars', translate('תמונות של הצופים'), {
          step: 5,
          show: inPercent,
          hint: translate('כמה מהלבבות יוצגו כתמונת הפרופיל של מי שלחץ לייק'),
        })}
        {slider('maxOnScreen', translate('מקסימום על המסך'), {
          step: 10,
          hint: translate('כשהמסך מלא, הלבבות הוותיקים נעלמים בעדינות כדי לפנות מקום'),
        })}
      </SettingsSection>

      <SettingsSection title={translate('תנועה')} reset={resetOf(panel, motionKeys)}>
        {seg('spawn', translate('מאיפה הלבבות יוצאים'), [
          ['random', translate('מכל הרוחב')],
          ['center', translate('מהמרכז')],
          ['edges', translate('מהצדדים')],
          ['right', translate('פינה ימנית')],
          ['left', translate('פינה שמאלית')],
        ])}
        {slider('rise', translate('גובה העלייה'), { show: inPercent })}
        {slider('speed', translate('מהירות'))}
        {slider('spread', translate('פיזור לצדדים'), { show: inPercent })}
        {slider('stagger', translate('פריסת לייקים'), {
          step: 0.5,
          show: inSeconds,
          hint: translate('הרבה לייקים בבת אחת עולים לאורך הזמן הזה, בזרם רציף במקום גוש אחד'),
        })}
      </SettingsSection>

      <SettingsSection title={translate('צבע')} reset={resetOf(panel, colorKeys)}>
        {seg('colorMode', translate('צבעי הלבבות'), [
          ['viewer', translate('צבע לכל צופה')],
          ['random', translate('אקראי')],
          ['one', translate('צבע אחד')],
          ['two', translate('שני צבעים')],
        ])}
        {colorMode === 'one' && color('color1', translate('צבע'), color1)}
        {colorMode === 'two' && color('color1', translate('צבע ראשון'), color1)}
        {colorMode === 'two' && color('color2', translate('צבע שני'), color2)}
        {heartLooks[theme].ownColors && (
          <p className="small muted">
            {translate('לעיצוב הזה יש צבעים משלו. הצבע משפיע רק על המסגרת של תמונות הצופים.')}
          </p>
        )}
      </SettingsSection>

      <SettingsSection title={translate('קומבו')} reset={resetOf(panel, comboKeys)}>
        {toggle(
          'combo',
          translate('פיצוץ לבבות על סערת לייקים'),
          translate('טבעת של לבבות מתפוצצת מהמרכז כשמגיעים הרבה לייקים תוך שתי שניות וחצי'),
        )}
        {combo && slider('comboAt', translate('כמה לייקים לפיצוץ'), { min: 20, max: 1000, step: 10 })}
      </SettingsSection>
      <ResetAllButton reset={resetOf(panel, [...heartKeys, ...motionKeys, ...colorKeys, ...comboKeys])} />
    </>
  );
}
