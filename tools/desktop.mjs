// npm run desktop: brings everything up to date, then opens TAVRO in its own window. The settings are those of
// npm start. The window's program doesn't come with the packages, which run no scripts when they are installed.
import { spawn, spawnSync } from 'node:child_process';
import { once } from 'node:events';
import { existsSync, readFileSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { buildFolder } from './buildMark.mjs';
import { build, checkDatabase, checkWriting, command, install, isRunning, NotReady } from './ready.mjs';

const electron = join(import.meta.dirname, '..', 'node_modules', 'electron');

/** The program file, as the package notes it once it is there. */
function program() {
  try {
    const path = join(electron, 'dist', readFileSync(join(electron, 'path.txt'), 'utf8'));
    return existsSync(path) ? path : null;
  } catch {
    return null;
  }
}

function installProgram() {
  if (program()) return;
  console.log('Loading the window (Electron) …');
  // The package's own script, which checks what it loads.
  const { status, stderr } = spawnSync(process.execPath, [join(electron, 'install.js')], {
    encoding: 'utf8',
  });
  if (status === 0 && program()) return;
  checkWriting(electron);
  const reason = stderr.split('\n').find(line => /\S/.test(line)) ?? '';
  throw new NotReady(
    `The window's program (Electron) could not be loaded: ${reason.trim()}\nCheck the internet connection and try again. Meanwhile "npm start" opens TAVRO in the browser.`,
  );
}

/** Ends the window as the streamer would. Windows knows no signals: there a process that gets one is gone at once. */
function close(window, signal) {
  if (process.platform === 'win32') spawnSync('taskkill', ['/pid', String(window.pid)]);
  else window.kill(signal);
}

/** What to do when the system has ended the window. */
function help(signal) {
  const sandbox = join(electron, 'dist', 'chrome-sandbox');
  // Ubuntu forbids from 23.10 on what keeps web pages apart from the rest of the computer, unless this file may do it.
  const { uid, mode } = statSync(sandbox, { throwIfNoEntry: false }) ?? {};
  return process.platform === 'linux' && !(uid === 0 && mode & 0o4000)
    ? `The window was ended (${signal}). On Ubuntu this lets it start:\n  sudo chown root "${sandbox}" && sudo chmod 4755 "${sandbox}"\nMeanwhile "npm start" opens TAVRO in the browser.`
    : `The window was ended (${signal}). "npm start" opens TAVRO in the browser.`;
}

await command(async () => {
  const application = join(buildFolder, 'desktop');
  const runs = await isRunning();
  if (!runs) install();
  await checkDatabase();
  installProgram();
  if (!runs) build(['pages', 'desktop']);
  else if (!existsSync(application)) build(['desktop']);
  const window = spawn(program(), [application], { stdio: 'inherit' });
  const asked = ['SIGINT', 'SIGTERM'];
  for (const signal of asked) process.on(signal, () => close(window, signal));
  const [code, signal] = await once(window, 'exit');
  if (signal && !asked.includes(signal)) throw new NotReady(help(signal));
  process.exitCode = code ?? 0;
});
