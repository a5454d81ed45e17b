/*
 * Builds the settings form from the widget's stored settings, and sends what is picked back
 * through setSetting. The stored settings are first read into a look, which decides which fields
 * appear: rotator fields only for the rotator, bar fields only for the bar. Shape, number, text
 * and colour fields stand outside these sections and serve every mode. Hiding a section writes
 * nothing, so its values are still there when the streamer returns to that mode.
 */
import { translate } from '@/core/model/text/translate';
import { plainFonts } from '@/overlay/editing/fonts/PlainFontField';
import { ResetAllButton } from '@/overlay/editing/ResetAllButton';
import { SettingsSection } from '@/overlay/editing/SettingsSection';
import { settingFields } from '@/overlay/editing/settingFields';
import { resetOf } from '@/overlay/editing/settingsReset';
import { inPercent, inSeconds } from '@/overlay/editing/sliderValues';
import { ThemePicker } from '@/overlay/editing/ThemePicker';
import { tableFields } from '@/overlay/editing/tableFields';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { ChallengeColors } from './panel/ChallengeColors';
import { ShownChallenges } from './panel/ShownChallenges';
import { tileShape } from './rules';
import { challengeSettings, giftChallengeSettings } from './settings';
import { colorKeys, giftChallengeThemes } from './themes';

/**
 * What the reset button at the end blanks, so that the design decides again. Choices about what is
 * shown, such as mode, showTitle or celebrate, are left out on purpose of the list and survive a
 * reset. A new setting that a design can supply has to be added here, or the button will pass it
 * over.
 */
const giftChallengeResetKeys = [
  ...colorKeys,
  'font',
  'tile',
  'format',
  'compact',
  'giftSize',
  'textSize',
  'barHeight',
  'barDir',
] as const;

/**
 * Laid over the widget's settings in the theme picker, so that each tile shows the colours and
 * font of its own design. Without it an accent of #123456 chosen by the streamer would tint every
 * tile alike.
 */
const ofTheme = { ...Object.fromEntries(colorKeys.map(key => [key, ''])), font: '' };

/** Chooses which of the streamer's challenges a widget shows, and how; they are made on a page of their own. */
export default function GiftChallengesPanel(panel: SettingsPanelProps) {
  const { widget, setSetting } = panel;
  // Holds the settings as read, not as stored; raw values are still used for the tiles of the
  // picker, where the theme is exchanged before reading.
  const look = giftChallengeSettings(widget.settings);
  const { select } = settingFields(widget, setSetting);
  // These fields take challengeSettings as their table, so a key used below has to exist there.
  // The interval slider sets its own upper end of 30 seconds.
  const { seg, toggle, slider } = tableFields(challengeSettings, panel);
  // The empty value comes first and means the font of the design, whose name is filled into the
  // label. The others serve as both value and label.
  const fonts: [font: string, label: string][] = [
    ['', translate('של העיצוב ({0})', look.theme.font)],
    ...plainFonts.map((font): [string, string] => [font, font]),
  ];
  // The picker's tiles turn to single mode with no fixed challenge, but the shape is worked out
  // from the present look first, so they keep the shape in use now. The number formats are four
  // views of one state: 18 of 50 is 36 percent, with 32 left. Inside the sections the style
  // narrows the fields further: transition needs the classic rotator, autoFit and marquee the
  // classic bar.
  return (
    <>
      <ShownChallenges {...panel} mode={look.mode} />
      <ThemePicker
        widget={widget}
        themes={giftChallengeThemes()}
        setSetting={setSetting}
        // One challenge shows a look best, and its own colours say most about it.
        tileSettings={theme => ({
          ...widget.settings,
          ...ofTheme,
          theme,
          mode: 'single',
          challengeId: '',
          tile: tileShape(look),
        })}
      />
      {seg('tile', translate('צורה'), [
        ['auto', translate('אוטומטי')],
        ['stack', translate('כרטיס גבוה')],
        ['card', translate('כרטיס רחב')],
        ['ring', translate('טבעת')],
        ['line', translate('שורה')],
        ['orb', translate('בועת נוזל')],
        ['gauge', translate('מד מהירות')],
      ])}
      {seg('format', translate('איך המספר נראה'), [
        ['of', '18/50'],
        ['count', '18'],
        ['percent', '36%'],
        ['left', translate('32 נותרו')],
      ])}
      {toggle('compact', translate('מספרים מקוצרים'), translate('3.2K במקום 3,200'))}
      {toggle('showTitle', translate('כותרת'))}
      {toggle('showGift', translate('תמונת המתנה'))}
      {toggle('showBar', translate('פס התקדמות'))}
      {toggle('showBadge', translate('כמה פעמים הושלם'), translate('תג ×2 בפינה אחרי שהאתגר הושלם פעמיים'))}
      {toggle(
        'celebrate',
        translate('חגיגה כשמגיעים ליעד'),
        translate('טבעת, ניצוצות ו"הושלם!" פעם אחת, על האתגר שהושלם'),
      )}
      {toggle(
        'animated',
        translate('האנימציה של TikTok כשהמתנה נשלחת'),
        translate('מתנה שיש לה אנימציה מתעוררת לרגע ואז חוזרת לתמונה'),
      )}
      {slider('giftSize', translate('גודל המתנה'), {
        step: 5,
        show: inPercent,
      })}
      {slider('textSize', translate('גודל הטקסט'), {
        step: 5,
        show: inPercent,
      })}
      {slider('barHeight', translate('עובי הפס'), {
        step: 10,
        show: inPercent,
      })}
      {seg('barDir', translate('כיוון מילוי הפס'), [
        ['auto', translate('לפי השפה')],
        ['ltr', translate('משמאל לימין')],
        ['rtl', translate('מימין לשמאל')],
      ])}
      {select('font', translate('גופן'), { options: fonts })}
      <ChallengeColors {...panel} theme={look.theme} />

      {look.mode === 'rotator' && (
        <SettingsSection open title={translate('מתחלפים')}>
          {seg('rotStyle', translate('סגנון המתחלפים'), [
            ['classic', translate('כרטיס אחד')],
            ['deck', translate('חפיסת קלפים')],
            ['ticker', translate('מבזק חדשות')],
          ])}
          {slider('interval', translate('כמה זמן כל אתגר'), {
            max: 30,
            show: inSeconds,
          })}
          {look.rotStyle === 'classic' &&
            select('transition', translate('מעבר'), {
              options: [
                ['fade', translate('דהייה')],
                ['slide', translate('החלקה לצד')],
                ['up', translate('החלקה למעלה')],
                ['zoom', translate('זום')],
                ['flip', translate('היפוך')],
              ],
            })}
          {toggle(
            'pager',
            translate('נקודות למטה'),
            translate('כמה אתגרים יש, ואיזה מוצג. הנקודה הפעילה מתמלאת עד המעבר'),
          )}
          {toggle(
            'jump',
            translate('קפיצה לאתגר שזז'),
            translate('מתנה שנשלחה לאתגר אחר מביאה אותו מיד למסך'),
          )}
        </SettingsSection>
      )}

      {look.mode === 'bar' && (
        <SettingsSection open title={translate('כולם בשורה')}>
          {seg('barStyle', translate('סגנון השורה'), [
            ['classic', translate('כרטיסים בשורה')],
            ['lanes', translate('מסלולי מרוץ')],
            ['tubes', translate('מבחנות')],
          ])}
          {look.barStyle === 'classic' && (
            <>
              {toggle(
                'autoFit',
                translate('הקטנה כדי שייכנס'),
                translate('השורה קטנה עד שכל האתגרים נכנסים במסגרת'),
              )}
              {toggle(
                'marquee',
                translate('גלילה כשאין מקום'),
                translate('כשהשורה ארוכה מדי היא נעה לאט במקום להיות זעירה'),
              )}
            </>
          )}
          {slider('gap', translate('רווח בין האתגרים'), { step: 2 })}
        </SettingsSection>
      )}
      <ResetAllButton reset={{ ...resetOf(panel, giftChallengeResetKeys, {}), blank: true }} />
    </>
  );
}
