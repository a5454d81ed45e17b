/*
 * Edits the settings that the social widget reads: its look, an account and colour for each
 * network, the button's words and the seconds per account. The panel keeps no state of its own;
 * values come from the widget's settings and go back through `setSetting`, under keys built by the
 * same helpers that the rules use for reading. The look chosen at the top decides what else
 * appears: a hint for 'iris' and button fields for 'pill'.
 */
import { TextField } from '@/core/forms/TextField';
import { Button } from '@/core/kit/controls/Button';
import { colorOr, stringOr } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';
import { ButtonRow } from '@/overlay/editing/ButtonRow';
import { SettingsSection } from '@/overlay/editing/SettingsSection';
import { inSeconds } from '@/overlay/editing/sliderValues';
import { ThemePicker } from '@/overlay/editing/ThemePicker';
import { tableFields } from '@/overlay/editing/tableFields';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { colorKeyOf, ctaKeyOf, type SocialPlatform, socialPlatforms } from './platforms';
import { socialSettings } from './rules';
import { socialTheme, socialThemes } from './themes';
import './SocialPanel.css';

/** Sets up which accounts of the streamer take turns, and in which colours. */
export default function SocialPanel(panel: SettingsPanelProps) {
  const { widget, setSetting } = panel;
  // The resolved look, not the stored text, so a widget with none stored is treated as 'classic'
  // here just as in the view.
  const design = socialTheme(widget.settings).id;
  // The slider is built from the same table that the view reads, which keeps its range of 2 to 60
  // seconds in one place.
  const { slider } = tableFields(socialSettings, panel);
  // Writes the standard colours out instead of clearing the stored ones. Afterwards the widget
  // holds a colour for each network, and a later change in the platform table won't reach it.
  const resetColors = () => {
    for (const platform of socialPlatforms()) setSetting(colorKeyOf(platform), platform.color);
  };
  return (
    <>
      <ThemePicker widget={widget} themes={socialThemes()} fallback="classic" setSetting={setSetting} />
      {design === 'iris' && (
        <p className="small muted">
          {translate('העין נראית הכי טוב כשהווידג׳ט נמוך ורחב, והניצוצות יוצאים ממנו החוצה.')}
        </p>
      )}

      <SettingsSection open title={translate('הרשתות שלך')}>
        <p className="small muted">
          {translate('כתוב את השם שלך בכל רשת שתרצה להציג. רשת בלי שם לא מופיעה.')}
        </p>
        {socialPlatforms().map(platform => (
          <Account
            key={platform.key}
            platform={platform}
            hasButton={design === 'pill'}
            {...{ widget, setSetting }}
          />
        ))}
        <ButtonRow>
          <Button size="sm" onClick={resetColors}>
            {translate('החזר את הצבעים המקוריים')}
          </Button>
        </ButtonRow>
      </SettingsSection>

      <SettingsSection title={translate('זמנים')}>
        {slider('seconds', translate('שניות לכל רשת'), {
          show: inSeconds,
        })}
      </SettingsSection>
    </>
  );
}

interface AccountProps extends Pick<SettingsPanelProps, 'widget' | 'setSetting'> {
  platform: SocialPlatform;
  /** The design has a button beside the account. */
  hasButton: boolean;
}

function Account({ platform, hasButton, widget: { settings }, setSetting }: AccountProps) {
  const { key, name, color, cta } = platform;
  // Shown as stored, without trimming; `socialItems` trims when it builds the accounts. Emptying
  // the field hides the button's field, but its words stay in the settings and return with the
  // account. The placeholder there is the network's own `cta`, which is also what `buttonText`
  // falls back to.
  const account = stringOr(settings[key], '');
  return (
    <div className="social-account">
      <input
        type="color"
        aria-label={translate('צבע {0}', name)}
        value={colorOr(settings[colorKeyOf(platform)], color)}
        onChange={event => setSetting(colorKeyOf(platform), event.target.value, true)}
      />
      <TextField
        label={name}
        value={account}
        onChange={text => setSetting(key, text, true)}
        placeholder={key === 'website' ? 'www.example.com' : '@username'}
        maxLength={80}
        dir="ltr"
      />
      {hasButton && account && (
        <TextField
          label={translate('כפתור')}
          value={stringOr(settings[ctaKeyOf(platform)], '')}
          onChange={text => setSetting(ctaKeyOf(platform), text, true)}
          placeholder={cta}
          maxLength={16}
        />
      )}
    </div>
  );
}
