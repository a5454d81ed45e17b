/*
 * Checks the icon folder on disk against the list of names, then reads each drawing's source for
 * fixed colours.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { iconNames } from './iconNames';

const folder = join(import.meta.dirname, 'icons');

test('every named icon has its drawing, and every drawing a name', () => {
  const files = readdirSync(folder).filter(file => file.endsWith('.svg'));
  // Both sides are sorted, so order doesn't matter, but a name listed twice fails.
  expect(files.map(file => file.slice(0, -4)).sort()).toEqual([...iconNames].sort());
});

test('drawings take the colour of the text around them', () => {
  for (const name of iconNames) {
    // Only double-quoted fill and stroke attributes are looked at.
    const colours = readFileSync(join(folder, `${name}.svg`), 'utf8').matchAll(/(?:fill|stroke)="([^"]*)"/g);
    expect(
      Array.from(colours, found => found[1]).filter(c => c !== 'none' && c !== 'currentColor'),
      name,
    ).toEqual([]);
  }
});
