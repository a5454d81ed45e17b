// Installs and builds what is missing or out of date. Knows only what comes with Node: it runs on a fresh clone.
import { spawnSync } from 'node:child_process';
import { once } from 'node:events';
import { existsSync, readFileSync } from 'node:fs';
import { get } from 'node:http';
import { join } from 'node:path';
import { json } from 'node:stream/consumers';
import { unbuilt } from './buildMark.mjs';
import { findChromium, shell } from './chromium.mjs';

const root = join(import.meta.dirname, '..');

/** Why a command can't go on, in words for whoever gave it. */
export class NotReady extends Error {}

/** Does what a command is for, or says why it can't. */
export async function command(work) {
  try {
    await work();
  } catch (error) {
    if (!(error instanceof NotReady)) throw error;
    console.error(error.message);
    process.exitCode = 1;
  }
}

export function install() {
  if (isInstalled()) return;
  console.log('Installing packages …');
  if (run(...npmCommand('ci', '--include=dev', '--loglevel=error')) !== 0) {
    throw new NotReady('The packages could not be installed. Check the internet connection and try again.');
  }
}

export function build(parts = ['pages', 'host']) {
  const configs = unbuilt(parts);
  if (!configs.length) return;
  console.log('Building …');
  const vite = join(root, 'node_modules', 'vite', 'bin', 'vite.js');
  for (const config of configs) {
    if (run(process.execPath, vite, 'build', '-c', config, '--logLevel', 'warn') !== 0) {
      throw new NotReady('The program could not be built; the reason stands above.');
    }
  }
}

/** Windows comes without a library that the database needs; many programs bring it, so most computers have it. */
export async function checkDatabase() {
  try {
    await import('libsql');
  } catch (error) {
    if (process.platform !== 'win32' || error.code !== 'ERR_DLOPEN_FAILED') throw error;
    throw new NotReady(
      'Windows lacks the "Visual C++ Redistributable". Install it from https://aka.ms/vs/17/release/vc_redist.x64.exe and start TAVRO again.',
    );
  }
}

/** The program itself may have its hands full. */
const longestAnswerMs = 8000;

/** Whether the program runs: then it is only opened, and what it was built and installed as must stay as it is. */
export async function isRunning() {
  try {
    // The host needs this module anyway, and to load what `fetch` needs would take a tenth of its start.
    const address = `http://localhost:${process.env.TAVRO_PORT || 4410}/build.json`;
    // Another program may hold the port, and never answer.
    const request = get(address, { signal: AbortSignal.timeout(longestAnswerMs) });
    const [answer] = await once(request, 'response');
    return typeof (await json(answer)).build === 'string';
  } catch {
    return false;
  }
}

/** Compares what npm has noted of its last installation with the lock file. */
function isInstalled() {
  const packagesIn = file => JSON.parse(readFileSync(join(root, file), 'utf8')).packages;
  try {
    const installed = packagesIn('node_modules/.package-lock.json');
    return Object.entries(packagesIn('package-lock.json')).every(
      // Optional packages are there only on the systems that they are for.
      ([path, { version, optional }]) => !path || optional || installed[path]?.version === version,
    );
  } catch {
    return false;
  }
}

/** The browser for the tests: Debian's package where we may install it, else told how to get one. */
export function installChromium() {
  const wanted = [
    ...(process.env.TAVRO_CHROMIUM ? [] : [[shell, `/usr/bin/${shell}`]]),
    // Without the font every emoji in a picture is an empty box.
    ['fonts-noto-color-emoji', '/usr/share/fonts/truetype/noto/NotoColorEmoji.ttf'],
  ].filter(([, file]) => !existsSync(file));
  if (wanted.length && process.platform === 'linux' && process.getuid?.() === 0) {
    console.log('Installing Chromium …');
    const apt = (...args) => run('apt-get', '-qq', '-o', 'Acquire::http::Timeout=20', ...args);
    const install = name => apt('install', '-y', '--no-install-recommends', name);
    apt('update');
    for (const [name] of wanted) install(name);
    // Not every system has the small one.
    if (!findChromium()) install('chromium');
  }
  if (findChromium()) return;
  throw new NotReady(
    'The browser tests need Chromium or Chrome, and none was found. Install one, or name its program file in TAVRO_CHROMIUM.',
  );
}

/** npm as it was called, so that it is the one that belongs to this Node. */
export function npmCommand(...args) {
  const own = process.env.npm_execpath;
  return own?.endsWith('.js') ? [process.execPath, own, ...args] : ['npm', ...args];
}

/** Runs a command in the project's folder and answers its exit code; null when there is no such command. */
function run(command, ...args) {
  const options = inProject(command);
  // The browser tests build too, and their test mode would put React's slow development build into the program.
  options.env.NODE_ENV = 'production';
  return spawnSync(command, args, { ...options, stdio: ['ignore', 'inherit', 'inherit'] }).status;
}

/** On Windows npm is a script, which only a shell can start. */
export const inProject = command => ({
  cwd: root,
  shell: process.platform === 'win32' && command === 'npm',
  env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
});
