import { expect, onTestFinished, test } from 'vitest';
import { openTestRoom } from '../../src/host/testing/room';
import { startTavro } from './tavro.mjs';

const button = (page, name) => page.getByRole('button', { name, exact: true });
const toast = (page, text) => page.locator('.toast', { hasText: text }).last().waitFor();
const viewer = { displayId: 'noa' };

test('fifty roses at 48, a combo of five, and a host that dies in the middle of it', async () => {
  const room = await openTestRoom('me');
  onTestFinished(() => room.stop());
  room.goLive();
  const tavro = await startTavro({ room: room.address });
  const page = await tavro.open('/#/giftchallenges', { width: 1280, height: 720 });
  await button(page, 'אתגר חדש').first().click();
  const editor = page.getByRole('dialog');
  await editor.getByRole('option', { name: /^Rose 1/ }).click();
  await button(editor, 'צור אתגר').click();
  await toast(page, 'האתגר נוצר. העתק את הלינק שלו לשידור.');
  const [{ id }] = (await tavro.told('data')).data.giftChallenges.items;
  const overlay = await tavro.open(`/w/gc-${id}/overlay.html`, { width: 400, height: 400 });
  await page.getByText('בשידור', { exact: true }).waitFor();

  await tavro.post('/api/connect', { username: 'me' });
  await expect.poll(() => room.guests, { timeout: 20_000 }).toBe(1);
  const rose = { name: 'Rose', coins: 1 };
  room.gift(viewer, { ...rose, count: 48, streak: '1', ended: true });
  await overlay.getByText('48', { exact: true }).waitFor();
  for (const count of [1, 2, 3]) room.gift(viewer, { ...rose, count, streak: '2' });
  await overlay.getByText('51', { exact: true }).waitFor();
  await overlay.getByText('הושלם!').waitFor();

  await tavro.kill();
  await tavro.startAgain();
  await expect.poll(() => room.guests, { timeout: 20_000 }).toBe(1);
  room.gift(viewer, { ...rose, count: 5, streak: '2', ended: true });
  await overlay.getByText('53', { exact: true }).waitFor();
  await page.getByText('53 / 50').waitFor();
  const { stats } = await tavro.told('stats');
  expect([stats.gifts, stats.giftCounts.rose, stats.giftChallenges[0].value]).toEqual([53, 53, 53]);
}, 90_000);
