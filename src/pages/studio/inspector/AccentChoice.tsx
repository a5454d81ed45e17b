/*
 * Offers three ways to set one colour: named swatches, a free picker and a typed code. All three
 * report through the same callback in small letters, apart from swatches, which pass the palette's
 * colour as it is. The parent owns the value; only the code field keeps a draft of its own. The
 * flag in the callback is false for a swatch and true for the other two.
 */
import { type CSSProperties, useId, useState } from 'react';
import { TextInput } from '@/core/forms/TextInput';
import { colorOr, hexColor } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';
import { accentPalette } from '@/overlay/editing/accentPalette';
import { ColorDot } from '@/overlay/editing/look/ColorDot';
import { PickOne } from '@/overlay/editing/look/PickOne';

interface AccentChoiceProps {
  label: string;
  value: string;
  /** Gets the colour in small letters; `continuous` while the streamer moves through colours or types. */
  onChange: (color: string, continuous: boolean) => void;
}

/** A colour by its name, from the picker, or by its code. */
export function AccentChoice({ label, value, onChange }: AccentChoiceProps) {
  // One id per instance keeps the swatches of two pickers on the same page from forming a single
  // radio group.
  const group = useId();
  return (
    <div className="insp-accent">
      <div className="swatches" role="radiogroup" aria-label={label}>
        {accentPalette().map(({ color, name }) => (
          <PickOne
            key={color}
            group={group}
            className="swatch own-colors"
            style={{ '--swatch': color } as CSSProperties}
            label={name}
            tip={name}
            checked={color === value.toLowerCase()}
            onPick={() => onChange(color, false)}
          />
        ))}
      </div>
      <div className="row">
        <ColorDot
          any
          label={translate('בחירת צבע חופשית')}
          tip={translate('בחירת צבע חופשית')}
          value={colorOr(value, '#ffffff')}
          onPick={color => onChange(color.toLowerCase(), true)}
        />
        <ColorCode value={value} onChange={color => onChange(color, true)} />
      </div>
    </div>
  );
}

interface ColorCodeProps {
  value: string;
  onChange: (color: string) => void;
}

/** Keeps whatever is typed, and takes it as soon as it is a colour. */
function ColorCode({ value, onChange }: ColorCodeProps) {
  const [text, setText] = useState(value);
  // Remembers which value the draft was last taken from, so a change from outside can be told from
  // typing.
  const [shown, setShown] = useState(value);
  // Setting state during render makes React render again at once with the new text. Updating the
  // remembered value too is what ends the loop. An unfinished code survives as long as the value
  // stays the same.
  if (shown !== value) {
    setShown(value);
    setText(value);
  }
  return (
    <TextInput
      className="insp-code"
      label={translate('קוד צבע')}
      dir="ltr"
      maxLength={7}
      value={text}
      onChange={typed => {
        const code = typed.trim();
        setText(code);
        // A text that fails the test stays in the field unreported. If "#FFAA00" passes, "#ffaa00"
        // is reported, and once it returns as the value the draft turns to small letters too.
        if (hexColor.test(code)) onChange(code.toLowerCase());
      }}
    />
  );
}
