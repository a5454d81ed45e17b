import type { ReactNode } from 'react';
import { InputField } from './InputField';

interface SelectFieldProps {
  label: string;
  value: string;
  hint?: ReactNode;
  /** The options. */
  children: ReactNode;
  onChange: (value: string) => void;
}

/** A choice with too many options to have them all in sight. */
export const SelectField = ({ label, value, hint, children, onChange }: SelectFieldProps) => (
  <InputField label={label} hint={hint}>
    {id => (
      <select id={id} className="input" value={value} onChange={event => onChange(event.target.value)}>
        {children}
      </select>
    )}
  </InputField>
);
