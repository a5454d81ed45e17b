/*
 * Runs the text of `newEnough.cjs` in a context of its own with a made-up `process`, so that a
 * single Node can play each version in the table.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { runInNewContext } from 'node:vm';
import { expect, test } from 'vitest';

const check = readFileSync(join(import.meta.dirname, 'newEnough.cjs'), 'utf8');

test.each([
  ['12.22.9', 'refused'],
  ['18.20.8', 'refused'],
  ['20.18.3', 'refused'],
  ['20.19.0', 'taken'],
  ['21.7.3', 'refused'],
  ['22.11.0', 'refused'],
  ['22.12.0', 'taken'],
  ['23.0.0', 'taken'],
  ['24.1.0', 'taken'],
])('Node %s is %s', (node, answer) => {
  const said: string[] = [];
  const codes: number[] = [];
  // This `exit` notes its code and returns, so the script runs on to its end instead of stopping
  // the test.
  const process = { versions: { node }, exit: (code: number) => codes.push(code) };
  runInNewContext(check, { process, console: { error: (text: string) => said.push(text) } });
  expect({ said, codes }).toEqual(
    answer === 'taken' ? { said: [], codes: [] } : { said: [expect.stringContaining(node)], codes: [1] },
  );
});
