// untranslated: the endings of Hebrew words
const [feminine, masculine, single, construct] = ['ות', 'ים', 'ה', 'ת'];
// untranslated: letters that are written otherwise at the end of a word
const [inner, final] = ['כמנפצ', 'ךםןףץ'];
// untranslated: small words that are written together with the next one; others would make "clock" of "answers"
const prefix = '(?:[ובכלמש]?ה|[ובל])?';

const leastStem = 2;

const endWith = (letters: string, from: string, to: string): string => {
  const at = from.indexOf(letters.at(-1) ?? ' ');
  return at < 0 ? letters : letters.slice(0, -1) + to[at];
};

/** The singular of a plural, and the other way round. Some of these forms don't exist, and so find nothing. */
function otherForms(word: string): string[] {
  const without = (ending: string) => (word.endsWith(ending) ? word.slice(0, -ending.length) : '');
  const alone = (stem: string) => [endWith(stem, inner, final), stem + single, stem + construct];
  const plural = without(feminine) || without(masculine);
  const stem = plural || without(single) || without(construct) || endWith(word, final, inner);
  if (stem.length < leastStem || stem === word) return [];
  return plural ? alone(stem) : [stem + feminine, stem + masculine];
}

/** Whether a text has a Hebrew word in its singular or its plural, where the other one was typed. */
export function hasOtherForm(text: string, word: string): boolean {
  if (!/^[א-ת]+$/.test(word)) return false;
  const forms = otherForms(word);
  // untranslated: a pattern of Hebrew letters
  return forms.length > 0 && new RegExp(`(?<![א-ת])${prefix}(?:${forms.join('|')})(?![א-ת])`).test(text);
}
