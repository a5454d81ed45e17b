// npm run bench: how much the host carries and how pages fare, measured on the built program. The host stands beside a
// bare server that sends the same to as many pages, so that the figures tell something on any computer.
// `bench/README.md` tells how to measure one thing alone, and how a feature gets a scene of its own.
import { availableParallelism, loadavg } from 'node:os';
import { build, command, install, installChromium, NotReady } from './ready.mjs';

const words = process.argv.slice(2).filter(word => !word.startsWith('--'));
const quick = process.argv.includes('--quick');
const seconds = quick ? 5 : 60;

const whole = value => Math.round(value).toLocaleString('en');
const ms = value => `${value.toFixed(1)} ms`;
const percent = value => `${(value * 100).toFixed(1)} %`;
const megabytes = value => `${(value / 2 ** 20).toFixed(1)} MB`;
const written = ({ writtenPerMinute: bytes }) => (bytes === null ? 'only Linux tells' : megabytes(bytes));
const carried = ({ rate, isAll }) => `${isAll ? '' : 'more than '}${whole(rate)}`;
const fromTo = (values, write) => values.map(write).join(' → ');

function table(rows) {
  const widths = rows[0].map((_, column) => Math.max(...rows.map(row => row[column].length)));
  for (const row of rows) console.log(row.map((cell, column) => cell.padEnd(widths[column])).join('   '));
  console.log('');
}

async function showHost() {
  const { benchHost } = await import('./bench/host.mjs');
  const { benchStart } = await import('./bench/start.mjs');
  const start = await benchStart(quick ? 3 : 9);
  const { everyday, steady, bareSteady, most, bareMost } = await benchHost({
    seconds,
    stepSeconds: quick ? 2 : 5,
  });
  const both = (name, aim, read) => [name, read(steady), read(bareSteady), aim];
  table([
    ['Host, 12 pages open, 300 automations', 'TAVRO', 'bare server', 'aim'],
    ['from the start to the first answer', ms(start.tavro), ms(start.bare), '600 ms'],
    ['written to disk a minute, at 20 events a second', written(everyday), '', '4 MB'],
    ['events a second until it is busy', carried(most), carried(bareMost), ''],
    ['at 2,000 events a second:', '', '', ''],
    both('  from event to page, median', '', ({ median }) => ms(median)),
    both('  from event to page, 99 % within', '8 ms', ({ slowest }) => ms(slowest)),
    both('  processor, of one core', '30 %', ({ cores }) => percent(cores)),
    both('  memory', 'flat', ({ memory }) => fromTo(memory, megabytes)),
    both('  events that never arrived', '0', ({ missing }) => whole(missing)),
  ]);
}

function showScene(name, { crowd, aim, script, decorated, idle, busy, memory, waits, errors }) {
  const events = Object.entries(crowd).map(([kind, count]) => `${count} × ${kind}`);
  const task = ({ longestTask }) => (longestTask ? ms(longestTask) : 'below 50 ms');
  table([
    [name, '', 'aim'],
    ['script, compressed', `${whole(script / 1024)} KB`, '150 KB with alerts alone'],
    ['main thread busy, a moment after an event', percent(decorated.share), ''],
    ...(idle ? [['main thread busy, a minute after it', percent(idle.share), 'below 1 %']] : []),
    [`main thread busy, each second ${events.join(', ')}`, percent(busy.share), aim ? percent(aim) : ''],
    ['  longest task', task(busy), '50 ms'],
    ...Array.from(waits, ([what, wait]) => [`  ${what}`, ms(wait.ms), ms(wait.aim)]),
    [
      `memory over ${quick ? "a minute's" : "ten minutes'"} worth of them`,
      fromTo(memory, ({ bytes }) => megabytes(bytes)),
      'flat',
    ],
    ['elements over the same time', fromTo(memory, ({ nodes }) => whole(nodes)), 'flat'],
    ...errors.map(error => [error.split('\n')[0], 'error', 'none']),
  ]);
}

/** Figures taken beside other work tell of that work: they have sent people after faults that weren't there. */
function checkQuiet() {
  const [load] = loadavg();
  if (load <= availableParallelism() || process.argv.includes('--anyway')) return;
  throw new NotReady(
    `This computer is busy (load ${load.toFixed(0)} on ${availableParallelism()} cores), so figures would mean nothing. Measure when it is quiet; --anyway only tries whether a scene runs.`,
  );
}

await command(async () => {
  checkQuiet();
  install();
  build();
  installChromium();
  // These stand on packages, which may only just have come.
  const { benchScene, findScenes } = await import('./bench/scenes.mjs');
  const withHost = !words.length || words.includes('host');
  const scenes = await findScenes(words);
  if (!withHost && !scenes.length) throw new NotReady(`No scene has "${words.join('" or "')}" in its path.`);

  const minutes = Math.ceil((quick ? 0.6 : 3.5) * (scenes.length + (withHost ? 1 : 0)));
  console.log(`Measuring; this takes about ${minutes} min …\n`);
  if (withHost) await showHost();
  for (const scene of scenes) {
    try {
      showScene(scene.name, await benchScene(scene, { seconds, quick }));
    } catch (error) {
      // The others took an hour, or will.
      console.error(`${scene.name} could not be measured: ${error.message}\n`);
      process.exitCode = 1;
    }
  }
});
