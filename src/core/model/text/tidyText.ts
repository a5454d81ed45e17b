/** More marks on one letter than any language needs. */
const tower = /([\p{M}\u200c\u200d]{5})[\p{M}\u200c\u200d]+/gu;
/** Families have four members. */
const joinedEmojis = /(?:\p{ExtPict}[\p{M}\p{EMod}\u200c\u200d]*\u200d){5,}/gu;
/** These make a word be read that isn't written: "\u202eolleh" is seen as "hello". */
const overrides = /[\u202d\u202e]/g;
const breaks = /[\p{Cc}\p{Zl}\p{Zp}]+/gu;

/**
 * What viewers write, as it can stand between other texts. Marks piled on a letter climb over the lines around it, dozens
 * of joined emojis are one character that fits no line, and a break tears the sentence that a name stands in.
 */
export const tidyText = (text: string): string =>
  text
    .replace(overrides, '')
    .replace(tower, '$1')
    .replace(joinedEmojis, emojis => emojis.replaceAll('\u200d', ''))
    .replace(breaks, ' ');
