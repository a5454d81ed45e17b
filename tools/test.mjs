// npm test: installs what is missing, then checks everything: types, lint, unit tests, texts, the build, and the
// built program in a browser. It goes on after a failure, so that one run tells of all of them.
import { spawn } from 'node:child_process';
import { stripVTControlCharacters } from 'node:util';
import { fetchOldChromium } from './oldChromium.mjs';
import { build, checkNode, inProject, install, installChromium, NotReady, npmCommand } from './ready.mjs';

const results = [];

async function step(name, work) {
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

/**
 * Runs a script of package.json, and keeps what a test runner says last for the end. What scripts say that run side by
 * side is told of one after another; an `alone` one speaks at once.
 */
const script =
  (name, { alone = false } = {}) =>
  () =>
    new Promise(resolve => {
      if (alone) console.log(`\n── ${name}`);
      const [command, ...args] = npmCommand('run', '--silent', name);
      const child = spawn(command, args, { ...inProject(command), stdio: ['ignore', 'pipe', 'pipe'] });
      let output = '';
      for (const stream of [child.stdout, child.stderr])
        stream.on('data', data => {
          output += data;
          if (alone) process.stdout.write(data);
        });
      child.on('close', code => {
        if (!alone) console.log(`\n── ${name}\n${output}`);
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
await Promise.all(['types', 'lint', 'unit', 'texts'].map(name => step(name, script(name))));
const ready =
  (await step('build', () => build(['pages', 'host', 'desktop']))) &&
  (await step('browsers', () => {
    installChromium();
    fetchOldChromium();
  }));
if (ready) await step('flows', script('flows', { alone: true }));

console.log('');
for (const { name, passed, seconds, closing } of results) {
  console.log(`${passed ? '✓' : '✗'} ${name} (${seconds} s)`);
  for (const line of closing) console.log(line);
}
process.exit(results.every(({ passed }) => passed) ? 0 : 1);
