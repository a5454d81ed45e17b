/*
 * Builds the settings panel of the last gift from sections that read the widget's settings and
 * write them back through `setSetting`. Two kinds of tests sit at the top: four buttons put a
 * named sample on the preview bus under this widget's id, and one sends a simulated gift event to
 * the stream. The queue and the sound have sections of their own, which get the same panel props.
 * The theme in force supplies what the settings leave open, such as the main colour and the
 * defaults of the transitions.
 */
import { Button } from '@/core/kit/controls/Button';
import { toast } from '@/core/kit/windows/toast';
import { translate } from '@/core/model/text/translate';
import { testViewer } from '@/core/model/viewers/testViewer';
import { ButtonRow } from '@/overlay/editing/ButtonRow';
import { HexColorField } from '@/overlay/editing/HexColorField';
import { TransitionSettings } from '@/overlay/editing/look/TransitionSettings';
import { SettingsSection } from '@/overlay/editing/SettingsSection';
import { settingFields } from '@/overlay/editing/settingFields';
import { resetOf } from '@/overlay/editing/settingsReset';
import { inPercent } from '@/overlay/editing/sliderValues';
import { TestButton } from '@/overlay/editing/TestButton';
import { ThemePicker } from '@/overlay/editing/ThemePicker';
import { tableFields } from '@/overlay/editing/tableFields';
import { simulateEvent } from '@/overlay/editing/testRequests';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { emitPreview } from './previewBus';
import { QueueSection } from './QueueSection';
import { SoundSection } from './SoundSection';
import { cardSettings, lastGiftAccent } from './settings';
import { lastGiftTheme, lastGiftThemes } from './themes';

/** Sets up the last gift: its look, how gifts wait for each other, and what they sound like. */
export default function LastGiftPanel(panel: SettingsPanelProps) {
  // The whole `panel` is kept besides these two, because the field helpers, the resets and the
  // nested sections take it as one.
  const { widget, setSetting } = panel;
  // The id goes along with each preview test, so a listener can tell which widget is meant.
  const { settings, id } = widget;
  // Free text comes from the general helper; the title is the one field here that uses it.
  const { text } = settingFields(widget, setSetting);
  // These helpers are bound to the table of card settings, so a key used with them below should be
  // one of that table. Keys of the queue and the sound belong to the tables in their own sections.
  const { toggle, seg, slider } = tableFields(cardSettings, panel);
  // Worked out anew from the settings at each render, so picking another theme changes the shown
  // colour at once, unless the streamer chose a colour.
  const theme = lastGiftTheme(settings);
  // Shared by the four size sliders, so that they move in the same steps and read alike.
  const percent = { step: 5, show: inPercent };
  // Each reset names its keys by hand, so a field added to a section must also be added to that
  // list to be reset with it. The title may hold 60 letters here, yet the card shortens it to 36
  // at most, and to 28 at size 0.5. The button for the design's colour appears only while a colour
  // is set; it writes an empty string, which hands the choice back to the theme.
  return (
    <>
      <ThemePicker widget={widget} themes={lastGiftThemes()} setSetting={setSetting} />
      <ButtonRow>
        <Button size="sm" variant="primary" icon="play" onClick={() => emitPreview(id, 'small')}>
          {translate('נסה מתנה')}
        </Button>
        <TestButton label={translate('נסה מתנה גדולה')} onClick={() => emitPreview(id, 'big')} />
        <TestButton label={translate('נסה קומבו')} onClick={() => emitPreview(id, 'combo')} />
        <TestButton label={translate('נסה הצפת מתנות')} onClick={() => emitPreview(id, 'burst')} />
      </ButtonRow>
      <p className="small muted">{translate('הבדיקות האלה מוצגות רק בתצוגה המקדימה כאן, לא בשידור.')}</p>
      <ButtonRow>
        <Button size="sm" variant="ghost" onClick={() => void testOnStream()}>
          {translate('בדיקה בשידור')}
        </Button>
      </ButtonRow>

      <SettingsSection
        open
        title={translate('טקסטים')}
        reset={resetOf(panel, ['title', 'showTitle', 'value', 'avatar'])}
      >
        {text('title', translate('כותרת'), {
          hint: translate('אפשר לכתוב כל כותרת, בכל שפה'),
          placeholder: translate('המתנה האחרונה'),
          max: 60,
        })}
        {toggle('showTitle', translate('הצג כותרת'))}
        {seg('value', translate('השווי מתחת לשם'), [
          ['total', translate('סה״כ מטבעות')],
          ['each', translate('מחיר × כמות')],
          ['none', translate('בלי')],
        ])}
        {toggle('avatar', translate('תמונת השולח'), translate('התמונה העגולה של הצופה ליד השם'))}
      </SettingsSection>

      <SettingsSection
        title={translate('גודל')}
        reset={resetOf(panel, ['size', 'artSize', 'titleSize', 'nameSize'])}
      >
        {slider('size', translate('גודל כללי'), percent)}
        {slider('artSize', translate('גודל המתנה'), percent)}
        {slider('titleSize', translate('גודל הכותרת'), percent)}
        {slider('nameSize', translate('גודל השם והשווי'), percent)}
        <p className="small muted">{translate('את הגופן בוחרים למטה, ב"המראה בשידור".')}</p>
      </SettingsSection>

      <SettingsSection title={translate('צבע')} reset={resetOf(panel, ['color'])}>
        <HexColorField
          label={translate('צבע ראשי')}
          hint={translate('כל הגוונים (ההילה, הקרניים והאותיות) נבנים מהצבע הזה')}
          value={lastGiftAccent(settings, theme)}
          onChange={color => setSetting('color', color, true)}
        >
          {settings.color ? (
            <Button size="sm" variant="ghost" onClick={() => setSetting('color', '')}>
              {translate('הצבע של העיצוב')}
            </Button>
          ) : null}
        </HexColorField>
      </SettingsSection>

      <QueueSection {...panel} />

      <SettingsSection title={translate('אנימציה')} reset={resetOf(panel, ['art', 'shake'])}>
        {seg(
          'art',
          translate('אנימציית טיקטוק של המתנה'),
          [
            ['big', translate('למתנות גדולות')],
            ['all', translate('לכל מתנה')],
            ['image', translate('רק תמונה')],
          ],
          translate('האנימציה המלאה של המתנה מטיקטוק במקום התמונה, כשהיא קיימת. "רק תמונה" חוסך במעבד'),
        )}
        {toggle(
          'shake',
          translate('רעידה במתנות ענק'),
          translate('הכרטיס לבדו רועד קלות במתנות של 500 מטבעות ומעלה'),
        )}
      </SettingsSection>

      <SettingsSection title={translate('לפני המתנה הראשונה')} reset={resetOf(panel, ['idle'])}>
        {seg(
          'idle',
          translate('מה רואים לפני שמגיעה מתנה'),
          [
            ['last', translate('המתנה האחרונה שנשמרה')],
            ['waiting', translate('"ממתין למתנה"')],
            ['hidden', translate('כלום')],
          ],
          translate('בשידור לא מוצגות מתנות לדוגמה, אף פעם'),
        )}
      </SettingsSection>

      <SoundSection {...panel} />

      <SettingsSection title={translate('כניסה ויציאה')}>
        <TransitionSettings widget={widget} setSetting={setSetting} defaults={theme} />
      </SettingsSection>
    </>
  );
}

/**
 * Unlike the preview tests, this goes through the server as an ordinary gift event. The button
 * doesn't wait for the promise, so the outcome shows as a toast.
 */
async function testOnStream(): Promise<void> {
  // One Rose for one coin, from a made-up viewer. A higher `minCoins` in the queue settings may
  // keep so cheap a gift off the card.
  const sent = await simulateEvent({ type: 'gift', user: testViewer(), gift: 'Rose', coins: 1, count: 1 });
  // Success alone is announced here, as the request helper has its own message for a failure.
  if (sent) toast(translate('נשלח אירוע בדיקה'));
}
