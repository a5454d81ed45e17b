import { copyFileSync, readFileSync, writeFileSync } from 'node:fs';
import { basename, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { defineConfig, type Plugin } from 'vite';
import { buildFolder, buildMark } from './tools/buildMark.mjs';

const here = (path: string) => fileURLToPath(new URL(path, import.meta.url));
const { name, version, productName, description, author } = JSON.parse(
  readFileSync(here('./package.json'), 'utf8'),
);
/** What the desktop's runtime reads of an application that isn't packed. */
const record = { name, version, productName, description, author, main: 'loader.mjs' };

/** What the runtime takes as it is. */
const plainFiles = ['loader.mjs', 'preload.cjs', 'updates/InstallCard.cs'];

const application = (): Plugin => ({
  name: 'tavro:application',
  writeBundle({ dir = '' }) {
    for (const file of plainFiles) copyFileSync(here(`./desktop/${file}`), join(dir, basename(file)));
    writeFileSync(join(dir, 'package.json'), `${JSON.stringify(record, null, 2)}\n`);
    writeFileSync(join(dir, 'main.cjs'), "module.exports = import('./main.mjs');\n");
  },
});

/** The application window with the host in it. */
export default defineConfig({
  plugins: [application(), buildMark()],
  resolve: { alias: { '@': here('./src') } },
  publicDir: false,
  build: {
    ssr: true,
    outDir: join(buildFolder, 'desktop'),
    emptyOutDir: true,
    target: 'node20',
    rolldownOptions: {
      // The host by itself too: any Node can run it, without a window.
      input: { main: here('./desktop/main.ts'), host: here('./src/host/main.ts') },
      output: { entryFileNames: '[name].mjs', chunkFileNames: 'parts/[name]-[hash].mjs' },
    },
  },
});
