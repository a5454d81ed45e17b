import { createHash } from 'node:crypto';
import {
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  statSync,
  symlinkSync,
  writeFileSync,
} from 'node:fs';
import { isAbsolute, join, relative, resolve } from 'node:path';

const root = join(import.meta.dirname, '..');
const inputs = ['src', 'desktop', 'assets', 'locales', 'package.json', 'package-lock.json'];
const configs = { pages: 'vite.config.ts', host: 'vite.host.config.ts', desktop: 'vite.desktop.config.ts' };
const notBuilt = /\.(test|gallery)\.tsx?$|\.bench\.mjs$|^src\/.*\.md$|^src\/gallery\//;

/** Where builds go: dist, or the folder that TAVRO_BUILD names. */
export const buildFolder = resolve(root, process.env.TAVRO_BUILD || 'dist');

/**
 * The id of the build that the sources as they stand would give. Made from their content, so that it tells
 * whether a build is out of date, and building again without a change doesn't make open overlays reload.
 */
export function markOfSources() {
  const pages = readdirSync(root).filter(file => file.endsWith('.html') && file !== 'gallery.html');
  const paths = [...inputs, ...Object.values(configs), ...pages]
    .flatMap(filesIn)
    .filter(path => !notBuilt.test(path))
    .sort();
  // Reading them all takes a third of a start, so the last id is remembered for as long as none was touched.
  const touched = hashOf(
    paths.map(path => {
      const { size, mtimeMs, ctimeMs } = statSync(`${root}/${path}`);
      return `${path} ${size} ${mtimeMs} ${ctimeMs}\n`;
    }),
  );
  const note = join(buildFolder, 'sources.json');
  try {
    const known = JSON.parse(readFileSync(note, 'utf8'));
    if (known.touched === touched) return known.mark;
  } catch {
    // There is none yet.
  }
  const contents = paths.flatMap(path => [`${path}\0`, readFileSync(join(root, path)), '\0']);
  const mark = `b${hashOf(contents).slice(0, 12)}`;
  try {
    mkdirSync(buildFolder, { recursive: true });
    writeFileSync(note, JSON.stringify({ touched, mark }));
  } catch {
    // What is built can be started also where nothing can be written: then they are read each time.
  }
  return mark;
}

function hashOf(parts) {
  const hash = createHash('sha256');
  for (const part of parts) hash.update(part);
  return hash.digest('hex');
}

/** Paths from the root, with slashes on every system. */
function filesIn(path) {
  if (!existsSync(join(root, path))) return [];
  if (/\.\w+$/.test(path)) return [path];
  const files = [];
  const folders = [path];
  // Node's own way through all folders takes twice as long.
  for (const folder of folders) {
    for (const entry of readdirSync(`${root}/${folder}`, { withFileTypes: true })) {
      const inside = `${folder}/${entry.name}`;
      if (entry.isDirectory()) folders.push(inside);
      else if (entry.isFile()) files.push(inside);
    }
  }
  return files;
}

/** The configurations of those parts that weren't built, to the end, from the sources as they stand. */
export function unbuilt(parts) {
  const mark = markOfSources();
  const isBuilt = part => {
    try {
      return JSON.parse(readFileSync(join(buildFolder, part, 'build.json'), 'utf8')).build === mark;
    } catch {
      return false;
    }
  };
  return parts.filter(part => !isBuilt(part)).map(part => configs[part]);
}

/** For Vite: puts the id into the code, and beside it when everything else is written. */
export function buildMark() {
  let build = '';
  return {
    name: 'tavro:build-mark',
    apply: 'build',
    config() {
      build = markOfSources();
      return { define: { 'import.meta.env.TAVRO_BUILD_ID': JSON.stringify(build) } };
    },
    writeBundle({ dir }) {
      writeFileSync(join(dir, 'build.json'), `${JSON.stringify({ build })}\n`);
      // A host that is built elsewhere must still find its packages.
      const packages = join(buildFolder, 'node_modules');
      const way = relative(root, buildFolder);
      // The way to another drive of Windows is a whole path.
      if ((way.startsWith('..') || isAbsolute(way)) && !existsSync(packages)) {
        symlinkSync(join(root, 'node_modules'), packages, 'junction');
      }
    },
  };
}
