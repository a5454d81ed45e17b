import { spawn } from 'node:child_process';
import { once } from 'node:events';

/** Starts a program that outlives this one. Throws when it can't be started. */
export async function startApart(program: string, values: readonly string[]): Promise<void> {
  const child = spawn(program, values, { detached: true, stdio: 'ignore' });
  await once(child, 'spawn');
  child.unref();
}
