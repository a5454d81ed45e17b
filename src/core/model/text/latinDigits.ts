/** The zeros of Arabic, of Persian and Urdu, of Hindi and of Bengali; the other figures follow each of them. */
const zeros = [0x660, 0x6f0, 0x966, 0x9e6];
const figures = /[\u0660-\u0669\u06f0-\u06f9\u0966-\u096f\u09e6-\u09ef]/g;

/** Numbers as phones write them in the languages of the program, with the figures from 0 to 9. */
export const latinDigits = (text: string): string =>
  text.replace(figures, figure => {
    const code = figure.charCodeAt(0);
    return String(code - zeros.findLast(zero => zero <= code)!);
  });
