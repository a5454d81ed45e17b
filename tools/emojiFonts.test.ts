/*
 * Sends one declaration at a time through the PostCSS plugins of the shared css settings, so the
 * whole list of them shapes the result that is compared.
 */
import postcss from 'postcss';
import { expect, test } from 'vitest';
import { css } from './matchParent.mjs';

// The last case doesn't end in sans-serif and stays as it is.
test.each([
  ['font-family:Fredoka, sans-serif', 'font-family:Fredoka, sans-serif, emoji'],
  ['font:400 16px / normal Rubik, sans-serif', 'font:400 16px / normal Rubik, sans-serif, emoji'],
  ['--font: Rubik, sans-serif ', '--font: Rubik, sans-serif, emoji'],
  ['font-family:monospace', 'font-family:monospace'],
])('a list of fonts ends with one for emoji: %s', async (written, built) => {
  const { plugins } = css.postcss as { plugins: postcss.AcceptedPlugin[] };
  const result = await postcss(plugins).process(`a{${written}}`, { from: undefined });
  expect(result.css).toBe(`a{${built}}`);
});
