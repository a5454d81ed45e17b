import type { ReactNode } from 'react';
import { InputField } from './InputField';

interface SelectFieldProps<Value extends string> {
  label: ReactNode;
  value: Value;
  hint?: ReactNode;
  error?: ReactNode;
  /** The options; their values are of the type that `value` has. */
  children: ReactNode;
  onChange: (value: Value) => void;
}

/** A choice with too many options to have them all in sight. */
export const SelectField = <Value extends string>({
  children,
  value,
  onChange,
  ...field
}: SelectFieldProps<Value>) => (
  <InputField {...field}>
    {id => (
      <select
        id={id}
        className="input"
        value={value}
        aria-invalid={field.error ? true : undefined}
        onChange={event => onChange(event.target.value as Value)}
      >
        {children}
      </select>
    )}
  </InputField>
);
