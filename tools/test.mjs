// npm test: installs what is missing, then checks everything: types, lint, unit tests, texts, the build, and the
// built program in a browser. It goes on after a failure, so that one run tells of all of them.
import { spawn } from 'node:child_process';
import { stripVTControlCharacters } from 'node:util';
import { build, checkNode, inProject, install, installChromium, NotReady, npmCommand } from './ready.mjs';

const results = [];

async function step(name, work) {
  console.log(`\n── ${name}`);
  const start = Date.now();
  let passed = false;
  let closing = [];
  try {
    ({ passed, closing } = (await work()) ?? { passed: true, closing });
  } catch (error) {
    console.error(error instanceof NotReady ? error.message : error);
  }
  results.push({ name, passed, closing, seconds: Math.round((Date.now() - start) / 1000) });
  return passed;
}

/** Runs a script of package.json, and keeps what a test runner says last for the end. */
const script = name => () =>
  new Promise(resolve => {
    const [command, ...args] = npmCommand('run', '--silent', name);
    const child = spawn(command, args, { ...inProject(command), stdio: ['ignore', 'pipe', 'inherit'] });
    let output = '';
    child.stdout.on('data', data => {
      process.stdout.write(data);
      output += data;
    });
    child.on('close', code => {
      const closing = stripVTControlCharacters(output)
        .split('\n')
        .filter(line => /^\s*(Test Files|Tests) /.test(line));
      resolve({ passed: code === 0, closing });
    });
  });

try {
  checkNode();
  install();
} catch (error) {
  if (!(error instanceof NotReady)) throw error;
  console.error(error.message);
  process.exit(1);
}
for (const name of ['types', 'lint', 'unit', 'texts']) await step(name, script(name));
const ready = (await step('build', build)) && (await step('browser', installChromium));
if (ready) await step('flows', script('flows'));

console.log('');
for (const { name, passed, seconds, closing } of results) {
  console.log(`${passed ? '✓' : '✗'} ${name} (${seconds} s)`);
  for (const line of closing) console.log(line);
}
process.exit(results.every(({ passed }) => passed) ? 0 : 1);
