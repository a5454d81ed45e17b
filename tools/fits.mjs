// Finds words that don't fit their place, in all that widgets offer, as the audience sees them:
//   TAVRO_PORT=5000 node tools/fits.mjs [KIND…] [--name "Alexander Morris"] [--lang ru] [--figure 1250000]
//                                       [--size 90x60] [--set '{"fontSize":14}'] [--pictures FOLDER]
// `npm run dev` has to run at that port. Without a kind it looks at all; with `--pictures` it keeps one of each widget
// and each exhibit that has faults. What it says:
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

/** Watching a page takes most of the time, so several widgets share one. */
const kindsOnPage = 4;
const pagesAtOnce = 3;
/** One that has drawn widgets for many minutes may crash. */
const pagesInBrowser = 6;

/** What a browser paints costs most, and only the places of words are asked for. */
const viewport = { width: 1900, height: 100 };

/** The exhibits that the widget's builder has added. */
const exhibitsOf = kind =>
  readdirSync(join(import.meta.dirname, '../src'), { recursive: true })
    .map(file => file.replaceAll('\\', '/'))
    .filter(file => file.endsWith('.gallery.tsx') && file.split('/')[1] === kind)
    .map(file => file.replace('.gallery.tsx', ''));

const waiting = [];
for (let start = 0; start < kinds.length; start += kindsOnPage) {
  const group = kinds.slice(start, start + kindsOnPage);
  waiting.push({ show: `gallery/Widgets&kind=${group}&moving`, kinds: group });
  for (const kind of group)
    waiting.push(...exhibitsOf(kind).map(show => ({ show, kinds: [kind], isExhibit: true })));
}

let count = 0;
const say = (kind, lines) => {
  count += lines.length;
  console.log(`\n${kind}\n${lines.map(line => `  ${line}`).join('\n')}`);
};

async function check(browser, { show, kinds, isExhibit }) {
  // Whether it is drawn at all is the stills check's concern.
  const page = await openWidgets(browser, `${gallery}&show=${show}`, () => {});
  const faults = await watchFits(page, px);
  const faulty = kinds.filter(each => faults.some(({ kind = each }) => kind === each));
  for (const each of pictures ? faulty : []) {
    mkdirSync(pictures, { recursive: true });
    const path = join(pictures, `${isExhibit ? show.replaceAll('/', '-') : each}.png`);
    const part = page.locator(isExhibit ? 'body' : `[data-kind="${each}"]`);
    // Too large a page for this machine is no reason to look for its faults again.
    await part.screenshot({ path, timeout: 60_000 }).catch(error => console.error(error.message));
  }
  await page.close();
  for (const each of faulty)
    say(
      each,
      faults.filter(({ kind = each }) => kind === each).map(({ line }) => line),
    );
}

async function checkWaiting() {
  while (waiting.length) {
    const program = await chromium.launch({ executablePath: findChromium() });
    const browser = await program.newContext({ viewport });
    for (let pages = 0; pages < pagesInBrowser && waiting.length; pages++) {
      const next = waiting.shift();
      try {
        await check(browser, next);
      } catch (error) {
        if (next.failed) say(next.kinds.join(', '), [error.message.split('\n')[0]]);
        else waiting.push({ ...next, failed: true });
        break;
      }
    }
    await program.close();
  }
}

await Promise.all(Array.from({ length: pagesAtOnce }, checkWaiting));
console.log(`\nPlaces where words may not fit: ${count}, in widgets: ${kinds.length}`);
process.exitCode = count ? 1 : 0;
