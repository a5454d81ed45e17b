import { join } from 'node:path';
import { createServer } from 'vite';

/** Loads modules of the program from its sources; `close` ends what that needs. */
export async function fromSources() {
  const vite = await createServer({
    root: join(import.meta.dirname, '../..'),
    appType: 'custom',
    logLevel: 'error',
    optimizeDeps: { noDiscovery: true },
    server: { middlewareMode: true, watch: null, ws: false },
  });
  return { load: path => vite.ssrLoadModule(path), close: () => vite.close() };
}
