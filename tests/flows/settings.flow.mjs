/*
 * The settings page is driven in a real browser against a host that is running, killed or empty,
 * and the outcome is compared with what the host itself tells. The helpers at the top find
 * buttons, dialogs and notices by their visible text, and hand the page a backup file made in
 * memory. The tests cover the overlay links and their counts, the failure notices with recovery
 * afterwards, and the way of a backup from one data folder to another.
 */
import { readFile } from 'node:fs/promises';
import { expect, test } from 'vitest';
import { startTavro } from './tavro.mjs';

const button = (page, name) => page.getByRole('button', { name, exact: true });
const dialog = page => page.getByRole('dialog');
/**
 * Earlier notices may still be on the page, so the newest match is the one waited for.
 */
const toast = (page, text) => page.locator('.toast', { hasText: text }).last().waitFor();
const choose = (page, name, text) =>
  page
    .locator('input[type=file][accept^=".json"]')
    .setInputFiles({ name, mimeType: 'application/json', buffer: Buffer.from(text) });

test('copies both overlay links, and counts the overlays that are open', async () => {
  const tavro = await startTavro();
  const page = await tavro.open('/#/settings');
  // Without these permissions the page could neither fill the clipboard nor let the test read the
  // link back.
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  const presence = async () => (await tavro.told('presence')).presence;
  const tally = name => page.locator('.topbar-tally', { hasText: name });

  const overlays = [];
  for (const [index, name] of ['לאורך', 'לרוחב'].entries()) {
    // The copy buttons stand in the order of the names: the first belongs to portrait, the second
    // to landscape.
    await button(page, 'העתק').nth(index).click();
    await toast(page, 'הלינק הועתק');
    const link = await page.evaluate(() => navigator.clipboard.readText());
    overlays.push(await tavro.open(link));
    // `and` asks for `data-on` on the tally itself, so this waits until the page counts the
    // overlay as open.
    await tally(name).and(page.locator('[data-on]')).waitFor();
  }
  expect(await presence()).toEqual({ portrait: 1, landscape: 1, links: {} });

  await page.goto(`${tavro.address}#/home`);
  const unseen = page.getByText('הלינקים לא פתוחים עכשיו');
  // `count` doesn't wait, so the zero below would mean nothing before the home page has been
  // drawn.
  await page.getByText('בדיקה מהירה').waitFor();
  expect(await unseen.count()).toBe(0);
  for (const overlay of overlays) await overlay.close();
  await unseen.waitFor();
  expect(await presence()).toEqual({ portrait: 0, landscape: 0, links: {} });
});

test('with the host stopped every button tells that it failed, and the page comes back by itself', async () => {
  const tavro = await startTavro();
  await tavro.post('/api/simulate', { type: 'follow', user: { id: 'noa', name: 'Noa' } });
  const home = await tavro.open('/');
  await button(home, 'הצג שוב בשידור').waitFor();
  const page = await tavro.open('/#/settings');
  await page.getByText('אין שינויים').waitFor();
  // Puts the page's timers under the test's control, so that notices can be made to run out
  // further down. It has to come before the first notice.
  await page.clock.install();
  await tavro.kill();

  await home.getByText('האפליקציה המקומית לא עונה').waitFor();
  await button(home, 'הצג שוב בשידור').click();
  await toast(home, 'האפליקציה לא עונה. ודא ש-TAVRO פתוח ונסה שוב.');
  expect(await button(home, 'מתנה קטנה').isDisabled()).toBe(true);

  const failed = 'השמירה נכשלה. נסה שוב.';
  const confirm = name => button(dialog(page), name).click();
  const flip = name => page.getByRole('switch', { name }).click();
  // Pairs of an action and the notice it must lead to. The actions are functions, so none runs
  // before its turn in the loop.
  const attempts = [
    [() => flip('להתחבר לבד כשאני עולה לשידור'), failed],
    [() => flip('לספור את הפעולות שלי בפעילות הפלטפורמה'), failed],
    [() => button(page, 'בתוך הלינק של השידור').click(), failed],
    [() => button(page, 'פתח את תיקיית הנתונים').click(), 'לא הצלחנו לפתוח את התיקייה.'],
    [
      async () => {
        await button(page, 'התחל את השידור הנוכחי מאפס').click();
        await confirm('התחל מאפס');
      },
      'האיפוס נכשל. נסה שוב.',
    ],
    [
      async () => {
        // An empty object is readable JSON, so the page gets as far as asking for confirmation,
        // and the failure comes from the host that is gone.
        await choose(page, 'backup.json', '{}');
        await confirm('שחזר');
      },
      'האפליקציה לא עונה. ודא ש-TAVRO פתוח ונסה שוב.',
    ],
    [
      async () => {
        // Comes last, because the text left in this field is looked for again after the restart.
        await page.getByLabel('שם המשתמש שלך').fill('@Noa ');
        await button(page, 'שמור').click();
      },
      'השמירה נכשלה. בדוק את שם המשתמש ונסה שוב.',
    ],
  ];
  for (const [attempt, answer] of attempts) {
    await attempt();
    await page.locator('.toast.err', { hasText: answer }).waitFor();
    // One failure gives one notice, not a second from some other handler.
    expect(await page.locator('.toast').count()).toBe(1);
    // Until it has gone, so that the next one is seen to come.
    await page.clock.fastForward(5000);
    await page.locator('.toast').waitFor({ state: 'detached' });
  }

  await tavro.startAgain();
  // The page isn't reloaded: the button has to become enabled by the page's own attempts to reach
  // the host, hence the long timeout.
  await button(home, 'מתנה קטנה').and(home.locator(':enabled')).waitFor({ timeout: 20_000 });
  // What was typed meanwhile is still there.
  await expect.poll(() => page.getByLabel('שם המשתמש שלך').inputValue()).toBe('@Noa ');
  await button(page, 'שמור').click();
  await toast(page, 'החשבון נשמר');
  expect((await tavro.told('data')).data.settings.tiktokUsername).toBe('noa');
});

test('a backup brings the setup to an empty computer without its secrets; a damaged one changes nothing', async () => {
  const old = await startTavro();
  // A second profile, so that the backup has a `profiles[1]` to damage further down.
  await old.post('/api/profiles', { name: 'ערב' });
  const source = await old.open('/#/settings');
  await source.getByLabel('שם המשתמש שלך').fill('noa.live');
  await source.getByLabel('מפתח Euler Stream (לא חובה)').fill('sesame');
  await button(source, 'שמור').click();
  await toast(source, 'החשבון נשמר');
  // Listening starts before the click, or a quick download could be missed.
  const downloading = source.waitForEvent('download');
  await source.getByRole('link', { name: 'הורד גיבוי' }).click();
  const backup = await readFile(await (await downloading).path(), 'utf8');
  expect(backup).not.toContain('sesame');

  const fresh = await startTavro();
  const page = await fresh.open('/#/settings');
  const setup = async () => (await fresh.told('data')).data;
  const before = await setup();
  // Without its last 20 characters the file is no longer valid JSON, and it is refused before any
  // dialog is confirmed.
  await choose(page, 'cut.json', backup.slice(0, -20));
  const refusal = page.locator('.toast.err');
  await refusal.filter({ hasText: 'לא הצלחנו לקרוא את הקובץ. בחר קובץ גיבוי של TAVRO.' }).waitFor();
  // So that the next one can't be mistaken for it.
  await refusal.waitFor({ state: 'detached' });
  const spoilt = JSON.parse(backup);
  // This one is valid JSON with a wrong type deep inside, in the second profile. It is refused
  // after the confirmation, and the first profile must not have been replaced by then.
  spoilt.data.profiles[1].widgets = 'none';
  await choose(page, 'spoilt.json', JSON.stringify(spoilt));
  await button(dialog(page), 'שחזר').click();
  await refusal.waitFor();
  expect(await setup()).toEqual(before);

  await choose(page, 'backup.json', backup);
  await button(dialog(page), 'שחזר').click();
  await toast(page, 'ההגדרות שוחזרו מהגיבוי');
  expect(await setup()).toEqual((await old.told('data')).data);
  // The page that was open during the restore must take over the new values without a reload.
  await expect.poll(() => page.getByLabel('שם המשתמש שלך').inputValue()).toBe('noa.live');
});
