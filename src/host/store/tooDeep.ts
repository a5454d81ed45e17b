/** Records of the program lie in no more than a dozen others. */
const deepest = 100;

/** Whether a value is nested so deeply that whoever copies it or writes it as text could run out of stack. */
export const isTooDeep = (value: unknown, left = deepest): boolean =>
  typeof value === 'object' &&
  value !== null &&
  (left === 0 || Object.values(value).some(part => isTooDeep(part, left - 1)));
