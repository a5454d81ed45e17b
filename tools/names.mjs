import { dirname, posix } from 'node:path';

const importPattern =
  /^(?:import|export)\b[^;'"]*?from\s*['"]([^'"]+)['"]|^import\s*['"]([^'"]+)['"]|\b(?:import|mock)\(\s*['"]([^'"]+)['"]/gm;

/** What a module imports, and the path from the root where that is a file of the project. */
export function importsOf(file, source) {
  return [...source.matchAll(importPattern)].map(([, ...found]) => {
    const specifier = found.find(Boolean);
    const path = specifier.replace(/\?.*/, '');
    if (path.startsWith('@/')) return { specifier, target: `src/${path.slice(2)}` };
    return { specifier, target: path.startsWith('.') ? posix.join(dirname(file), path) : null };
  });
}

/** An import may leave out these endings. */
const isModule = file => /\.tsx?$/.test(file) && !/\.(test|gallery)\.tsx?$/.test(file);
const withoutEnding = file => file.replace(/\.tsx?$/, '');

/**
 * What works on one system alone, as Windows and macOS take upper and lower case for the same: two names that differ
 * by nothing else, and imports that write a name otherwise than it is. `files` are paths with their sources.
 */
export function nameFaults(files) {
  const faults = [];
  const known = new Map();
  for (const file of files.keys()) {
    for (const name of isModule(file) ? [file, withoutEnding(file)] : [file]) {
      const other = known.get(name.toLowerCase());
      if (other) faults.push(`${file}: Windows takes it for ${other.file}`);
      else known.set(name.toLowerCase(), { file, name });
    }
  }
  for (const [file, source] of files) {
    for (const { specifier, target } of importsOf(file, source)) {
      const meant = target && known.get(target.toLowerCase());
      if (meant && meant.name !== target)
        faults.push(`${file}: imports ${specifier}: only Windows finds ${meant.file} by that name`);
    }
  }
  return faults;
}
