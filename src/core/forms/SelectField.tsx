import type { ReactNode } from 'react';
import { InputField } from './InputField';

interface SelectFieldProps {
  label: ReactNode;
  value: string;
  hint?: ReactNode;
  error?: ReactNode;
  /** The options. */
  children: ReactNode;
  onChange: (value: string) => void;
}

/** A choice with too many options to have them all in sight. */
export const SelectField = ({ children, value, onChange, ...field }: SelectFieldProps) => (
  <InputField {...field}>
    {id => (
      <select
        id={id}
        className="input"
        value={value}
        aria-invalid={field.error ? true : undefined}
        onChange={event => onChange(event.target.value)}
      >
        {children}
      </select>
    )}
  </InputField>
);
