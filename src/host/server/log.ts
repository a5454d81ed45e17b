import type { Log } from '../contract';

/** The terminal may be closed while the program goes on. */
const carryOn = () => {};

/** To the terminal that started the host, or to whoever gathers its output. */
export function terminalLog(): Log {
  // Once, also for a host that starts again in the same process.
  for (const stream of [process.stdout, process.stderr]) stream.off('error', carryOn).on('error', carryOn);
  const line = (level: string, text: string, error?: unknown) =>
    `${new Date().toISOString().slice(11, 19)} ${level}${text}${error === undefined ? '' : `: ${reasonOf(error)}`}`;
  return {
    info: text => console.log(line('', text)),
    warn: (text, error) => console.warn(line('(!) ', text, error)),
    error: (text, error) => console.error(line('ERROR ', text, error)),
  };
}

const reasonOf = (error: unknown) =>
  error instanceof Error ? (error.stack ?? error.message) : String(error);
