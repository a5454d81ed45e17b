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
import { pageParts } from './tools/pageParts.mjs';

const here = (path: string) => fileURLToPath(new URL(path, import.meta.url));

export default defineConfig({
  plugins: [react(), deckTexts(), licences(), pageParts(), buildMark()],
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
    // Dictionaries are large. Whoever starts the program for the first time would read warnings about them.
    chunkSizeWarningLimit: 1000,
    rolldownOptions: {
      checks: { bundlerTimings: false },
      input: readdirSync(here('.')).filter(file => file.endsWith('.html') && file !== 'gallery.html'),
      // Libraries that every page, or the dashboard, begins with: one file each.
      output: {
        codeSplitting: {
          groups: [
            { name: 'react', test: /node_modules[\\/](react|react-dom|scheduler)[\\/]/ },
            { name: 'zod', test: /node_modules[\\/]zod[\\/]/ },
          ],
        },
      },
    },
  },
});
