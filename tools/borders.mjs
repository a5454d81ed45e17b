// Holds the borders between the parts of the source tree, which no type checker knows.
import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join, posix, relative, sep } from 'node:path';

const root = join(import.meta.dirname, '..');
const importPattern =
  /^(?:import|export)\b[^;'"]*?from\s*['"]([^'"]+)['"]|^import\s*['"]([^'"]+)['"]|import\(\s*['"]([^'"]+)['"]/gm;

/** Whose file this is: `widgets/timer`, `games/wheel`, `pages/home`, `host`, or null for the shared parts. */
const featureOf = path => path.match(/^src\/((?:widgets|games|pages)\/[^/]+)\//)?.[1] ?? null;
const isHost = path => path.startsWith('src/host/');
const isPure = path => path.startsWith('src/core/model/') || /\/(rules|engine|looks)\.ts$/.test(path);

/** They replace what is stored, so two quick ones would undo each other: the savers let them follow one another. */
const barePut = /\bapi\.(saveProfile|saveConfig|saveSettings|saveVips)\b/;
const isSaver = path => /^src\/core\/(section|profile)Saver\.ts$/.test(path);

const faults = [];
/** Every module as an import names it. Where upper and lower case are the same, as on Windows, two would be one. */
const modules = new Map();
for (const entry of readdirSync(join(root, 'src'), { recursive: true, withFileTypes: true })) {
  if (!entry.isFile() || !/\.tsx?$/.test(entry.name) || /\.(test|gallery)\.tsx?$/.test(entry.name)) continue;
  const file = relative(root, join(entry.parentPath, entry.name)).split(sep).join('/');
  if (file.startsWith('src/gallery/')) continue;
  const module = file.replace(/\.tsx?$/, '').toLowerCase();
  if (modules.has(module)) faults.push(`${file}: Windows takes it for ${modules.get(module)}`);
  modules.set(module, file);
  const source = readFileSync(join(root, file), 'utf8');
  const put = isSaver(file) ? null : source.match(barePut);
  if (put) faults.push(`${file}: ${put[0]}: pages save with saveSection, saveProfile and editProfile`);
  for (const [, ...found] of source.matchAll(importPattern)) {
    const specifier = found.find(Boolean);
    const target = specifier.startsWith('@/')
      ? `src/${specifier.slice(2)}`
      : specifier.startsWith('.')
        ? posix.join(dirname(file), specifier)
        : null;
    const say = why => faults.push(`${file}: imports ${specifier}: ${why}`);
    if (!target) {
      if (isPure(file) && specifier !== 'zod')
        say('rules, engines, looks and the model stand on plain language alone');
      continue;
    }
    if (isHost(target) && !isHost(file)) say('pages never reach into the host');
    const from = featureOf(file);
    const to = featureOf(`${target}/`);
    if (from && to && from !== to) say('a feature knows its own folder and the kits, never a neighbour');
    if (isHost(file) && to && !isPure(`${target}.ts`))
      say('the host takes only rules and engines from a feature');
  }
}

/** Whose styles these are: a feature, or a drawing kit of the overlay. All of them can meet on one stage. */
const stylesOf = path => path.match(/^src\/((?:widgets|games|overlay)\/[^/]+)\//)?.[1];
const ownNames = /^\.([\w-]+)(?: \{|,)$|^@keyframes ([\w-]+)/gm;
/** The looks style the boxes of the stage, and the action screens the cards of `overlay/clips`. */
const sharedNames = new Set(['stage-widget', 'uc-name']);

const owners = new Map();
for (const entry of readdirSync(join(root, 'src'), { recursive: true, withFileTypes: true })) {
  const file = relative(root, join(entry.parentPath, entry.name)).split(sep).join('/');
  const home = stylesOf(file);
  if (!home || !file.endsWith('.css')) continue;
  for (const [, className, keyframes] of readFileSync(join(root, file), 'utf8').matchAll(ownNames)) {
    const name = keyframes ? `@keyframes ${keyframes}` : `.${className}`;
    const owner = owners.get(name) ?? home;
    owners.set(name, owner);
    if (owner !== home && !sharedNames.has(className))
      faults.push(`${file}: ${name} has styles in ${owner} too: on one stage each would get those of both`);
  }
}
for (const fault of faults) console.error(fault);
if (faults.length) process.exit(1);
