/*
 * Checks that piled marks, long emoji chains, overrides and breaks are reduced, while ordinary
 * writing passes unchanged.
 */
import { expect, test } from 'vitest';
import { tidyText } from './tidyText';

const marks = '\u0301\u0302\u0303\u0304\u0306'.repeat(20);

test.each([
  ['a tower of marks', `Z${marks}a`, 'Z\u0301\u0302\u0303\u0304\u0306a'],
  ['one with joiners in it', `Z${'\u0301\u200d'.repeat(50)}a`, 'Z\u0301\u200d\u0301\u200d\u0301a'],
  ['sixty emojis in one', Array(60).fill('👩').join('\u200d'), '👩'.repeat(60)],
  ['letters turned round', '\u202edab\u202c', 'dab\u202c'],
  ['breaks', `a${'\n'.repeat(500)}b\u2029c\t\vd`, 'a b c d'],
])('takes %s apart', (_, text, tidy) => expect(tidyText(text)).toBe(tidy));

// Nothing here reaches a limit: the family has three joiners where five are needed, and no letter
// carries more than five marks.
test.each(['👨🏻‍👩🏻‍👧🏻‍👦🏻 👩🏻‍❤️‍💋‍👨🏿 🏴󠁧󠁢󠁥󠁮󠁧󠁿 3️⃣', 'בְּרֵאשִׁ֖ית', 'မြွှောင်း', 'བསྒྲུབས', 'ที่นี่', 'क्ष्म्य', 'می‌خواهم'])(
  'leaves %s as it is',
  text => expect(tidyText(text)).toBe(text),
);
