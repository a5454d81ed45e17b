/*
 * Follows a page's imports from its entry through the sources in `src` until no new file turns up.
 * One map is both the queue and the result: a file is read, a script is parsed too, and the paths
 * that it names are added behind it. Names become paths from the root first, so that a file
 * reached in two ways is one key.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join, posix, relative, sep } from 'node:path';
import { parse } from './scripts.mjs';

const root = join(import.meta.dirname, '../..');

/** All that lies in `src`, by paths from the root with slashes. */
const files = new Set(
  readdirSync(join(root, 'src'), { recursive: true, withFileTypes: true })
    .filter(entry => entry.isFile())
    .map(entry => relative(root, join(entry.parentPath, entry.name)).split(sep).join('/')),
);

/**
 * The sources that a page loads, sooner or later, each with its text and, of a script, its syntax tree. The settings
 * panels stand beside the widgets, but only the dashboard asks for them.
 */
export function loadedBy(entry, withPanels) {
  const loaded = new Map([[entry, null]]);
  // A map's `keys()` also gives keys that are added during the loop. Setting a key that is there
  // keeps its place, so circular imports come to an end.
  for (const file of loaded.keys()) {
    const source = readFileSync(join(root, file), 'utf8');
    const isScript = /\.tsx?$/.test(file);
    const { program, module } = isScript ? parse(file, source) : {};
    loaded.set(file, { source, program });
    const targets = isScript
      ? [...imported(module, source, file, withPanels), ...globbed(source, file)]
      : Array.from(source.matchAll(/^@import "(.+)"/gm), ([, name]) => pathOf(name, file));
    for (const target of targets) if (!loaded.has(target)) loaded.set(target, null);
  }
  return loaded;
}

function imported({ staticImports, staticExports, dynamicImports }, source, from, withPanels) {
  const names = [];
  // An import without entries, such as `import './a.css'`, still loads its file; one of types
  // alone loads nothing.
  for (const { entries, moduleRequest } of staticImports)
    if (!entries.length || entries.some(({ isType }) => !isType)) names.push(moduleRequest.value);
  for (const { entries } of staticExports)
    for (const { isType, moduleRequest } of entries)
      if (moduleRequest && !isType) names.push(moduleRequest.value);
  // Panels are told by the text right before `import(`, so that spelling must stay exactly the
  // same.
  for (const { start, moduleRequest } of dynamicImports)
    if (withPanels || !source.slice(0, start).endsWith('panel: () => '))
      names.push(source.slice(moduleRequest.start + 1, moduleRequest.end - 1));
  return names.flatMap(name => {
    const path = pathOf(name.split('?')[0], from);
    // `react` named in `src/a/b.ts` becomes `src/a/react`, which is not among the files, and so
    // packages drop out here.
    return ['', '.ts', '.tsx'].map(end => path + end).filter(file => files.has(file));
  });
}

/** What `import.meta.glob` finds. */
function globbed(source, from) {
  return Array.from(source.matchAll(/import\.meta\.glob\b[^(]*\(([^{)]*)/g)).flatMap(([, patterns]) => {
    const wanted = [];
    const unwanted = [];
    for (const [, not, pattern] of patterns.matchAll(/'(!?)([^']+)'/g))
      (not ? unwanted : wanted).push(patternOf(pathOf(pattern, from)));
    return [...files].filter(
      file => wanted.some(each => each.test(file)) && !unwanted.some(each => each.test(file)),
    );
  });
}

const wildcards = { '**/': '(.*/)?', '*': '[^/]*' };
const patternOf = path =>
  new RegExp(
    `^${path
      .split(/(\*\*\/|\*)/)
      .map(part => wildcards[part] ?? part.replaceAll('.', '\\.'))
      .join('')}$`,
  );

function pathOf(name, from) {
  if (name.startsWith('@/')) return `src/${name.slice(2)}`;
  return name.startsWith('/') ? name.slice(1) : posix.join(dirname(from), name);
}
