/*
 * Opens the dashboard's pages in a browser and checks them for people who listen, need high
 * contrast or use the keyboard. Each test starts the program anew and finds its way by the Hebrew
 * labels. The first gathers what axe-core objects to, the second compares computed styles under
 * forced colours, and the third watches the focus and undoes a deletion.
 */
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { expect, test } from 'vitest';
import { startTavro } from './tavro.mjs';

/**
 * Kept as text, because it has to run inside the page and not in Node.
 */
const axe = readFileSync(createRequire(import.meta.url).resolve('axe-core/axe.min.js'), 'utf8');

/** What a screen reader can't tell, or eyes can't read. A preview shows what the stream does, and isn't read aloud. */
async function faultsOf(page) {
  // Defines `window.axe`, which the next call needs.
  await page.evaluate(axe);
  return page.evaluate(async () => {
    const { violations } = await window.axe.run({ exclude: [['.stage']] });
    // One line for each element, such as `color-contrast: <button…`, cut so that a failed
    // comparison stays readable.
    return violations.flatMap(({ id, nodes }) => nodes.map(({ html }) => `${id}: ${html.slice(0, 160)}`));
  });
}

/** One with a design to choose. */
const openWidget = async page => {
  await page.locator('.layer-name', { hasText: 'צ׳אט' }).click();
  await page.locator('.inspector .font-tile').last().waitFor();
};

async function openEditor(page) {
  await page.getByRole('button', { name: 'צור אקשן חדש' }).click();
  await page.locator('.rule-editor').waitFor();
}

test('whoever hears the pages hears of each part of the kits, and can read them', async () => {
  const tavro = await startTavro();
  const page = await tavro.open('/#/home');
  // What is still fading in has less contrast.
  await page.emulateMedia({ reducedMotion: 'reduce' });
  // Filled for all five routes before anything is compared, so one failure shows the faults of
  // each route.
  const faults = {};
  for (const [route, act] of [
    ['simulator', page => page.locator('.gifts-grid button').first().waitFor()],
    ['tts', page => page.locator('input[type=range]').first().waitFor()],
    ['sounds', page => page.getByRole('searchbox').waitFor()],
    ['studio', openWidget],
    ['automations', openEditor],
  ]) {
    await page.goto(new URL(`/#/${route}`, tavro.address).href);
    // Waits for something that belongs to this route; axe would otherwise judge a page that is
    // half drawn.
    await act(page);
    faults[route] = await faultsOf(page);
  }
  expect(faults).toEqual({ simulator: [], tts: [], sounds: [], studio: [], automations: [] });
});

test('high contrast tells what is on, and leaves colours that are to be chosen as they are', async () => {
  const tavro = await startTavro();
  const page = await tavro.open('/#/studio');
  await page.emulateMedia({ forcedColors: 'active', reducedMotion: 'reduce' });
  await openWidget(page);
  const ground = selector =>
    page
      .locator(selector)
      .first()
      .evaluate(element => getComputedStyle(element).backgroundColor);
  // These selectors lack their end: `=true]` or `=false]` completes them, which finds one that is
  // on and one that is off. Forced colours replace a page's own backgrounds, so the two could come
  // out alike.
  for (const state of ['.inspector .switch[aria-checked', '.studio-head .seg > [aria-pressed']) {
    expect(await ground(`${state}=true]`)).not.toBe(await ground(`${state}=false]`));
  }
  const colours = page.locator('.inspector .swatch:has(input[type=radio])');
  // If forced colours reached the swatches, they would all have the same ground and the set would
  // shrink to about one.
  const shown = await colours.evaluateAll(all => all.map(each => getComputedStyle(each).backgroundColor));
  expect(new Set(shown).size).toBeGreaterThan(4);
  const chosen = page.locator('.inspector .theme-tile:has(:checked)');
  expect(await chosen.evaluate(element => getComputedStyle(element).outlineWidth)).toBe('3px');
});

test('the keyboard stays where it is while something is saved, and takes back what was deleted', async () => {
  const tavro = await startTavro();
  const page = await tavro.open('/#/points');
  const save = page.getByRole('button', { name: 'שמור', exact: true });
  await page.locator('input.num').first().fill('7');
  await save.focus();
  await page.keyboard.press('Enter');
  await page.locator('.toast', { hasText: 'חוקי הנקודות נשמרו' }).waitFor();
  // A button that is disabled or replaced during the save would lose the focus.
  expect(await save.evaluate(button => button === document.activeElement)).toBe(true);

  await page.goto(new URL('/#/automations', tavro.address).href);
  await page.getByRole('button', { name: 'תודה על כל מתנה' }).click();
  await page.locator('.modal-foot .btn-primary').click();
  await page.locator('.rule-card').waitFor();
  // The focused button vanishes with its card, and Control+z must still be heard afterwards.
  await page.locator('.rule-card').getByRole('button', { name: 'מחק' }).focus();
  await page.keyboard.press('Enter');
  await page.locator('.toast', { hasText: 'נמחק' }).waitFor();
  await page.keyboard.press('Control+z');
  await page.locator('.rule-card').waitFor();
});
