import type { ReactNode } from 'react';
import { InputField } from './InputField';
import { TextInput, type TextInputProps } from './TextInput';

interface TextFieldProps extends Omit<TextInputProps, 'label' | 'error'> {
  label: ReactNode;
  hint?: ReactNode;
  error?: ReactNode;
  /** Stands under the input, such as buttons that add to the text. */
  children?: ReactNode;
}

export const TextField = ({ label, hint, error, id, children, ...input }: TextFieldProps) => (
  <InputField id={id} label={label} hint={hint} error={error}>
    <TextInput {...input} />
    {children}
  </InputField>
);
