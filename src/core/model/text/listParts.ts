/** Commas of all keyboards, and ends of lines. */
export const listSign = /[,،，、\r\n]/;

/** What a typed list names, with commas between or a line for each. */
export const listParts = (text: string): string[] =>
  text
    .split(listSign)
    .map(part => part.trim())
    .filter(Boolean);
