import { copyFileSync, readFileSync } from 'node:fs';
import { basename, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { defineConfig, type Plugin } from 'vite';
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

/** Dictionaries and lists of words stay files: as code they would take much longer to read. */
const textFiles = (): Plugin => ({
  name: 'tavro:text-files',
  enforce: 'pre',
  async resolveId(source, importer) {
    if (!/\.txt\?raw$|\/locales\/\w+\.json$/.test(source)) return null;
    const found = await this.resolve(source, importer, { skipSelf: true });
    // Under its own name it would be made into code.
    return found && `\0text:${found.id.replace('?raw', '')}#`;
  },
  load(id) {
    if (!id.startsWith('\0text:')) return null;
    const file = id.slice('\0text:'.length, -1);
    const fileName = `texts/${basename(file)}`;
    this.emitFile({ type: 'asset', fileName, source: readFileSync(file) });
    const text = `readFileSync(new URL('${fileName}', import.meta.url), 'utf8')`;
    return `import { readFileSync } from 'node:fs';
      export default ${file.endsWith('.json') ? `JSON.parse(${text})` : text};`;
  },
});

/** In a module of its own a package is loaded when the first part that imports it runs, not at the start. */
const ownModule = (name: string): Plugin => ({
  name: 'tavro:own-module',
  enforce: 'pre',
  resolveId: (source, importer) => (source === name && importer !== `\0own:${name}` ? `\0own:${name}` : null),
  async load(id) {
    if (id !== `\0own:${name}`) return null;
    // Not with `require`, as Node 22 takes such packages by it only from 22.12 on.
    const names = Object.keys(await import(name)).filter(known => known !== 'default');
    return `export const { ${names.join(', ')} } = await import('${name}');`;
  },
});

/** Makes the module a script, as Node keeps only scripts compiled, and puts beside it what runs it. */
const asScript = (): Plugin => ({
  name: 'tavro:as-script',
  generateBundle(_, bundle) {
    const chunk = Object.values(bundle).find(file => file.type === 'chunk')!;
    const script = chunk.code
      .replace(/^import (\w+) from (".+");$/gm, 'const $1 = require($2);')
      .replace(/^import \{(.+)\} from (".+");$/gm, (_, names: string, from: string) => {
        return `const {${names.replaceAll(' as ', ': ')}} = require(${from});`;
      })
      .replace(/^export \{\s*\};$/m, '')
      .replaceAll('import.meta.url', 'ownAddress')
      .replaceAll('import("', 'importModule("');
    const left = script.match(/^(import|export) .*|\bimport(\.meta|\().*/m);
    if (left) this.error(`The host can't be made a script with "${left[0]}" in it`);
    chunk.code = asciiOnly(`(async (require, ownAddress, importModule) => {"use strict";${script}\n})`);
  },
  writeBundle: ({ dir = '' }) => copyFileSync(here('./src/host/loader.mjs'), join(dir, 'main.js')),
});

/** One letter beyond ASCII makes the whole text twice as large in memory, and slower to read. */
const asciiOnly = (code: string): string =>
  code.replace(/(\\[\0-\x7f])|\\?([^\0-\x7f])/g, (found, escaped, letter) =>
    escaped ? found : `\\u${letter.charCodeAt(0).toString(16).padStart(4, '0')}`,
  );

/** The host for Node, one file with the packages that every start needs: hundreds would take as long as all else. */
export default defineConfig({
  plugins: [buildMark(), textFiles(), ownModule('tiktok-live-connector'), asScript()],
  resolve: { alias: { '@': here('./src') } },
  publicDir: false,
  ssr: { noExternal: true, external: loadedLater },
  build: {
    ssr: here('./src/host/main.ts'),
    outDir: join(buildFolder, 'host'),
    emptyOutDir: true,
    target: 'node20',
    ssrEmitAssets: true,
    rolldownOptions: {
      checks: { bundlerTimings: false },
      output: {
        entryFileNames: 'host.js',
        comments: false,
        codeSplitting: false,
        // Each part still runs when it is asked for, and may fail alone.
        strictExecutionOrder: true,
      },
    },
  },
});
