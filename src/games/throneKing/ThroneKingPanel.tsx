/*
 * Offers the theme, the title, the lines to show and the leading colour of a throne. The field
 * makers from settingFields are bound to the widget and to setSetting, so each call names just its
 * key, its label and its options. The button that clears the throne is the exception: it goes
 * through useThroneOps and leaves the settings alone.
 */
import { Button, buttonClass } from '@/core/kit/controls/Button';
import { stringOr } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';
import { ButtonRow } from '@/overlay/editing/ButtonRow';
import { SettingsSection } from '@/overlay/editing/SettingsSection';
import { settingFields } from '@/overlay/editing/settingFields';
import { ThemePicker } from '@/overlay/editing/ThemePicker';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { throneThemeList, throneThemes } from './themes';
import { useThroneOps } from './useThroneOps';

/** Sets up how the throne looks on the stream. Its rules stand on the games page. */
export default function ThroneKingPanel({ widget, setSetting }: SettingsPanelProps) {
  // An emptied title stays empty: then there is none.
  const { text, toggle, color } = settingFields(widget, setSetting, stringOr);
  // Clearing takes no argument, as it concerns the throne and not this widget's look. The click
  // doesn't wait for it; busy is what tells the button that it is going on.
  const { busy, clear } = useThroneOps();
  // The colour falls back to the accent of the theme in the settings, so picking another theme
  // changes that fallback too. The link changes only the hash, which leaves the page loaded.
  return (
    <>
      <ThemePicker
        widget={widget}
        themes={throneThemeList()}
        setSetting={setSetting}
        label={translate('הכס')}
      />
      <SettingsSection open title={translate('מה מוצג')}>
        {text('title', translate('כותרת'), {
          fallback: translate('מלך הכס'),
          hint: translate('ריק: בלי כותרת'),
          max: 40,
        })}
        {toggle('showReign', translate('כמה זמן המלך שולט'), { description: translate('"שולט כבר 02:15"') })}
        {toggle('showChallenger', translate('כמה חסר למקום השני'), {
          description: translate('"דנה צריכה עוד 120 כדי לעקוף": מה שגורם לשלוח עוד מתנה'),
        })}
        {toggle('showHint', translate('שורת הסבר לצופים'))}
        {color('accent', translate('צבע מוביל'), { fallback: throneThemes(widget.settings).accent })}
      </SettingsSection>
      <ButtonRow>
        <Button size="sm" busy={busy} onClick={() => void clear()}>
          {translate('לפנות את הכס')}
        </Button>
        <a className={buttonClass('ghost', 'sm')} href="#/games">
          {translate('סבבים, מתנת מינימום ואוטומציות ←')}
        </a>
      </ButtonRow>
    </>
  );
}
