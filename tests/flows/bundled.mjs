import { join } from 'node:path';
import { build } from 'vite';

const source = join(import.meta.dirname, '../../src');

/** Makes a page's code from the sources, for pieces that no page of the program shows by themselves. */
export async function bundled(code) {
  const entry = 'virtual:piece';
  const made = await build({
    configFile: false,
    logLevel: 'error',
    publicDir: false,
    resolve: { alias: { '@': source } },
    plugins: [
      {
        name: 'piece',
        resolveId: id => (id === entry ? id : null),
        load: id => (id === entry ? code : null),
      },
    ],
    build: {
      write: false,
      minify: false,
      rolldownOptions: { input: entry, output: { codeSplitting: false } },
    },
  });
  const files = [made].flat().flatMap(({ output }) => output);
  return {
    script: files.find(({ type }) => type === 'chunk').code,
    style: files.find(({ fileName }) => fileName.endsWith('.css'))?.source ?? '',
  };
}
