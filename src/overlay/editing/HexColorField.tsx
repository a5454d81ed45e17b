import { InputField } from '@/core/forms/InputField';

interface HexColorFieldProps {
  label: string;
  value: string;
  /** Told all along while the streamer moves through colours. */
  onChange: (color: string) => void;
}

/** A colour that is always set, with its code beside it. */
export const HexColorField = ({ label, value, onChange }: HexColorFieldProps) => (
  <InputField label={label}>
    {id => (
      <div className="row">
        <input id={id} type="color" value={value} onChange={event => onChange(event.target.value)} />
        <span className="small muted ltr">{value}</span>
      </div>
    )}
  </InputField>
);
