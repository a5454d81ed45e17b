/** Those of all keyboards. */
export const commas = ',،，、';
export const listSign = new RegExp(`[${commas}\r\n]`);

/** What a typed list names, with commas between or a line for each. */
export const splitWordList = (text: string): string[] =>
  text
    .split(listSign)
    .map(part => part.trim())
    .filter(Boolean);
