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
page.on('console', message => {
  if (!['error', 'warning'].includes(message.type())) return;
  // A missing file is named by the place alone.
  console.log(`${message.type()}: ${message.text()} (${message.location().url})`);
});
page.on('pageerror', error => console.log(`page error: ${error.message}`));
await page.goto(url);
// The sources come one by one, and much of a page only when it is there; a page that never rests is taken as it is.
await page.waitForLoadState('networkidle', { timeout: 15_000 }).catch(() => {});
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
await page.waitForTimeout(Number(flag('--wait', '700')));
await page.screenshot({ path: file, fullPage: flags.includes('--full') });
await browser.close();
