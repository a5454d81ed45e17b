// Takes a screenshot of a page: node tools/shot.mjs URL FILE.png [--size 1280x800] [--wait 500] [--click SELECTOR] [--full]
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
const click = flag('--click');
if (click) await page.click(click);
await page.waitForTimeout(Number(flag('--wait', '700')));
await page.screenshot({ path: file, fullPage: flags.includes('--full') });
await browser.close();
