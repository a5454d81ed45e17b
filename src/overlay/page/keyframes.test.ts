import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';

const source = join(import.meta.dirname, '../..');
const sheets = ['overlay', 'widgets', 'games'].flatMap(folder =>
  readdirSync(join(source, folder), { recursive: true, encoding: 'utf8' })
    .filter(file => file.endsWith('.css'))
    .map(file => join(folder, file)),
);

/**
 * A brace, a semicolon or white space has to stand before the name, so `border-width:` doesn't
 * count as `width:`.
 */
const layout =
  /(?<=[{;\s])(?:(?:min-|max-)?(?:width|height|inline-size|block-size)|top|right|bottom|left|(?:inset|margin|padding)[a-z-]*)\s*:/g;

const keyframes = /@keyframes\s+([\w-]+)\s*\{((?:[^{}]*\{[^{}]*\})*)/g;

/** Where a style sheet makes the browser lay out the page at every frame. */
const costlySteps = (css: string): string[] =>
  [...css.replace(/\/\*.*?\*\//gs, '').matchAll(keyframes)].flatMap(([, name, steps = '']) =>
    (steps.match(layout) ?? []).map(property => `${name} ${property}`),
  );

test('nothing on an overlay moves by its width, its height or its place', () => {
  expect(
    costlySteps(
      '@keyframes a { to { width: 0 } } .b { left: 0 } @keyframes c { 5% { opacity: 0; inset: 0 } }',
    ),
  ).toEqual(['a width:', 'c inset:']);
  const faults = sheets.flatMap(file =>
    costlySteps(readFileSync(join(source, file), 'utf8')).map(fault => `${file}: ${fault} use transform`),
  );
  // Without a known sheet in the list, a scan that found no files would pass as well.
  expect(sheets).toContain(join('overlay', 'stage', 'stage.css'));
  expect(faults).toEqual([]);
});
