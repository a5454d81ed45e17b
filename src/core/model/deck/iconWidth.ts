import { graphemesOf } from '../text/textDirection';

const picture = /\p{Extended_Pictographic}|\p{Regional_Indicator}/u;

/** About how wide a button's icon is, in sizes of its font: it may be several emojis, or a word such as "GO!". */
export const iconWidth = (icon: string): number =>
  graphemesOf(icon).reduce((width, sign) => width + (picture.test(sign) ? 1.25 : 0.7), 0);

/** About how wide the longest word of a label is: it is written smaller rather than broken in two. */
export const wordWidth = (label: string): number =>
  Math.max(1, ...label.split(/\s+/).map(word => graphemesOf(word).length * 0.66));
