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
      while (waiting.length) {
        kind = waiting.pop();
        const address = `${gallery}?show=gallery/Widgets&px=0.5&kind=${kind}`;
        const first = await openStills(page, address);
        // What comes only after a while must not come at all.
        const second = await openStills(page, address, 2000);
        const looks = await findLooks(page);
        if (!looks.length) say('the gallery shows nothing of it');
        for (const look of looks)
          if (differs(first, second, look)) say(`the still of "${look.name}" differs`);

        await page.goto(address, { waitUntil: 'networkidle' });
        await page.waitForTimeout(1000);
      }
    };
    await Promise.all(Array.from({ length: 5 }, checkWaiting));
    expect([...faults]).toEqual([]);
  },
  longestMs,
);

/** The stills of all looks in one picture, taken when everything has arrived. */
async function openStills(page, address, waitMs = 0) {
  await page.goto(`${address}&still`, { waitUntil: 'networkidle' });
  await page.waitForTimeout(waitMs);
  let picture = await page.screenshot({ fullPage: true });
  for (let tries = 0; tries < 10; tries++) {
    await page.waitForTimeout(300);
    const before = picture;
    picture = await page.screenshot({ fullPage: true });
    if (picture.equals(before)) break;
  }
  return PNG.sync.read(picture);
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
