import { spawn } from 'node:child_process';
import { expect, test } from 'vitest';
import { isKey, readKeys } from '@/core/model/automations/keySequence';
import { appleScriptOf } from './appleScript';
import { characterOf, namedKeyOf } from './namedKeys';
import { windowsKeys, windowsLine } from './windowsKeys';
import { xdotoolKeys } from './xdotool';

test.each([
  ['^c', 'ctrl+c', '17+67', 'keystroke (character id 99) using {control down}'],
  ['^+{esc}', 'ctrl+shift+Escape', '17+16+27', 'key code 53 using {control down, shift down}'],
  ['{F5}', 'F5', '116', 'key code 96'],
  ['W{w}', 'w w', '87 87', 'keystroke (character id 119)\nkeystroke (character id 119)'],
  [' ~', 'space Return', '32 13', 'key code 49\nkey code 36'],
  ['"', 'U0022', 'u34', 'keystroke (character id 34)'],
  ['😀', 'U1F600', 'u128512', 'keystroke (character id 128512)'],
])('%s is pressed on every system', (sequence, linux, windows, mac) => {
  const presses = readKeys(sequence);
  expect(xdotoolKeys(presses).join(' ')).toBe(linux);
  expect(windowsLine(presses)).toBe(windows);
  expect(appleScriptOf(presses)).toBe(`tell application "System Events"\n${mac}\nend tell`);
});

test('on Windows one server presses all keys, and another takes the place of one that ends', async () => {
  let started = 0;
  const keys = windowsKeys(() => {
    started++;
    const answers = `require('readline').createInterface({ input: process.stdin }).on('line', line => {
      if (line === '27') process.exit(1);
      console.log(line === '65' ? 'ok' : 'no such key');
    })`;
    return spawn(process.execPath, ['-e', answers], { stdio: ['pipe', 'pipe', 'ignore'] });
  });
  const press = (sequence: string) => keys.press(readKeys(sequence));
  await press('a');
  await expect(press('b')).rejects.toThrow('no such key');
  expect(started).toBe(1);
  await expect(press('{esc}')).rejects.toThrow('ended');
  await press('a');
  expect(started).toBe(2);
  keys.stop();
});

test('the editor warns of the names that no key has here', () => {
  const named =
    '{enter}{Esc}{Tab}{BS}{Backspace}{Del}{Delete}{Up}{Down}{Left}{Right}{Home}{End}{PgUp}{PgDn}{Insert}{Space}';
  const known = readKeys(`${named}{F1}{F9}{F10}{F16}{w}w~ `);
  const unknown = readKeys('{F0}{F17}{Shift}{Return}{}');
  expect([known.filter(isKey), unknown.filter(isKey)]).toEqual([known, []]);
  for (const press of [...known, ...unknown])
    expect(isKey(press), press.key).toBe(namedKeyOf(press) !== null || characterOf(press) !== null);
});
