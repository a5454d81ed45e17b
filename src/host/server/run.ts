import { readFileSync } from 'node:fs';
import { rm, writeFile } from 'node:fs/promises';
import { join, resolve } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import { hostPort } from '@/core/model/service/hostPort';
import type { Log } from '../contract';
import { DataInUse } from '../store/database';
import { codeOf } from '../store/faults';
import { DataTooNew } from '../store/store';
import { defaultDataFolder, withoutQuotes } from './folders';
import { type HostOptions, type RunningHost, startHost } from './host';
import { PortTaken } from './listen';
import { terminalLog } from './log';
import { openOutside } from './openOutside';

/** Why the program can't run, in words for whoever started it; `reason` is for a window that has its own words. */
export class CannotStart extends Error {
  constructor(
    message: string,
    readonly reason: 'setting' | 'port' | 'newer' | 'folder' | 'inUse',
  ) {
    super(message);
  }
}

export interface RunOptions extends Omit<HostOptions, 'port' | 'folder' | 'network'> {
  /** Shows the dashboard; in the browser by default, where the environment doesn't forbid it. */
  open?: (address: string) => unknown;
}

export interface Settings {
  port: number;
  folder: string;
  openBrowser: boolean;
  network: boolean;
}

export function readSettings(): Settings {
  const read = (name: string) => withoutQuotes(process.env[name] ?? '');
  const port = Number(read('TAVRO_PORT') || hostPort);
  if (!Number.isInteger(port) || port < 0 || port > 65535) {
    throw new CannotStart(`TAVRO_PORT must be a port number, not "${read('TAVRO_PORT')}".`, 'setting');
  }
  return {
    port,
    folder: resolve(read('TAVRO_DATA') || defaultDataFolder()),
    openBrowser: read('TAVRO_OPEN') !== '0',
    network: read('TAVRO_NETWORK') !== '0',
  };
}

/** How long another copy of the program may take until it can be asked. */
const longestStartMs = 8000;

/**
 * Starts the host as the environment says and opens the dashboard. Where it runs on this data already, the
 * running one is opened instead, and null comes back.
 */
export async function run({
  open,
  log = terminalLog(),
  ...options
}: RunOptions): Promise<RunningHost | null> {
  const { port, folder, openBrowser, network } = readSettings();
  const show = open ?? (openBrowser ? openOutside : () => {});
  // Says where the host of this data folder can be found; the lock on the data says whether it runs.
  const note = join(folder, 'address');
  try {
    const host = await startUnlessItRuns({ ...options, log, port, folder, network }, note);
    if (typeof host === 'string') {
      console.log(`TAVRO is already running at ${host}`);
      await show(host);
      return null;
    }
    // On Windows another program may hold the note. Without it only a second start finds nothing to open.
    await writeFile(note, host.address).catch(error => log.warn('The address could not be noted', error));
    console.log(`TAVRO is running at ${host.address}`);
    const stopCatching = catchOverlooked(log);
    await show(host.address);
    return {
      ...host,
      async stop() {
        // Left behind it does no harm, and there is more to be saved.
        await rm(note, { force: true }).catch(() => {});
        await host.stop();
        stopCatching();
      },
    };
  } catch (error) {
    throw whyNot(error, port, folder);
  }
}

/** Answers the host, or the address of the one that has this data already. */
async function startUnlessItRuns(options: HostOptions, note: string): Promise<RunningHost | string> {
  for (const end = performance.now() + longestStartMs; ; ) {
    try {
      return await startHost(options);
    } catch (error) {
      if (!(error instanceof DataInUse)) throw error;
      const address = addressIn(note);
      if (address && (await answers(address))) return address;
      if (performance.now() > end) throw error;
    }
    // Two that were started at once may be in each other's way, or the other one isn't there yet.
    await wait(100 + Math.random() * 300);
  }
}

async function answers(address: string): Promise<boolean> {
  try {
    await fetch(address, { method: 'HEAD', signal: AbortSignal.timeout(longestStartMs) });
    return true;
  } catch {
    return false;
  }
}

/** The reason in words, where it is one that whoever started the program can do something about. */
function whyNot(error: unknown, port: number, folder: string): unknown {
  if (error instanceof PortTaken) {
    const other = setting('TAVRO_PORT', port + 1);
    return new CannotStart(
      `Port ${port} is taken by another program. Close it, or choose another port: ${other}`,
      'port',
    );
  }
  const elsewhere = 'choose another folder with TAVRO_DATA.';
  if (error instanceof DataTooNew) {
    return new CannotStart(
      `The data in ${folder} was written by a newer version of TAVRO. Start that one, or ${elsewhere}`,
      'newer',
    );
  }
  if (error instanceof DataInUse) {
    return new CannotStart(
      `The data in ${folder} is in use by another program. Close it, or ${elsewhere}`,
      'inUse',
    );
  }
  const code = codeOf(error);
  if (/^(ENOSPC|EDQUOT|SQLITE_FULL)/.test(code)) {
    return new CannotStart(`The disk of ${folder} is full. Make room on it, or ${elsewhere}`, 'folder');
  }
  if (/^(EACCES|EPERM|EROFS|EEXIST|ENOENT|ENOTDIR|SQLITE_(CANTOPEN|READONLY))/.test(code)) {
    return new CannotStart(`The data folder ${folder} can't be written (${code}): ${elsewhere}`, 'folder');
  }
  return error;
}

/** How the program is started with a setting, as the usual command line of the system wants it. */
const setting = (name: string, value: unknown): string =>
  process.platform === 'win32' ? `set ${name}=${value}` : `${name}=${value} npm start`;

/** An error that nobody has expected would end the program, and with it everything on a stream that is on air. */
function catchOverlooked(log: Log): () => void {
  const tell = (error: unknown) => log.error('Something went wrong that nobody has expected', error);
  process.on('uncaughtException', tell).on('unhandledRejection', tell);
  return () => process.off('uncaughtException', tell).off('unhandledRejection', tell);
}

function addressIn(note: string): string | null {
  try {
    return readFileSync(note, 'utf8').trim() || null;
  } catch {
    return null;
  }
}
