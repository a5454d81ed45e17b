// npm run desktop: brings everything up to date, then opens TAVRO in its own window. The settings are those of
// npm start. The window's program doesn't come with the packages, which run no scripts when they are installed.
import { spawn, spawnSync } from 'node:child_process';
import { once } from 'node:events';
import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { buildFolder } from './buildMark.mjs';
import { build, checkNode, install, NotReady } from './ready.mjs';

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
  const reason = stderr.split('\n').find(line => /\S/.test(line)) ?? '';
  throw new NotReady(
    `The window's program (Electron) could not be loaded: ${reason.trim()}\nCheck the internet connection and try again. Meanwhile "npm start" opens TAVRO in the browser.`,
  );
}

try {
  checkNode();
  install();
  installProgram();
  build(['pages', 'desktop']);
  const window = spawn(program(), [join(buildFolder, 'desktop')], { stdio: 'inherit' });
  for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => window.kill(signal));
  [process.exitCode] = await once(window, 'exit');
} catch (error) {
  if (!(error instanceof NotReady)) throw error;
  console.error(error.message);
  process.exitCode = 1;
}
