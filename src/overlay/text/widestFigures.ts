/** No figure is wider than the zero, so a text that fits with zeros also fits while its numbers count. */
export const widestFigures = (text: string): string => text.replace(/\d/g, '0');
