import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { defineConfig } from 'vite';
import { buildFolder, buildMark } from './tools/buildMark.mjs';

const here = (path: string) => fileURLToPath(new URL(path, import.meta.url));

/** The host for Node. Its packages stay outside: they are installed beside it. */
export default defineConfig({
  plugins: [buildMark()],
  resolve: { alias: { '@': here('./src') } },
  publicDir: false,
  build: {
    ssr: here('./src/host/main.ts'),
    outDir: join(buildFolder, 'host'),
    emptyOutDir: true,
    target: 'node20',
  },
});
