/** Wraps a number, name or code so that it keeps its order inside a right-to-left line. */
export const isolateLtr = (text: string): string => `\u2066${text}\u2069`;
