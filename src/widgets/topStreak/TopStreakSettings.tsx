/*
 * Draws the settings panel of the streak widget: theme, ranking, what shows between streaks, and
 * the transition. The controls for single settings come from streakTable, the same table
 * streakSettings reads, so a key used here must exist there. Clearing the streaks is different: it
 * changes no setting but sends an operation to the stats tracker and reports the outcome in a
 * toast.
 */
import { Button } from '@/core/kit/controls/Button';
import { toast } from '@/core/kit/windows/toast';
import { formatNumber } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { ButtonRow } from '@/overlay/editing/ButtonRow';
import { TransitionSettings } from '@/overlay/editing/look/TransitionSettings';
import { SettingsSection } from '@/overlay/editing/SettingsSection';
import { statsTrackerOp } from '@/overlay/editing/statsTrackerOp';
import { ThemePicker } from '@/overlay/editing/ThemePicker';
import { tableFields } from '@/overlay/editing/tableFields';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { streakSettings, streakTable } from './settings';
import { streakThemes, streakTransition } from './themes';
import { streakThresholds, streakTierLabels } from './tiers';

export default function TopStreakSettings(panel: SettingsPanelProps) {
  const { widget, setSetting } = panel;
  // The controls are bound to the table by key, so each one edits the setting named in its first
  // argument.
  const { toggle, slider, seg } = tableFields(streakTable, panel);
  // Read through the table and not from the raw settings, so the hint below also has a ranking to
  // show when none has been stored.
  const { tierBy } = streakSettings(widget.settings);
  // The first tier begins at 0, but a streak has at least one gift, so 0 is printed as 1: by count
  // the line reads 1 · 10 · 30 · 60 · 100 · 200, in the order of the tier labels.
  const thresholds = streakThresholds[tierBy].map(from => formatNumber(from || 1)).join(' · ');
  return (
    <>
      <ThemePicker widget={widget} themes={streakThemes()} setSetting={setSetting} />

      <SettingsSection open title={translate('דירוג הרצף')}>
        {seg(
          'tierBy',
          translate('הדרגה נקבעת לפי'),
          [
            ['count', translate('מספר המתנות ברצף')],
            ['coins', translate('שווי במטבעות')],
          ],
          <bdi dir="ltr">{`${streakTierLabels.join(' → ')}: ${thresholds}`}</bdi>,
        )}
        {slider('minCount', translate('רצף מוצג מ־'), { max: 50, show: count => `×${count}` })}
        {toggle('showUser', translate('שם ותמונה של השולח'))}
      </SettingsSection>

      <SettingsSection title={translate('בין רצפים')}>
        {seg('idle', translate('כשאין רצף שרץ עכשיו'), [
          ['best', translate('להציג את שיא השידור')],
          ['hide', translate('להסתיר')],
        ])}
        <ButtonRow>
          <Button size="sm" onClick={() => void clearStreaks()}>
            {translate('נקה רצפים ושיא')}
          </Button>
        </ButtonRow>
      </SettingsSection>

      <SettingsSection title={translate('כניסה ויציאה')}>
        <TransitionSettings widget={widget} setSetting={setSetting} defaults={streakTransition} />
      </SettingsSection>
    </>
  );
}

/**
 * Runs straight from the click, with no question asked first.
 */
async function clearStreaks(): Promise<void> {
  const { ok, message } = await statsTrackerOp('clear-streaks');
  // On failure the answer's own message is shown, and the general text only when that message is
  // missing or empty.
  if (ok) toast(translate('הרצפים והשיא נוקו'));
  else toast.error(message || translate('הניקוי נכשל. נסה שוב.'));
}
