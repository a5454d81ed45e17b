/*
 * Lets the streamer pick the boss's theme, set the look of the battle, and try it out with four
 * buttons. The theme and the look are written to the widget's settings, while the buttons send
 * orders to the real battle. Pictures in the theme picker copy the current settings and switch off
 * what would not fit, without changing the widget itself.
 */
import { Button } from '@/core/kit/controls/Button';
import { translate } from '@/core/model/text/translate';
import { ButtonRow } from '@/overlay/editing/ButtonRow';
import { SettingsSection } from '@/overlay/editing/SettingsSection';
import { ThemePicker } from '@/overlay/editing/ThemePicker';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { BossLookFields } from './BossLookFields';
import { bossControls, useBossControls } from './controls';
import { bossThemes } from './themes';

/** Sets up how the battle looks on the stream, with the real boss at hand. Its rules stand on the games page. */
export default function BossBattleSettings({ widget, setSetting }: SettingsPanelProps) {
  // One busy flag serves all four buttons, so an order under way shows on each of them and not
  // just on the one pressed.
  const { busy, order } = useBossControls();
  // Each control brings its icon and is handed to order as a whole. The button texts are written
  // here, so the 500 in the first one is not read from the control and has to be kept in step by
  // hand.
  const { damage, kill, revive, reset } = bossControls();
  return (
    <>
      <ThemePicker
        widget={widget}
        themes={bossThemes()}
        setSetting={setSetting}
        label={translate('הבוס')}
        // Small pictures have room for the boss alone.
        tileSettings={theme => ({
          ...widget.settings,
          theme,
          topCount: 0,
          showHint: false,
          showNumbers: false,
          showCallout: false,
        })}
      />
      <BossLookFields widget={widget} setSetting={setSetting} />
      <SettingsSection open title={translate('בדיקה ושליטה')}>
        <p className="small dim">
          {translate('הכפתורים פועלים על הבוס האמיתי: מה שרואים כאן זה מה שהשידור יראה.')}
        </p>
        <ButtonRow>
          <Button size="sm" icon={damage.icon} busy={busy} onClick={() => order(damage)}>
            {translate('פגיעה של 500')}
          </Button>
          <Button size="sm" icon={kill.icon} busy={busy} onClick={() => order(kill)}>
            {translate('הבס את הבוס')}
          </Button>
          <Button size="sm" variant="ghost" icon={revive.icon} busy={busy} onClick={() => order(revive)}>
            {translate('החייה')}
          </Button>
          <Button size="sm" variant="ghost" icon={reset.icon} busy={busy} onClick={() => order(reset)}>
            {translate('מגל 1')}
          </Button>
        </ButtonRow>
        <a className="small" href="#/games">
          {translate('חיים, גלים, נזק ומכות קריטיות: חוקי הקרב במסך המשחקים ←')}
        </a>
      </SettingsSection>
    </>
  );
}
