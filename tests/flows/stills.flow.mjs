import { existsSync, readdirSync } from 'node:fs';
import { join } from 'node:path';
import { PNG } from 'pngjs';
import { expect, test } from 'vitest';
import { startGallery } from './gallery.mjs';
import { startTavro } from './tavro.mjs';

const source = join(import.meta.dirname, '../../src');
const kinds = ['widgets', 'games'].flatMap(group =>
  readdirSync(join(source, group)).filter(kind => existsSync(join(source, group, kind, 'kind.ts'))),
);
const longestMs = 60_000 + 10_000 * kinds.length;

test(
  'all widgets are drawn without an error, and a still is the same whenever it is opened',
  async () => {
    const tavro = await startTavro();
    const gallery = await startGallery(tavro);
    const faults = new Set();
    const waiting = [...kinds];

    const checkWaiting = async () => {
      const page = await tavro.open('about:blank', { width: 1100, height: 800 });
      let kind;
      const say = fault => faults.add(`${kind}: ${fault}`);
      page.on('console', message => {
        if (message.type() === 'error') say(`${message.text()} (${message.location().url})`);
      });
      const open = async (choice = '') => {
        await page.goto(`${gallery}?show=gallery/Widgets&px=0.5&kind=${kind}${choice}`);
        await page
          .waitForFunction(isDrawn, null, { timeout: 30_000 })
          .catch(() => say('something of it is never drawn'));
      };
      while (waiting.length) {
        kind = waiting.pop();
        await open('&still');
        const first = await picture(page);
        await open('&still');
        // What comes only after a while must not come at all.
        await page.waitForTimeout(2000);
        const second = await picture(page);
        for (const look of await findLooks(page)) {
          if (differs(first, second, look)) say(`the still of "${look.name}" differs`);
        }
        await open();
        await page.waitForTimeout(1000);
      }
    };
    await Promise.all(Array.from({ length: 5 }, checkWaiting));
    expect([...faults]).toEqual([]);
  },
  longestMs,
);

/** Whether every widget shows something, and all fonts and pictures are there. Runs in the page. */
function isDrawn() {
  const widgets = [...document.querySelectorAll('.stage-widget')];
  return (
    widgets.length > 0 &&
    widgets.every(widget => widget.querySelector(':scope > :not(.gl-halo)')) &&
    document.fonts.status === 'loaded' &&
    [...document.images].every(image => image.complete)
  );
}

/** All looks in one picture, taken when nothing changes any more. */
async function picture(page) {
  let last = await page.screenshot({ fullPage: true });
  for (let tries = 0; tries < 10; tries++) {
    await page.waitForTimeout(300);
    const before = last;
    last = await page.screenshot({ fullPage: true });
    if (last.equals(before)) break;
  }
  return PNG.sync.read(last);
}

/** Where on the page each look stands. */
const findLooks = page =>
  page.locator('article section').evaluateAll(sections =>
    sections.map(section => {
      const { top, bottom } = section.getBoundingClientRect();
      const name = section.querySelector('p').textContent;
      return { name, top: Math.floor(top), bottom: Math.ceil(bottom) };
    }),
  );

function differs(first, second, { top, bottom }) {
  const [before, after] = [first, second].map(({ width, data }) =>
    data.subarray(4 * width * top, 4 * width * bottom),
  );
  // The browser itself doesn't smooth an edge in quite the same way each time.
  return before.some((channel, at) => Math.abs(channel - after[at]) > 50);
}
