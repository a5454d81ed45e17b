import { spawnSync } from 'node:child_process';

/**
 * Those flags that this Node takes. They come and go with its versions, and one that it doesn't know keeps it from
 * starting at all.
 */
export const acceptedFlags = (...flags: string[]) =>
  flags.filter(flag => spawnSync(process.execPath, [flag, '--version']).status === 0);
