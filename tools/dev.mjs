// The whole program for development: pages and host come straight from the sources, from one process and one
// port. TAVRO_PORT, TAVRO_DATA and TAVRO_OPEN are those of the program itself; TAVRO_WATCH=0 keeps everything
// as it was at the start.
import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { command, install } from './ready.mjs';

if (!(await command(install))) process.exit();
const { createServer } = await import('vite');

const root = join(import.meta.dirname, '..');
const watching = process.env.TAVRO_WATCH !== '0';
// Sources and unfinished work are for this computer alone.
process.env.TAVRO_NETWORK ??= '0';
const port = Number(process.env.TAVRO_PORT || 4410);

const vite = await createServer({
  root,
  appType: 'custom',
  logLevel: 'warn',
  // After Vite's own plugins, which know where a new file is looked for.
  plugins: [{ name: 'tavro:host', hotUpdate: { order: 'post', handler: followHost } }],
  // Apart for each port: two servers that prepare packages in one folder take them from each other.
  cacheDir: join(root, `node_modules/.vite/dev-${port}`),
  // All of them, or the first look at each would reload the page once its packages are found.
  optimizeDeps: { entries: ['*.html', 'src/gallery/main.tsx'] },
  server: {
    middlewareMode: true,
    watch: watching ? {} : null,
    // The pages' line to Vite, on this computer only, and apart for each port so that several can run at once.
    hmr: { host: '127.0.0.1', port: port > 45000 ? port - 20000 : port + 20000, overlay: watching },
  },
});

let host = null;
/** Starts and stops wait for one another. */
let turn = Promise.resolve();
let pending;

async function start() {
  const { run, CannotStart } = await vite.ssrLoadModule('/src/host/server/run.ts');
  const { pageAt } = await vite.ssrLoadModule('/src/host/server/pages.ts');
  try {
    host = await run({ pages: (request, response) => servePage(pageAt, request, response) });
  } catch (error) {
    if (!(error instanceof CannotStart)) throw error;
    console.error(error.message);
  }
}

async function stop() {
  const running = host;
  host = null;
  await running?.stop();
}

async function servePage(pageAt, request, response) {
  const path = request.url.split('?')[0];
  const page = path === '/gallery.html' ? 'gallery.html' : pageAt(path);
  if (!page) {
    vite.middlewares(request, response, () => {
      response.statusCode = 404;
      response.end();
    });
    return;
  }
  try {
    const html = await vite.transformIndexHtml(`/${page}`, await readFile(join(root, page), 'utf8'));
    response.setHeader('content-type', 'text/html; charset=utf-8');
    response.end(html);
  } catch (error) {
    response.statusCode = 500;
    response.end(String(error.stack ?? error));
  }
}

/** Vite calls it for each file that comes, changes or goes, with the modules that this concerns. */
function followHost({ modules }) {
  if (this.environment.name !== 'ssr' || !modules.length) return;
  clearTimeout(pending);
  pending = setTimeout(() => {
    turn = turn.then(restart).catch(error => console.error(error));
  }, 200);
}

async function restart() {
  console.log('The host has changed and starts again');
  // The pages that are open connect by themselves.
  process.env.TAVRO_OPEN = '0';
  await stop();
  await start();
}

turn = start();
await turn;
if (!host) process.exit(1);

for (const signal of ['SIGINT', 'SIGTERM']) {
  process.once(signal, async () => {
    await turn.catch(() => {});
    await stop();
    await vite.close();
    process.exit(0);
  });
}
