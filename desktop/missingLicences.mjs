import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

const beginning = /Permission is hereby granted|Apache License\s+Version 2/;
/** Packages that bring the text. But for the names above it, it is the same everywhere. */
const samples = { MIT: 'fastify', 'Apache-2.0': 'detect-libc' };

/** Not those of folders inside a package. */
const manifest = /^(?:.*node_modules[\\/])?(?:@[^\\/]+[\\/])?[^\\/]+[\\/]package\.json$/;

/** Every copy that is handed on has to hold the licences, and some packages only say which one is theirs. */
export function addMissingLicences(packages) {
  for (const file of readdirSync(packages, { recursive: true }).filter(file => manifest.test(file))) {
    const folder = dirname(join(packages, file));
    const { name, version, license, author } = JSON.parse(readFileSync(join(packages, file), 'utf8'));
    if (hasText(folder)) continue;
    const kind = Object.keys(samples).find(known => license?.includes(known));
    if (!kind) throw new Error(`${name} comes without the text of its licence (${license})`);
    const text = readFileSync(join(packages, samples[kind], 'LICENSE'), 'utf8');
    const head = `${name} ${version}, ${license}\nCopyright ${author?.name ?? author ?? `the authors of ${name}`}`;
    writeFileSync(join(folder, 'LICENSE'), `${head}\n\n${text.slice(text.search(beginning))}`);
  }
}

const hasText = folder =>
  readdirSync(folder).some(
    name =>
      /^(licen[cs]e|copying)/i.test(name) ||
      (/^readme/i.test(name) && beginning.test(readFileSync(join(folder, name), 'utf8'))),
  );
