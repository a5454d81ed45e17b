/** Key sequences as a streamer writes them: "^c" is Ctrl+C, "{F5}" one named key, "ab" two keys. */

import { translate, translatedOnce } from '../text/translate';

export type HeldKey = 'Ctrl' | 'Shift' | 'Alt';

export interface KeyPress {
  held: HeldKey[];
  /** One character, or the name of a key in upper case. */
  key: string;
  named: boolean;
}

/** Keys that stand between braces in a key sequence, by their names in upper case. Any other is shown as written. */
const keyNames = translatedOnce(
  (): ReadonlyMap<string, string> =>
    new Map([
      ['ENTER', 'Enter'],
      ['ESC', 'Esc'],
      ['TAB', 'Tab'],
      ['BACKSPACE', 'Backspace'],
      ['BS', 'Backspace'],
      ['DEL', 'Delete'],
      ['DELETE', 'Delete'],
      ['UP', '↑'],
      ['DOWN', '↓'],
      ['LEFT', '←'],
      ['RIGHT', '→'],
      ['HOME', 'Home'],
      ['END', 'End'],
      ['PGUP', 'PgUp'],
      ['PGDN', 'PgDn'],
      ['INSERT', 'Insert'],
      ['SPACE', translate('רווח')],
    ]),
);

const holds: Readonly<Record<string, HeldKey>> = { '^': 'Ctrl', '+': 'Shift', '%': 'Alt' };

export function readKeys(sequence: string): KeyPress[] {
  const presses: KeyPress[] = [];
  let held: HeldKey[] = [];
  const press = (key: string, named: boolean) => {
    presses.push({ held, key, named });
    held = [];
  };
  const characters = Array.from(sequence);
  for (let at = 0; at < characters.length; at++) {
    const character = characters[at]!;
    const hold = holds[character];
    const end = character === '{' ? characters.indexOf('}', at + 1) : -1;
    if (hold) held.push(hold);
    else if (end > 0) {
      press(
        characters
          .slice(at + 1, end)
          .join('')
          .toUpperCase(),
        true,
      );
      at = end;
    } else if (character === '~') press('ENTER', true);
    else if (character === ' ') press('SPACE', true);
    else press(character, false);
  }
  return presses;
}

/** Whether a keyboard has it: a name may be misspelt, and held keys have none. */
export const isKey = ({ key, named }: KeyPress): boolean =>
  Array.from(key).length === 1 || (named && (keyNames().has(key) || /^F([1-9]|1[0-6])$/.test(key)));

/** The sequence in words: "Ctrl+C", "F5", "A B". */
export const formatKeys = (sequence: string): string =>
  readKeys(sequence)
    .map(({ held, key, named }) => [...held, (named && keyNames().get(key)) || key.toUpperCase()].join('+'))
    .join(' ');
