/*
 * Makes a supporter by one large gift, downloads the thank-you picture twice, each time from a
 * newly opened page, and compares the files by pixels and by bytes.
 */
import { readFileSync } from 'node:fs';
import { PNG } from 'pngjs';
import { expect, test } from 'vitest';
import { startTavro } from './tavro.mjs';

test('the thank-you picture is saved in full size, without a hole, and alike each time', async () => {
  const tavro = await startTavro();
  const user = { id: 'max', name: 'Maximilian (official) 🦄' };
  await tavro.post('/api/simulate', { type: 'gift', user, gift: 'Rose', coins: 1, count: 5000 });

  const save = async () => {
    const page = await tavro.open('/#/analytics', { width: 1280, height: 720 });
    await page.getByRole('radio', { name: 'שקיעה פסטלית' }).click();
    await page.getByRole('radio', { name: 'גוון 3' }).click();
    // The wait and the click start together, so the download can't slip by in between.
    const [file] = await Promise.all([
      page.waitForEvent('download'),
      page.getByRole('button', { name: 'הורד תמונה' }).click(),
    ]);
    expect(file.suggestedFilename()).toMatch(/^תודה-\d{1,2}-\d{1,2}-\d{4}\.png$/);
    return readFileSync(await file.path());
  };
  const saved = await save();
  const { width, height, data } = PNG.sync.read(saved);
  expect([width, height]).toEqual([1080, 1920]);
  // Pixels are four bytes, red, green, blue and alpha. Indexes 3, 7, 11 and so on are alpha, and
  // 255 there means fully opaque.
  expect(data.every((value, at) => at % 4 < 3 || value === 255)).toBe(true);
  expect((await save()).equals(saved)).toBe(true);
});
