/*
 * Picks a colour from a short palette or through a free picker beside it. Both report to the same
 * `onChange`, and the parent holds the value. A colour outside the palette simply leaves each
 * swatch unpressed.
 */
import type { CSSProperties } from 'react';
import { Field } from '@/core/kit/controls/Field';
import { translate } from '@/core/model/text/translate';
import { ColorDot } from '@/overlay/editing/look/ColorDot';

/**
 * Keep these in lower case and without duplicates: they are compared with a lower-cased value and
 * serve as React keys.
 */
export const SWATCH_COLORS: readonly string[] = [
  '#ff3d2e',
  '#ff2d8a',
  '#b14dff',
  '#3d8bff',
  '#22d3ee',
  '#22c55e',
  '#facc15',
  '#ffffff',
];

interface SwatchPickerProps {
  label: string;
  /** "#" and six hex digits. */
  value: string;
  onChange: (color: string) => void;
}

/** A few colours at hand, and a way to any other. */
export function SwatchPicker({ label, value, onChange }: SwatchPickerProps) {
  // Lets "#FF3D2E" press the swatch "#ff3d2e".
  const current = value.toLowerCase();
  return (
    <Field label={label}>
      <div className="swatches">
        {SWATCH_COLORS.map(color => (
          <button
            key={color}
            type="button"
            className="swatch own-colors"
            style={{ '--swatch': color } as CSSProperties}
            aria-label={color}
            aria-pressed={color === current}
            onClick={() => onChange(color)}
          />
        ))}
        <ColorDot any label={translate('{0}: צבע משלך', label)} value={value} onPick={onChange} />
      </div>
    </Field>
  );
}
