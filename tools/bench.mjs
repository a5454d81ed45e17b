// npm run bench: how much the host carries and how an overlay fares, measured on the built program. The host stands
// beside a bare server that sends the same to as many pages, so that the figures tell something on any computer.
// --quick takes seconds instead of minutes, for a first look.
import { build, checkNode, install, installChromium, NotReady } from './ready.mjs';

const quick = process.argv.includes('--quick');
const seconds = quick ? 5 : 60;

const whole = value => Math.round(value).toLocaleString('en');
const ms = value => `${value.toFixed(1)} ms`;
const percent = value => `${(value * 100).toFixed(1)} %`;
const megabytes = value => `${(value / 2 ** 20).toFixed(1)} MB`;
const carried = ({ rate, isAll }) => `${isAll ? '' : 'more than '}${whole(rate)}`;
const fromTo = (values, write) => values.map(write).join(' → ');

function table(rows) {
  const widths = rows[0].map((_, column) => Math.max(...rows.map(row => row[column].length)));
  for (const row of rows) console.log(row.map((cell, column) => cell.padEnd(widths[column])).join('   '));
  console.log('');
}

try {
  checkNode();
  install();
  build();
  installChromium();
  // These stand on packages, which may only just have come.
  const { benchHost } = await import('./bench/host.mjs');
  const { benchOverlay } = await import('./bench/overlay.mjs');

  console.log(
    `Measuring the host, then an overlay; this takes ${quick ? 'a minute' : 'about seven minutes'} …\n`,
  );
  const { steady, bareSteady, most, bareMost } = await benchHost({ seconds, stepSeconds: quick ? 2 : 5 });
  const both = (name, aim, read) => [name, read(steady), read(bareSteady), aim];
  table([
    ['Host, 12 pages open', 'TAVRO', 'bare server', 'aim'],
    ['events a second until it is busy', carried(most), carried(bareMost), ''],
    ['at 2,000 events a second:', '', '', ''],
    both('  from event to page, median', '', ({ median }) => ms(median)),
    both('  from event to page, 99 % within', '20 ms', ({ slowest }) => ms(slowest)),
    both('  processor, of one core', '50 %', ({ cores }) => percent(cores)),
    both('  memory', 'flat', ({ memory }) => fromTo(memory, megabytes)),
    both('  events that never arrived', '0', ({ missing }) => whole(missing)),
  ]);

  const { script, idle, busy, longestTask, memory } = await benchOverlay({ seconds });
  table([
    ['Overlay with alerts', '', 'aim'],
    ['script, compressed', `${whole(script / 1024)} KB`, '150 KB'],
    ['main thread busy, nothing happens', percent(idle), 'below 1 %'],
    ['main thread busy, 20 gifts and 500 likes a second', percent(busy), ''],
    ['  longest task', longestTask ? ms(longestTask) : 'below 50 ms', '50 ms'],
    [
      `memory over ${quick ? "a minute's" : "ten minutes'"} worth of them`,
      fromTo(memory, ({ bytes }) => megabytes(bytes)),
      'flat',
    ],
    ['elements over the same time', fromTo(memory, ({ nodes }) => whole(nodes)), 'flat'],
  ]);
} catch (error) {
  if (!(error instanceof NotReady)) throw error;
  console.error(error.message);
  process.exitCode = 1;
}
