/** Wraps a number, name or code so that it keeps its order inside a right-to-left line. */
export const isolateLtr = (text: string): string => `\u2066${text}\u2069`;

/** Keeps the plus of "+5" and "100+" on its side, in a text that may run either way. */
export const isolatePlus = (text: string): string => text.replace(/\+\d[\d.,]*|\d[\d.,]*\+/g, isolateLtr);

/** Keeps the sign of "×2" in front. */
export const isolateFactor = (text: string): string => text.replace(/×\d+(?:\.\d+)?/g, isolateLtr);
