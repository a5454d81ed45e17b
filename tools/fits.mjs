// Finds words that don't fit their place, in all that widgets offer, as the audience sees them:
//   TAVRO_PORT=5000 node tools/fits.mjs [KIND…] [--name "Alexander Morris"] [--lang ru] [--figure 1250000]
//                                       [--size 90x60] [--set '{"fontSize":14}'] [--pictures FOLDER]
// `npm run dev` has to run at that port. Without a kind it looks at all; with `--pictures` it keeps one of each page that
// has faults. What it says:
//   outside   words beyond the widget's own box, where they may lie on others or off the picture
//   cut       words that a box cuts off without three dots
//   short     names and words of which three dots leave fewer than seven letters
//   over      words that lie on other words
//   torn      words that go on in the next line
// src/gallery/README.md tells how a place says that it is meant so.
import { mkdirSync, readdirSync } from 'node:fs';
import { join } from 'node:path';
import { parseArgs } from 'node:util';
import { chromium } from 'playwright-core';
import { findChromium } from './chromium.mjs';
import { watchFits } from './fits/watch.mjs';
import { madeKinds } from './stills/gallery.mjs';
import { openWidgets } from './stills/page.mjs';

const text = { type: 'string' };
const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: { name: text, lang: text, figure: text, size: text, set: text, pictures: text },
});
const { pictures, lang = 'he', name = 'Alexander Morris', ...asked } = values;
const kinds = positionals.length ? positionals : madeKinds();
const px = 1.5;
const dir = ['he', 'ar', 'ur'].includes(lang) ? 'rtl' : 'ltr';
const query = new URLSearchParams({ px, dir, lang, name, ...asked });
const gallery = `http://localhost:${process.env.TAVRO_PORT || 4410}/gallery.html?${query}`;

/** The exhibits that the widget's builder has added. */
const exhibitsOf = kind =>
  readdirSync(join(import.meta.dirname, '../src'), { recursive: true })
    .map(file => file.replaceAll('\\', '/'))
    .filter(file => file.endsWith('.gallery.tsx') && file.split('/')[1] === kind)
    .map(file => file.replace('.gallery.tsx', ''));

async function faultsOf(browser, kind) {
  const lines = [];
  for (const show of [`gallery/Widgets&kind=${kind}&moving`, ...exhibitsOf(kind)]) {
    // Whether it is drawn at all is the stills check's concern.
    const page = await openWidgets(browser, `${gallery}&show=${show}`, () => {});
    const faults = await watchFits(page, px);
    lines.push(...faults.map(({ line }) => line));
    if (pictures && faults.length) {
      mkdirSync(pictures, { recursive: true });
      const file = `${show.split('&')[0].replace('gallery/Widgets', kind).replaceAll('/', '-')}.png`;
      await page.screenshot({ path: join(pictures, file), fullPage: true });
    }
    await page.close();
  }
  return lines;
}

const program = await chromium.launch({ executablePath: findChromium() });
const browser = await program.newContext({ viewport: { width: 1900, height: 1000 } });
const waiting = [...kinds];
let count = 0;
const checkWaiting = async () => {
  while (waiting.length) {
    const kind = waiting.shift();
    const lines = await faultsOf(browser, kind).catch(error => [error.message.split('\n')[0]]);
    count += lines.length;
    if (lines.length) console.log(`\n${kind}\n${lines.map(line => `  ${line}`).join('\n')}`);
  }
};
await Promise.all([checkWaiting(), checkWaiting(), checkWaiting()]);
await program.close();
console.log(`\nPlaces where words may not fit: ${count}, in widgets: ${kinds.length}`);
process.exitCode = count ? 1 : 0;
