// Takes a screenshot of a page: node tools/shot.mjs URL FILE.png [--size 1280x800] [--wait 500] [--click SELECTOR]...
//   --full                     all of the page, also what it would have to be scrolled for
//   --background CSS           behind a page that lets the picture through, as overlays do: "white", "url(...)"
//   --event '{"type":"follow","user":{"id":"noa"}}'
//                              an event for the program behind the page, once the page is there; may be repeated
import { chromium } from 'playwright-core';
import { findChromium } from './chromium.mjs';

const [url, file, ...flags] = process.argv.slice(2);
const flag = (name, fallback) => (flags.includes(name) ? flags[flags.indexOf(name) + 1] : fallback);
const [width, height] = flag('--size', '1280x800').split('x').map(Number);
const browser = await chromium.launch({ executablePath: findChromium() });
const page = await browser.newPage({ viewport: { width, height } });

/** What the console says of the page as it is taken. */
const said = [];
process.on('exit', () => {
  for (const line of said) console.log(line);
});
page.on('console', message => {
  if (!['error', 'warning'].includes(message.type())) return;
  // A missing file is named by the place alone.
  said.push(`${message.type()}: ${message.text()} (${message.location().url})`);
});
page.on('pageerror', error => said.push(`page error: ${error.message}`));

/** Whether something that the program owes the page never came. */
let isTorn = false;
page.on('requestfailed', request => {
  const isOurs = new URL(request.url()).origin === new URL(url).origin;
  isTorn ||= isOurs && request.failure().errorText !== 'net::ERR_ABORTED';
});

/** Whether nothing is on its way any more. Runs in the page. */
const isWhole = () =>
  !document.querySelector('#root:empty, .skeleton, [aria-busy="true"], [data-unread]') &&
  document.fonts.status === 'loaded';
const untilWhole = () =>
  page.waitForFunction(isWhole, null, { timeout: 10_000 }).then(
    () => true,
    () => false,
  );

async function open() {
  said.length = 0;
  isTorn = false;
  await page.goto(url);
  // The sources come one by one, and much of a page only when it is there; a page that never rests is taken as it is.
  await page.waitForLoadState('networkidle', { timeout: 15_000 }).catch(() => {});
  if (isTorn) throw new Error(`Parts of ${url} never came`);
}

// While sources change, the program starts again and again, and what it owes a page just then never comes.
for (let triesLeft = 9; ; triesLeft--) {
  try {
    await open();
    break;
  } catch (error) {
    if (!triesLeft) throw error;
  }
  await page.waitForTimeout(1000);
}
await untilWhole();
const all = name => flags.flatMap((value, place) => (flags[place - 1] === name ? [value] : []));
const background = flag('--background');
if (background) await page.addStyleTag({ content: `html { background: ${background} !important }` });
for (const selector of all('--click')) await page.click(selector);
for (const body of all('--event')) {
  const headers = { 'content-type': 'application/json' };
  const response = await fetch(new URL('/api/simulate', url), { method: 'POST', headers, body });
  const answer = await response.json();
  if (!answer.ok) console.log(`event refused: ${answer.message}`);
}
if (flags.includes('--full')) {
  // The dashboard scrolls inside its frame, which has to grow before the picture can show all of it.
  const hidden = await page.evaluate(() =>
    Math.max(
      0,
      ...Array.from(document.querySelectorAll('*'), ({ scrollHeight, clientHeight, clientWidth }) =>
        clientWidth > innerWidth / 2 && clientHeight > innerHeight / 2 ? scrollHeight - clientHeight : 0,
      ),
    ),
  );
  if (hidden) await page.setViewportSize({ width, height: Math.min(height + hidden, 12_000) });
}
if (!(await untilWhole()))
  said.push('unfinished: something on the page is still loading, or nothing is there');
await page.waitForTimeout(Number(flag('--wait', '700')));
await page.screenshot({ path: file, fullPage: flags.includes('--full') });
await browser.close();
