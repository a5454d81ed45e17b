import { readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { hostPort } from '@/core/model/service/hostPort';
import type { Log } from '../contract';
import { DataInUse } from '../store/database';
import { DataTooNew } from '../store/store';
import { defaultDataFolder } from './folders';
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

export function readSettings(env = process.env): Settings {
  const port = Number(env.TAVRO_PORT || hostPort);
  if (!Number.isInteger(port) || port < 0 || port > 65535) {
    throw new CannotStart(`TAVRO_PORT must be a port number, not "${env.TAVRO_PORT}".`, 'setting');
  }
  return {
    port,
    folder: env.TAVRO_DATA || defaultDataFolder(),
    openBrowser: env.TAVRO_OPEN !== '0',
    network: env.TAVRO_NETWORK !== '0',
  };
}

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
    const host = await startHost({ ...options, log, port, folder, network });
    writeFileSync(note, host.address);
    console.log(`TAVRO is running at ${host.address}`);
    const stopCatching = catchOverlooked(log);
    await show(host.address);
    return {
      ...host,
      async stop() {
        rmSync(note, { force: true });
        await host.stop();
        stopCatching();
      },
    };
  } catch (error) {
    if (error instanceof PortTaken) {
      throw new CannotStart(
        `Port ${port} is taken by another program. Close it, or choose another port with TAVRO_PORT, for instance TAVRO_PORT=${port + 1}.`,
        'port',
      );
    }
    if (error instanceof DataTooNew) {
      throw new CannotStart(
        `The data in ${folder} was written by a newer version of TAVRO. Start that one, or choose another folder with TAVRO_DATA.`,
        'newer',
      );
    }
    const code = String((error as { code?: unknown }).code ?? '');
    if (/^(EACCES|EPERM|EROFS|EEXIST|ENOTDIR|ENOSPC|SQLITE_(CANTOPEN|READONLY|FULL))/.test(code)) {
      throw new CannotStart(
        `The data folder ${folder} can't be written (${code}). Choose another one with TAVRO_DATA.`,
        'folder',
      );
    }
    if (!(error instanceof DataInUse)) throw error;
    const address = addressIn(note);
    if (!address) {
      throw new CannotStart(
        `The data in ${folder} is in use by another program. Close it, or choose another folder with TAVRO_DATA.`,
        'inUse',
      );
    }
    console.log(`TAVRO is already running at ${address}`);
    await show(address);
    return null;
  }
}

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
