// Whether widgets are drawn without an error, their stills stand still, an older browser draws the same, all words have
// room, and little moves for who wants that. The gallery draws them.
import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { openClockedBrowser } from '../fits/handClock.mjs';
import { watchFits } from '../fits/watch.mjs';
import { findLooks, findRestless, offeredLooks, openWidgets, plainStyles, showOthers } from './page.mjs';
import { changedPixels, decode, otherPart } from './pictures.mjs';

/** With more of them each new style, for which the browser looks at all of a page, costs more. */
const widgetsOnPage = 3;
/** What still moves a little at first may come to rest. */
const restMs = 3000;
/** What comes only after a while must not come at all. */
const lateMs = 2000;
const fewPixels = 3;
/**
 * Of a look that an older browser draws otherwise. Letters and gaps move a little there; a part that is missing, empty
 * or far from its place changes more. Of all looks the golden leaderboard differs most, by 4.
 */
const smallPercent = 7;

/**
 * A size that is off by less than a two hundredth is left alone (`overlay/fitting`), so that nothing breathes. In these
 * it comes out a little larger or smaller with the moment in which a font arrives.
 */
const nearlySteady = ['supportLink', 'giftCounter'];

/** What is asked for is painted, and that is but once a page. */
const viewport = { width: 1600, height: 100 };

/**
 * Answers a line for every fault. `gallery` is the address of its page.
 *   oldChromium   the program of an older browser, which must show the same
 *   fits          whether to look for words that don't fit, too
 *   pictures      a folder for the stills of both browsers
 */
export async function checkStills(gallery, kinds, { oldChromium, fits = false, pictures } = {}) {
  const options = { gallery, oldChromium, fits, pictures };
  const groups = [];
  for (let start = 0; start < kinds.length; start += widgetsOnPage)
    groups.push(kinds.slice(start, start + widgetsOnPage));
  const lines = [];
  for (const [kind, doubts] of await checkGroups(groups, options)) {
    console.log(`Looked at again: ${kind}, as ${[...doubts].join('; ')}`);
    // So many widgets at once may disturb each other: a fault is one that is there alone, twice.
    const faults = (await checkGroups([[kind]], options)).size
      ? await checkGroups([[kind]], options)
      : new Map();
    lines.push(...Array.from(faults.get(kind) ?? [], fault => `${kind}: ${fault}`));
  }
  return lines;
}

/** Answers faults by the kind that they are about; what a whole page says may be about each widget on it. */
async function checkGroups(groups, { gallery, oldChromium, fits, pictures }) {
  const faults = new Map();
  const sayOf =
    (group, where = '') =>
    (fault, kind) => {
      for (const each of kind ? [kind] : group)
        faults.set(each, (faults.get(each) ?? new Set()).add(where + fault));
    };
  const address = `${gallery}?show=gallery/Widgets`;
  const still = [`${address}&still`, { styles: plainStyles }];
  const first = visitor(...still);
  const second = visitor(...still);
  const named = visitor(`${address}&moving&name=Alexander+Morris`);
  const old = oldChromium ? visitor(...still, oldChromium) : null;
  const moving = visitor(`${address}&moving`, {}, oldChromium);

  const checkGroup = async group => {
    const say = sayOf(group);
    const sayOfOld = sayOf(group, oldChromium ? 'in the older browser: ' : '');
    const oldStills = old?.visit(group, sayOfOld, page => takeStills(page, restMs));
    const stills = await first.visit(group, say, page => takeStills(page, restMs));
    const looks = stills?.offered;
    const visits = [
      second.visit(
        group,
        say,
        async page => {
          const later = await takeStills(page, restMs + lateMs);
          if (stills) compareTimes(stills, later, say);
        },
        looks,
      ),
      // Things happen to people with hard names.
      moving.visit(
        group,
        sayOfOld,
        async page => {
          await page.pass(1000);
          for (const { kind, name } of await findRestless(page))
            sayOfOld(`"${name}" goes on where little is to move`, kind);
        },
        looks,
      ),
    ];
    if (fits)
      visits.push(
        named.visit(
          group,
          say,
          async page => {
            const { pass } = page;
            for (const { kind, line } of await watchFits(page, 1, { looks: 4, firstMs: 2500, pass }))
              say(line, kind);
          },
          looks,
        ),
      );
    await Promise.all(visits);
    const inOld = await oldStills;
    if (stills && inOld) compareBrowsers(stills, inOld, say);
    if (pictures) keep(pictures, group, { new: stills, old: inOld });
  };
  await Promise.all(groups.map(checkGroup));
  await Promise.all([first, second, named, old, moving].map(visitor => visitor?.leave()));
  return faults;
}

/**
 * A page that goes on from some widgets to the next ones, one visit after another. `look` does what is to be done there;
 * a visit that fails answers nothing.
 */
function visitor(address, options, old) {
  let browser = null;
  let page = null;
  let say;
  let before = Promise.resolve();
  const visit = async (kinds, sayNow, look, looks) => {
    say = sayNow;
    try {
      if (page) await showOthers(page, kinds, say, looks);
      else {
        browser = await openClockedBrowser(viewport, { old });
        const hear = fault => say(fault);
        page = await openWidgets(browser, `${address}&kind=${kinds}`, hear, { ...options, looks });
      }
      return await look(page);
    } catch (error) {
      say(error.message);
      await leave();
    }
  };
  const leave = async () => {
    const left = browser;
    browser = null;
    page = null;
    await left?.close();
  };
  return {
    visit(...visited) {
      before = before.then(() => visit(...visited));
      return before;
    },
    leave,
  };
}

/** A picture of all stills, and where they stand in it. */
async function takeStills(page, waitMs) {
  await page.pass(waitMs);
  const picture = await page.takeWhole();
  const looks = await findLooks(page);
  const offered = await offeredLooks(page);
  let pixels;
  return {
    picture,
    looks,
    offered,
    /** Only where they are asked for: to unpack a picture takes seconds. */
    get pixels() {
      pixels ??= decode(picture);
      return pixels;
    },
  };
}

function compareTimes(first, second, say) {
  for (const look of second.picture === first.picture ? [] : second.looks) {
    if (nearlySteady.includes(look.kind) && otherPart(first.pixels, second.pixels, look, look) < 0.01)
      continue;
    const count = changedPixels(first.pixels, second.pixels, look);
    if (count > fewPixels) say(`the still of "${look.name}" differs in ${count} pixels`, look.kind);
  }
}

function compareBrowsers(first, old, say) {
  for (const [index, look] of first.looks.entries()) {
    const percent = Math.round(100 * otherPart(first.pixels, old.pixels, look, old.looks[index]));
    if (percent > smallPercent)
      say(`in the older browser ${percent} % of "${look.name}" look otherwise`, look.kind);
  }
}

function keep(folder, kinds, stills) {
  mkdirSync(folder, { recursive: true });
  for (const [name, still] of Object.entries(stills))
    if (still)
      writeFileSync(join(folder, `${kinds.join('-')}-${name}.png`), Buffer.from(still.picture, 'base64'));
}
