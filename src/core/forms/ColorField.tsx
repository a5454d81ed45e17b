import type { ReactNode } from 'react';
import { Button } from '../kit/controls/Button';
import { colorOr } from '../model/text/format';
import { translate } from '../model/text/translate';
import { InputField } from './InputField';

interface ColorFieldProps {
  label: string;
  /** Empty while the design's colour is in use. */
  value: string;
  /** The design's colour. */
  fallback: string;
  /** How the design's colour is called here. */
  ofDesign?: string;
  hint?: ReactNode;
  /** Gets the empty text to go back to the design's colour; `continuous` while the streamer moves through colours. */
  onChange: (color: string, continuous: boolean) => void;
}

export function ColorField({
  label,
  value,
  fallback,
  ofDesign = translate('של העיצוב'),
  hint,
  onChange,
}: ColorFieldProps) {
  return (
    <InputField label={label} hint={hint}>
      {id => (
        <div className="row">
          <input
            id={id}
            type="color"
            value={colorOr(value, fallback)}
            onChange={event => onChange(event.target.value, true)}
          />
          {value ? (
            <Button variant="ghost" size="sm" onClick={() => onChange('', false)}>
              {ofDesign}
            </Button>
          ) : (
            <span className="small dim">{ofDesign}</span>
          )}
        </div>
      )}
    </InputField>
  );
}
