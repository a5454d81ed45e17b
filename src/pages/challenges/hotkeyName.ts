type KeyPress = Pick<KeyboardEvent, 'key' | 'code' | 'ctrlKey' | 'altKey' | 'shiftKey'>;

const functionKey = /^F\d{1,2}$/;

/**
 * What a key is called that works everywhere on the computer, such as `F5`, `num7` or `Ctrl+Alt+K`; null for one that
 * can't be had. Letters and digits go by their place on the keyboard, so that they are the same in every language.
 */
export function hotkeyName({ key, code, ctrlKey, altKey, shiftKey }: KeyPress): string | null {
  const modifiers = [ctrlKey && 'Ctrl', altKey && 'Alt', shiftKey && 'Shift'].filter(name => name !== false);
  const name = functionKey.test(key) ? key : code.replace(/^Numpad(?=\d$)/, 'num');
  if (functionKey.test(name) || /^num\d$/.test(name)) return [...modifiers, name].join('+');
  const character = /^(?:Key|Digit)([A-Z\d])$/.exec(code)?.[1];
  // Alone it would be taken from all that anybody writes.
  return character && modifiers.length > 0 ? [...modifiers, character].join('+') : null;
}
