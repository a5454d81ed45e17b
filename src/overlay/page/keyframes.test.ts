import { expect, test } from 'vitest';

const sheets = import.meta.glob<string>(['/src/{overlay,widgets,games}/**/*.css'], {
  query: '?raw',
  import: 'default',
  eager: true,
});

const layout =
  /(?<=[{;\s])(?:(?:min-|max-)?(?:width|height|inline-size|block-size)|top|right|bottom|left|(?:inset|margin|padding)[a-z-]*)\s*:/g;

const keyframes = /@keyframes\s+([\w-]+)\s*\{((?:[^{}]*\{[^{}]*\})*)/g;

/** Where a style sheet makes the browser lay out the page at every frame. */
const costlySteps = (css: string): string[] =>
  [...css.replace(/\/\*[^]*?\*\//g, '').matchAll(keyframes)].flatMap(([, name, steps = '']) =>
    (steps.match(layout) ?? []).map(property => `${name} ${property}`),
  );

test('nothing on an overlay moves by its width, its height or its place', () => {
  expect(
    costlySteps(
      '@keyframes a { to { width: 0 } } .b { left: 0 } @keyframes c { 5% { opacity: 0; inset: 0 } }',
    ),
  ).toEqual(['a width:', 'c inset:']);
  const faults = Object.entries(sheets).flatMap(([file, css]) =>
    costlySteps(css).map(fault => `${file}: ${fault} use transform`),
  );
  expect(Object.keys(sheets).length).toBeGreaterThan(10);
  expect(faults).toEqual([]);
});
