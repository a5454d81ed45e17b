/*
 * Starts the host, and ends the process with 0 after a stop that succeeds or when `run` gives no
 * host, with 1 when starting or stopping fails.
 */
import { fileURLToPath } from 'node:url';
import { CannotStart, run } from './server/run';

// The build puts the pages beside the host.
const pages = fileURLToPath(new URL('../pages', import.meta.url));

try {
  const host = await run({ pages });
  if (!host) process.exit(0);
  for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP'] as const) {
    process.once(signal, () => {
      host.stop().then(
        () => process.exit(0),
        () => process.exit(1),
      );
    });
  }
} catch (error) {
  console.error(error instanceof CannotStart ? error.message : error);
  process.exit(1);
}
