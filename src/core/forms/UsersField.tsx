/*
 * Puts the input for user names into a labelled field and passes it everything but the hint and
 * the error. `id` can't be given, as the field around supplies it.
 */
import type { ComponentProps, ReactNode } from 'react';
import { translate } from '../model/text/translate';
import { InputField } from './InputField';
import { UsersInput } from './UsersInput';

interface UsersFieldProps extends Omit<ComponentProps<typeof UsersInput>, 'id'> {
  hint?: ReactNode;
  error?: ReactNode;
}

/** The viewers that something is for, by their names. */
export const UsersField = ({
  hint = translate('הקלד חלק מהשם ובחר מהרשימה, או כתוב @username ולחץ Enter'),
  error,
  ...input
}: UsersFieldProps) => (
  <InputField label={translate('אילו צופים')} hint={hint} error={error}>
    <UsersInput {...input} />
  </InputField>
);
