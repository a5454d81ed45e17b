// npm test: installs what is missing, then checks everything: types, lint, unit tests and texts while the program is
// built, and the built program in a browser. It goes on after a failure, so that one run tells of all of them.
import { spawn } from 'node:child_process';
import { stripVTControlCharacters } from 'node:util';
import { command, inProject, install, npmCommand } from './ready.mjs';

const results = [];

/** Holds what a test runner says of a few failed tests: it says that last. */
const linesOfFailure = 80;

/**
 * Runs a command, and keeps the counts of a test runner for the end, and of a failure the reason: whoever sees only the end
 * of all that is said here must find it there. What commands say that run side by side is told of one after another; an
 * `alone` one speaks at once.
 */
async function step(name, [command, ...args], { alone = false } = {}) {
  const start = Date.now();
  if (alone) console.log(`\n── ${name}`);
  const child = spawn(command, args, { ...inProject(command), stdio: ['ignore', 'pipe', 'pipe'] });
  let output = '';
  for (const stream of [child.stdout, child.stderr])
    stream.on('data', data => {
      output += data;
      if (alone) process.stdout.write(data);
    });
  const passed = await new Promise(resolve => child.on('close', code => resolve(code === 0)));
  if (!alone) console.log(`\n── ${name}\n${output}`);
  const said = stripVTControlCharacters(output).trimEnd().split('\n');
  const closing = passed
    ? said.filter(line => /^\s*(Test Files|Tests) /.test(line))
    : said.slice(-linesOfFailure);
  results.push({ name, passed, closing, seconds: Math.round((Date.now() - start) / 1000) });
  return passed;
}

const script = name => npmCommand('run', '--silent', name);

if (!(await command(install))) process.exit();
const [isReady] = await Promise.all([
  step('build', [process.execPath, 'tools/readyForFlows.mjs']),
  ...['types', 'lint', 'unit', 'texts'].map(name => step(name, script(name))),
]);
if (isReady) await step('flows', script('flows'), { alone: true });

console.log('');
for (const { name, passed, seconds, closing } of results.sort((a, b) => b.passed - a.passed)) {
  console.log(`${passed ? '✓' : '✗'} ${name} (${seconds} s)`);
  for (const line of closing) console.log(line);
}
process.exit(results.every(({ passed }) => passed) ? 0 : 1);
