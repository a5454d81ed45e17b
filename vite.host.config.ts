import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { defineConfig } from 'vite';
import { buildFolder, buildMark } from './tools/buildMark.mjs';

const here = (path: string) => fileURLToPath(new URL(path, import.meta.url));

/** From where they are installed: one is native, and the others are loaded when they are first needed, if ever. */
const loadedLater = [
  'libsql',
  'tiktok-live-connector',
  'youtubei.js',
  'pino',
  'light-my-request',
  '@fastify/ajv-compiler',
  '@fastify/fast-json-stringify-compiler',
];

/** The host for Node. The packages that every start needs are in it: hundreds of files would take as long as all else. */
export default defineConfig({
  plugins: [buildMark()],
  resolve: { alias: { '@': here('./src') } },
  publicDir: false,
  ssr: { noExternal: true, external: loadedLater },
  build: {
    ssr: here('./src/host/main.ts'),
    outDir: join(buildFolder, 'host'),
    emptyOutDir: true,
    target: 'node20',
  },
});
