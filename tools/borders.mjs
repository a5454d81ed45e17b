// Holds the borders between the parts of the source tree, which no type checker knows.
import { readdirSync, readFileSync } from 'node:fs';
import { join, relative, sep } from 'node:path';
import { importsOf, nameFaults } from './names.mjs';
import { flagFaults } from './nodeFlags.mjs';

const root = join(import.meta.dirname, '..');

/** All files of a folder, by their paths from the root. What isn't code counts by its name alone. */
const filesIn = (folder, { recursive = true } = {}) =>
  readdirSync(join(root, folder), { recursive, withFileTypes: true })
    .filter(entry => entry.isFile())
    .map(entry => join(entry.parentPath, entry.name))
    .map(path => [
      relative(root, path).split(sep).join('/'),
      /(\.(tsx?|mjs|css)|package\.json)$/.test(path) ? readFileSync(path, 'utf8') : '',
    ]);
const files = new Map([
  ...['src', 'desktop', 'tools', 'tests', 'assets', 'locales'].flatMap(folder => filesIn(folder)),
  ...filesIn('.', { recursive: false }),
]);

/** Whose file this is: `widgets/timer`, `games/wheel`, `pages/home`, `host`, or null for the shared parts. */
const featureOf = path => path.match(/^src\/((?:widgets|games|pages)\/[^/]+)\//)?.[1] ?? null;

/** What each part stands on besides itself, and so what it may import. */
const ground = {
  core: [],
  overlay: ['core'],
  deck: ['core'],
  dashboard: ['core'],
  widgets: ['core', 'overlay'],
  games: ['core', 'overlay'],
  pages: ['core', 'overlay', 'dashboard'],
  host: ['core', 'overlay', 'widgets', 'games'],
};
const partOf = path => path.match(/^src\/(\w+)\//)?.[1];
/** The one exception: the panel for help opens over any page. */
const isHelp = (file, target) =>
  file === 'src/dashboard/pages/pageCode.ts' && target === 'src/pages/support/panel';

const isPure = path => path.startsWith('src/core/model/') || /\/(rules|engine|themes)\.ts$/.test(path);

/** They replace what is stored, so two quick ones would undo each other: the savers let them follow one another. */
const barePut = /\bapi\.(saveProfile|saveConfig|saveSettings|saveVips)\b/;
const isSaver = path => /^src\/core\/saving\/(section|profile)Saver\.ts$/.test(path);

const faults = [...nameFaults(files), ...flagFaults(files)];
for (const [file, source] of files) {
  if (!/^src\/(?!gallery\/).*\.tsx?$/.test(file) || /\.(test|gallery)\.tsx?$/.test(file)) continue;
  const put = isSaver(file) ? null : source.match(barePut);
  if (put) faults.push(`${file}: ${put[0]}: pages save with saveSection, saveProfile and editProfile`);
  for (const { specifier, target } of importsOf(file, source)) {
    const say = why => faults.push(`${file}: imports ${specifier}: ${why}`);
    if (!target) {
      if (isPure(file) && specifier !== 'zod')
        say('rules, engines, looks and the model stand on plain language alone');
      continue;
    }
    const [part, other] = [partOf(file), partOf(target)];
    if (!part || !other) continue;
    if (part === other) {
      const [from, to] = [featureOf(file), featureOf(`${target}/`)];
      if (from && to && from !== to) say('a feature knows its own folder and the kits, never a neighbour');
    } else if (!ground[part].includes(other) && !isHelp(file, target))
      say(`src/${part}/ stands on ${['itself', ...ground[part]].join(', ')} alone`);
    else if (part === 'host' && other !== 'core' && !isPure(`${target}.ts`))
      say('the host takes only rules and engines from what is drawn');
  }
}

/**
 * Whose styles these are: a feature, or a kit. All of them can meet on one page: the dashboard keeps those of each page that
 * was open, and shows widgets besides.
 */
const stylesOf = path => path.match(/^src\/(\w+\/[^/]+)\//)?.[1];
const ownNames = /^\.([\w-]+)(?: \{|,)$|^@keyframes ([\w-]+)/gm;
/** The looks style the boxes of the stage, and the action screens the cards of `overlay/clips`. */
const sharedNames = new Set(['stage-widget', 'uc-name']);

const owners = new Map();
for (const [file, source] of files) {
  const home = stylesOf(file);
  if (!home || !file.endsWith('.css')) continue;
  for (const [, className, keyframes] of source.matchAll(ownNames)) {
    const name = keyframes ? `@keyframes ${keyframes}` : `.${className}`;
    const owner = owners.get(name) ?? home;
    owners.set(name, owner);
    if (owner !== home && !sharedNames.has(className))
      faults.push(`${file}: ${name} has styles in ${owner} too: on one page each would get those of both`);
  }
}
for (const fault of faults) console.error(fault);
if (faults.length) process.exit(1);
