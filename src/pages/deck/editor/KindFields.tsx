/*
 * Shows the inputs that fit the kind of the button being edited, and none for kinds that need
 * nothing more. It keeps no copy of the button: values come from `button`, and each change goes
 * straight up. Choices that have a name of their own go through `onTarget`, so that the button can
 * be called after them; plain values such as seconds, volume or spoken text go through `onEdit`.
 */
import { AmountField } from '@/core/forms/AmountField';
import { SelectField } from '@/core/forms/SelectField';
import { TextField } from '@/core/forms/TextField';
import { toast } from '@/core/kit/windows/toast';
import { mediaNameOf, useMediaLibrary } from '@/core/media/library';
import { MediaField } from '@/core/media/MediaField';
import type { AppData } from '@/core/model/data/appData';
import type { DeckButton } from '@/core/model/deck/deck';
import { usualPictureSeconds } from '@/core/model/deck/deckButton';
import { isImageFile } from '@/core/model/media/mediaNames';
import { translate } from '@/core/model/text/translate';
import { TargetPicker } from './TargetPicker';

/**
 * `scenes` may be empty, which switches the OBS field from a list to free typing.
 */
interface KindFieldsProps {
  button: DeckButton;
  data: Pick<AppData, 'automations' | 'vips'>;
  scenes: readonly string[];
  onEdit: (fields: Partial<DeckButton>) => void;
  /** `name` is what the chosen thing is called. */
  onTarget: (target: string, name: string) => void;
}

/**
 * The numbers offered for `screen`. The select works with strings, so the value is turned into
 * text and back into a number.
 */
const screens = [1, 2, 3, 4, 5, 6, 7, 8];
/**
 * The hint of the speech field states this number in its text, so the two must change together.
 */
const longestSpeech = 300;
const longestScene = 120;

/** What a button of its kind has to be told. */
export function KindFields({ button, data, scenes, onEdit, onTarget }: KindFieldsProps) {
  // Called for every kind, though only media and sound use it: a hook may not depend on which case
  // runs.
  const library = useMediaLibrary();
  const { kind, target, screen, seconds } = button;
  // Clearing the file gives an empty `url`, and `&&` then passes an empty name on without a lookup
  // in the library.
  const chooseFile = (url: string) => onTarget(url, url && mediaNameOf(url, library));
  // Built once for the two cases that show it. The button stores a share from 0 to 1 and the field
  // shows percent: 0.35 appears as 35, and 80 is stored as 0.8. Rounding hides floating-point
  // remains, as 0.29 * 100 gives 28.999999999999996.
  const volume = (
    <AmountField
      label={translate('עוצמה')}
      value={Math.round(button.volume * 100)}
      min={0}
      max={100}
      unit="%"
      onChange={percent => onEdit({ volume: percent / 100 })}
    />
  );

  // Several kinds share the one `target` field, and the kind decides how it is read: a file's url,
  // a text to speak, a scene's name or the pick from `TargetPicker`.
  switch (kind) {
    case 'automation':
    case 'vip':
      return <TargetPicker kind={kind} target={target} data={data} onChange={onTarget} />;
    // The chosen file decides the second field: an image gets a time to stay, anything else a
    // volume. Seconds of 0 mean that none were set, so the usual time is shown, but it isn't
    // written to the button until the user changes the field.
    case 'media':
      return (
        <>
          <MediaField
            label={translate('הקליפ')}
            accept="visual"
            value={target}
            onChange={chooseFile}
            onError={toast.error}
          />
          <div className="fields">
            <SelectField
              label={translate('על איזה מסך פעולות')}
              hint={translate('המסך שהוספת לסטודיו או לאוברליים')}
              value={String(screen)}
              onChange={value => onEdit({ screen: Number(value) })}
            >
              {screens.map(number => (
                <option key={number} value={number}>
                  {translate('מסך {0}', number)}
                </option>
              ))}
            </SelectField>
            {isImageFile(target) ? (
              <AmountField
                label={translate('כמה זמן התמונה מוצגת')}
                value={seconds || usualPictureSeconds}
                min={1}
                max={600}
                unit={translate('שניות')}
                onChange={value => onEdit({ seconds: Math.round(value) })}
              />
            ) : (
              volume
            )}
          </div>
        </>
      );
    case 'sound':
      return (
        <>
          <MediaField
            label={translate('הצליל')}
            accept="audio"
            value={target}
            onChange={chooseFile}
            onError={toast.error}
          />
          {volume}
        </>
      );
    // Goes through `onEdit`, as the text to speak isn't a name to call the button by.
    case 'tts':
      return (
        <TextField
          label={translate('מה להקריא')}
          hint={translate('עד 300 תווים')}
          rows={3}
          maxLength={longestSpeech}
          value={target}
          onChange={text => onEdit({ target: text })}
        />
      );
    // A scene is known by its name alone, so it serves as both target and name. The empty option
    // sets both to an empty string, which clears the choice.
    case 'obs':
      return scenes.length > 0 ? (
        <SelectField
          label={translate('לאיזו סצנה לעבור')}
          value={target}
          onChange={scene => onTarget(scene, scene)}
        >
          <option value="">{translate('בחר סצנה…')}</option>
          {/* Deleted in OBS since, it would seem that none was chosen. */}
          {target && !scenes.includes(target) && <option value={target}>{target}</option>}
          {scenes.map(scene => (
            <option key={scene} value={scene} dir="auto">
              {scene}
            </option>
          ))}
        </SelectField>
      ) : (
        <TextField
          label={translate('לאיזו סצנה לעבור')}
          hint={translate('OBS לא מחובר, אז אין רשימה. אפשר להקליד את שם הסצנה בדיוק כמו ב-OBS.')}
          maxLength={longestScene}
          value={target}
          onChange={scene => onTarget(scene, scene)}
        />
      );
    // Whole seconds from 1 to 36,000, which is ten hours. A typed 2.5 is stored as 3.
    case 'timer':
      return (
        <AmountField
          label={translate('כמה זמן להוסיף')}
          value={seconds}
          min={1}
          max={36_000}
          unit={translate('שניות')}
          onChange={value => onEdit({ seconds: Math.round(value) })}
        />
      );
    // These run without a target, so there is nothing to ask.
    case 'wheel':
    case 'stop':
      return null;
  }
}
