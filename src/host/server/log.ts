import type { Log } from '../contract';

/** To the terminal that started the host, or to whoever gathers its output. */
export function terminalLog(): Log {
  // The terminal may be closed while the program goes on.
  for (const stream of [process.stdout, process.stderr]) stream.on('error', () => {});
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
