/*
 * Gives `flagFaults` made-up sources, one or more for each way in which flags reach Node, and
 * compares the file and flag of each fault.
 */
import { expect, test } from 'vitest';
import { flagFaults } from './nodeFlags.mjs';

test('flags that only some versions of Node take are faults, unless it was asked', () => {
  const files = new Map([
    ['vitest.config.ts', "execArgv: ['--interrupt-budget=1500000', ...acceptedFlags('--maglev')],"],
    ['asked.config.ts', "execArgv: acceptedFlags('--interrupt-budget=1500000'),"],
    ['package.json', '"lint": "biome check . && node -r ./first.cjs --maglev tools/start.mjs --quick",'],
    ['host.mjs', "spawn(process.execPath, ['--strip-types', '-e', script, '--anyway']);"],
    [
      'flow.mjs',
      "run(process.execPath, [pack, '--linux']); env.NODE_OPTIONS = `--import ./standIn.mjs --wasm`;",
    ],
  ]);
  // The flag is cut before its `=`. `--quick` stands behind a script's name, `--linux` behind
  // `pack` and `--anyway` behind `script`, so none of them counts as Node's.
  expect(flagFaults(files).map(fault => fault.split(': ', 2).join(' '))).toEqual([
    'vitest.config.ts --interrupt-budget',
    'package.json --maglev',
    'host.mjs --strip-types',
    'flow.mjs --wasm',
  ]);
});
