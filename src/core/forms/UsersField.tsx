import { messageId } from '../kit/fieldNote';
import { UsersInput } from './UsersInput';

interface UsersFieldProps {
  id: string;
  value: string;
  onChange: (value: string) => void;
  suggestions: readonly string[];
  error?: string;
}

/** The viewers of an automation, inside a field that always has a hint or an error below it. */
export function UsersField({ id, error, ...input }: UsersFieldProps) {
  return <UsersInput {...input} id={id} invalid={Boolean(error)} describedBy={messageId(id)} />;
}
