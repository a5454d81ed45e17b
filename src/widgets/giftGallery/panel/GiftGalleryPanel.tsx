/*
 * Builds the whole settings form from the widget's stored settings at each render and writes every
 * change back through setSetting, so it keeps no copy that could fall behind. The source decides
 * much of the form: the automatic one shows the state of the sync and the texts for taking over a
 * gift, while the manual one shows the week's progress and opens the list of gifts. The chosen
 * design supplies the colours and the font for whatever the streamer hasn't set. Tests run either
 * in the preview beside the panel or, through the server, on the open overlays.
 */
import { ChoiceField } from '@/core/forms/ChoiceField';
import { Button } from '@/core/kit/controls/Button';
import { Notice } from '@/core/kit/Notice';
import { normalizeGiftName, parseGiftGoals, serializeGiftGoals } from '@/core/model/gifts/giftGoals';
import { colorOr, nonEmptyOr } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';
import { ButtonRow } from '@/overlay/editing/ButtonRow';
import { PlainFontField } from '@/overlay/editing/fonts/PlainFontField';
import { GallerySyncRow } from '@/overlay/editing/gallerySync/GallerySyncRow';
import { useGallerySync } from '@/overlay/editing/gallerySync/useGallerySync';
import { HexColorField } from '@/overlay/editing/HexColorField';
import { HighlightReset } from '@/overlay/editing/HighlightReset';
import { SettingsSection } from '@/overlay/editing/SettingsSection';
import { settingFields } from '@/overlay/editing/settingFields';
import { inPercent } from '@/overlay/editing/sliderValues';
import { TestButton } from '@/overlay/editing/TestButton';
import { tableFields } from '@/overlay/editing/tableFields';
import { sendDemo } from '@/overlay/editing/testRequests';
import { useGifts } from '@/overlay/gifts';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { type GallerySourceMode, gallerySourceMode, galleryTable } from '../settings';
import { galleryTestBurst } from '../testBurst';
import { galleryTheme } from '../themes';
import { GalleryListEditor } from './GalleryListEditor';
import { GalleryThemePicker } from './GalleryThemePicker';
import { type GalleryProgress, useGalleryProgress } from './useGalleryProgress';

/**
 * The label beside a slider's value: 8 is shown as 8 followed directly by the short word for
 * seconds.
 */
const seconds = (value: number) => `${value}${translate('שנ׳')}`;

/** Sets up the gift gallery: where its gifts come from, its design, and what it says of them. */
export default function GiftGalleryPanel(panel: SettingsPanelProps) {
  const { widget, setSetting } = panel;
  const { settings } = widget;
  // Everything below goes by this mode and not by the stored text. A widget with no source stored
  // counts as automatic.
  const source = gallerySourceMode(settings.source);
  const isAuto = source === 'auto';
  // Its id marks the chosen tile, and its colours and font stand in for settings that are empty.
  const theme = galleryTheme(settings);
  // The list is stored as text, so it is parsed here and serialized again on each change; the two
  // functions have to stay in step. It is needed in automatic mode too, where the same editor sets
  // up the list shown until the first sync.
  const goals = parseGiftGoals(settings.gallery);
  const { gifts } = useGifts();
  // The status may still be missing, and then `status?.available` is neither true nor false. The
  // explanation for the automatic source needs a true value and the button that switches to the
  // manual list needs exactly false, so neither flashes up before the answer is there.
  const [status, refresh] = useGallerySync();
  // Shown for the manual source only, and left out as long as there are no figures.
  const progress = useGalleryProgress();
  const { seg, text } = settingFields(widget, setSetting);
  // Toggles and sliders are tied to galleryTable, so the calls below name just the setting and its
  // label, with no range or default. A new setting of this kind needs its entry in the table
  // first.
  const { toggle, slider } = tableFields(galleryTable, panel);
  // Shows the streamer's own colour, or else that of the design. With accent set to #112233 the
  // field shows that; once another design is picked the setting is emptied and the field shows the
  // accent of the new design.
  const color = (key: string, label: string, ofDesign: string) => (
    <HexColorField
      label={label}
      value={colorOr(settings[key], ofDesign)}
      onChange={picked => setSetting(key, picked, true)}
    />
  );
  // The text is the message for success. If the request fails a message says so instead, so the
  // button needn't wait for the result. The other test button calls galleryTestBurst with this
  // widget's id and reaches the preview alone.
  const testOnAir = () => sendDemo('giftGallery', translate('הבדיקה מתנגנת בכל הלינקים הפתוחים'));

  // Some parts depend on settings that may be unset. The takeover toggle checks `showLit !==
  // true`, so unset counts as off and the toggle is there; lit gifts that are all shown anyway
  // make it pointless. The length of the celebration checks `celebrate !== false`, so unset counts
  // as on. Keep these in line with the defaults in the table. The section with the list has the
  // source as its key: a switch of source mounts it afresh, open for manual and closed for
  // automatic, whatever was folded before.
  return (
    <>
      <ChoiceField<GallerySourceMode>
        label={translate('מקור הגלריה')}
        options={[
          ['auto', translate('אוטומטי מ-TikTok (מומלץ)')],
          ['manual', translate('ידני')],
        ]}
        value={source}
        onChange={picked => setSetting('source', picked)}
      />
      {(!isAuto || status?.available) && (
        <Notice>
          <b>{translate('מאיפה המספרים')}</b>{' '}
          {isAuto
            ? translate(
                'TAVRO קורא מ-TikTok את הגלריה שלך: המתנות, היעדים, מי הדליק כל מתנה, הליגה ומתי השבוע מתאפס. בין סנכרון לסנכרון כל מתנה מהגלריה שנשלחת בשידור מזיזה את הטבעת מיד, והסנכרון הבא מאשר.',
              )
            : translate(
                'TAVRO סופר את המתנות של כל צופה מיום שני ב-00:00 (UTC) עד סוף השבוע, גם בין שידורים. מתנה נדלקת כשצופה אחד שלח אותה כמספר שנקבע לה. את הגלריה של TikTok אי אפשר לקרוא ישירות, לכן בוחרים כאן את המתנות והיעדים כמו שהם מופיעים אצלך.',
              )}
        </Notice>
      )}
      {isAuto && <GallerySyncRow status={status} refresh={refresh} />}
      {/* Nothing is on the stream meanwhile, and no sync will change that. */}
      {isAuto && !nonEmptyOr(settings.gallery, '') && status?.available === false && (
        <ButtonRow>
          <Button variant="primary" size="sm" onClick={() => setSetting('source', 'manual')}>
            {translate('הצג את הרשימה הידנית בשידור')}
          </Button>
        </ButtonRow>
      )}
      {!isAuto && progress && <p className="small muted">{progressText(progress, goals)}</p>}

      <GalleryThemePicker theme={theme.id} setSetting={setSetting} />
      <ButtonRow>
        <Button variant="primary" size="sm" icon="play" onClick={() => galleryTestBurst(widget.id)}>
          {translate('בדיקה בתצוגה')}
        </Button>
        <TestButton label={translate('בדיקה בשידור')} onClick={() => void testOnAir()} />
      </ButtonRow>
      <p className="small muted">
        {translate('צופה לבדיקה שולח את המתנה שמוצגת עד שהיא נדלקת, עם החגיגה. המספרים האמיתיים לא משתנים.')}
      </p>

      <SettingsSection
        key={source}
        open={!isAuto}
        title={isAuto ? translate('רשימה ידנית (כשאין סנכרון)') : translate('המתנות בגלריה')}
      >
        <p className="small muted">
          {isAuto
            ? translate('מוצגת רק כל עוד הגלריה מ-TikTok לא סונכרנה, למשל לפני ההתחברות.')
            : translate(
                'כמו בגלריה שלך ב-TikTok: לכל מתנה כמה פעמים צופה אחד צריך לשלוח אותה השבוע כדי להדליק אותה.',
              )}
        </p>
        <GalleryListEditor
          goals={goals}
          gifts={gifts}
          onChange={list => setSetting('gallery', serializeGiftGoals(list))}
        />
      </SettingsSection>

      <SettingsSection open title={translate('סדר והחלפה')}>
        {seg('order', translate('איזו מתנה מוצגת קודם'), {
          options: [
            ['closest', translate('הכי קרובה')],
            ['cheapest', translate('הכי זולה להשלמה')],
            ['price', translate('לפי מחיר')],
            ['custom', translate('לפי הרשימה')],
            ['random', translate('אקראי')],
          ],
        })}
        {slider('cycleSec', translate('שניות לכל מתנה'), { show: seconds })}
        {toggle(
          'focusOnSend',
          translate('קפיצה למתנה שנשלחה עכשיו'),
          translate('מי ששולח מתנה מהגלריה רואה מיד את הטבעת שלה זזה'),
        )}
        {toggle(
          'showLit',
          translate('הצג גם מתנות שכבר הודלקו'),
          translate('אחרי המתנות שעוד לא הודלקו, עם השם של מי שהדליק'),
        )}
        {isAuto &&
          settings.showLit !== true &&
          toggle(
            'showTakeover',
            translate('מתנות שאפשר לקחת'),
            translate(
              'מתנה שהודלקה עדיין אפשר לקחת: מי ששולח יותר ממי שמחזיק בה לוקח אותה. היא מוצגת עם המחזיק וכמה צריך כדי לקחת',
            ),
          )}
      </SettingsSection>

      <SettingsSection title={translate('טקסטים')}>
        {text('title', translate('כותרת'), {
          placeholder: translate('גלריית המתנות'),
          hint: translate('ריק: "הגלריה של" ושם הערוץ, או "גלריית המתנות"'),
        })}
        {toggle('ownerTitle', translate('שם הערוץ בכותרת'), translate('כשהכותרת ריקה'))}
        {text('ctaMany', translate('קריאה לפעולה'), {
          placeholder: translate('עוד {count} × {gift} ומדליקים!'),
          hint: translate('{gift} – שם המתנה · {count} – כמה עוד חסר · {coins} – כמה מטבעות זה'),
        })}
        {text('ctaOne', translate('קריאה לפעולה כשחסרה מתנה אחת'), {
          placeholder: translate('רק עוד {gift} ומדליקים!'),
        })}
        {isAuto &&
          text('ctaTakeover', translate('קריאה לפעולה במתנה שאפשר לקחת'), {
            placeholder: translate('{count} × {gift} ולוקחים אותה!'),
            hint: translate('{name} – מי שמחזיק במתנה · {count} – כמה צריך לשלוח · {coins} – כמה מטבעות זה'),
          })}
        {isAuto
          ? text('league', translate('ליגה (עוקף את TikTok)'), {
              placeholder: 'A3',
              hint: translate('ריק: הליגה שלך מ-TikTok. כתוב ליגה, למשל A3, כדי להציג אותה במקום.'),
            })
          : text('league', translate('ליגה (לא חובה)'), {
              placeholder: 'A3',
              hint: translate('הליגה שלך ב-TikTok, למשל A3. ריק: בלי תג ליגה'),
            })}
      </SettingsSection>

      <SettingsSection title={translate('מה מוצג')}>
        {toggle('showCounter', translate('מונה מתנות שהודלקו'))}
        {toggle('showProgress', translate('כמה נשלחו מתוך היעד'))}
        {toggle('showLeader', translate('מי מוביל במתנה'))}
        {toggle('showCta', translate('קריאה לפעולה'))}
        {toggle('showCoins', translate('כמה מטבעות חסרים להדלקה'))}
        {toggle('showCountdown', translate('ספירה לאחור עד האיפוס השבועי'))}
        {toggle(
          'celebrate',
          translate('חגיגה כשמתנה נדלקת'),
          translate('המתנה, התמונה והשם של מי שהדליק, וגם כשמישהו לוקח מתנה ממי שהחזיק בה'),
        )}
        {settings.celebrate !== false && slider('celebrateSec', translate('אורך החגיגה'), { show: seconds })}
      </SettingsSection>

      <SettingsSection title={translate('צבעים וגופן')}>
        {color('accent', translate('צבע הזוהר והטבעת'), theme.accent)}
        {color('counterColor', translate('צבע המספרים'), theme.counter)}
        {color('titleColor', translate('צבע הכותרת'), theme.title)}
        {color('nameColor', translate('צבע שם המתנה'), theme.nameColor)}
        <PlainFontField
          value={nonEmptyOr(settings.font, theme.font)}
          onChange={picked => setSetting('font', picked)}
        />
        {slider('giftOpacity', translate('שקיפות המתנה'), {
          show: inPercent,
        })}
        {toggle('border', translate('מסגרת בצבע הזוהר'))}
      </SettingsSection>

      <HighlightReset
        highlight="gift-gallery"
        label={translate('אפס את הגלריה של השבוע')}
        question={{
          title: translate('לאפס את הגלריה של השבוע?'),
          body: translate('כל המתנות יחזרו להיות כבויות והספירה תתחיל מאפס.'),
          confirmLabel: translate('אפס'),
        }}
        done={translate('הגלריה של השבוע אופסה')}
      />
    </>
  );
}

/**
 * Two sentences for the manual source: whether TikTok has confirmed lit gifts this week or they
 * are counted here, and how many gifts of the list have been sent at all. The second is about
 * sending, not about reaching the goal: a gift sent once of ten times already counts.
 */
function progressText(
  { gifts, tiktokSignals }: GalleryProgress,
  goals: ReturnType<typeof parseGiftGoals>,
): string {
  // Goes through the list and not through the figures, so gifts that were sent but aren't in the
  // gallery don't count.
  const sent = goals.filter(({ gift }) => {
    // The figures are kept under normalized names, while the list holds the spelling that is
    // shown.
    const key = normalizeGiftName(gift);
    // A gift nobody has sent may have no entry, and reading its leaders would throw. Object.hasOwn
    // also rules out names such as "constructor", which a plain lookup would find on every object.
    // An entry with no leaders counts as not sent.
    return Object.hasOwn(gifts, key) && gifts[key]!.leaders.length > 0;
  });
  const signals = tiktokSignals
    ? translate('השבוע TikTok כבר אישר הדלקות בעצמו.')
    : translate('השבוע ההדלקות נספרות ב-TAVRO (TikTok עוד לא שלח אישור).');
  // With three gifts in the list and leaders for one of them, this says 1 of 3; an empty list
  // gives 0 of 0.
  return `${signals} ${translate('{0} מתוך {1} המתנות בגלריה כבר קיבלו שליחות השבוע.', sent.length, goals.length)}`;
}
