/** The id of the line below a field that tells its error or its hint. */
export const messageId = (id: string): string => `${id}-msg`;

/** What a control says of its message line. */
export const fieldAria = (id: string, error: string | undefined, hasHint: boolean) => ({
  'aria-invalid': error ? true : undefined,
  'aria-describedby': error || hasHint ? messageId(id) : undefined,
});
