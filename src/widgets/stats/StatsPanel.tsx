/*
 * Lets the streamer arrange the figures, choose them, and reset the totals kept across streams.
 * What is shown comes from `statsSettings`, the same reading that the view uses, and changes go
 * back through `setSetting` or the field helpers. Some fields depend on others: the time window
 * needs `showDelta`, the seconds need the carousel, and the reset button needs `carry`. Resetting
 * is the one action that changes no setting; it goes to the tracker after a question.
 */
import { Button } from '@/core/kit/controls/Button';
import { SwitchRow } from '@/core/kit/controls/SwitchRow';
import { confirm } from '@/core/kit/windows/confirm';
import { toast } from '@/core/kit/windows/toast';
import { type StatsMetric, statsMetricList, statsShowKey } from '@/core/model/live/statsMetrics';
import { translate } from '@/core/model/text/translate';
import { ButtonRow } from '@/overlay/editing/ButtonRow';
import { SettingsSection } from '@/overlay/editing/SettingsSection';
import { settingFields } from '@/overlay/editing/settingFields';
import { inSeconds } from '@/overlay/editing/sliderValues';
import { statsTrackerOp } from '@/overlay/editing/statsTrackerOp';
import { ThemePicker } from '@/overlay/editing/ThemePicker';
import { tableFields } from '@/overlay/editing/tableFields';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { type DeltaWindow, deltaWindows, statsMetrics } from './metrics';
import { statsSettings, statsTable } from './settings';
import { statsThemes } from './themes';

/** Whose address says how its figures are arranged. */
const isOfLink = (id: string): boolean => id.startsWith('link-stats-');

export default function StatsPanel(panel: SettingsPanelProps) {
  const { widget, setSetting } = panel;
  // `layout` has no entry in `statsTable`, so its field is made by `settingFields`; the fields
  // below are made from the table and named by its keys.
  const layoutField = settingFields(widget, setSetting).seg;
  const { toggle, seg, slider } = tableFields(statsTable, panel);
  // These are the values as read, not the raw settings, so a field that hangs on one of them
  // follows what the view really does.
  const { layout, metrics, showDelta, carry } = statsSettings(widget.settings);
  // Where the widget's id begins with `link-stats-`, the choice of layout is left out, as it is
  // settled elsewhere. For a bar, the trend switch stays usable but carries a note saying which
  // layouts draw the curve.
  return (
    <>
      {!isOfLink(widget.id) &&
        layoutField('layout', translate('צורה'), {
          options: [
            ['bar', translate('פס')],
            ['carousel', translate('אחד בכל פעם')],
            ['tiles', translate('אריחים')],
          ],
        })}
      <ThemePicker widget={widget} themes={statsThemes()} setSetting={setSetting} />

      <SettingsSection open title={translate('מה מוצג')}>
        <p className="small muted">{translate('{0} נתונים נבחרו', metrics.length)}</p>
        {statsMetricList.map(metric => {
          // With likes and viewers on, both rows can be switched. Turn viewers off and
          // `metrics.length` is 1, so the likes row locks until another metric is on; rows that
          // are off stay free all the while.
          const isOn = metrics.includes(metric);
          return (
            <SwitchRow
              key={metric}
              title={statsMetrics()[metric].label}
              description={descriptionOf(metric)}
              checked={isOn}
              // Something has to be shown.
              disabled={isOn && metrics.length === 1}
              onChange={next => setSetting(statsShowKey(metric), next)}
            />
          );
        })}
        {toggle('showLabels', translate('שם ליד כל מספר'))}
        {toggle('compact', translate('מספרים מקוצרים'), translate('48.2K במקום 48,210'))}
      </SettingsSection>

      <SettingsSection title={translate('שינוי וקו מגמה')}>
        {toggle('showDelta', translate('כמה נוסף לאחרונה'), translate('למשל "+120 בדקה" ליד הלייקים'))}
        {showDelta &&
          seg(
            'deltaWindow',
            translate('בחלון של'),
            Object.entries(deltaWindows()) as [DeltaWindow, string][],
          )}
        {toggle(
          'spark',
          translate('קו מגמה של 30 הדקות האחרונות'),
          layout === 'bar' ? translate('מוצג באריחים ובאחד-בכל-פעם') : '',
        )}
        {layout === 'carousel' &&
          slider('carouselSec', translate('שניות לכל נתון'), {
            max: 30,
            show: inSeconds,
          })}
      </SettingsSection>

      <SettingsSection title={translate('בין שידורים')}>
        {toggle(
          'carry',
          translate('סכומים מצטברים מכל השידורים'),
          translate('לייקים, מתנות ועוקבים ממשיכים להצטבר גם בשידור הבא, עד שמאפסים'),
        )}
        {carry && (
          <ButtonRow>
            <Button size="sm" onClick={() => void resetLifetime()}>
              {translate('אפס את הסכומים המצטברים')}
            </Button>
          </ButtonRow>
        )}
      </SettingsSection>
    </>
  );
}

/**
 * Only the two rates need a word on the time they are taken from: the last hour for coins, the
 * last 60 seconds for likes. An empty string stands for no description.
 */
function descriptionOf(metric: StatsMetric): string {
  if (metric === 'coinsPerHour') return translate('לפי השעה האחרונה של השידור');
  return metric === 'likesPerMin' ? translate('הלייקים ב־60 השניות האחרונות') : '';
}

/**
 * Asks first, then has the tracker clear its totals, and tells how it went in a toast. The
 * widget's own settings stay as they are, so `carry` is still on afterwards and counting goes on
 * from the cleared totals.
 */
async function resetLifetime(): Promise<void> {
  const isSure = await confirm({
    title: translate('לאפס את הסכומים המצטברים?'),
    body: translate('הספירה מכל השידורים תתחיל מאפס. הנתונים של השידור הנוכחי לא נפגעים.'),
    confirmLabel: translate('אפס'),
    danger: true,
  });
  // Declining ends it here, with no request sent and no toast.
  if (!isSure) return;
  // A refusal comes back as `ok` being false. Its `message` is shown if there is one; an empty or
  // missing one falls back to the general text.
  const { ok, message } = await statsTrackerOp('reset-lifetime');
  if (ok) toast(translate('הסכומים המצטברים אופסו'));
  else toast.error(message || translate('האיפוס נכשל. נסה שוב.'));
}
