import { execFile } from 'node:child_process';
import { promisify } from 'node:util';
import type { HeldKey, KeyPress } from '@/core/model/automations/keySequence';
import { characterOf, namedKeyOf } from './namedKeys';
import { type KeySystem, longestMs } from './system';

const held: Readonly<Record<HeldKey, string>> = { Ctrl: 'ctrl', Shift: 'shift', Alt: 'alt' };

/** Any character is a symbol by its number. */
const symbolOf = (character: string): string =>
  /[a-z0-9]/.test(character)
    ? character
    : `U${character.codePointAt(0)!.toString(16).toUpperCase().padStart(4, '0')}`;

export const xdotoolKeys = (presses: readonly KeyPress[]): string[] =>
  presses.map(press =>
    [
      ...press.held.map(name => held[name]),
      namedKeyOf(press)?.x11 ?? symbolOf(characterOf(press) ?? ''),
    ].join('+'),
  );

/** Desktops with X11, and programs that run under it elsewhere. */
export const xdotool: KeySystem = {
  async press(presses) {
    // Games look at the keyboard once a frame, so a key has to stay down for longer than that.
    await promisify(execFile)('xdotool', ['key', '--delay', '40', ...xdotoolKeys(presses)], {
      timeout: longestMs,
    });
  },
  stop() {},
};
