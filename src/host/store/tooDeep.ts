/** Records of the program lie in no more than a dozen others. */
const deepest = 100;

/** Whether a value is nested so deeply that whoever copies it or writes it as text could run out of stack. */
export const isTooDeep = (value: unknown, left = deepest): boolean =>
  typeof value === 'object' &&
  value !== null &&
  (left === 0 || Object.values(value).some(part => isTooDeep(part, left - 1)));

/** The same value without what lies deeper than any record, and low enough to stand in a backup. */
export function withoutDepths(value: unknown, left = deepest / 2): unknown {
  if (typeof value !== 'object' || value === null) return value;
  if (left === 0) return null;
  if (Array.isArray(value)) return value.map(part => withoutDepths(part, left - 1));
  return Object.fromEntries(
    Object.entries(value).map(([name, part]) => [name, withoutDepths(part, left - 1)]),
  );
}
