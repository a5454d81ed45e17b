/*
 * Entrances for viewers are set up on the dashboard and checked at both ends: in the host's stored
 * list, and on an overlay that plays the clip. The first test goes from an uploaded clip to a
 * viewer whose chat message starts it, with `watch` armed before each trigger because the clip is
 * short. The second starts from three stored entrances and takes them through copying, deleting
 * and switching off, each of the last two followed by an undo.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { startTavro } from './tavro.mjs';

const clip = readFileSync(join(import.meta.dirname, '../../src/overlay/giftAnims/testing/packed.webm'));

const button = (page, name) => page.getByRole('button', { name, exact: true });
const field = (page, name) => page.getByRole('textbox', { name, exact: true });
const toast = (page, text) => page.locator('.toast', { hasText: text }).last().waitFor();

test('a streamer gives a regular viewer a clip, tries it out, and the viewer enters with it', async () => {
  const tavro = await startTavro();
  // The file name is percent-encoded because a header can't carry Hebrew letters as they are.
  await fetch(new URL('/api/media', tavro.address), {
    method: 'POST',
    headers: { 'x-filename': encodeURIComponent('אריה.webm'), 'content-type': 'application/octet-stream' },
    body: clip,
  });
  const overlay = await tavro.open('/live/portrait', { width: 540, height: 960 });
  const page = await tavro.open('/#/vip', { width: 1280, height: 720 });
  await button(page, 'הוסף כניסה ראשונה').click();

  // Saving the empty form must ask for the viewer's name instead of storing an entrance.
  await button(page, 'שמור').click();
  await toast(page, 'כתוב את שם המשתמש של הצופה ב-TikTok');
  await page.getByPlaceholder('@username').fill('@Noa');
  await field(page, 'שם לתצוגה').fill('Noa 🌸');
  await page.getByRole('radio', { name: /כותב משפט בצ׳אט/ }).click();
  await field(page, 'המשפט').fill('דראקאריס!');
  // The exclamation mark is part of the phrase: the message without it must not match, while the
  // next one, with the mark in front of the word, does.
  await field(page, 'בדוק הודעה:').fill('דראקאריס עכשיו');
  await page.getByText('לא תפעיל').waitFor();
  await field(page, 'בדוק הודעה:').fill('!דראקאריס עכשיו');
  // Exact, because the words for "won't trigger" contain the word for "will trigger".
  await page.getByText('תפעיל', { exact: true }).waitFor();
  await button(page, 'בחר').click();
  await page.locator('.ml-tile', { hasText: 'אריה' }).click();

  /** Lets the overlay note what it shows while the clip plays: that is short. */
  const watch = () =>
    overlay.evaluate(() => {
      // The promise is kept on `window` and not returned, or `evaluate` would wait for it before
      // anything had been triggered. Media events don't bubble, so `document` hears `playing` only
      // while capturing.
      window.entrance = new Promise(resolve =>
        document.addEventListener('playing', () => resolve(document.body.textContent), {
          capture: true,
          once: true,
        }),
      );
    });
  const greeting = /ברוכים הבאים, .?Noa 🌸/;
  await watch();
  await button(page, 'שמור ונסה עכשיו').click();
  await toast(page, 'הכניסה מוצגת עכשיו בשידור');
  expect(await overlay.evaluate('entrance')).toMatch(greeting);
  // After saving, the dialog stays open under the viewer's name and has to be closed by hand.
  await page.getByRole('dialog', { name: 'Noa 🌸' }).waitFor();
  await page.keyboard.press('Escape');
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  // The first clip must be gone, so that the next `playing` belongs to the viewer's own entrance.
  await overlay.locator('video').waitFor({ state: 'detached' });

  const says = async (id, text) => {
    const event = { type: 'chat', user: { id, name: id }, text };
    return (await tavro.post('/api/simulate', event)).result.vips;
  };
  await watch();
  expect([await says('dan', '!דראקאריס'), await says('noa', '!דראקאריס')]).toEqual([[], ['Noa 🌸']]);
  expect(await overlay.evaluate('entrance')).toMatch(greeting);
});

test('entrances are copied, switched, deleted and brought back, and a refused save loses nothing', async () => {
  const tavro = await startTavro();
  // `fields` is spread last, so a caller can override any of the defaults.
  const vip = (id, fields) => ({
    ...{ id, name: id, handle: 'noa', uid: '', trigger: 'join', command: '!', media: '', message: 'hi' },
    ...{ frequency: 'stream', volume: 1, screen: 0, enabled: true, ...fields },
  });
  const stored = async () => (await tavro.told('data')).data.vips;
  const names = async () => (await stored()).map(({ name }) => name);
  await fetch(new URL('/api/vips', tavro.address), {
    method: 'PUT',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify([vip('one'), vip('two', { trigger: 'gift' }), vip('three', { handle: 'dan' })]),
  });
  const page = await tavro.open('/#/vip', { width: 1280, height: 720 });
  // Matches part of a row's text: `one` would also find `one more`, so it is used before the copy
  // exists.
  const row = name => page.locator('.vip-row', { hasText: name });

  await row('one').getByRole('button', { name: 'שכפל' }).click();
  await page.keyboard.press('Escape');
  await button(page, 'המשך לערוך').click();
  // The page gets a refusal while the host never sees the request, so the stored list must stay at
  // three.
  await page.route('**/api/vips', route => route.fulfill({ json: { ok: false, message: 'x' } }));
  await field(page, 'שם לתצוגה').fill('one more');
  await button(page, 'שמור').click();
  await toast(page, 'השמירה נכשלה. בדוק את שם המשתמש והמשפט ונסה שוב.');
  expect([await field(page, 'שם לתצוגה').inputValue(), await names()]).toEqual([
    'one more',
    ['one', 'two', 'three'],
  ]);
  await page.unroute('**/api/vips');
  await button(page, 'שמור').click();
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  // The copy is stored right after its original, not at the end.
  expect(await names()).toEqual(['one', 'one more', 'two', 'three']);

  await row('two').getByRole('button', { name: 'מחק' }).click();
  await toast(page, 'נמחק');
  // Its notice stays for as long as the keyboard is there.
  await button(page, 'בטל').focus();
  expect(await names()).toEqual(['one', 'one more', 'three']);
  await button(page, 'בטל').click();
  await toast(page, 'הכניסה הוחזרה');
  // Undo puts the entrance back in its old place, not last.
  expect(await names()).toEqual(['one', 'one more', 'two', 'three']);

  await page.getByRole('searchbox', { name: 'חיפוש כניסה' }).fill('@NOA');
  // The search finds the handle `noa` despite the sign and the capitals. Three entrances have it,
  // counting the copy; `three` belongs to dan.
  await page.getByText('3 מתוך 4 כניסות').waitFor();
  await button(page, 'כבה את המוצגות').click();
  await toast(page, '3 כניסות כובו');
  // Notices of earlier steps may still offer their own undo, so the newest one is taken.
  await button(page, 'בטל').last().focus();
  // Just the entrances that the search shows are switched off; the last one is dan's and stays on.
  expect((await stored()).map(({ enabled }) => enabled)).toEqual([false, false, false, true]);
  await button(page, 'בטל').last().click();
  await expect.poll(async () => (await stored()).every(({ enabled }) => enabled)).toBe(true);
});
