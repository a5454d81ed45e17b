/*
 * A sound alert is made on the dashboard from an uploaded file, set off by a simulated follow,
 * then switched off and set off again. The page's `Audio` is replaced by one that notes each
 * address, so the test can tell what was played without hearing it. This relies on the document
 * never being reloaded: all changes of page go through the hash or the history.
 */
import { expect, test } from 'vitest';
import { startTavro } from './tavro.mjs';

test('a streamer ties a sound to an event, hears it in the simulator, and is told why it keeps silent once it is off', async () => {
  const tavro = await startTavro();
  const page = await tavro.open('/#/sounds');
  const horn = await page.request.post(`${tavro.address}api/media`, {
    headers: { 'x-filename': 'horn.wav', 'x-folder': '', 'content-type': 'application/octet-stream' },
    data: silence(),
  });
  const { url } = await horn.json();

  const button = name => page.getByRole('button', { name, exact: true });
  await page.getByRole('tab', { name: 'התראות צליל' }).click();
  await button('בחר').click();
  await page.getByRole('dialog').getByText('horn').first().click();
  await button('הוסף התראת צליל').click();
  await page.getByText('התראת הצליל נוספה').waitFor();

  const simulate = async () => {
    await page.evaluate(() => {
      // Changing the hash keeps the document, and with it the replaced `Audio` and its list.
      location.hash = '#/simulator';
    });
    await page.getByRole('button', { name: /^עוקב חדש/ }).click();
    await page.keyboard.press('Control+Enter');
  };
  // The locator is looked up anew at each use, so after the second run it finds the entry that is
  // first by then.
  const entry = page.locator('.sim-log > li').first();
  await page.evaluate(() => {
    window.played = [];
    // Still a working `Audio`: the base class is the browser's own, read before the name is
    // assigned anew.
    window.Audio = class extends Audio {
      constructor(address) {
        super(address);
        window.played.push(address);
      }
    };
  });
  await simulate();
  await entry.getByText('צליל: עוקב חדש').waitFor();
  await expect.poll(() => page.evaluate('played')).toEqual([url]);

  await page.goBack();
  await page.getByRole('switch', { name: 'התראת צליל פעילה: צליל: עוקב חדש' }).click();
  await page.getByText('התראת הצליל כובתה').waitFor();
  await simulate();
  await entry
    .getByText('כל האוטומציות שמגיבות לעוקבים חדשים כבויות ("\u2068צליל: עוקב חדש\u2069")')
    .waitFor();
  // Still the one address from the first run, so the alert that is off played nothing.
  expect(await page.evaluate('played')).toEqual([url]);
});

/** A tenth of a second, as a file. */
function silence() {
  // At 8000 samples a second and one byte each, 800 last 0.1 seconds. The fill value 128 is the
  // middle of unsigned 8-bit sound, hence silence.
  const samples = 800;
  const file = Buffer.alloc(44 + samples, 128);
  file.write('RIFF');
  // The size leaves out the first 8 bytes: 844 in all, so 836 here.
  file.writeUInt32LE(36 + samples, 4);
  file.write('WAVEfmt ', 8);
  file.writeUInt32LE(16, 16);
  file.writeUInt16LE(1, 20);
  file.writeUInt16LE(1, 22);
  file.writeUInt32LE(8000, 24);
  file.writeUInt32LE(8000, 28);
  file.writeUInt16LE(1, 32);
  file.writeUInt16LE(8, 34);
  file.write('data', 36);
  file.writeUInt32LE(samples, 40);
  return file;
}
