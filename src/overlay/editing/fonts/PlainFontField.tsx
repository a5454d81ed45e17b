import { SelectField } from '@/core/forms/SelectField';
import { translate } from '@/core/model/text/translate';

/** Of the page and of the system; none has to be fetched. */
export const plainFonts: readonly string[] = [
  'Rubik',
  'Assistant',
  'Impact',
  'Arial Black',
  'Segoe UI',
  'Tahoma',
  'Verdana',
  'Trebuchet MS',
  'Georgia',
  'Courier New',
];

interface PlainFontFieldProps {
  /** A font family; one that isn't among them stands before them. */
  value: string;
  onChange: (font: string) => void;
  fonts?: readonly string[];
}

/** Chooses the font of a widget that has one of its own, beside the one that the look of every widget offers. */
export const PlainFontField = ({ value, onChange, fonts = plainFonts }: PlainFontFieldProps) => (
  <SelectField label={translate('גופן')} value={value} onChange={onChange}>
    {(fonts.includes(value) ? fonts : [value, ...fonts]).map(font => (
      <option key={font} value={font} style={{ fontFamily: JSON.stringify(font) }}>
        {font}
      </option>
    ))}
  </SelectField>
);
