/*
 * Draws the settings that party games have in common and holds no state itself. What it shows
 * comes from the widget, settled against the game's themes by `playLook` or read by the helpers of
 * `settingFields`; what the streamer changes goes out through `setSetting` and comes back as a new
 * widget. A game adds its own controls as children and whole sections as `extra`.
 */
import type { ReactNode } from 'react';
import { SliderField } from '@/core/forms/SliderField';
import { Button } from '@/core/kit/controls/Button';
import { jumpTo } from '@/core/links/jumpTarget';
import { type GameKind, gameNames } from '@/core/model/games/gameNames';
import { translate } from '@/core/model/text/translate';
import { ButtonRow } from '@/overlay/editing/ButtonRow';
import { TransitionSettings } from '@/overlay/editing/look/TransitionSettings';
import { SettingsSection } from '@/overlay/editing/SettingsSection';
import { settingFields } from '@/overlay/editing/settingFields';
import { TestButton } from '@/overlay/editing/TestButton';
import { ThemePicker } from '@/overlay/editing/ThemePicker';
import { sendDemo } from '@/overlay/editing/testRequests';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { playLook } from './themes';
import type { PartyGame } from './usePartyOverlay';

/**
 * Only the two parts of a game that don't depend on its state are asked for, so any party game
 * fits, whatever its state looks like.
 */
interface GameLookPanelProps extends Pick<SettingsPanelProps, 'widget' | 'setSetting'> {
  game: Pick<PartyGame<never>, 'themes' | 'transition'>;
  /** What the streamer calls the time that a finished game stays; absent for games without such a time. */
  holdLabel?: string;
  /** Nobody wins it, so it never throws confetti. */
  hasNoWinner?: boolean;
  /** Further sections. */
  extra?: ReactNode;
  /** The game's own controls among those of what is shown. */
  children?: ReactNode;
}

/** The settings panel of every party game: how it looks on the stream. It is played on the games page. */
export function GameLookPanel({
  widget,
  setSetting,
  game: { themes, transition },
  holdLabel,
  hasNoWinner = false,
  extra,
  children,
}: GameLookPanelProps) {
  // The cast is a promise of the caller: with a widget that is no game, `gameNames[kind]` would be
  // undefined and the button to the games page would throw.
  const kind = widget.kind as GameKind;
  // The controls below show these settled values, not the raw settings. The text size is a factor
  // here and a percentage in the setting: 1.15 times 100 is 114.99… in floating point, so it is
  // rounded to 115 before the slider gets it. A `hideAfter` of 0 is shown as staying until the
  // next round, not as zero seconds.
  const look = playLook(widget, themes());
  const { toggle, color } = settingFields(widget, setSetting);
  return (
    <>
      <ButtonRow>
        <TestButton label={translate('נסה')} onClick={() => void tryOut(kind)} />
        <Button size="sm" icon="game" onClick={() => jumpTo('games', gameNames[kind].card ?? '', kind)}>
          {translate('להפעלת המשחק')}
        </Button>
      </ButtonRow>
      <p className="small dim">
        {translate('את המשחק עצמו מתחילים ועוצרים במסך המשחקים. כאן קובעים איך הוא נראה בשידור.')}
      </p>
      <ThemePicker widget={widget} themes={themes()} setSetting={setSetting} />

      <SettingsSection open title={translate('מה מוצג')}>
        {children}
        {toggle('showHint', translate('הסבר לצופים'), {
          description: translate('שורה קטנה שאומרת מה לכתוב בצ׳אט'),
        })}
        {!hasNoWinner &&
          toggle('confetti', translate('קונפטי בניצחון'), {
            description: translate('פרץ אחד קצר, בלי לחזור על עצמו'),
          })}
      </SettingsSection>
      {extra}

      <SettingsSection title={translate('מתי מופיע בשידור')}>
        {toggle('showIdle', translate('להשאיר על המסך בין סיבובים'), {
          description: translate('כבוי: מופיע רק כשמשחק רץ, ונעלם אחריו'),
          fallback: false,
        })}
        {holdLabel && !look.showIdle && (
          <SliderField
            label={holdLabel}
            min={0}
            max={120}
            value={look.hideAfter}
            show={look.hideAfter > 0 ? translate('{0} שנ׳', look.hideAfter) : translate('עד הסיבוב הבא')}
            onChange={seconds => setSetting('hideAfter', seconds, true)}
          />
        )}
      </SettingsSection>

      <SettingsSection title={translate('צבע וגודל')}>
        {color('accent', translate('צבע מוביל'), {
          fallback: look.theme.accent,
          hint: translate('ריק: הצבע של העיצוב'),
        })}
        <SliderField
          label={translate('גודל הטקסט')}
          min={70}
          max={150}
          step={5}
          value={Math.round(100 * look.scale)}
          show={`${Math.round(100 * look.scale)}%`}
          onChange={percent => setSetting('textScale', percent, true)}
        />
      </SettingsSection>

      <SettingsSection title={translate('כניסה ויציאה')}>
        <TransitionSettings widget={widget} setSetting={setSetting} defaults={transition} />
      </SettingsSection>
    </>
  );
}

/**
 * Translated at the click, so the message is in the language of that moment. It is what the
 * streamer reads when the host accepts the sample; a refusal brings another text.
 */
const tryOut = (kind: GameKind) => sendDemo(kind, translate('סיבוב לדוגמה מתנגן עכשיו בכל הלינקים הפתוחים'));
