import type { KeyPress } from '@/core/model/automations/keySequence';

interface NamedKey {
  /** The name of its symbol in X11. */
  x11: string;
  /** Its virtual-key code. */
  windows: number;
  /** Its key code. */
  mac: number;
}

const key = (x11: string, windows: number, mac: number): NamedKey => ({ x11, windows, mac });

const backspace = key('BackSpace', 0x08, 51);
const remove = key('Delete', 0x2e, 117);

/** What may stand between the braces of a key sequence. */
const namedKeys = new Map<string, NamedKey>([
  ['ENTER', key('Return', 0x0d, 36)],
  ['ESC', key('Escape', 0x1b, 53)],
  ['TAB', key('Tab', 0x09, 48)],
  ['BACKSPACE', backspace],
  ['BS', backspace],
  ['DEL', remove],
  ['DELETE', remove],
  ['UP', key('Up', 0x26, 126)],
  ['DOWN', key('Down', 0x28, 125)],
  ['LEFT', key('Left', 0x25, 123)],
  ['RIGHT', key('Right', 0x27, 124)],
  ['HOME', key('Home', 0x24, 115)],
  ['END', key('End', 0x23, 119)],
  ['PGUP', key('Prior', 0x21, 116)],
  ['PGDN', key('Next', 0x22, 121)],
  ['INSERT', key('Insert', 0x2d, 114)],
  ['SPACE', key('space', 0x20, 49)],
  ...[122, 120, 99, 118, 96, 97, 98, 100, 101, 109, 103, 111, 105, 107, 113, 106].map(
    (mac, index) => [`F${index + 1}`, key(`F${index + 1}`, 0x70 + index, mac)] as const,
  ),
]);

/** Null for a single character, and for a name that no key has. */
export const namedKeyOf = ({ key, named }: KeyPress): NamedKey | null =>
  (named && namedKeys.get(key)) || null;

/** `{w}` is the key "w" too. */
export const characterOf = ({ key, named }: KeyPress): string | null =>
  (!named || !namedKeys.has(key)) && [...key].length === 1 ? key.toLowerCase() : null;
