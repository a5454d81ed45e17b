import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { dirname, join, relative } from 'node:path';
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

const exhibit = join(root, 'src/gallery/Widgets.gallery.tsx');
const styles = '\0styles:';

/**
 * All widgets in one file, without other exhibits and languages. A page whose time passes on demand holds it while it
 * fetches something, and the browser is busy all the while. Styles still come with the code that asks for them, so that
 * none of a settings panel helps a widget.
 */
const inOneFile = {
  name: 'in-one-file',
  enforce: 'pre',
  async resolveId(id, importer) {
    if (!id.endsWith('.css') || importer?.startsWith(styles)) return null;
    const found = await this.resolve(id, importer, { skipSelf: true });
    return found && `${styles}${found.id}.js`;
  },
  load(id) {
    if (id.startsWith(styles))
      return `import text from ${JSON.stringify(`${id.slice(styles.length, -'.js'.length)}?inline`)};
        const element = document.createElement('style');
        element.textContent = text;
        document.head.append(element);`;
    if (id.endsWith('.gallery.tsx') && relative(exhibit, id)) return 'export {}';
    return relative(join(root, 'locales'), dirname(id)) ? null : '{}';
  },
};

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
    plugins: [inOneFile],
    resolve: { alias: { '@': join(root, 'src') } },
    css,
    build: {
      outDir,
      target: buildTargets,
      minify: false,
      // It is this step that writes styles for older browsers.
      cssMinify: true,
      rolldownOptions: { input: join(root, 'gallery.html'), output: { codeSplitting: false } },
    },
  });
  const server = await preview({
    ...plain,
    build: { outDir },
    preview: { port: 0, proxy: { '^/(api|media|fonts)/': { target: host, changeOrigin: true } } },
  });
  return { address: new URL('gallery.html', server.resolvedUrls.local[0]).href, close: () => server.close() };
}
