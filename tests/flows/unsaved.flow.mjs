/*
 * Text is typed into forms and left unsaved, and must come back after a change of page, a restart
 * of the host and a reload. The first test follows three drafts to their ends: one is thrown away,
 * one is just found again and one is saved. The second does the same for the studio, whose saving
 * is blocked until just before the reload.
 */
import { expect, test } from 'vitest';
import { startTavro } from './tavro.mjs';

const button = (page, name) => page.getByRole('button', { name, exact: true });
const toast = (page, text) => page.locator('.toast', { hasText: text }).last().waitFor();

test('what is written and not saved yet is there again after other pages, a killed host and a reload', async () => {
  const tavro = await startTavro();
  const page = await tavro.open('/#/points');
  // Locators search when they are used, so they can be made before their pages are open and still
  // work after the reload.
  const fields = {
    points: page.getByLabel('איך קוראים לנקודות'),
    games: page.locator('#game-poll').getByLabel('השאלה'),
    vip: page.getByRole('dialog').getByLabel('טקסט על המסך'),
  };
  // Only the hash changes, so the document lives on; `page.reload()` further down is what clears
  // its memory.
  const openPage = route =>
    page.evaluate(hash => {
      location.hash = hash;
    }, `#/${route}`);
  await fields.points.fill('יהלומים');
  await openPage('games');
  await fields.games.fill('מה משחקים?');
  await openPage('vip');
  await button(page, 'הוסף כניסה').click();
  await fields.vip.fill('המלכה הגיעה');

  // A click beside the window asks first.
  await page.mouse.click(5, 400);
  await button(page, 'המשך לערוך').click();
  await tavro.kill();
  await tavro.startAgain();
  await page.reload();
  await expect.poll(() => fields.vip.inputValue()).toBe('המלכה הגיעה');
  await page.mouse.click(5, 400);
  await button(page, 'צא בלי לשמור').click();
  await fields.vip.waitFor({ state: 'detached' });

  await openPage('games');
  await expect.poll(() => fields.games.inputValue()).toBe('מה משחקים?');
  await openPage('points');
  await expect.poll(() => fields.points.inputValue()).toBe('יהלומים');
  await button(page, 'שמור').click();
  await toast(page, 'חוקי הנקודות נשמרו');
  expect((await tavro.told('data')).data.points.name).toBe('יהלומים');
  await openPage('vip');
  await button(page, 'הוסף כניסה').waitFor();
  // The draft that was given up must not open its dialog again.
  expect(await page.getByRole('dialog').count()).toBe(0);
});

test("the studio's last letters reach the host although the page is loaded anew before they could", async () => {
  const tavro = await startTavro();
  const page = await tavro.open('/#/studio');
  const saving = '**/api/profiles/*';
  // The host runs on but never gets the edit, so until the reload the new name exists in the
  // browser alone.
  await page.route(saving, route => route.abort());
  await page.locator('.layer-name').first().click();
  await page.getByLabel('שם הרכיב').fill('היעד של הערב');
  const failed = page.locator('.save-state', { hasText: 'השמירה נכשלה' });
  await failed.waitFor();
  // The way has to be free before the reload, since it is the new page that must deliver the name.
  await page.unroute(saving);
  await page.reload();
  const names = async () => (await tavro.told('data')).data.profiles[0].widgets.map(({ name }) => name);
  await expect.poll(names).toContain('היעד של הערב');
});
