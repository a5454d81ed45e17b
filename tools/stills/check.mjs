// Whether widgets are drawn without an error, and their stills stand still. The gallery draws them.
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import { chromium } from 'playwright-core';
import { PNG } from 'pngjs';
import { findChromium } from '../chromium.mjs';

const source = join(import.meta.dirname, '../../src');

/** Every kind of widget that is drawn; some have only a settings panel yet. */
export const madeKinds = () =>
  ['widgets', 'games'].flatMap(group =>
    readdirSync(join(source, group)).filter(kind => {
      const feature = join(source, group, kind, 'kind.ts');
      return existsSync(feature) && readFileSync(feature, 'utf8').includes('view:');
    }),
  );

const longestMs = 60_000;
/** What comes only after a while must not come at all. */
const lateMs = 2000;
/**
 * The browser itself doesn't smooth an edge in quite the same way each time: a pixel differs now and then, where another
 * digit changes six and more.
 */
const sameColor = 50;
const fewPixels = 3;

/** Answers a line for every fault. `gallery` is the address of its page. */
export async function checkStills(gallery, kinds) {
  const browser = await chromium.launch({ executablePath: findChromium() });
  const faultsOf = async kind => {
    const faults = new Set();
    const say = fault => faults.add(`${kind}: ${fault}`);
    await checkKind(browser, `${gallery}?show=gallery/Widgets&px=0.5&kind=${kind}`, say).catch(error =>
      say(error.message),
    );
    return [...faults];
  };
  const waiting = [...kinds];
  const doubtful = [];
  const checkWaiting = async () => {
    while (waiting.length) {
      const kind = waiting.shift();
      if ((await faultsOf(kind)).length) doubtful.push(kind);
    }
  };
  const faults = [];
  try {
    await Promise.all(Array.from({ length: Math.min(6, availableParallelism()) }, checkWaiting));
    // Six pages at once may be too many for a busy machine: a fault is one that is there alone, too.
    if (doubtful.length) console.log(`Looked at again: ${doubtful.join(', ')}`);
    for (const kind of doubtful) faults.push(...(await faultsOf(kind)));
  } finally {
    await browser.close();
  }
  return faults;
}

async function checkKind(browser, address, say) {
  const page = await browser.newPage({ viewport: { width: 1600, height: 900 } });
  page.on('pageerror', error => say(error.stack ?? error.message));
  page.on('console', message => {
    const { url } = message.location();
    // Pictures of gifts are TikTok's, and a widget does without them: the check needs no way out of this computer.
    if (message.type() !== 'error' || (url && new URL(url).origin !== new URL(address).origin)) return;
    say(`${message.text()} (${url})`);
  });
  const open = async choice => {
    await page.goto(address + choice);
    await page
      .waitForFunction(isDrawn, null, { timeout: longestMs })
      .catch(() => say('something of it is never drawn'));
  };
  const take = await camera(page);

  await open('&still');
  const first = await settled(take);
  await open('&still');
  await wait(lateMs);
  let second = await take();
  if (second !== first) second = await settled(take, second);
  if (second !== first) {
    const [before, after] = [first, second].map(picture => PNG.sync.read(Buffer.from(picture, 'base64')));
    for (const look of await findLooks(page)) {
      const count = changedPixels(before, after, look);
      if (count > fewPixels) say(`the still of "${look.name}" differs in ${count} pixels`);
    }
  }
  await open('&moving');
  await wait(1000);
  await page.close();
}

/** Whether every widget shows something that must, and all fonts and pictures are there. Runs in the page. */
function isDrawn() {
  const widgets = [...document.querySelectorAll('.stage-widget')];
  return (
    widgets.length > 0 &&
    widgets.every(
      widget => widget.closest('[data-on-air]') || widget.querySelector(':scope > :not(.gl-halo)'),
    ) &&
    document.fonts.status === 'loaded' &&
    [...document.images].every(image => image.complete)
  );
}

/** Takes the whole page, and in less time than a usual screenshot. */
async function camera(page) {
  const tools = await page.context().newCDPSession(page);
  return async () => {
    const { cssContentSize } = await tools.send('Page.getLayoutMetrics');
    const { data } = await tools.send('Page.captureScreenshot', {
      optimizeForSpeed: true,
      captureBeyondViewport: true,
      clip: { ...cssContentSize, scale: 1 },
    });
    return data;
  };
}

/** A picture taken when nothing changes any more. */
async function settled(take, last) {
  last ??= await take();
  for (let tries = 0; tries < 10; tries++) {
    await wait(300);
    const before = last;
    last = await take();
    if (last === before) break;
  }
  return last;
}

/** Where on the page each look stands. */
const findLooks = page =>
  page.locator('article section').evaluateAll(sections =>
    sections.map(section => {
      const { left, right, top, bottom } = section.getBoundingClientRect();
      const name = section.querySelector('p').textContent;
      return {
        name,
        left: Math.floor(left),
        right: Math.ceil(right),
        top: Math.floor(top),
        bottom: Math.ceil(bottom),
      };
    }),
  );

function changedPixels(before, after, { left, right, top, bottom }) {
  if (before.width !== after.width || before.height !== after.height) return (right - left) * (bottom - top);
  let count = 0;
  for (let y = top; y < Math.min(bottom, before.height); y++) {
    for (let x = left; x < Math.min(right, before.width); x++) {
      const at = 4 * (y * before.width + x);
      if (
        [0, 1, 2].some(channel => Math.abs(before.data[at + channel] - after.data[at + channel]) > sameColor)
      )
        count += 1;
    }
  }
  return count;
}
