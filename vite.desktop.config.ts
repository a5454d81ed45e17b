import { copyFileSync, readFileSync, writeFileSync } from 'node:fs';
import { basename, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { defineConfig, type Plugin } from 'vite';
import { buildFolder, buildMark } from './tools/buildMark.mjs';

const here = (path: string) => fileURLToPath(new URL(path, import.meta.url));
const version = /appVersion = '([\d.]+)'/.exec(
  readFileSync(here('./src/core/model/service/version.ts'), 'utf8'),
)?.[1];
const { TAVRO_UPDATES: address, TAVRO_UPDATES_KEY: publicKey } = process.env;

/** What the desktop's runtime reads of an application. */
const record = {
  name: 'tavro-desk',
  version,
  main: 'loader.mjs',
  productName: 'TAVRO',
  description: 'TAVRO – overlays, alerts and VIP entrances for TikTok LIVE',
  author: 'TAVRO',
  // Only a build for an installer has them: where its updates are announced, and the key that they are signed with.
  updates: address && publicKey ? { address, publicKey } : undefined,
};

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
    ssr: here('./desktop/main.ts'),
    outDir: join(buildFolder, 'desktop'),
    emptyOutDir: true,
    target: 'node20',
    rolldownOptions: {
      output: { entryFileNames: '[name].mjs', chunkFileNames: 'parts/[name]-[hash].mjs' },
    },
  },
});
