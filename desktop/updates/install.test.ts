/*
 * Runs the install card and the installer against shell scripts that stand in for the real
 * programs and note their arguments. Each test gets its own temporary folder, where the scripts,
 * their notes and the stubbed SystemRoot lie. The programs run on their own, so a test waits for a
 * note to appear before it compares what was passed.
 */
import { existsSync, mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { openInstallCard } from './installCard';
import { installAfterwards, installUpdate } from './installUpdate';
import type { Updates } from './updates';

let folder: string;
beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'tavro-install-'));
});
afterEach(() => {
  vi.unstubAllEnvs();
  rmSync(folder, { recursive: true, force: true });
});

/**
 * vi.mock is moved above the imports, so what its factory uses has to be hoisted as well.
 */
const electron = vi.hoisted(() => ({
  app: { getPath: () => '/nowhere/TAVRO.exe', getAppPath: () => '/nowhere' },
}));
vi.mock('electron', () => electron);

/** A program that writes down what it was called with, each value on a line of its own. */
function notingProgram(path: string, note: string): void {
  // Written under another name and then moved: whoever waits for the note never finds it half
  // full.
  writeFileSync(path, `#!/bin/sh\nprintf '%s\\n' "$@" > '${note}.new'\nmv '${note}.new' '${note}'\n`, {
    mode: 0o755,
  });
}

const noted = async (note: string) => {
  await expect.poll(() => existsSync(note)).toBe(true);
  return readFileSync(note, 'utf8').trimEnd().split('\n');
};

// On Windows the stand-ins for programs would have to be programs.
test.skipIf(process.platform === 'win32')(
  'whatever stands in it, the record reaches the card as it is',
  async () => {
    const compilers = join(folder, 'Microsoft.NET', 'Framework64', 'v4.0.30319');
    const application = join(folder, 'application');
    const place = join(folder, 'card');
    const note = join(folder, 'called');
    mkdirSync(compilers, { recursive: true });
    mkdirSync(join(application, 'resources'), { recursive: true });
    // Five bytes here and three in the folder below make the 8 that the record has to give as
    // `expected`.
    writeFileSync(join(application, 'TAVRO.exe'), '12345');
    writeFileSync(join(application, 'resources', 'app'), '678');
    vi.stubEnv('SystemRoot', folder);
    notingProgram(join(folder, 'card.sh'), note);
    // This compiler only copies the noting script under the program's name, into the folder that
    // it is started in.
    writeFileSync(join(compilers, 'csc.exe'), `#!/bin/sh\ncp '${folder}/card.sh' InstallCard.exe\n`, {
      mode: 0o755,
    });

    // Quotes, a semicolon, %PATH% and $(id) would be changed or split if a shell read them; empty
    // texts have to survive too.
    const texts = {
      title: 'גרסה "7"',
      version: "'; calc.exe #",
      installing: '%PATH% $(id)',
      note: '',
      opening: '',
    };
    const card = { ...texts, dir: 'rtl', x: 1, y: 2, w: 480, h: 500, folder: application } as const;
    const file = join(application, 'TAVRO.exe');
    await openInstallCard(card, { source: file, page: file, icon: file }, place);
    const values = await noted(note);
    expect(values).toHaveLength(1);
    expect(JSON.parse(Buffer.from(values[0] ?? '', 'base64').toString())).toEqual({
      ...card,
      icon: join(place, 'icon.png'),
      expected: 8,
    });
  },
);

test.skipIf(process.platform === 'win32')('the installer starts only after a sound download', async () => {
  const calls: string[] = [];
  const window = {
    unmaximize: () => {},
    getContentBounds: () => ({ x: 0, y: 0, width: 1000, height: 800 }),
    setMinimumSize: () => {},
    setContentBounds: vi.fn(),
    loadFile: async () => {},
    webContents: { executeJavaScript: async (code: string) => calls.push(code) },
  };
  const note = join(folder, 'called');
  const installer = join(folder, 'TAVRO-0.7.0.exe');
  notingProgram(installer, note);
  const updates = {
    status: () => ({ state: 'ready', version: '0.7.0', percent: 100 }),
    installer: vi.fn<Updates['installer']>().mockResolvedValue(null),
  } as unknown as Updates;
  const parts = { window: window as never, updates, pages: folder };

  // Null stands for a download that can't be had: neither way of installing may start a program
  // then.
  expect(await installUpdate(parts)).toBe(false);
  await installAfterwards(updates);
  expect(existsSync(note)).toBe(false);

  vi.mocked(updates.installer).mockResolvedValue(installer);
  expect(await installUpdate(parts)).toBe(true);
  expect(await noted(note)).toEqual(['--updated', '/S', '--force-run']);
  // Centred on the old window: (1000 - 480) / 2 = 260 and (800 - 500) / 2 = 150.
  expect(window.setContentBounds).toHaveBeenCalledWith({ x: 260, y: 150, width: 480, height: 500 });
  expect(calls.at(-1)).toBe('setProgress(0, "מתקין את הגרסה החדשה…", 1)');

  // Without this the wait below would end at once with the note of the run before.
  rmSync(note);
  await installAfterwards(updates);
  // No --force-run this time: that is passed only when the streamer asked for the update, not when
  // the application is closing anyway.
  expect(await noted(note)).toEqual(['--updated', '/S']);
});
