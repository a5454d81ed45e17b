import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { build, preview } from 'vite';
import { css } from '../matchParent.mjs';
import { buildTargets } from '../oldestBrowsers.mjs';

const root = join(import.meta.dirname, '../..');
const plain = { root, configFile: false, logLevel: 'error' };

/** Every kind of widget that is drawn. */
export const madeKinds = () =>
  ['widgets', 'games'].flatMap(group =>
    readdirSync(join(root, 'src', group)).filter(kind => {
      const feature = join(root, 'src', group, kind, 'kind.ts');
      return existsSync(feature) && readFileSync(feature, 'utf8').includes('view:');
    }),
  );

/**
 * Builds the builders' gallery, which is no part of the program, for the browsers that the program is built for, and
 * serves it before a running host until `close` is called.
 */
export async function serveGallery(host, outDir) {
  // The mode of a test would put React's slow development build into it.
  process.env.NODE_ENV = 'production';
  await build({
    ...plain,
    publicDir: 'assets',
    resolve: { alias: { '@': join(root, 'src') } },
    css,
    build: {
      outDir,
      target: buildTargets,
      minify: false,
      // It is this step that writes styles for older browsers.
      cssMinify: true,
      rolldownOptions: { input: join(root, 'gallery.html') },
    },
  });
  const server = await preview({
    ...plain,
    build: { outDir },
    preview: { port: 0, proxy: { '^/(api|media|fonts)/': { target: host, changeOrigin: true } } },
  });
  return { address: new URL('gallery.html', server.resolvedUrls.local[0]).href, close: () => server.close() };
}
