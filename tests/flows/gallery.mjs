import { join } from 'node:path';
import { build, preview } from 'vite';
import { onTestFinished } from 'vitest';

const root = join(import.meta.dirname, '../..');
const plain = { root, configFile: false, logLevel: 'error' };

/** Builds the builders' gallery, which is no part of the program, and serves it before a running host. Answers its address. */
export async function startGallery(tavro) {
  const outDir = join(tavro.folder, 'gallery');
  await build({
    ...plain,
    publicDir: 'assets',
    resolve: { alias: { '@': join(root, 'src') } },
    build: { outDir, minify: false, rolldownOptions: { input: join(root, 'gallery.html') } },
  });
  const server = await preview({
    ...plain,
    build: { outDir },
    preview: { port: 0, proxy: { '^/(api|media|fonts)/': { target: tavro.address, changeOrigin: true } } },
  });
  onTestFinished(() => server.close());
  return new URL('gallery.html', server.resolvedUrls.local[0]).href;
}
