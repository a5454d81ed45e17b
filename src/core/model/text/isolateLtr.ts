/** Wraps a number, name or code so that it keeps its order inside a right-to-left line. */
export const isolateLtr = (text: string): string => `\u2066${text}\u2069`;

/** The same on a canvas, where Chromium 103 writes what is isolated backwards: "×10" as "01×". */
export const embedLtr = (text: string): string => `\u202a${text}\u202c`;

/** Keeps the plus of "+5" and "100+" on its side, in a text that may run either way. */
export const isolatePlus = (text: string): string => text.replace(/\+\d[\d.,]*|\d[\d.,]*\+/g, isolateLtr);

/** Keeps the sign of "×2" in front. */
export const isolateFactor = (text: string): string => text.replace(/×\d+(?:\.\d+)?/g, isolateLtr);
