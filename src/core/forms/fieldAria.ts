import { messageId } from '../kit/controls/fieldNote';

/** What a plain element says of its message line; the kit's own controls hear it from the field around them. */
export const fieldAria = (id: string, error: string | undefined, hasHint: boolean) => ({
  'aria-invalid': error ? true : undefined,
  'aria-describedby': error || hasHint ? messageId(id) : undefined,
});
