/*
 * Runs the two checkers on short sources and compares what they report with exact lists. Each
 * helper gathers the reports of one checker as "line name" strings, so a test pins the line, the
 * name and the order at once. One test per checker expects findings; the cases that must stay
 * silent expect an empty list.
 */
import { expect, test } from 'vitest';
import { checkScript, ownMethods, parse } from './scripts.mjs';
import { checkStyles } from './styles.mjs';

const overlay = { chrome: '103' };
const deck = { chrome: '103', safari: '15.4' };

function inStyles(source: string, oldest = overlay): string[] {
  const found: string[] = [];
  checkStyles(source, oldest, (line, name) => found.push(`${line} ${name}`));
  return found;
}

function inScript(source: string, oldest = overlay): string[] {
  const found: string[] = [];
  const { program } = parse('a.tsx', source);
  // `ownMethods` gets this one program, so a method counts as the source's own only if the same
  // snippet defines it, as `own.toSorted()` does below.
  checkScript(program, source, ownMethods([program]), oldest, (line, name) => found.push(`${line} ${name}`));
  return found;
}

test('names what an old browser would leave out of a style sheet', () => {
  expect(inStyles('.a {\n  width: 5cqw;\n  translate: 10% 0;\n}')).toEqual(['2 cqw', '3 translate']);
  // The variable matters: with two plain colours, as in the next test, the same function passes.
  expect(inStyles('.a { background: color-mix(in srgb, var(--c) 40%, red) }')).toEqual(['1 color-mix']);
  expect(inStyles('.a:has(b) { justify-content: safe center }')).toEqual([
    '1 :has',
    '1 justify-content: safe',
  ]);
  expect(inStyles('.a { -webkit-text-stroke: 2px red; paint-order: stroke }')).toEqual([
    '1 paint-order of letters',
  ]);
  // Chrome has `clip` since 90, Safari only since 16: it is the 15.4 in `deck` that makes this a
  // finding.
  expect(inStyles('.a { overflow: clip }', deck)).toEqual(['1 overflow: clip']);
});

test('lets pass what the build lowers, and what somebody has seen to', () => {
  expect(
    inStyles(`
      .a { & b { color: color-mix(in srgb, red 50%, blue); mask: none } }
      .c { height: 100vh; height: 100dvh }
      @supports (width: 1cqw) { .d { width: calc(var(--u) + 1cqw) } }
      .e { color: red; width: 5cqw }
      @supports not (width: 1cqw) { .f, .e { width: 20px } }
      /* Older browsers show a row that is a little wider. */
      .g:has(b) { gap: 0 }
      @container (width < 9em) { .h { display: none } }
      @supports not (container-type: size) { .h { width: 0 } }
      text { stroke: red; paint-order: stroke }`),
  ).toEqual([]);
  // One with a variable in it is taken first and thrown away later, together with the plainer one.
  expect(inStyles('.a { width: 5px; width: calc(var(--u) + 5cqw) }')).toEqual(['1 cqw']);
  // The fallback has to name the same selector: `.b` does nothing for `.a`, while `.f, .e` above
  // covers `.e`.
  expect(inStyles('.a { width: 5cqw } @supports not (width: 1cqw) { .b { width: 9px } }')).toEqual(['1 cqw']);
});

test('names what an old browser would stumble over in a script', () => {
  expect(inScript('[3, 1].toSorted();\nObject.groupBy([], String);')).toEqual([
    '1 toSorted',
    '2 Object.groupBy',
  ]);
  expect(inScript('new Highlight(); /(?<=a)b/.test("ab")', deck)).toEqual(['1 Highlight', '1 lookbehind']);
  // `translate` and `rotate` count as CSS in a `style` or a keyframe; in the plain object `place`
  // below, `translate` is just a key.
  expect(inScript('const a = <i style={{ translate: `9px` }} />; c.animate([{ rotate: "9deg" }]);')).toEqual([
    '1 translate',
    '1 rotate',
  ]);
  expect(
    inScript(`
      import { z } from 'zod'; z.union([]);
      const own = { toSorted() {} }; own.toSorted();
      if (typeof Highlight !== 'undefined') new Highlight();
      navigator.getAutoplayPolicy?.('mediaelement');
      if (box.showPopover) box.showPopover();
      const place = { translate: 3 };`),
  ).toEqual([]);
});
