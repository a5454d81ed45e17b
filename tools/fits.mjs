// Finds words that don't fit their place, in all that widgets offer, as the audience sees them:
//   TAVRO_PORT=5000 node tools/fits.mjs [KIND…] [--lang he,ru] [--name "Alexander Morris,Dana"] [--figure 7,1250000]
//                                       [--words 16,21,26,half,full] [--size 90x60] [--set '{"fontSize":14}']
//                                       [--pictures FOLDER]
// `npm run dev` has to run at that port. Without a kind it looks at all, and with several languages, names or figures at
// each with each; with `--pictures` it keeps one of each widget and each exhibit that has faults. `--words` writes into
// every text that is the streamer's own: a word of so many letters, or a sentence of half or all of the length that it may
// have. What it says:
//   outside   words beyond the widget's own box, where they may lie on others or off the picture
//   cut       words that a box cuts off without three dots
//   short     names and words of which three dots leave fewer than seven letters
//   over      words that lie on other words
//   torn      words that go on in the next line
// and with `--words` also
//   sliced    letters that a box cuts off at their upper or lower edge
//   small     letters below 5.5 units, which nobody reads on a phone; in a box smaller than usual so much less
//   figure    figures that are more than a quarter smaller than beside a short word
// src/gallery/README.md tells how a place says that it is meant so.
import { mkdirSync, readdirSync } from 'node:fs';
import { join } from 'node:path';
import { parseArgs } from 'node:util';
import { openClockedBrowser } from './fits/handClock.mjs';
import { shrunkFigures, watchFits } from './fits/watch.mjs';
import { madeKinds } from './stills/gallery.mjs';
import { openWidgets } from './stills/page.mjs';

const text = { type: 'string' };
const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: { name: text, lang: text, figure: text, size: text, set: text, words: text, pictures: text },
});
const { pictures, lang = 'he', name = 'Alexander Morris', figure, words, ...asked } = values;
const kinds = positionals.length ? positionals : madeKinds();
const px = 1.5;

const languages = lang.split(',');
/** Beside this one figures have the size that they are meant to have. */
const shortWord = '5';
/** What a page goes on to without being loaded anew: its language is built into it. */
const wishes = Object.entries({ name, figure, words: words && `${shortWord},${words}` })
  .filter(([, wished]) => wished !== undefined)
  .reduce(
    (all, [key, wished]) => all.flatMap(wish => wished.split(',').map(each => ({ ...wish, [key]: each }))),
    [{}],
  );
const isOne = languages.length * wishes.filter(wish => wish.words !== shortWord).length === 1;

const addressOf = (lang, show) => {
  const dir = ['he', 'ar', 'ur'].includes(lang) ? 'rtl' : 'ltr';
  const query = new URLSearchParams({ px, dir, lang, ...asked, ...wishes[0] });
  return `http://localhost:${process.env.TAVRO_PORT || 4410}/gallery.html?${query}&show=${show}`;
};

/** Watching a page takes most of the time, so several widgets share one. */
const kindsOnPage = 4;
const pagesAtOnce = 6;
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

const shows = [];
for (let start = 0; start < kinds.length; start += kindsOnPage) {
  const group = kinds.slice(start, start + kindsOnPage);
  shows.push({ show: `gallery/Widgets&kind=${group}&moving`, kinds: group });
  for (const kind of group)
    shows.push(...exhibitsOf(kind).map(show => ({ show, kinds: [kind], isExhibit: true })));
}
const waiting = languages.flatMap(lang => shows.map(show => ({ ...show, lang })));

let count = 0;
function say(kind, lines) {
  count += lines.length;
  console.log(`\n${kind}\n${lines.map(line => `  ${line}`).join('\n')}`);
}

/** A fault is told once, with all languages, names and figures that show it. */
function tell(kind, faults) {
  const places = new Map();
  for (const { place, line, wish } of faults) {
    const known = places.get(place) ?? { line, wishes: [] };
    places.set(place, { ...known, wishes: [...known.wishes, wish] });
  }
  if (!places.size) return;
  say(
    kind,
    Array.from(places.values(), ({ line, wishes }) =>
      isOne ? line : [line, ...wishes.map(wish => `    with ${wish}`)].join('\n'),
    ),
  );
}

async function check(browser, { show, lang, kinds, isExhibit }) {
  // Whether it is drawn at all is the stills check's concern.
  const page = await openWidgets(browser, addressOf(lang, show), () => {});
  const found = [];
  /** What a short word makes of it: how large the figures are, and what isn't for want of room. */
  let short;
  for (const [index, wish] of wishes.entries()) {
    // Samples, as editors show them, are the same with all names, and bear the streamer's words.
    if (index) await page.evaluate(wish => window.showAgain(wish), { ...wish, ...(!words && { air: '' }) });
    const letters = words && new Map();
    const faults = await watchFits(page, px, { looks: 4, pass: page.pass, letters });
    if (wish.words === shortWord) {
      short = { letters, places: new Set(faults.map(({ kind, place }) => `${kind} ${place}`)) };
      continue;
    }
    if (words) {
      for (const fault of faults)
        if (short.places.has(`${fault.kind} ${fault.place}`)) fault.line += ', with a short word as well';
      faults.push(...shrunkFigures(short.letters, letters));
    }
    const spoken = [lang, ...Object.values(wish)].join(', ');
    found.push(...faults.map(fault => ({ ...fault, wish: spoken })));
    if (!pictures) continue;
    for (const kind of kinds.filter(each => faults.some(({ kind = each }) => kind === each))) {
      mkdirSync(pictures, { recursive: true });
      const name = [isExhibit ? show.replaceAll('/', '-') : kind, ...(isOne ? [] : [spoken])].join(', ');
      const part = isExhibit ? 'body' : `[data-kind="${kind}"]`;
      await page.photograph(part, join(pictures, `${name}.png`));
    }
  }
  await page.close();
  if (!isOne) console.error(`Looked at ${show}, ${lang}; ${waiting.length} more`);
  for (const each of kinds)
    tell(
      each,
      found.filter(({ kind = each }) => kind === each),
    );
}

async function checkWaiting() {
  while (waiting.length) {
    const browser = await openClockedBrowser(viewport);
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
    await browser.close();
  }
}

await Promise.all(Array.from({ length: pagesAtOnce }, checkWaiting));
console.log(`\nPlaces where words may not fit: ${count}, in widgets: ${kinds.length}`);
process.exitCode = count ? 1 : 0;
