// Installs and builds what is missing or out of date. Knows only what comes with Node: it runs on a fresh clone.
import { spawnSync } from 'node:child_process';
import { once } from 'node:events';
import { existsSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { get } from 'node:http';
import { join } from 'node:path';
import { json } from 'node:stream/consumers';
import { buildFolder, markOfSources, unbuilt } from './buildMark.mjs';
import { findChromium, shell } from './chromium.mjs';

const root = join(import.meta.dirname, '..');

/** Why a command can't go on, in words for whoever gave it. */
export class NotReady extends Error {}

/** Does what a command is for, or says why it can't and answers false. */
export async function command(work) {
  try {
    await work();
    return true;
  } catch (error) {
    if (!(error instanceof NotReady)) throw error;
    console.error(error.message);
    process.exitCode = 1;
    return false;
  }
}

export function install() {
  if (isInstalled()) return;
  const packages = join(root, 'node_modules');
  checkWriting(packages);
  console.log('Installing packages …');
  // npm tries again for more than a minute, and says nothing meanwhile.
  if (!reachesNpm()) console.log('There is no connection to npm yet. Check the internet connection …');
  const isDone = run(...npmCommand('ci', '--include=dev', '--loglevel=error')) === 0;
  // It may call it a success also where the disk was full, and some versions where there was no connection.
  checkWriting(packages);
  if (isDone && isInstalled()) return;
  throw new NotReady(
    reachesNpm()
      ? 'The packages could not be installed; the reason stands above.'
      : 'The packages could not be loaded, as there is no connection to npm. Check the internet connection and try again.',
  );
}

const reachesNpm = () =>
  run(...npmCommand('ping', '--silent', '--fetch-retries=0', '--fetch-timeout=5000')) === 0;

/** Says in plain words what npm and Vite tell in a builder's, or not at all. */
export function checkWriting(folder) {
  const trial = join(folder, `.trial-${process.pid}`);
  try {
    mkdirSync(folder, { recursive: true });
    writeFileSync(trial, Buffer.alloc(2 ** 20));
  } catch (error) {
    throw new NotReady(
      ['ENOSPC', 'EDQUOT'].includes(error.code)
        ? `The disk is full: TAVRO needs 600 MB in ${root}.`
        : `TAVRO can't write to ${folder}. Make it yours, or put TAVRO into a folder of your own.`,
    );
  } finally {
    rmSync(trial, { force: true });
  }
}

export function build(parts = ['pages', 'host']) {
  const configs = unbuilt(parts);
  if (!configs.length) return;
  // Vite takes what follows the sign for a part of an address.
  if (root.includes('#'))
    throw new NotReady(
      `TAVRO can't be built in ${root}: take the "#" out of the folder's name, or move TAVRO.`,
    );
  checkWriting(buildFolder);
  console.log('Building …');
  const vite = join(root, 'node_modules', 'vite', 'bin', 'vite.js');
  for (const config of configs) {
    if (run(process.execPath, vite, 'build', '-c', config, '--logLevel', 'warn') !== 0) {
      checkWriting(buildFolder);
      throw new NotReady('The program could not be built; the reason stands above.');
    }
  }
}

/** Windows comes without a library that the database needs; many programs bring it, so most computers have it. */
export async function checkDatabase() {
  try {
    await import('libsql');
  } catch (error) {
    if (error.code === 'MODULE_NOT_FOUND')
      throw new NotReady(
        `TAVRO's database isn't made for this Node (${process.platform}, ${process.arch}). On Windows take Node for x64, also where the processor is an ARM: https://nodejs.org`,
      );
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
  const address = `http://localhost:${process.env.TAVRO_PORT || 4410}/`;
  const build = await buildAt(address);
  // Whoever has just updated would be shown the old one.
  if (build && build !== markOfSources())
    throw new NotReady(
      `Another version of TAVRO is running at ${address}\nClose it first, then start this one.`,
    );
  return build !== null;
}

async function buildAt(address) {
  try {
    // The host needs this module anyway, and to load what `fetch` needs would take a tenth of its start.
    // Another program may hold the port, and never answer.
    const request = get(`${address}build.json`, { signal: AbortSignal.timeout(longestAnswerMs) });
    const [answer] = await once(request, 'response');
    const { build } = await json(answer);
    return typeof build === 'string' ? build : null;
  } catch {
    return null;
  }
}

/** Compares what npm has noted of its last installation with the lock file. */
function isInstalled() {
  const packagesIn = file => JSON.parse(readFileSync(join(root, file), 'utf8')).packages;
  try {
    return areInstalled(packagesIn('package-lock.json'), packagesIn('node_modules/.package-lock.json'));
  } catch {
    return false;
  }
}

/**
 * Optional packages are there only on the systems that they are for. Those for this one are asked for, too: what was
 * installed may come from a Node for another processor.
 */
export function areInstalled(wanted, installed, { platform, arch } = process) {
  // To find out which C library there is takes long, and enough packages are for any.
  const isForHere = ({ os, cpu, libc }) => os?.includes(platform) && cpu?.includes(arch) && !libc;
  return Object.entries(wanted).every(
    ([path, entry]) =>
      !path || (entry.optional && !isForHere(entry)) || installed[path]?.version === entry.version,
  );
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

/** npm as it was called, so that it is the one that belongs to this Node. Others put their own program there. */
export function npmCommand(...args) {
  const own = process.env.npm_execpath;
  return own?.endsWith('npm-cli.js') ? [process.execPath, own, ...args] : ['npm', ...args];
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
