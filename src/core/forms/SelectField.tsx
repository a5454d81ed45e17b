import type { ReactNode } from 'react';
import { useFieldNote } from '../kit/controls/fieldNote';
import { InputField } from './InputField';

interface SelectProps<Value extends string> {
  value: Value;
  /** The options; their values are of the type that `value` has. */
  children: ReactNode;
  onChange: (value: Value) => void;
}

interface SelectFieldProps<Value extends string> extends SelectProps<Value> {
  label: ReactNode;
  hint?: ReactNode;
  error?: ReactNode;
}

/** A choice with too many options to have them all in sight. */
export const SelectField = <Value extends string>({
  label,
  hint,
  error,
  ...select
}: SelectFieldProps<Value>) => (
  <InputField label={label} hint={hint} error={error}>
    <Select {...select} />
  </InputField>
);

const Select = <Value extends string>({ value, children, onChange }: SelectProps<Value>) => (
  <select
    className="input"
    {...useFieldNote()}
    value={value}
    onChange={event => onChange(event.target.value as Value)}
  >
    {children}
  </select>
);
