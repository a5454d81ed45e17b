// Whether widgets are drawn without an error, their stills stand still, an older browser draws the same, and all words
// have room. The gallery draws them.
import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import { chromium } from 'playwright-core';
import { findChromium } from '../chromium.mjs';
import { watchFits } from '../fits/watch.mjs';
import { findLooks, offeredLooks, openWidgets, photograph, plainStyles } from './page.mjs';
import { changedPixels, decode, otherPart } from './pictures.mjs';

/** Opening a page takes most of the time, so several widgets share one. */
const widgetsOnPage = 6;
/** Each in both browsers. */
const groupsAtOnce = 4;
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

/**
 * Answers a line for every fault. `gallery` is the address of its page.
 *   oldChromium   the program of an older browser, which must show the same
 *   fits          whether to look for words that don't fit, too
 *   pictures      a folder for the stills of both browsers
 */
export async function checkStills(gallery, kinds, { oldChromium, fits = false, pictures } = {}) {
  const browsers = [];
  /** All pages of a browser share what it has loaded. */
  const openBrowser = async executablePath => {
    const browser = await chromium.launch({ executablePath });
    browsers.push(browser);
    return browser.newContext({ viewport: { width: 1600, height: 900 } });
  };
  const browser = await openBrowser(findChromium());
  const older = oldChromium ? await openBrowser(oldChromium) : null;
  /** Lines by the kind that they are about; what a whole page says may be about each widget on it. */
  const faultsOf = async group => {
    const faults = new Map();
    const say = (fault, kind) => {
      for (const each of kind ? [kind] : group) faults.set(each, (faults.get(each) ?? new Set()).add(fault));
    };
    await checkGroup({ browser, older, gallery, fits, pictures }, group, say).catch(error =>
      say(error.message),
    );
    return faults;
  };

  const groups = [];
  for (let start = 0; start < kinds.length; start += widgetsOnPage)
    groups.push({ group: kinds.slice(start, start + widgetsOnPage), looksAlone: 0 });
  const lines = [];
  const checkGroups = async () => {
    for (let next = groups.shift(); next; next = groups.shift()) {
      const { group, looksAlone } = next;
      // So many widgets at once may be too much for a busy machine: a fault is one that is there alone, twice.
      for (const [kind, faults] of await faultsOf(group)) {
        if (looksAlone === 2) lines.push(...Array.from(faults, fault => `${kind}: ${fault}`));
        else groups.push({ group: [kind], looksAlone: looksAlone + 1 });
        if (looksAlone === 0) console.log(`Looked at again: ${kind}, as ${[...faults].join('; ')}`);
      }
    }
  };
  try {
    await Promise.all(Array.from({ length: groupsAtOnce }, checkGroups));
  } finally {
    for (const each of browsers) await each.close();
  }
  return lines;
}

/** A picture of all stills, and where they stand in it. */
async function takeStills(open, waitMs = 0) {
  const page = await open('&still', { styles: plainStyles });
  await wait(waitMs);
  const picture = await photograph(page);
  const looks = await findLooks(page);
  const offered = await offeredLooks(page);
  await page.close();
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

/** Where things happen, only errors and the places of words are asked for, and what a browser paints costs most. */
const moving = { height: 100 };

async function checkGroup({ browser, older, gallery, fits, pictures }, kinds, say) {
  const address = `${gallery}?show=gallery/Widgets&kind=${kinds}`;
  const open = (query, options) => openWidgets(browser, `${address}${query}`, say, options);
  const openOld = (query, options) =>
    openWidgets(older, `${address}${query}`, fault => say(`in the older browser: ${fault}`), options);

  const lookInNew = async () => {
    const first = await takeStills(open);
    const second = await takeStills(open, lateMs);
    for (const look of second.picture === first.picture ? [] : second.looks) {
      if (nearlySteady.includes(look.kind) && otherPart(first.pixels, second.pixels, look, look) < 0.01)
        continue;
      const count = changedPixels(first.pixels, second.pixels, look);
      if (count > fewPixels) say(`the still of "${look.name}" differs in ${count} pixels`, look.kind);
    }
    if (!fits) return first;
    const named = await open('&moving&name=Alexander+Morris', { ...moving, looks: first.offered });
    for (const { kind, line } of await watchFits(named, 1, { looks: 4, firstMs: 2500 })) say(line, kind);
    await named.close();
    return first;
  };
  /** Things happen to people with hard names. */
  const lookAtMoving = async (open, looks) => {
    const page = await open('&moving', { ...moving, looks });
    await wait(1000);
    await page.close();
  };
  const lookInOld = async () => {
    const stills = await takeStills(openOld);
    await lookAtMoving(openOld, stills.offered);
    return stills;
  };
  const [first, old] = await Promise.all([lookInNew(), older ? lookInOld() : lookAtMoving(open)]);

  for (const [index, look] of old ? first.looks.entries() : []) {
    const percent = Math.round(100 * otherPart(first.pixels, old.pixels, look, old.looks[index]));
    if (percent > smallPercent)
      say(`in the older browser ${percent} % of "${look.name}" look otherwise`, look.kind);
  }
  if (pictures) {
    mkdirSync(pictures, { recursive: true });
    for (const [name, still] of Object.entries({ new: first, old }))
      if (still)
        writeFileSync(join(pictures, `${kinds.join('-')}-${name}.png`), Buffer.from(still.picture, 'base64'));
  }
}
