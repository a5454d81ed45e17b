import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

const packages = join(import.meta.dirname, '..', 'node_modules');
/** Of drawings and words that were taken over into the sources, so that their packages are not needed. */
const takenOver = join(import.meta.dirname, 'licences');
/** The heads of these files tell where their words come from, and on what terms. */
const wordLists = join(import.meta.dirname, '..', 'src/core/model/games/words/lists');

/**
 * For Vite: puts `licences.txt` beside the pages. All that they are made of wants its licence in every copy that is
 * handed on. What the host needs keeps its own in its package's folder.
 */
export function licences() {
  return {
    name: 'tavro:licences',
    apply: 'build',
    generateBundle(_options, bundle) {
      // Fonts are named in styles alone, so they are found as files.
      const files = Object.values(bundle).flatMap(({ originalFileNames }) => originalFileNames ?? []);
      const names = [...this.getModuleIds(), ...files].map(packageOf).filter(Boolean);
      const taken = readdirSync(takenOver).map(file => readFileSync(join(takenOver, file), 'utf8').trim());
      const parts = [...taken, ...[...new Set(names)].sort().map(licenceOf)];
      this.emitFile({
        type: 'asset',
        fileName: 'licences.txt',
        source: [...parts, ...readdirSync(wordLists).map(headOf)]
          .filter(Boolean)
          .join(`\n\n${'-'.repeat(80)}\n\n`),
      });
    },
  };
}

const packageOf = file => /.*node_modules[\\/]((?:@[^\\/]+[\\/])?[^\\/]+)/.exec(file)?.[1].replace('\\', '/');

function licenceOf(name) {
  const folder = join(packages, name);
  const { version, license } = JSON.parse(readFileSync(join(folder, 'package.json'), 'utf8'));
  const file = readdirSync(folder).find(file => /^(licen[cs]e|copying)/i.test(file));
  if (!file) throw new Error(`${name} comes without the text of its licence`);
  return `${name} ${version} (${license})\n\n${readFileSync(join(folder, file), 'utf8').trim()}`;
}

function headOf(file) {
  const lines = readFileSync(join(wordLists, file), 'utf8').split('\n');
  const head = lines
    .slice(
      0,
      lines.findIndex(line => !line.startsWith('#')),
    )
    .map(line => line.slice(2));
  return head.some(line => /licence|license|\(MIT/i.test(line)) ? `${file}\n\n${head.join('\n')}` : '';
}
