/*
 * Follows the dock as a page that stays open while things happen: simulated events go to the host,
 * and the rows on the dock are compared with what was sent. A crash, a reload and a failed fetch
 * come in between, and nothing may be lost or told twice. Before events are sent, the dock has to
 * show that it is connected.
 */
import { copyFileSync, mkdirSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { startTavro } from './tavro.mjs';

const noa = { id: 'noa', name: 'Noa' };
const animation = join(import.meta.dirname, '../../src/overlay/giftAnims/testing/packed.webm');

const connected = dock => dock.locator('.dk-dot[data-online]').waitFor({ timeout: 20_000 });

test('the dock tells a busy stream once, across a crash of the host and a reload', async () => {
  const tavro = await startTavro();
  const dock = await tavro.open('/dock', { width: 360, height: 600 });
  await connected(dock);
  const happen = event => tavro.post('/api/simulate', { user: noa, ...event });
  const rows = () => dock.locator('.dk-words').allInnerTexts();
  // The rows stand in the document with the oldest first, so they are turned around to compare
  // with lists that begin with the newest.
  const told = lines => expect.poll(async () => (await rows()).reverse()).toEqual(lines);

  const chat = Array.from({ length: 30 }, (_, index) => `line ${index}`).reverse();
  for (const text of chat.toReversed()) await happen({ type: 'chat', text });
  await happen({ type: 'follow' });
  // The two gifts of 1 and 2 become a single row that counts ×3.
  for (const count of [1, 2]) await happen({ type: 'gift', gift: 'Rose', coins: 1, count });
  const before = ['שלח/ה \u2068ורד\u2069', 'התחיל/ה לעקוב', ...chat];
  await told(before);
  await dock.getByText('×3').waitFor();
  // The newest on top, in sight.
  const [top, second] = [
    await dock.getByText('ורד').boundingBox(),
    await dock.getByText('לעקוב').boundingBox(),
  ];
  expect(top.y).toBeLessThan(second.y);
  // The list has to be seen from its top: in a window 600 pixels high, a view scrolled to the
  // oldest line would fail here.
  expect(second.y).toBeLessThan(250);

  await tavro.kill();
  await dock.getByRole('status').waitFor();
  await tavro.startAgain();
  await connected(dock);
  await happen({ type: 'chat', text: 'back again' });
  await told(['back again', ...before]);
  expect(await dock.getByRole('status').count()).toBe(0);

  await dock.reload();
  await connected(dock);
  await happen({ type: 'share' });
  await told(['שיתף/ה את השידור', 'back again', ...before]);
});

test('a dock whose program can’t be fetched at once comes later', async () => {
  const tavro = await startTavro();
  // Any page of the host will do, as the route must be in place before the dock first asks for its
  // program.
  const dock = await tavro.open('/api/language', { width: 360, height: 600 });
  const program = /DockPage.*\.js/;
  await dock.route(program, request => request.abort());
  const failed = dock.waitForEvent('console', message => message.text().includes('trying again'));
  await dock.goto(new URL('/dock', tavro.address).href);
  await failed;
  await dock.unroute(program);
  await connected(dock);
});

test('a big gift plays its own animation over the dock', async () => {
  const tavro = await startTavro();
  const md5 = 'a1'.repeat(16);
  mkdirSync(join(tavro.folder, 'giftAnims', md5), { recursive: true });
  copyFileSync(animation, join(tavro.folder, 'giftAnims', md5, 'ready.webm'));
  // The animation's file already lies in the folder named by `md5` when the gift is tied to it.
  await tavro.post('/api/gift-anims/manual', { id: 6369, name: 'Lion', md5 });

  const dock = await tavro.open('/dock', { width: 360, height: 600 });
  await connected(dock);
  // 'ended' doesn't bubble, so the document hears it in the capture phase. It listens before the
  // gift is sent.
  const played = dock.evaluate(
    () =>
      new Promise(resolve =>
        document.addEventListener('ended', ({ target }) => resolve(target.className), true),
      ),
  );
  await tavro.post('/api/simulate', { type: 'gift', user: noa, gift: 'Lion', coins: 29_999, count: 1 });
  expect(await played).toBe('dk-anim');
  await expect.poll(() => dock.locator('video').count()).toBe(0);
});
