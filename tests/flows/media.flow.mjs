/*
 * Leads one sound through the media library: dropped, found, renamed, put into a folder, picked in
 * a settings field and used by a VIP. The files are made in the browser by `makeFiles`, so none
 * are stored with the tests. The library page stays open while a second page picks the sound, and
 * the address that the host gave the file ties the steps together.
 */
import { expect, test } from 'vitest';
import { bundled } from './bundled.mjs';
import { startTavro } from './tavro.mjs';

/** A setting of a panel that holds a sound; `chosen` is its value. */
const setting = `
  import { createElement, useState } from 'react';
  import { createRoot } from 'react-dom/client';
  import '@/core/kit/base.css';
  import { MediaField } from '@/core/media/MediaField';
  function Setting() {
    const [value, onChange] = useState('');
    window.chosen = value;
    return createElement(MediaField, { accept: 'audio', label: 'Sound', value, onChange, onError: alert });
  }
  createRoot(document.body).render(createElement(Setting));
`;

test('a streamer drops files into the library, finds, renames, moves and picks them, and is warned before one in use goes', async () => {
  const tavro = await startTavro();
  const page = await tavro.open('/#/sounds');
  const library = page.locator('.ml');
  await library.getByText('הספרייה ריקה').waitFor();
  // A handle keeps the DataTransfer in the page, where the drag events need it; it can't be sent
  // over as plain data.
  const files = await page.evaluateHandle(makeFiles);
  for (const type of ['dragenter', 'dragover']) await library.dispatchEvent(type, { dataTransfer: files });
  await library.getByText('שחרר כדי להעלות').waitFor();
  await library.dispatchEvent('drop', { dataTransfer: files });
  await page.getByText('3 קבצים הועלו').first().waitFor();

  const tile = name => library.locator('.ml-tile', { hasText: name });
  // The clip's own picture, drawn from one of its frames, and the length of the sound.
  await tile('dance.webm').locator('img[src^="data:image/jpeg"]').waitFor();
  await tile('horn.wav').getByText('0:01').waitFor();
  const search = library.getByRole('searchbox');
  await search.fill('HORN');
  // The search ignores case: 'HORN' leaves horn.wav alone of the three.
  await expect.poll(() => library.locator('.ml-tile').count()).toBe(1);

  await tile('horn').click();
  const details = page.getByRole('complementary', { name: /horn/ });
  await details.getByRole('textbox').fill('צופר');
  await details.getByRole('textbox').press('Enter');
  await page.getByText('השם נשמר').waitFor();
  // The sound no longer has 'horn' in its name, so the search is emptied before going on.
  await search.fill('');
  await page.getByRole('combobox', { name: 'תיקייה', exact: true }).last().selectOption('+ תיקייה חדשה…');
  await page.getByRole('textbox', { name: 'שם התיקייה' }).fill('מתנות');
  await page.keyboard.press('Enter');
  await page.getByText('הועבר לתיקייה "\u2068מתנות\u2069"').waitFor();
  // The new folder is named in a field of the page, and no dialog may be left open by it.
  expect(await page.getByRole('dialog').count()).toBe(0);
  const { files: kept } = await (await page.request.get(`${tavro.address}api/media`)).json();
  const horn = kept.find(file => file.kind === 'audio');
  expect(horn).toMatchObject({ name: 'צופר', folder: 'מתנות', usedBy: [] });

  // A page without a program, which would miss what is replaced here.
  const picking = await tavro.open('/build.json');
  const { script, style } = await bundled(setting);
  await picking.setContent('<html dir="rtl">');
  await picking.addStyleTag({ content: style });
  await picking.addScriptTag({ type: 'module', content: script });
  await picking.getByRole('button', { name: 'בחר' }).click();
  const picker = picking.getByRole('dialog');
  await picker.getByRole('navigation').getByRole('button', { name: 'מתנות' }).click();
  expect(await picker.locator('.ml-tile').count()).toBe(1);
  await picker.getByText('צופר').click();
  await picking.getByText('צליל · 0:01 · מתנות').waitFor();
  // The field hands on the file's address, not its name, so renaming or moving a file doesn't
  // touch the settings that hold it.
  expect(await picking.evaluate('chosen')).toBe(horn.url);

  const vip = {
    ...{
      id: 'v1',
      handle: 'noa',
      name: 'Noa',
      trigger: 'join',
      command: '',
      message: '',
      frequency: 'stream',
    },
    ...{ media: horn.url, enabled: true, volume: 1, screen: 1, uid: '' },
  };
  // Putting the sound into a VIP's entry is what makes it count as in use; the library page, still
  // open, has to notice.
  const saved = await page.request.put(`${tavro.address}api/vips`, { data: [vip] });
  expect(await saved.json()).toEqual({ ok: true });
  await page.getByText('בשימוש במקום אחד').waitFor();
  await page.getByRole('complementary', { name: /צופר/ }).getByRole('button', { name: 'מחק' }).click();
  const question = page.getByRole('dialog');
  // The question names who uses the file. It is then declined, and the file must still be served.
  await question.getByText('Noa').waitFor();
  await question.getByRole('button', { name: 'ביטול' }).click();
  expect((await page.request.get(new URL(horn.url, tavro.address).href)).status()).toBe(200);
});

/** A second of moving colours, a picture and a second of sound, as files being dragged. Runs in the page. */
async function makeFiles() {
  const canvas = document.createElement('canvas');
  const pen = canvas.getContext('2d');
  const draw = () => {
    // The colour follows the clock, so frames differ and the recorder gets something new to
    // record.
    pen.fillStyle = `hsl(${performance.now() / 5} 90% 60%)`;
    pen.fillRect(0, 0, canvas.width, canvas.height);
  };
  draw();
  const picture = await new Promise(resolve => canvas.toBlob(resolve));

  const drawing = setInterval(draw, 40);
  const recorder = new MediaRecorder(canvas.captureStream(), { mimeType: 'video/webm' });
  const pieces = [];
  recorder.ondataavailable = ({ data }) => pieces.push(data);
  recorder.start();
  await new Promise(resolve => setTimeout(resolve, 1000));
  // `onstop` is set before `stop` is called. The last piece of data arrives before that event, so
  // `pieces` is complete afterwards.
  await new Promise(resolve => {
    recorder.onstop = resolve;
    recorder.stop();
  });
  clearInterval(drawing);

  const rate = 8000;
  // Writes each value in the given number of bytes, lowest byte first, as WAV wants it: [8036, 4]
  // becomes 100, 31, 0, 0.
  const numbers = (...values) =>
    values.flatMap(([value, bytes]) => Array.from({ length: bytes }, (_, at) => (value >> (at * 8)) & 255));
  // An uncompressed WAV with one channel and one byte a sample: 8000 samples at 8000 a second last
  // one second, which the tile shows as 0:01. The 36 is what follows the size field before the
  // samples begin. Silence lies at 128, so the tone moves between 68 and 188.
  const sound = new Blob([
    'RIFF',
    new Uint8Array(numbers([36 + rate, 4])),
    'WAVEfmt ',
    new Uint8Array(numbers([16, 4], [1, 2], [1, 2], [rate, 4], [rate, 4], [1, 2], [8, 2])),
    'data',
    new Uint8Array(numbers([rate, 4])),
    Uint8Array.from({ length: rate }, (_, at) => 128 + 60 * Math.sin(at / 3)),
  ]);

  const drag = new DataTransfer();
  drag.items.add(new File(pieces, 'dance.webm'));
  drag.items.add(new File([picture], 'logo.png'));
  drag.items.add(new File([sound], 'horn.wav'));
  return drag;
}
