/*
 * Switches the panel to English and expects an overlay that was opened in Hebrew to follow without
 * a reload.
 */
import { expect, test } from 'vitest';
import { startTavro } from './tavro.mjs';

test('a streamer chooses English, and the open overlay speaks it as well', async () => {
  const tavro = await startTavro();
  const overlay = await tavro.open('/w/goal-likes', { width: 600, height: 200 });
  await overlay.getByText('יעד לייקים').waitFor();

  const page = await tavro.open('/');
  await page.getByRole('button', { name: 'שפה: עברית' }).click();
  await page.getByRole('button', { name: 'English' }).click();
  await page.getByRole('link', { name: 'Goals' }).waitFor();
  expect(await page.locator('html').getAttribute('dir')).toBe('ltr');
  await overlay.getByText('Like goal').waitFor();
  // No Hebrew letter may be left in the main part, which catches texts that were never translated.
  expect(await page.locator('main').innerText()).not.toMatch(/[א-ת]/);
});
