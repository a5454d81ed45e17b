import { expect, test } from 'vitest';
import { startApplication } from './application.mjs';

test('keys give teams their points from anywhere, and one that another program holds is named in their form', async () => {
  const { desk, ended } = await startApplication();
  desk.takenKeys.add('num7');
  const page = await desk.window.page;
  await page.waitForURL('http://localhost:*/');
  await page.locator('.sidebar').waitFor();
  await page.goto(new URL('/#/challenges', page.url()).href);

  const card = page.locator('.card', { hasText: 'קיצורי מקלדת לניקוד' }).last();
  for (const [place, key] of ['F5', 'Numpad7'].entries()) {
    await card.getByRole('button', { name: 'הוסף קיצור' }).click();
    const choice = card.locator('.hotkey-button').nth(place);
    await choice.click();
    await choice.press(key);
  }
  await card.getByRole('button', { name: 'שמור' }).click();
  await card.getByText('מקשים שתוכנה אחרת תופסת').waitFor();
  // The invisible marks isolate the Latin name within Hebrew text. The list starts and ends with
  // num7, so F5 is not reported as taken.
  expect(await card.getByText('מקשים שתוכנה אחרת תופסת').textContent()).toMatch(/: \u2066num7\u2069$/);

  // Calls what was registered for the key, with no key press in the page.
  desk.keys.get('F5')();
  await page.locator('#game-teams').getByText('10', { exact: true }).waitFor();
  desk.window.close();
  await ended();
  expect(desk.keys.size).toBe(0);
});
