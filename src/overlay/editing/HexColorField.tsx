import type { ReactNode } from 'react';
import { InputField } from '@/core/forms/InputField';

interface HexColorFieldProps {
  label: string;
  value: string;
  /** Told all along while the streamer moves through colours. */
  onChange: (color: string) => void;
  hint?: ReactNode;
  /** Stands beside it, such as a button back to the design's colour. */
  children?: ReactNode;
}

/** A colour that is always set, with its code beside it. */
export const HexColorField = ({ label, value, onChange, hint, children }: HexColorFieldProps) => (
  <InputField label={label} hint={hint}>
    {id => (
      <div className="row">
        <input id={id} type="color" value={value} onChange={event => onChange(event.target.value)} />
        <span className="small muted ltr">{value}</span>
        {children}
      </div>
    )}
  </InputField>
);
