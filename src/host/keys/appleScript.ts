import { execFile } from 'node:child_process';
import { promisify } from 'node:util';
import type { HeldKey, KeyPress } from '@/core/model/automations/keySequence';
import { characterOf, namedKeyOf } from './namedKeys';
import { type KeySystem, longestMs } from './system';

const held: Readonly<Record<HeldKey, string>> = {
  Ctrl: 'control down',
  Shift: 'shift down',
  Alt: 'option down',
};

export function appleScriptOf(presses: readonly KeyPress[]): string {
  const lines = presses.map(press => {
    const code = namedKeyOf(press)?.mac;
    const what =
      code === undefined
        ? `keystroke (character id ${(characterOf(press) ?? '').codePointAt(0)})`
        : `key code ${code}`;
    return press.held.length > 0 ? `${what} using {${press.held.map(name => held[name]).join(', ')}}` : what;
  });
  return ['tell application "System Events"', ...lines, 'end tell'].join('\n');
}

/** macOS asks the streamer once whether TAVRO may do this. */
export const appleScript: KeySystem = {
  async press(presses) {
    await promisify(execFile)('osascript', ['-e', appleScriptOf(presses)], { timeout: longestMs });
  },
  stop() {},
};
