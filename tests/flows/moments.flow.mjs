/*
 * Separates moments, which are celebrated once, from things that last. Four widgets are opened
 * before the events and four more after them; an observer in each page counts the celebrations.
 * Then the host is killed and started again, and one more viewer joins, so the counts tell whether
 * a page missed a moment or got an old one again.
 */
import { expect, test } from 'vitest';
import { startTavro } from './tavro.mjs';

const user = { id: 'noa', name: 'Noa', teamLevel: 4 };
const link = (kind, settings) => ({
  id: `link-${kind}`,
  kind,
  name: kind,
  visible: true,
  scale: 1,
  rect: { portrait: { x: 0, y: 0, w: 100, h: 100 }, landscape: { x: 0, y: 0, w: 100, h: 100 } },
  settings,
});

test('what happens is celebrated once, and not again after a crash; what lasts shows alike on every overlay', async () => {
  const tavro = await startTavro();
  // '!discord' in the chat brings up the second message, which then has to show on a board opened
  // later, too.
  const messages = { theme: 'glass', m1: 'Hello', m2: 'Join us', m2cmd: '!discord', seconds: 60 };
  const saved = await fetch(new URL('/api/config/links', tavro.address), {
    method: 'PUT',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify([link('announcements', messages)]),
  });
  expect(await saved.json()).toMatchObject({ ok: true });

  /** A page that counts what is celebrated on it. */
  async function open(kind) {
    const page = await tavro.open(`/w/${kind}`, { width: 600, height: 400 });
    await page.evaluate(() => {
      window.celebrated = [];
      new MutationObserver(changes => {
        for (const { addedNodes } of changes)
          for (const node of addedNodes) {
            // A moment that follows another at once is put into the box that is there.
            const moment = node.matches?.('.mo-moment') ? node : node.querySelector?.('.mo-moment');
            // Text nodes have neither `matches` nor `querySelector`; the optional calls leave them
            // undefined and they are skipped.
            if (moment) window.celebrated.push(moment.textContent);
          }
      }).observe(document.body, { childList: true, subtree: true });
    });
    // The widget's code is there: from now on nothing that happens may be missed.
    await page.waitForLoadState('networkidle');
    return page;
  }
  const celebrated = page => page.evaluate('window.celebrated.length');
  const chat = (text, level) => ({ type: 'chat', user: { ...user, teamLevel: level }, text });

  const pages = { entrance: await open('entrance'), levelUp: await open('levelUp') };
  const chest = await open('treasureBox');
  const board = await open('announcements');
  // The order counts. The first chat makes team level 4 known, the second raises it to 5, which is
  // one level up. Each event is awaited before the next is sent.
  for (const event of [
    { type: 'join', user },
    chat('hi', 4),
    chat('hi again', 5),
    { type: 'treasure', user, coins: 500 },
    chat('!discord', 5),
  ])
    expect(await tavro.post('/api/simulate', event)).toMatchObject({ ok: true });

  // At once: not all of it stays.
  await Promise.all([
    ...[pages.entrance, pages.levelUp, chest].map(page => page.getByText('Noa').first().waitFor()),
    board.getByText('Join us').waitFor(),
  ]);

  const later = { entrance: await open('entrance'), levelUp: await open('levelUp') };
  const laterChest = await open('treasureBox');
  const laterBoard = await open('announcements');
  await laterBoard.getByText('Join us').waitFor();
  await expect
    .poll(async () => {
      const [one, other] = await Promise.all([chest, laterChest].map(opensAt));
      return Math.abs(one - other);
    })
    .toBeLessThan(1);

  await tavro.kill();
  await tavro.startAgain();
  const isBack = async () => Object.keys((await tavro.told('presence')).presence.links).length;
  // Presence is keyed by link, not by page: eight pages are open on four links. Without this wait,
  // the next join could pass before the overlays are back.
  await expect.poll(isBack, { timeout: 20_000 }).toBe(4);
  await chest.getByText('Noa').first().waitFor();
  await tavro.post('/api/simulate', { type: 'join', user: { id: 'dana', name: 'Dana', teamLevel: 1 } });
  await Promise.all([pages.entrance, later.entrance].map(page => page.getByText('Dana').first().waitFor()));
  // The early entrance saw Noa and Dana, the later one just Dana; the level went up once, before
  // the later page was opened. A replay after the restart would raise these numbers.
  expect(
    await Promise.all([pages.entrance, pages.levelUp, later.entrance, later.levelUp].map(celebrated)),
  ).toEqual([2, 1, 1, 0]);
});

/** When the chest opens, in seconds: the two are never looked at in the same moment. */
const opensAt = page =>
  page.locator('.trb-clock').evaluate(clock => {
    // The time left shrinks as the clock runs, so the sum stays put: '1:30' at second 100 and
    // '1:28' at second 102 both give 190.
    const [minutes, seconds] = clock.textContent.split(':').map(Number);
    return Date.now() / 1000 + 60 * minutes + seconds;
  });
