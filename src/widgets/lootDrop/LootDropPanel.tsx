/*
 * Lets a streamer set up the rounds and start or stop one by hand. Fields write single settings
 * through setSetting, while lootRules reads all of them back as the values that the start button
 * and the choice of visible fields rely on. The buttons do not touch settings: they send
 * operations to the host.
 */
import { useGameOp } from '@/core/games/useGameOp';
import { hostUnreachable } from '@/core/host/hostRequest';
import { Button } from '@/core/kit/controls/Button';
import { stringOr } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';
import { ButtonRow } from '@/overlay/editing/ButtonRow';
import { GlowLookLink } from '@/overlay/editing/look/GlowLookLink';
import { TransitionSettings } from '@/overlay/editing/look/TransitionSettings';
import { ResetAllButton } from '@/overlay/editing/ResetAllButton';
import { SettingsSection } from '@/overlay/editing/SettingsSection';
import { settingFields } from '@/overlay/editing/settingFields';
import { resetOf } from '@/overlay/editing/settingsReset';
import { inPercent, inSeconds } from '@/overlay/editing/sliderValues';
import { ThemePicker } from '@/overlay/editing/ThemePicker';
import { tableFields } from '@/overlay/editing/tableFields';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { defaultCommand, lootRules, lootSettings } from './rules';
import { lootTransition, lootViewSettings } from './settings';
import { lootThemes } from './themes';

/**
 * Read by the reset of the first section and by the reset of everything, so a setting that is
 * added to that section belongs in here, too.
 */
const startKeys = ['dropOn', 'minCoins'];
/**
 * The same for the section about the round. The size of the coins is in neither list and is named
 * only where everything is reset.
 */
const roundKeys = ['command', 'coinCount', 'limitPerViewer', 'duration'];

export default function LootDropPanel(panel: SettingsPanelProps) {
  const { widget, setSetting } = panel;
  const { settings } = widget;
  const { text } = settingFields(widget, setSetting, stringOr);
  // Both tables are merged, so one set of field makers serves the rules as well as the look.
  // Should a key ever be in both, the entry from lootViewSettings wins.
  const { slider, coins, seg } = tableFields({ ...lootSettings, ...lootViewSettings }, panel);
  // Stored settings may be raw text, and these are the values made from them: a stored '20.4' for
  // coinCount starts a round with 20 coins. minCoins is null when only the button starts rounds,
  // and its field is left out then.
  const rules = lootRules(settings);
  return (
    <>
      <RoundButtons coins={rules.coinCount} />
      <ThemePicker
        widget={widget}
        setSetting={setSetting}
        themes={lootThemes()}
        name={translate('עיצוב השלל')}
      />

      <SettingsSection open title={translate('מתי נופלים מטבעות')} reset={resetOf(panel, startKeys)}>
        {seg('dropOn', translate('מה מתחיל סבב'), [
          ['gift', translate('מתנה גדולה')],
          ['manual', translate('רק הכפתור')],
        ])}
        {rules.minCoins !== null &&
          coins(
            'minCoins',
            translate('מתנה מינימלית'),
            translate('מתנה בשווי הזה מפילה מטבעות; מתנה באמצע סבב מוסיפה עוד מטבעות'),
          )}
      </SettingsSection>

      <SettingsSection open title={translate('הסבב')} reset={resetOf(panel, roundKeys)}>
        {text('command', translate('מה הצופים כותבים'), {
          fallback: defaultCommand,
          hint: translate('למשל !grab או !תפוס'),
          max: 40,
        })}
        {slider('coinCount', translate('מטבעות בכל סבב'))}
        {slider('limitPerViewer', translate('כמה מטבעות צופה אחד יכול לתפוס'))}
        {slider('duration', translate('זמן לסבב'), {
          step: 5,
          show: inSeconds,
          hint: translate('מטבעות שלא נתפסו נעלמים בסוף הזמן'),
        })}
      </SettingsSection>

      <SettingsSection title={translate('מראה')}>
        {slider('coinSize', translate('גודל המטבעות'), { show: inPercent })}
        <TransitionSettings widget={widget} setSetting={setSetting} defaults={lootTransition} />
      </SettingsSection>
      <GlowLookLink />
      <ResetAllButton reset={resetOf(panel, [...startKeys, ...roundKeys, 'coinSize'])} />
    </>
  );
}

/**
 * The number of coins is sent along with the start, so the round gets what the panel works with at
 * that moment. Stopping sends an empty object.
 */
function RoundButtons({ coins }: { coins: number }) {
  // Both buttons share one operation runner, but only the start button shows that it is busy.
  const { busy, run } = useGameOp('lootDrop', hostUnreachable());
  return (
    <ButtonRow>
      <Button
        size="sm"
        variant="primary"
        icon="play"
        busy={busy}
        onClick={() => void run('start', { coins }, translate('המטבעות נופלים! הצופים יכולים לתפוס'))}
      >
        {translate('הפל מטבעות עכשיו')}
      </Button>
      <Button size="sm" icon="stop" onClick={() => void run('stop', {}, translate('הסבב נעצר'))}>
        {translate('עצור סבב')}
      </Button>
    </ButtonRow>
  );
}
