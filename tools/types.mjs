// Checks the types of everything, side by side, and tells the errors of all: npm run types
import { spawn } from 'node:child_process';
import { readdirSync } from 'node:fs';
import { join } from 'node:path';

const root = join(import.meta.dirname, '..');
const compiler = join(root, 'node_modules', 'typescript', 'bin', 'tsc');
const configs = readdirSync(root).filter(
  file => /^tsconfig.*\.json$/.test(file) && file !== 'tsconfig.base.json',
);

// Several threads of one compiler each work out the types that they share: twice the work, in no less time.
const options = ['--pretty', 'false', '--singleThreaded'];

const check = config =>
  new Promise(resolve => {
    const child = spawn(process.execPath, [compiler, '-p', config, ...options], { cwd: root });
    let output = '';
    child.stdout.on('data', data => {
      output += data;
    });
    child.stderr.on('data', data => {
      output += data;
    });
    child.on('close', code => resolve({ code, output }));
  });

const results = await Promise.all(configs.map(check));
// A file that several configurations hold is told of once.
const errors = new Set(results.flatMap(({ output }) => output.trim().split(/\n(?=\S)/)));
errors.delete('');
for (const error of errors) console.error(error);
if (results.some(({ code }) => code !== 0)) process.exit(1);
