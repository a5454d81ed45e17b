/*
 * Lets the streamer choose the voice with its speed, pitch and volume, and hear a short phrase
 * spoken with them. The settings hold the voice by name, which is looked up among the voices that
 * `useVoices` finds in this window; the result decides the hint, the selected option and the
 * notices. Where the window has no speech synthesis an error takes the place of the list, while
 * the sliders stay. Changes go out through `edit`, and the phrase is spoken with the settings on
 * the screen, saved or not.
 */
import type { ReactNode } from 'react';
import { InputField } from '@/core/forms/InputField';
import { Card } from '@/core/kit/Card';
import { Button } from '@/core/kit/controls/Button';
import { useFieldNote } from '@/core/kit/controls/fieldNote';
import { IconButton } from '@/core/kit/controls/IconButton';
import { Notice } from '@/core/kit/Notice';
import type { AppData, TtsSettings } from '@/core/model/data/appData';
import { defaultTtsSettings } from '@/core/model/data/defaultAppData';
import { currentLanguage, translate } from '@/core/model/text/translate';
import { speaksOwnLanguage } from '@/core/sound/ownVoice';
import { pageAudio } from '@/core/sound/pageAudio';
import type { TtsForm } from './RuleCards';
import { groupVoices, languageOf, optionText, shortName, useVoices } from './voices';

interface VoiceCardProps extends TtsForm {
  /**
   * Only `overlay` matters here: it brings up the notice that the voices are then those of the
   * software that shows the link.
   */
  output: AppData['audioOutput'];
}

export function VoiceCard({ settings, edit, output }: VoiceCardProps) {
  const { voices, loaded } = useVoices();
  // The first voice of the user's own language, in the order of the list. It stands in for a
  // chosen voice that isn't found.
  const own = voices.find(speaksOwnLanguage);
  const isHebrew = currentLanguage().code === 'he';
  // Matched by the exact name, which is also the value of each option. A name that isn't found is
  // not erased: the list falls back to the automatic option, but the setting keeps the name until
  // the streamer picks another.
  const chosen = voices.find(({ name }) => name === settings.voice);
  const heard = chosen ?? own;
  // An empty list can't tell whether the voice is installed, so the warning waits until there is
  // at least one voice to compare with.
  const isMissing = settings.voice !== '' && voices.length > 0 && !chosen;

  // `heard` decides only the language of the phrase; the voice is passed on by its stored name,
  // even when that name is missing here. With neither a chosen voice nor one of the user's own
  // language, the phrase is English.
  const listen = () => {
    const { voice, rate, pitch, volume } = settings;
    // A voice says what is written in its own language, and any can say something in English.
    const text =
      heard && speaksOwnLanguage(heard)
        ? translate('שלום, ככה אני נשמע בשידור.')
        : 'Hello, this is how I sound on stream.';
    pageAudio.speak({ text, voice, rate, pitch, volume });
  };

  // The steps for adding a Hebrew voice wait for `loaded`, or they would show while the voices are
  // still being fetched, and appear only when the page itself is in Hebrew. The warning about a
  // missing voice has two wordings for the same reason: only the Hebrew one names the first Hebrew
  // voice as the substitute.
  return (
    <Card
      title={translate('הקול')}
      description={translate('הקול הזה משמש גם להקראות מהאוטומציות, למשל תודה על מתנה.')}
    >
      {'speechSynthesis' in window ? (
        <InputField
          label={translate('קול')}
          hint={heard && translate('ישמע: {0}, {1}', shortName(heard), languageOf(heard))}
        >
          <div className="row tts-voice">
            <VoiceList
              value={chosen ? settings.voice : ''}
              disabled={voices.length === 0}
              onChange={voice => edit({ voice })}
            >
              <option value="">
                {own && isHebrew ? translate('אוטומטי: הקול העברי הראשון') : translate('אוטומטי')}
              </option>
              {groupVoices(voices).map(({ lang, label, voices: list }) => (
                <optgroup key={lang} label={`${label} (${list.length})`}>
                  {list.map(voice => (
                    <option key={voice.voiceURI} value={voice.name}>
                      {optionText(voice)}
                    </option>
                  ))}
                </optgroup>
              ))}
            </VoiceList>
            <Button icon="volume" disabled={voices.length === 0} onClick={listen}>
              {translate('השמע את הקול')}
            </Button>
          </div>
        </InputField>
      ) : (
        <Notice kind="err">{translate('החלון הזה לא תומך בהקראה. פתח את TAVRO מהאפליקציה במחשב.')}</Notice>
      )}
      {'speechSynthesis' in window && !loaded && (
        <p className="muted small">{translate('טוען את הקולות של המחשב…')}</p>
      )}
      {loaded && !own && isHebrew && <HebrewSteps hasOthers={voices.length > 0} />}
      {isMissing && (
        <Notice kind="warn">
          {translate(
            isHebrew
              ? 'הקול שנבחר ({0}) לא מותקן במחשב הזה, ולכן משתמשים בקול העברי הראשון. בחר קול אחר מהרשימה.'
              : 'הקול שנבחר ({0}) לא מותקן במחשב הזה. בחר קול אחר מהרשימה.',
            settings.voice,
          )}
        </Notice>
      )}
      {output === 'overlay' && (
        <Notice>
          {translate(
            'ההקראה מתנגנת בתוך הלינק של השידור, ולכן בקולות של התוכנה שמציגה אותו (OBS או LIVE Studio). אם לא שומעים שם עברית, החזר את השמע למחשב בהגדרות.',
          )}
        </Notice>
      )}
      <VoiceSlider
        name="rate"
        label={translate('מהירות')}
        range={[0.5, 2, 0.1]}
        show={value => `×${value.toFixed(1)}`}
        {...{ settings, edit }}
      />
      <VoiceSlider
        name="pitch"
        label={translate('גובה הקול')}
        range={[0, 2, 0.1]}
        show={value =>
          value === 1
            ? translate('רגיל')
            : value < 1
              ? translate('נמוך · {0}', value.toFixed(1))
              : translate('גבוה · {0}', value.toFixed(1))
        }
        {...{ settings, edit }}
      />
      <VoiceSlider
        name="volume"
        label={translate('עוצמה')}
        range={[0, 1, 0.05]}
        show={value => `${Math.round(value * 100)}%`}
        {...{ settings, edit }}
      />
    </Card>
  );
}

interface VoiceListProps {
  value: string;
  disabled: boolean;
  /**
   * Gets the value of the chosen option, which is the voice's name.
   */
  onChange: (voice: string) => void;
  children: ReactNode;
}

/**
 * A component of its own, so that `useFieldNote` runs below `InputField` in the tree. Called in
 * `VoiceCard`, the hook would run above the field that it is meant to belong to.
 */
const VoiceList = ({ value, disabled, onChange, children }: VoiceListProps) => (
  <select
    className="input grow"
    {...useFieldNote()}
    value={value}
    disabled={disabled}
    onChange={event => onChange(event.target.value)}
  >
    {children}
  </select>
);

/**
 * The closing sentence speaks of an English voice used in the meantime, so it is shown only when
 * the computer has other voices at all.
 */
const HebrewSteps = ({ hasOthers }: { hasOthers: boolean }) => (
  <Notice kind="warn">
    <strong>{translate('לא נמצא קול בעברית במחשב.')}</strong>{' '}
    {translate('כדי להוסיף את הקול "Microsoft Asaf" ב-Windows:')}
    <ol className="steps">
      <li>{translate('פתח הגדרות ← זמן ושפה ← שפה ואזור.')}</li>
      <li>{translate('לחץ "הוסף שפה", בחר עברית וסמן "המרת טקסט לדיבור".')}</li>
      <li>{translate('אחרי ההתקנה, סגור ופתח מחדש את TAVRO.')}</li>
    </ol>
    {hasOthers && translate('עד אז ההקראה תשתמש בקול אנגלי, שלא יודע לקרוא עברית.')}
  </Notice>
);

interface VoiceSliderProps extends TtsForm {
  /**
   * The intersection ties these names to the settings: if one of them were renamed there, the
   * slider that uses it would no longer compile.
   */
  name: keyof TtsSettings & ('rate' | 'pitch' | 'volume');
  label: string;
  /**
   * In the units of the setting itself: `[0, 1, 0.05]` for the volume gives 21 positions, shown as
   * 0% to 100%.
   */
  range: readonly [min: number, max: number, step: number];
  /**
   * Used for the visible figure and for `aria-valuetext`, so a screen reader is given `70%` and
   * not 0.7.
   */
  show: (value: number) => string;
}

/**
 * Edits one number of the settings, named by `name`. The input reports a string, which is turned
 * into a number and rounded to two decimals, enough for the finest step of 0.05:
 * 0.8500000000000001 becomes 0.85. Without the rounding, such a remainder could defeat the exact
 * comparisons with the default and, for the pitch, with 1.
 */
function VoiceSlider({ name, label, range: [min, max, step], show, settings, edit }: VoiceSliderProps) {
  const value = settings[name];
  // The reset button writes this value, and is disabled while the setting already equals it.
  const usual = defaultTtsSettings()[name];
  return (
    <div className="tts-slider">
      <span>
        {label} <strong dir="auto">{show(value)}</strong>
      </span>
      <IconButton
        size="sm"
        icon="refresh"
        label={translate('החזר {0} לברירת המחדל', label)}
        disabled={value === usual}
        onClick={() => edit({ [name]: usual })}
      />
      <input
        type="range"
        aria-label={label}
        aria-valuetext={show(value)}
        {...{ min, max, step, value }}
        onChange={event => edit({ [name]: Math.round(Number(event.target.value) * 100) / 100 })}
      />
    </div>
  );
}
