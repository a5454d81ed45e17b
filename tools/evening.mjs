// Fills a data folder with past evenings, for pages that show what was: node tools/evening.mjs FOLDER [EVENINGS]
// The program must not run on that folder meanwhile.
import { fromSources } from './crowd/fromSources.mjs';
import { gifts, lines, person, pick } from './crowd/people.mjs';

const [folder, evenings = '3'] = process.argv.slice(2);
if (!folder) throw new Error('Name the data folder to fill');

const sources = await fromSources();
const { startHost } = await sources.load('/src/host/server/host.ts');
const { handClock } = await sources.load('/src/host/testing/handClock.ts');
const day = 86_400_000;
const minute = 60_000;

// Counts down, so the oldest evening is written first: with 3 they begin at 20:00 local time three
// days ago, then two, then one.
for (let evening = Number(evenings); evening > 0; evening--) {
  const clock = handClock(new Date().setHours(20, 0, 0, 0) - evening * day);
  const log = { info() {}, warn: console.warn, error: console.error };
  // Port 0 lets the system choose a free one; host.address tells which for the request below.
  const host = await startHost({ port: 0, folder, pages: () => {}, clock, log });
  const handle = event => host.context.road.handle(event, { source: 'live' });
  // Squaring favours low numbers, which makes regulars: half of the draws fall on the first 15 of
  // 60 people.
  const anybody = () => person(Math.floor(Math.random() ** 2 * 60));
  for (let passed = 0; passed < 90; passed++) {
    // About one wave in 90 minutes: near 140 around minute 24, near 20 around minute 71, plus up
    // to 20 by chance.
    handle({ type: 'viewers', count: Math.round(80 + 60 * Math.sin(passed / 15) + Math.random() * 20) });
    for (let event = 0; event < 20; event++) {
      // Twenty steps of three seconds make the minute, so events get times of their own.
      clock.pass(minute / 20);
      const user = anybody();
      handle({ type: 'like', user, count: 1 + Math.floor(Math.random() * 15) });
      if (event % 3 === 0) handle({ type: 'chat', user, text: pick(lines.map(text => ({ text }))).text });
      if (event % 5 === 0) handle({ type: 'join', user });
      if (event % 7 === 0) {
        const { name, coins } = pick(gifts);
        handle({ type: 'gift', user, gift: name, coins, count: 1 + Math.floor(Math.random() * 5) });
      }
    }
    if (passed % 6 === 0) handle({ type: 'follow', user: anybody() });
    if (passed % 11 === 0) handle({ type: 'share', user: anybody() });
  }
  const headers = { referer: host.address };
  // Needs the host still running, so it comes before the stop; the next evening starts another
  // host on the same folder.
  await fetch(new URL('/api/reset-session', host.address), { method: 'POST', headers });
  await host.stop();
}
await sources.close();
console.log(`${folder} remembers ${evenings} evenings`);
process.exit(0);
