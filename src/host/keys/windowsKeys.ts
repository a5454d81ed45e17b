import { type ChildProcess, spawn } from 'node:child_process';
import { createInterface } from 'node:readline';
import type { HeldKey, KeyPress } from '@/core/model/automations/keySequence';
import { characterOf, namedKeyOf } from './namedKeys';
import { type KeySystem, longestMs } from './system';

const held: Readonly<Record<HeldKey, number>> = { Ctrl: 0x11, Shift: 0x10, Alt: 0x12 };

/** Letters and digits are keys whatever layout is on: a game wants the key, not the letter. */
function codeOf(press: KeyPress): string {
  const named = namedKeyOf(press);
  const character = characterOf(press) ?? '';
  if (named) return String(named.windows);
  return /[a-z0-9]/.test(character)
    ? String(character.toUpperCase().charCodeAt(0))
    : `u${character.codePointAt(0)}`;
}

/** One line: presses with a blank between them, each with the keys that go down one after the other. */
export const windowsLine = (presses: readonly KeyPress[]): string =>
  presses.map(press => [...press.held.map(name => held[name]), codeOf(press)].join('+')).join(' ');

/**
 * Games read the keyboard below the level of typed text, so real key codes go down and up. It waits for lines and answers
 * each, because to start it takes a second. PowerShell compiles C# 5, and takes a warning for an error: hence public fields.
 */
const keyServer = `
using System;
using System.Runtime.InteropServices;
using System.Threading;

public static class TavroKeys {
  [DllImport("user32.dll")] static extern void keybd_event(byte key, byte scan, uint flags, UIntPtr extra);
  [DllImport("user32.dll")] static extern uint MapVirtualKeyEx(uint code, uint type, IntPtr layout);
  [DllImport("user32.dll", CharSet = CharSet.Unicode)] static extern short VkKeyScanEx(char character, IntPtr layout);
  [DllImport("user32.dll")] static extern uint SendInput(uint count, Input[] inputs, int size);
  [DllImport("user32.dll")] static extern IntPtr GetKeyboardLayout(uint thread);
  [DllImport("user32.dll")] static extern IntPtr GetForegroundWindow();
  [DllImport("user32.dll")] static extern uint GetWindowThreadProcessId(IntPtr window, IntPtr process);

  // As large as what a mouse does, the largest kind of input.
  public struct Sign { public ushort key, unit; public uint flags, time; public UIntPtr extra; public uint rest, more; }
  public struct Input { public uint type; public Sign sign; }

  // Every window has a layout of its own: in Hebrew the full stop is where English has the slash.
  static IntPtr Layout() {
    return GetKeyboardLayout(GetWindowThreadProcessId(GetForegroundWindow(), IntPtr.Zero));
  }

  // Page up to down arrow, insert and delete: with the number block's codes they would be digits.
  static bool IsExtended(int key) { return (key >= 0x21 && key <= 0x28) || key == 0x2D || key == 0x2E; }

  static void Turn(int key, bool down) {
    uint flags = (down ? 0u : 2u) | (IsExtended(key) ? 1u : 0u);
    keybd_event((byte)key, (byte)MapVirtualKeyEx((uint)key, 0, Layout()), flags, UIntPtr.Zero);
  }

  // Null for a character that no key of this layout has, such as a Hebrew letter in an English one.
  static int[] Read(string[] codes) {
    var keys = new System.Collections.Generic.List<int>();
    foreach (string code in codes) {
      if (code[0] != 'u') { keys.Add(int.Parse(code)); continue; }
      int character = int.Parse(code.Substring(1));
      short found = character > 0xFFFF ? (short)-1 : VkKeyScanEx((char)character, Layout());
      if (found == -1) return null;
      if ((found & 0x100) != 0) keys.Add(0x10);
      if ((found & 0x200) != 0) keys.Add(0x11);
      if ((found & 0x400) != 0) keys.Add(0x12);
      keys.Add(found & 0xFF);
    }
    return keys.ToArray();
  }

  static void Press(int[] keys) {
    int down = 0;
    try {
      for (; down < keys.Length; down++) Turn(keys[down], true);
      Thread.Sleep(40);
    } finally {
      while (down > 0) Turn(keys[--down], false);
    }
    Thread.Sleep(20);
  }

  // Programs take it as typed text; a shortcut can't be made of it.
  static void Write(string character) {
    foreach (char unit in character)
      foreach (uint flags in new uint[] { 4, 4 | 2 }) {
        var input = new Input { type = 1, sign = new Sign { unit = unit, flags = flags } };
        if (SendInput(1, new[] { input }, Marshal.SizeOf(typeof(Input))) == 0)
          throw new InvalidOperationException("Windows refused the character");
      }
    Thread.Sleep(20);
  }

  static void Do(string press) {
    string[] codes = press.Split('+');
    int[] keys = Read(codes);
    if (keys != null) Press(keys);
    else if (codes.Length == 1) Write(char.ConvertFromUtf32(int.Parse(press.Substring(1))));
    else throw new ArgumentException("No key has this character");
  }

  public static void Serve() {
    string line;
    while ((line = Console.In.ReadLine()) != null) {
      string answer = "ok";
      try { foreach (string press in line.Split(' ')) Do(press); }
      catch (Exception error) { answer = error.Message.Replace('\\r', ' ').Replace('\\n', ' '); }
      Console.Out.WriteLine(answer);
      Console.Out.Flush();
    }
  }
}
`;

const startServer = (): ChildProcess =>
  spawn(
    'powershell.exe',
    [
      '-NoProfile',
      '-NonInteractive',
      '-Command',
      'Add-Type -TypeDefinition $env:TAVRO_KEYS; [TavroKeys]::Serve()',
    ],
    {
      env: { ...process.env, TAVRO_KEYS: keyServer },
      stdio: ['pipe', 'pipe', 'ignore'],
      windowsHide: true,
    },
  );

/** `start` stands in for Windows in tests. */
export function windowsKeys(start = startServer): KeySystem {
  let server: ChildProcess | null = null;
  let answered: { resolve(): void; reject(error: unknown): void } | null = null;

  function open(): ChildProcess {
    const opened = start();
    const end = (error: unknown) => {
      if (server !== opened) return;
      server = null;
      answered?.reject(error);
    };
    opened.on('error', end);
    opened.on('exit', () => end(new Error('The key server has ended')));
    opened.stdin!.on('error', end);
    createInterface({ input: opened.stdout! }).on('line', line => {
      if (line === 'ok') answered?.resolve();
      else answered?.reject(new Error(line));
    });
    return opened;
  }

  const self: KeySystem = {
    async press(presses) {
      server ??= open();
      const { stdin } = server;
      const timer = setTimeout(() => {
        answered?.reject(new Error('The key server is silent'));
        self.stop();
      }, longestMs);
      try {
        await new Promise<void>((resolve, reject) => {
          answered = { resolve, reject };
          stdin!.write(`${windowsLine(presses)}\n`);
        });
      } finally {
        answered = null;
        clearTimeout(timer);
      }
    },
    stop() {
      server?.kill();
      server = null;
    },
  };
  return self;
}
