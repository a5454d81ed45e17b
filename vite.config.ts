import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import react from '@vitejs/plugin-react';
import { defineConfig } from 'vite';
import { buildFolder, buildMark } from './tools/buildMark.mjs';
import { deckTexts } from './tools/deckTexts.mjs';
import { licences } from './tools/licences.mjs';
import { css } from './tools/matchParent.mjs';
import { buildTargets } from './tools/oldestBrowsers.mjs';

const here = (path: string) => fileURLToPath(new URL(path, import.meta.url));

export default defineConfig({
  plugins: [react(), deckTexts(), licences(), buildMark()],
  resolve: { alias: { '@': here('./src') } },
  css,
  // Served at the root, such as /icon.png.
  publicDir: 'assets',
  build: {
    outDir: join(buildFolder, 'pages'),
    emptyOutDir: true,
    target: buildTargets,
    // Older Safaris fetch what a page imports a moment later, which in a home network is none.
    modulePreload: { polyfill: false },
    rolldownOptions: {
      input: readdirSync(here('.')).filter(file => file.endsWith('.html') && file !== 'gallery.html'),
      // Every page begins with it: one file in place of five.
      output: {
        codeSplitting: {
          groups: [{ name: 'react', test: /node_modules[\\/](react|react-dom|scheduler)[\\/]/ }],
        },
      },
    },
  },
});
